namespace Brindlex.Shop;

/// <summary>Why the store opens in a match, and what the player is short of.</summary>
public sealed record ImpulsePurchaseModalData
{
    public StorePurchaseContext Context { get; init; }
    public string InputItemReference { get; init; } = Item.HARD_CURRENCY;
    public Action? OnClose { get; init; }
}
