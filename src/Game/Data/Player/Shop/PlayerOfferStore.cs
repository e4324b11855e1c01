namespace Brindlex.Data;

/// <summary>For each offer group, the offer that the player was given last.</summary>
public static class PlayerOfferStore
{
    sealed class State
    {
        public Dictionary<string, PlayerOffer> Offers { get; set; } = [];
        public bool Loaded { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static List<PlayerOffer> AllOffers => [.. Held.Offers.Values];

    public static List<string> AllPlayerOfferKeys() => [.. Held.Offers.Keys];

    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        Held.Loaded = false;
        Database.Load();
        OfferGroupStore.Load(force);
        Refresh();
        Held.Loaded = true;
    }

    public static void Unload() => Held.Loaded = false;

    /// <summary>Rows of offers that the reference data no longer has stay in the table, unseen.</summary>
    public static void Refresh()
    {
        Held.Offers = [];
        foreach (var row in Database.All<PlayerOffer>())
            if (OfferGroupStore.GetOffer(row.OfferReference) != null && row.OfferGroup != null)
                Held.Offers[row.OfferGroup] = row;
    }

    public static void Refresh(IEnumerable<PlayerOffer> playerOffers)
    {
        Refresh();
        foreach (var offer in playerOffers)
            Held.Offers[offer.OfferGroup] = offer;
    }

    public static PlayerOffer? Get(string groupReference) => Held.Offers.GetValueOrDefault(groupReference);

    public static bool ContainsKey(string groupReference) => Held.Offers.ContainsKey(groupReference);

    public static void Write(PlayerOffer offer)
    {
        PlayerTable.Write(offer);
        Held.Offers[offer.OfferGroup] = offer;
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
