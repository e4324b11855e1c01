/*
 * Adds searches across offers to the store of groups. They read one flat list, derived from the
 * offers of the groups, and single lookups give the first match or null.
 */
namespace Brindlex.RefData;

/// <summary>The offer groups, and the offers inside them.</summary>
public abstract class OfferGroupStore : ReferenceStore<OfferGroup>
{
    static readonly Derived<List<Offer>> offers = new(() => All().Map(group => group.Offers).Flatten());

    public static OfferGroup? GetGroup(string? reference) => Get(reference);

    public static Offer? GetOffer(string? reference) => FindOffer(offer => offer.Reference == reference);

    public static Offer? GetOfferForChoice(string? choiceReference) =>
        FindOffer(offer => offer.HasChoice(choiceReference));

    /// <summary>
    /// Finds the owning offer first, then the choice within it.
    /// </summary>
    public static OfferChoice? GetChoice(string? reference) => GetOfferForChoice(reference)?.GetChoice(reference);

    public static Offer? FindOffer(Predicate<Offer> predicate) => offers.Value.Find(predicate);

    /// <summary>
    /// FindAll builds a new list, so a caller can sort or trim it without changing the shared one.
    /// </summary>
    public static List<Offer> AllOffers(Predicate<Offer>? predicate = null) =>
        offers.Value.FindAll(predicate ?? (_ => true));

    public static List<string> AllOfferKeys() => offers.Value.Map(offer => offer.Reference);

    public static int OfferCount() => offers.Value.Count;
}
