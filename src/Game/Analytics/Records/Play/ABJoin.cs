namespace Brindlex.Analytics;

public sealed class ABJoin(string? experimentName, string? experimentGroup) : BaseEvent("ab_test", "join_experiment")
{
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("experiment_name", experimentName).Always("experiment_group", experimentGroup);

    protected override bool ValidateChild() =>
        Check(NotEmpty(experimentName) && NotEmpty(experimentGroup), "IsABJoinValid");
}
