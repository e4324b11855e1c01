/*
 * Looks up a booster by item type at each read, with no value kept here.
 */
namespace Brindlex.Match;

/// <summary>The boosters that the player's club has bought; all 0 without a club.</summary>
public sealed class ClubBoosts(ClubDetails? details) : IRewardBoost
{
    public RewardSource Source => RewardSource.ClubBoosts;
    public float XpMultiplier => GetMultiplier("xp_boost");
    public float SoftCurrencyMultiplier => GetMultiplier("soft_currency_boost");
    public float RewardGeneratorMultiplier => 0;
    public float EventPointsMultiplier => 0;
    public float ClubActivityPointsMultiplier => 0;

    public float CollectibleMultiplier(string subject) => GetMultiplier("collectible_boost");

    /// <summary>
    /// Gives 0 both without a club and when the lookup finds no value, so adding the boost then
    /// changes nothing.
    /// </summary>
    public float GetMultiplier(string itemType) => details?.PurchasedBoosterValue(itemType) ?? 0;
}
