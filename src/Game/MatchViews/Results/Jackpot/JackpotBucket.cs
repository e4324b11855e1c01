namespace Brindlex.MatchViews;

/// <summary>A jackpot stage's ladder of prizes, up which the player's score climbs.</summary>
public sealed partial class JackpotBucket : Node
{
    readonly Node tiersContainer,
        lockHolder;
    readonly Box fill;

    public List<JackpotBucketTier> TierViewList { get; } = [];
    public JackpotBucketAvatar JackpotBucketAvatar { get; }
    public Node Background { get; }

    /// <summary>How far up the ladder the player is, from 0 to 1.</summary>
    public float Level => fill.FillAmount;

    /// <param name="tiers">Those of the match: a level gained in it may have changed them since. None for the current ones.</param>
    public void Initialize(IBetTier bet, JackpotTiers? tiers = null)
    {
        tiers ??= new(LimitedTimeStageHelper.GetHus(StageStore.JACKPOT), bet);
        lockHolder.Active = !JackpotHelper.IsJackpotUnlocked(bet);
        var requirements = tiers.GetScoreRequirementsForAllTiers();
        Array.Sort(requirements);
        for (var i = 0; i < requirements.Length; i++)
        {
            var level = (i + 1f) / requirements.Length;
            var tier = tiersContainer.Add(
                new JackpotBucketTier { Level = level, Place = Anchored((.5f, level), tiersContainer.Width, 56) }
            );
            tier.Initialize(
                requirements[i],
                tiers.GetRewardAmountBasedOnScore(requirements[i]),
                i == requirements.Length - 1
            );
            TierViewList.Add(tier);
        }
        JackpotBucketAvatar.Points = 0;
        JackpotBucketAvatar.ToFront();
        FillUp(0);
    }

    /// <summary>The first tier follows none.</summary>
    public JackpotBucketTier? GetNextTier(JackpotBucketTier? tier) =>
        (tier == null ? 0 : TierViewList.IndexOf(tier) + 1) is var next && next < TierViewList.Count
            ? TierViewList[next]
            : null;

    public void FillUp(float level)
    {
        fill.FillAmount = level;
        JackpotBucketAvatar.Offset = (0, level * tiersContainer.Height);
    }
}
