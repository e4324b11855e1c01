/*
 * Chooses picture paths for items, rewards and offer choices. The switch for choices takes its
 * first match, so the case for both currencies must stand before those for one. Gems count from 2
 * where the others count from 1: rank 0 gives shop/gems-2 but shop/coins-1.
 */
namespace Brindlex.Shop;

/// <summary>The pictures of what the store sells.</summary>
public static class ShopArt
{
    public const string VipPoints = "shop/vip-points";

    const string AnyGoods = "gift";

    /// <summary>
    /// An item without an icon is shown as a gift.
    /// </summary>
    public static string Of(string? itemReference) => ItemIcons.For(itemReference) ?? AnyGoods;

    public static string Of(Reward? reward) =>
        reward is { IsThemedCategory: true } ? "books" : Of(reward?.RewardReference);

    /// <param name="rank">From 0, the smallest heap, to 2.</param>
    public static string Of(OfferChoice choice, int rank = 2) =>
        choice switch
        {
            { OutputsHardCurrency: true, OutputsSoftCurrency: true } => $"shop/mixed-{rank + 1}",
            { OutputsHardCurrency: true } => $"shop/gems-{rank + 2}",
            { OutputsSoftCurrency: true } => $"shop/coins-{rank + 1}",
            { OutputVipPointsOnly: true } => VipPoints,
            _ => "shop/gift",
        };
}
