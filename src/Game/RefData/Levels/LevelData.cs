namespace Brindlex.RefData;

/// <summary>One player level; the reference is its number.</summary>
public sealed class LevelData : ReferenceRecord
{
    public long CumulativeXp { get; init; }
    public int HardCurrencyReward { get; init; }
    public int SoftCurrencyReward { get; init; }

    /// <summary>Replaces the stage's return to the player while that is set by level.</summary>
    public float Rtp { get; init; }

    public int Level => ReferenceAsNumber;
}
