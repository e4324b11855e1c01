namespace Brindlex.Analytics;

/// <param name="AdjustId">The attribution service's id of this installation, once it is known.</param>
public sealed record ThirdParty(string? AdjustId) : IRecordPart
{
    void IRecordPart.Write(RecordWriter writer) => writer.Always("adjust_id", AdjustId);
}
