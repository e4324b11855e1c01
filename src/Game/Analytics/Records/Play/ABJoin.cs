/*
 * Reports that an experiment was joined, under the same "ab_test" type as ABAssignment but with
 * plain text values that get quoted and escaped on writing.
 */
namespace Brindlex.Analytics;

public sealed class ABJoin(string? experimentName, string? experimentGroup)
    : TypedEvent<ABJoinEventData>(
        "ab_test",
        "join_experiment",
        new() { ExperimentName = experimentName, ExperimentGroup = experimentGroup }
    )
{
    public string? GetExperimentName() => Data.ExperimentName;

    public string? GetExperimentGroup() => Data.ExperimentGroup;

    protected override bool ValidateChild() =>
        Check(NotEmpty(Data.ExperimentName) && NotEmpty(Data.ExperimentGroup), "IsABJoinValid");
}

public sealed class ABJoinEventData : EventData
{
    public string? ExperimentName { get; init; }
    public string? ExperimentGroup { get; init; }

    /// <summary>
    /// Both keys appear even when a name is null, so a record that ValidateChild refuses still
    /// shows which one was missing.
    /// </summary>
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("experiment_name", ExperimentName).Always("experiment_group", ExperimentGroup);
}
