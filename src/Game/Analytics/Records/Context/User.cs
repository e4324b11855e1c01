namespace Brindlex.Analytics;

public sealed record User(string? Id, UserState State) : IRecordPart
{
    public override string ToString() => $"[User: id={Id}, state={State}]";

    void IRecordPart.Write(RecordWriter writer) => writer.Always("id", Id).Object("state", State);
}
