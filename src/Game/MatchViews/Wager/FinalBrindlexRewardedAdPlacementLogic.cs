namespace Brindlex.MatchViews;

/// <summary>Makes the first shuffle of the final round's category free.</summary>
public sealed class FinalBrindlexRewardedAdPlacementLogic(Logic.RoundType round, CategoryShuffleLogic shuffleLogic)
    : IRewardedAdPlacementLogic
{
    public bool AllowedToWatch() => round == Logic.RoundType.FinalBrindlex && shuffleLogic.ShuffleCount == 0;

    public void GrantReward()
    {
        shuffleLogic.MarkConsumableFreeSpinActive();
        shuffleLogic.AdsWatchedCount++;
    }
}
