/*
 * Raises XP and collectibles by the fractions that VipPoints gives, read anew at each access. The
 * collectible fraction is the same for every subject.
 */
namespace Brindlex.Match;

public sealed class VipBoosts : IRewardBoost
{
    readonly VipPoints vipPoints = new();

    public RewardSource Source => RewardSource.VIPBonus;
    public float XpMultiplier => vipPoints.BonusXPMultiplier;
    public float RewardGeneratorMultiplier => 0;
    public float SoftCurrencyMultiplier => 0;
    public float EventPointsMultiplier => 0;
    public float ClubActivityPointsMultiplier => 0;

    public float CollectibleMultiplier(string subject) => vipPoints.BonusCollectiblesMultiplier;
}
