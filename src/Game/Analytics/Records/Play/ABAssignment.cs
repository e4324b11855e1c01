/*
 * Reports the experiment groups in force as one "ab_test" record with an array of objects, one per
 * assignment.
 */
namespace Brindlex.Analytics;

public sealed class ABAssignment(params IReadOnlyList<ABAssignment.Assignment> assignments)
    : BaseEvent("ab_test", "assignment")
{
    /// <summary>Each value is JSON already: a text comes with its quotes.</summary>
    public sealed record Assignment(
        string ExperimentName,
        string AssignedGroup,
        string SessionTreatment,
        string TestState
    );

    /// <summary>
    /// The callback can write through the outer data because Objects opens each item's object on
    /// that same writer. Raw is used since the values are JSON already.
    /// </summary>
    private protected override void WriteFields(RecordWriter data) =>
        data.Objects(
            "experiment_assignments",
            assignments,
            assignment =>
                data.Raw("experiment_name", assignment.ExperimentName)
                    .Raw("assigned_group", assignment.AssignedGroup)
                    .Raw("session_treatment", assignment.SessionTreatment)
                    .Raw("test_state", assignment.TestState)
        );
}
