/*
 * Turns rewards into mailbox rewards, with quantities worked out by CalculateRewardQuantity. Soft
 * currency gets the store's conversion bonus, and collectible perks scale with the player's last
 * unlocked stage. CreateMailboxData gives the converted list as JSON.
 */
using System.Text.Json;

namespace Brindlex.Data;

/// <summary>What a club goal, bonus game or perk hands out, scaled to the player who receives it.</summary>
public sealed class ClubRewards(IEnumerable<Reward> rewards)
{
    /// <summary>
    /// Soft currency comes to at least 1. Other items are cut to whole numbers, so 2.9 gives 2 and
    /// 0.5 gives 0.
    /// </summary>
    public static int CalculateRewardQuantity(string? itemReference, float itemValue) =>
        itemReference == Item.SOFT_CURRENCY
            ? Math.Max(1, (int)PurchaseStore.ApplyCurrencyConversionBonus(itemValue))
            : (int)itemValue;

    public static int CalculateRewardQuantity(Reward reward) =>
        CalculateRewardQuantity(reward.RewardReference, reward.RewardQuantity);

    /// <summary>
    /// A stage with 40 collectibles and a value of 0.25 gives 10.
    /// </summary>
    public static int CalculateTotalCollectibles(float itemValue) =>
        (int)(StageStore.LastUnlockedStage(UserDataStore.Level, false).CollectibleQuantity * itemValue);

    /// <summary>
    /// An item type without a case gives 0, so a new kind of perk needs one here.
    /// </summary>
    public static int CalculatePerkQuantity(ClubItem item) =>
        item.ItemType switch
        {
            "soft_currency_perk" => CalculateRewardQuantity(Item.SOFT_CURRENCY, item.Value),
            "hard_currency_perk" => CalculateRewardQuantity(Item.HARD_CURRENCY, item.Value),
            "collectible_perk" => CalculateTotalCollectibles(item.Value),
            _ => 0,
        };

    public List<MailboxReward> ConvertToMailboxRewards() =>
        rewards.Map(reward =>
            MailboxReward.Create(
                reward.RewardReference,
                reward.RewardModel,
                reward.RewardModel.ToString(),
                CalculateRewardQuantity(reward),
                MailboxReward.COLLECTIBLE_LEVEL
            )
        );

    public JsonElement CreateMailboxData() => Json.ToElement(ConvertToMailboxRewards());
}
