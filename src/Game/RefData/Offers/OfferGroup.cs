using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>Limited-time offers that share a trigger; the player is shown the best one that fits.</summary>
public sealed class OfferGroup : ReferenceRecord
{
    /// <summary>The key of the title.</summary>
    public string Translation { get; init; } = "";

    public int Priority { get; init; }
    public bool Enabled { get; init; }
    public bool ShowBonus { get; init; }
    public int DurationMinutes { get; init; }
    public int CooldownMinutes { get; init; }

    /// <summary>0 for no limit.</summary>
    public int MaxActivations { get; init; }

    public string Trigger { get; init; } = "";

    [JsonPropertyName("promotion")]
    public string? PromotionReference { get; init; }

    /// <summary>May be offered beside groups of higher priority.</summary>
    public bool OverridePriorityRules { get; init; }

    public List<Offer> Offers { get; init; } = [];

    public Promotion? Promotion => PromotionStore.Get(PromotionReference);

    /// <summary>The highest priority first.</summary>
    public List<Offer> GetEligibleOffers(User user)
    {
        var eligible = Offers.Filter(offer =>
            offer.Enabled && offer.OfferCriterias.TrueForAll(criterion => criterion.IsFulfilled(user))
        );
        eligible.Sort((a, b) => b.Priority.CompareTo(a.Priority));
        return eligible;
    }

    public SetLto? GetSetLto() => SetLtoStore.Find(set => set.OfferGroupsReferences.Contains(Reference));
}
