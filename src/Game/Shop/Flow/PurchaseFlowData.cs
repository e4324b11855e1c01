namespace Brindlex.Shop;

/// <summary>What a screen hands to <see cref="PurchaseFlow.Begin"/>.</summary>
public sealed record PurchaseFlowData(PurchaseRequestData PurchaseRequestData)
{
    public Purchase Purchase => PurchaseRequestData.Purchase;
    public string? OfferChoiceReference { get; init; }
    public StorePurchaseContext Context { get; init; } = StorePurchaseContext.Store;
    public PurchaseSource Source { get; init; }

    /// <summary>Where the VIP points fly to. Without one they are not shown.</summary>
    public VipDisplay? VipDisplay { get; init; }

    /// <summary>Runs before the goods fly, and calls its argument when they may.</summary>
    public Action<Action>? BeforeClaimItems { get; init; }

    /// <summary>The same before the VIP points fly.</summary>
    public Action<Action>? BeforeVipClaim { get; init; }
    public bool SkipConfirmation { get; init; }

    /// <summary>In place of the pack's picture.</summary>
    public string? DynamicSprite { get; init; }

    /// <summary>Only carried, for the caller.</summary>
    public string? CustomItemIcon { get; init; }

    /// <summary>In place of the item's picture beside the quantity.</summary>
    public string? OverridePurchaseIconSprite { get; init; }

    /// <summary>Grants in place of the mail and its claim, in the transaction of the charge.</summary>
    public Action<Purchase>? CustomGrant { get; init; }

    /// <summary>The event that the goods belong to. Once it has ended, a confirmation that is still open buys nothing.</summary>
    public Event? OnlyDuring { get; init; }

    /// <summary>Runs when the goods have been claimed.</summary>
    public Action? OnComplete { get; init; }

    /// <summary>An offer's card has shown all there is to confirm.</summary>
    public static PurchaseFlowData ForOffer(OfferChoice choice, PurchaseSource source, VipDisplay? vipDisplay) =>
        new(new PurchaseRequestData(choice.Purchase!))
        {
            OfferChoiceReference = choice.Reference,
            Source = source,
            VipDisplay = vipDisplay,
            SkipConfirmation = true,
        };
}
