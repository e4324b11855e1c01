namespace Brindlex.Data;

/// <summary>For each offer group, the offer that the player was given last.</summary>
public static class PlayerOfferStore
{
    static Dictionary<string, PlayerOffer> offers = [];
    static bool loaded;

    public static List<PlayerOffer> AllOffers => [.. offers.Values];

    public static List<string> AllPlayerOfferKeys() => [.. offers.Keys];

    public static void Load(bool force = false)
    {
        if (loaded && !force)
            return;
        loaded = false;
        Database.Load();
        OfferGroupStore.Load(force);
        Refresh();
        loaded = true;
    }

    public static void Unload() => loaded = false;

    /// <summary>Rows of offers that the catalogue no longer has stay in the table, unseen.</summary>
    public static void Refresh()
    {
        offers = [];
        foreach (var row in Database.All<PlayerOffer>())
            if (OfferGroupStore.GetOffer(row.OfferReference) != null && row.OfferGroup != null)
                offers[row.OfferGroup] = row;
    }

    public static void Refresh(IEnumerable<PlayerOffer> playerOffers)
    {
        Refresh();
        foreach (var offer in playerOffers)
            offers[offer.OfferGroup] = offer;
    }

    public static PlayerOffer? Get(string groupReference) => offers.GetValueOrDefault(groupReference);

    public static bool ContainsKey(string groupReference) => offers.ContainsKey(groupReference);

    public static void Write(PlayerOffer offer)
    {
        PlayerTable.Write(offer);
        offers[offer.OfferGroup] = offer;
    }

    /// <summary>Of the offers that this purchase sells, the one that expires last.</summary>
    public static PlayerOffer? GetForPurchase(Purchase purchase)
    {
        var selling = AllOffers.Filter(held => held.Offer?.HasPurchaseReference(purchase.Reference) == true);
        selling.Sort((a, b) => a.ExpiresAt.CompareTo(b.ExpiresAt));
        return selling.LastOrDefault();
    }

    public static PlayerOffer? GetForOfferChoice(string offerChoiceRef) =>
        AllOffers.Find(held => held.Offer?.HasChoice(offerChoiceRef) == true);

    public static void Replace(List<PlayerOffer>? newOffers) => PlayerTable.Replace(newOffers);
}
