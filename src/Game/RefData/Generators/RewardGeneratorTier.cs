namespace Brindlex.RefData;

/// <summary>Stands for one of the generator purchases of whichever event is running.</summary>
public sealed class RewardGeneratorTier : ReferenceRecord
{
    /// <summary>The position of that purchase, from 0.</summary>
    public int RewardTier { get; init; }
}
