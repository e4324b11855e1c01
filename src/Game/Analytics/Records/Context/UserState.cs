using System.Text;

namespace Brindlex.Analytics;

/// <param name="Context">The game's own values. Unlike a record's entries they may hold lists and maps.</param>
public sealed record UserState(
    Guid SessionId,
    int Level,
    long Xp,
    long SoftCurrency,
    long HardCurrency,
    long Lives,
    KeyValuePair<string, object?>[] Context
) : IRecordPart
{
    public override string ToString() => Encoding.ASCII.GetString(RecordWriter.Write(((IRecordPart)this).Write));

    void IRecordPart.Write(RecordWriter writer) =>
        writer
            .Always("session_id", SessionId)
            .Always("level", Level)
            .Always("xp", Xp)
            .Always("soft_currency", SoftCurrency)
            .Always("hard_currency", HardCurrency)
            .Always("lives", Lives)
            .Tree("context", Context);
}
