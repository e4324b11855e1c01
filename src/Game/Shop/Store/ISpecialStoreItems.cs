/*
 * Decides which offers, memberships and set offer each kind of store puts in its carousel. An
 * implementation must supply the offers; the other getters default to nothing, and IsEmpty is
 * worked out from all three.
 */
namespace Brindlex.Shop;

/// <summary>What a store's carousel shows.</summary>
public interface ISpecialStoreItems
{
    List<PlayerOffer> GetLTOs();
    /// <summary>
    /// As a default interface member this is reached through ISpecialStoreItems, not through a
    /// class that leaves it out, such as ClubShopItems.
    /// </summary>
    List<Purchase> GetSubscriptions() => [];
    SetLto? GetSetLTO() => null;
    bool IsEmpty() => GetLTOs().Count == 0 && GetSubscriptions().Count == 0 && GetSetLTO() == null;
}

public sealed class RegularShopItems : ISpecialStoreItems
{
    public List<PlayerOffer> GetLTOs() => OfferManager.CurrentlyActiveOffers;

    /// <summary>
    /// Memberships the player holds come before those on sale.
    /// </summary>
    public List<Purchase> GetSubscriptions() =>
        [.. PlayerSubscriptionHelper.AllSubscribed, .. PlayerSubscriptionHelper.AllPurchasable];

    public SetLto? GetSetLTO() => SetLtoHelper.GetActive(Vesker.User.Level);
}

public sealed class ClubShopItems : ISpecialStoreItems
{
    public List<PlayerOffer> GetLTOs() => ClubLtoHelper.GetActiveClubLtos();
}

public sealed class ImpulseStoreItems : ISpecialStoreItems
{
    public List<PlayerOffer> GetLTOs() =>
        Feature.Enabled(Feature.MiniStoreLTOs) ? OfferManager.CurrentlyActiveOffers : [];

    public List<Purchase> GetSubscriptions() =>
        Feature.Enabled(Feature.MiniStoreLTOs) ? new RegularShopItems().GetSubscriptions() : [];
}
