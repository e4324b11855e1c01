namespace Brindlex.Match;

/// <summary>The experience of a match: the base and one amount for each boosting source.</summary>
public readonly record struct XpReward(int BaseAmount, Dictionary<RewardSource, int> AdditionalAmounts)
{
    public int Total => BaseAmount + TotalBonus;

    public int TotalBonus => AdditionalAmounts.Values.Sum();
    public int VipBonus => AdditionalAmounts.GetValueOrDefault(RewardSource.VIPBonus);
    public int ClubBoostBonus => AdditionalAmounts.GetValueOrDefault(RewardSource.ClubBoosts);
    public string ClubBoostItemType => "xp_boost";
}
