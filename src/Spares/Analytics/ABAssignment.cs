/*
 * Builds the "ab_test"/"assignment" event from a list of experiment assignments. The constructor
 * puts the list into the event data, whose WriteFields writes it under one key and lets each entry
 * write its own four fields.
 */
namespace Brindlex.Analytics;

public sealed class ABAssignment(params IReadOnlyList<ABAssignment.Assignment> assignments)
    : TypedEvent<ABAssignmentEventData>("ab_test", "assignment", new() { Assignments = assignments })
{
    /// <summary>Each value is JSON already: a text comes with its quotes.</summary>
    public sealed class Assignment(
        string experimentName,
        string assignedGroup,
        string sessionTreatment,
        string testState
    )
    {
        public string ExperimentName { get; set; } = experimentName;
        public string AssignedGroup { get; set; } = assignedGroup;
        public string SessionTreatment { get; set; } = sessionTreatment;
        public string TestState { get; set; } = testState;

        /// <summary>
        /// Raw takes the texts as finished JSON, so a caller passes "control" with the quotes
        /// inside the string; a bare word would not be valid JSON.
        /// </summary>
        internal void WriteJson(RecordWriter writer) =>
            writer
                .Raw("experiment_name", ExperimentName)
                .Raw("assigned_group", AssignedGroup)
                .Raw("session_treatment", SessionTreatment)
                .Raw("test_state", TestState);
    }
}

public sealed class ABAssignmentEventData : EventData
{
    public IReadOnlyList<ABAssignment.Assignment> Assignments { get; set; } = [];

    /// <summary>
    /// The entries write through the captured data, the very writer on which Objects runs, so their
    /// fields land where that writer stands at the time of the call.
    /// </summary>
    private protected override void WriteFields(RecordWriter data) =>
        data.Objects("experiment_assignments", Assignments, assignment => assignment.WriteJson(data));
}
