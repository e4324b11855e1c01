/*
 * Holds the fixed list of member benefits and turns each into a text and a picture. Screens take
 * the list from Current, then call Text and Picture on its entries.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>One thing that members get, as the screens list it.</summary>
/// <param name="OnCard">Also among the few on the store's card.</param>
public sealed record SubscriptionBenefit(string Name, string Icon, bool OnCard = false, string? AmountSetting = null)
{
    /// <summary>
    /// These three are named because other code here compares against them. They must stay above
    /// the array, as static fields are initialised in textual order and the array would otherwise
    /// hold nulls.
    /// </summary>
    static readonly SubscriptionBenefit noAds = new("no_ads", "television", OnCard: true);
    static readonly SubscriptionBenefit jackpot = new("jackpot", "slot-machine", OnCard: true);
    static readonly SubscriptionBenefit frame = new("frame", "");
    static readonly SubscriptionBenefit[] all =
    [
        noAds,
        new("hearts", "heart", OnCard: true, "subscription.bonus_challenge_energy"),
        new("shuffle", "wand", OnCard: true),
        new("subjects", "magnifier"),
        jackpot,
        new("reels", "clover"),
        new("minutes", "stopwatch", AmountSetting: "subscription.themed_event_duration_bonus_minutes"),
        frame,
    ];

    /// <summary>
    /// A benefit without an amount setting passes 0 to its translation.
    /// </summary>
    public string Text =>
        GetTranslation("subscription.benefit." + Name, AmountSetting == null ? 0 : SettingStore.GetInt(AmountSetting));

    /// <summary>Without the jackpot while that is open to everyone.</summary>
    public static List<SubscriptionBenefit> Current() =>
        [.. all.Where(benefit => benefit != jackpot || Feature.Disabled(Feature.AlwaysActiveJackpotStage))];

    /// <summary>
    /// The frame's empty icon name is never used, since its picture comes from the item store.
    /// </summary>
    public Node Picture(Place place) =>
        this == noAds ? new NoAdsPicture { Place = place }
        : this == frame ? new DecorationIcon { Place = place, Item = ItemStore.Get(PlayerSubscription.FrameReference) }
        : new Picture(Icon) { Place = place };
}
