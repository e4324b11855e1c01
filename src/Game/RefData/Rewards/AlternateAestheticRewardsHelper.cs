/*
 * Walks the event reward tiers and turns a decoration into hard currency when the player already
 * holds the item, unless the preference written by MarkDecorationReceived names this same event as
 * its source. That mark is what keeps an event's own decoration on show after the player has won
 * it there.
 */
namespace Brindlex.RefData;

/// <summary>Lets an event pay hard currency in place of a decoration that the player already won elsewhere.</summary>
public static class AlternateAestheticRewardsHelper
{
    public static void ReplaceAlreadyOwnedAestheticRewardsWithHardCurrency()
    {
        if (Feature.Disabled(Feature.AlternateAestheticRewards))
            return;
        foreach (var tier in EventRewardStore.All())
            ReplaceReward(tier.EventReference, tier.RewardsReference);
    }

    public static void ReplaceReward(string eventReference, Reward? reward)
    {
        if (
            reward is not { IsDecoration: true }
            || PlayerItemStore.Get(reward.RewardReference) is not { Quantity: > 0 }
        )
            return;
        if (ZPlayerPrefs.GetString(FormatDecorationKey(reward.RewardReference)) != eventReference)
            reward.ConvertToAlternateHardCurrencyReward();
    }

    /// <summary>
    /// Keeps one event for each decoration: a later call with another event overwrites the earlier
    /// one.
    /// </summary>
    public static void MarkDecorationReceived(string eventReference, string decorationReference) =>
        ZPlayerPrefs.SetString(FormatDecorationKey(decorationReference), eventReference);

    public static string FormatDecorationKey(string decorationReference) =>
        $"{decorationReference}_decoration_received_for";
}
