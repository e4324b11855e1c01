/*
 * Holds the session id and the player's level, experience, currencies and lives as they were when
 * a record was stamped. BaseEvent.Apply makes a new one for each call and fills it through the
 * chained setters. Numbers that are not set stay 0.
 */
namespace Brindlex.Analytics;

public sealed class UserState(Guid sessionId) : IRecordPart
{
    public Guid SessionId => sessionId;
    public int Level { get; private set; }
    public long Xp { get; private set; }
    public long SoftCurrency { get; private set; }
    public long HardCurrency { get; private set; }
    public long Lives { get; private set; }

    /// <summary>The game's own values. Unlike a record's entries they may hold lists and maps.</summary>
    public IReadOnlyList<KeyValuePair<string, object?>>? Context { get; private set; }

    public UserState SetLevel(int value)
    {
        Level = value;
        return this;
    }

    public UserState SetXP(long value)
    {
        Xp = value;
        return this;
    }

    public UserState SetSoftCurrency(long value)
    {
        SoftCurrency = value;
        return this;
    }

    public UserState SetHardCurrency(long value)
    {
        HardCurrency = value;
        return this;
    }

    public UserState SetLives(long value)
    {
        Lives = value;
        return this;
    }

    /// <summary>Takes a copy, or a record that waits in the queue would show later values.</summary>
    public UserState SetContext(IEnumerable<KeyValuePair<string, object?>>? context)
    {
        // Only the pairs are copied. A list or map among the values is still shared with the
        // caller, and must not change before the record is written. Null stays null.
        Context = context?.ToArray();
        return this;
    }

    /// <summary>
    /// Goes through the record writer, so the text shows the same fields.
    /// </summary>
    public override string ToString() => RecordWriter.Text(this);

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
