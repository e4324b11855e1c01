using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>Something that the shop sells: what is paid, how much, and the reward. Purchases sort by price.</summary>
public sealed class Purchase : ReferenceRecord, IComparable<Purchase>
{
    public enum BadgeType
    {
        None,
        SegmentedBadge,
        BestValue,
        Hot,
        MostPopular,
    }

    public const string REAL_MONEY = "real_money";

    public string InputItemReference { get; init; } = "";

    /// <summary>In units of the input item; for real money in cents.</summary>
    public int Cost { get; init; }

    public bool LimitedDeal { get; init; }
    public int VipPoints { get; init; }
    public bool Subscription { get; init; }

    /// <summary>An invisible purchase is not loaded at all.</summary>
    public bool Visible { get; init; }

    /// <summary>Above 1, the reward comes in this many deliveries.</summary>
    public int DripCount { get; init; }

    [JsonPropertyName("reward_reference")]
    public string RewardReferenceReference { get; init; } = "";
    public BadgeType PurchaseBadge { get; init; }

    [JsonPropertyName("bonus_reward")]
    public string? BonusRewardReference { get; init; }
    public int UnlockLevel { get; init; }

    /// <summary>In place of the reference data's, for a pack that is made on the device.</summary>
    public Reward? OwnReward { get; set; }

    public Reward? RewardReference => OwnReward ?? RewardStore.Get(RewardReferenceReference);
    public Reward? BonusReward => RewardStore.Get(BonusRewardReference);

    /// <summary>The reward with the shop's bonuses.</summary>
    public PurchaseReward? PurchaseReward => RewardReference is { } reward ? new PurchaseReward(reward) : null;

    public Offer? Offer => LimitedDeal ? PlayerOfferStore.GetForPurchase(this)?.Offer : null;
    public int BonusHardCurrencyFromVIP => PurchaseReward?.BonusHardCurrencyFromVIP ?? 0;
    public int HighestRewardQuantity => PurchaseReward?.Quantity ?? 0;
    public double DollarCost => Cost / 100.0;
    public string Name => TranslationStore.GetTranslation("purchase." + Reference);

    /// <summary>No store on this platform has prices of its own.</summary>
    public double LocalizedPrice() => DollarCost;

    public string PriceString() => InAppPurchase ? TextFormatter.Iap(Cost) : TextFormatter.Commas(Cost);

    public bool InAppPurchase => InputItemReference == REAL_MONEY;
    public bool IsRegular => !LimitedDeal && !Subscription;
    public bool IsPurchaseDrip => DripCount > 1;
    public bool IsRewardGeneratorPurchase => RewardReference?.RewardModel == Reward.Model.RewardGeneratorPurchase;
    public bool DoesGrantRewardGeneratorAsBonus => BonusReward?.RewardModel == Reward.Model.RewardGeneratorTier;

    public RewardGeneratorPurchase? RewardGeneratorPurchase =>
        IsRewardGeneratorPurchase ? RewardGeneratorPurchaseStore.Get(RewardReference?.RewardReference) : null;

    public RewardGeneratorPurchase? RewardGeneratorPurchaseBonus =>
        BonusReward is { RewardModel: Reward.Model.RewardGeneratorTier } bonus
            ? RewardGeneratorPurchaseHelper.GetRewardGeneratorPurchaseForTier(bonus.RewardReference)
            : null;

    /// <summary>A limited deal gives the points of the offer's choice instead of its own.</summary>
    public int TotalVipPoints
    {
        get
        {
            if (!LimitedDeal)
                return Math.Max(0, VipPoints);
            var offer = Offer;
            if (offer?.GetChoiceByPurchaseReference(Reference) is { } choice)
                return Math.Max(0, choice.VipPointsOverride);
            Log.Exception(
                "NoVipPointsForLTOException",
                $"{(offer == null ? "Offer" : "OfferChoice")} was null when retrieving VIP points for player; 0 points granted."
            );
            return 0;
        }
    }

    /// <summary>Takes the price. Refuses a generator purchase that is sold out or has nothing left to give.</summary>
    public bool ChargeFor() =>
        RewardGeneratorPurchase
            is not ({ AvailableForPurchase: false } or { HasGeneratorsLeft: false } or { Event.Active: false })
        && PlayerItemStore.Get(InputItemReference)?.Consume(Cost) == true;

    /// <summary>Takes a price in game currency and grants the reward; the shop delivers a drip itself.</summary>
    public bool Buy()
    {
        using var transaction = new Transaction();
        var paid = InAppPurchase || ChargeFor();
        if (paid && !IsPurchaseDrip)
            PurchaseReward?.Grant(1, Vesker.User);
        transaction.Commit();
        return paid;
    }

    public int CompareTo(Purchase? other) => other == null ? 1 : Cost.CompareTo(other.Cost);
}
