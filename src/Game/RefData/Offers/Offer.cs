/*
 * Holds one offer: the criteria that gate it and the choices the player can buy. Lookups scan the
 * choices in list order and give the first match or null, and the yes-or-no forms test that
 * result. The offer does not store its group; it searches the group store for the one whose list
 * contains it.
 */
namespace Brindlex.RefData;

public sealed class Offer : ReferenceRecord
{
    public const string StarterPackRef = "starter_pack";

    public int Priority { get; init; }
    public bool Enabled { get; init; }
    public List<OfferCriteria> OfferCriterias { get; init; } = [];
    public List<OfferChoice> OfferChoices { get; init; } = [];

    public OfferGroup? OfferGroup => OfferGroupStore.Find(group => group.Offers.Contains(this));

    /// <summary>The group's duration, cut short by the offer's last date.</summary>
    public float DurationMinutes
    {
        get
        {
            // The group sets the upper limit, so an offer outside a group throws here instead of
            // getting a default.
            float minutes = (
                OfferGroup ?? throw new InvalidAccessException($"The offer {Reference} belongs to no group.")
            ).DurationMinutes;
            // With a group duration of 120 minutes and a maximum date 45 minutes away, the result
            // is 45; of several maximum dates the nearest wins.
            foreach (
                var last in OfferCriterias.Filter(criterion =>
                    criterion.Criteria == OfferCriteria.CriteriaType.MaximumDate
                )
            )
                minutes = Math.Min(minutes, (float)Tollver.TimeUntil(Tollver.DateFromString(last.Value)).TotalMinutes);
            return minutes;
        }
    }

    public bool IsStarterPack => Reference == StarterPackRef;
    /// <summary>
    /// Also true for an offer without choices.
    /// </summary>
    public bool IsVipPointsOnlyOffer => OfferChoices.TrueForAll(choice => choice.OutputVipPointsOnly);
    public List<OfferOutput> OfferOutputs => OfferChoices.Map(choice => choice.Outputs).Flatten();

    public bool HasChoice(string? choiceRef) => GetChoice(choiceRef) != null;

    public OfferChoice? GetChoice(string? choiceRef) => OfferChoices.Find(choice => choice.Reference == choiceRef);

    public bool HasPurchaseReference(string purchaseRef) => GetChoiceByPurchaseReference(purchaseRef) != null;

    public OfferChoice? GetChoiceByPurchaseReference(string purchaseRef) =>
        OfferChoices.Find(choice => choice.PurchaseReference == purchaseRef);

    public bool HasCriteria(OfferCriteria.CriteriaType type) =>
        OfferCriterias.Exists(criterion => criterion.Criteria == type);
}
