namespace Brindlex.Data;

/// <summary>For each offer group, the offer that the player was given last.</summary>
public sealed class PlayerOfferStore : PlayerStore<PlayerOfferStore, PlayerOffer>
{
    Dictionary<string, PlayerOffer> offers = [];

    public static List<PlayerOffer> AllOffers => [.. Held.offers.Values];

    public static List<string> AllPlayerOfferKeys() => [.. Held.offers.Keys];

    public static void Refresh() => Held.Fill(Database.All<PlayerOffer>());

    public static void Refresh(IEnumerable<PlayerOffer> playerOffers)
    {
        Refresh();
        foreach (var offer in playerOffers)
            Held.offers[offer.OfferGroup] = offer;
    }

    public static PlayerOffer? Get(string groupReference) => Held.offers.GetValueOrDefault(groupReference);

    public static bool ContainsKey(string groupReference) => Held.offers.ContainsKey(groupReference);

    /// <summary>Of the offers that this purchase sells, the one that expires last.</summary>
    public static PlayerOffer? GetForPurchase(Purchase purchase)
    {
        var selling = AllOffers.Filter(held => held.Offer?.HasPurchaseReference(purchase.Reference) == true);
        selling.Sort((a, b) => a.ExpiresAt.CompareTo(b.ExpiresAt));
        return selling.LastOrDefault();
    }

    public static PlayerOffer? GetForOfferChoice(string offerChoiceRef) =>
        AllOffers.Find(held => held.Offer?.HasChoice(offerChoiceRef) == true);

    protected override void LoadSources(bool force) => OfferGroupStore.Load(force);

    /// <summary>Rows of offers that the reference data no longer has stay in the table, unseen.</summary>
    protected override void Fill(List<PlayerOffer> records)
    {
        offers = [];
        foreach (var row in records)
            if (OfferGroupStore.GetOffer(row.OfferReference) != null && row.OfferGroup != null)
                offers[row.OfferGroup] = row;
    }

    protected override void OnWrite(PlayerOffer offer) => offers[offer.OfferGroup] = offer;
}
