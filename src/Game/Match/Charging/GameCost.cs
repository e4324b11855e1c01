namespace Brindlex.Match;

/// <summary>An amount of one of the player's items, as the fee of a match.</summary>
public readonly record struct GameCost(int Amount, string ItemReference)
{
    public bool IsHardCurrency => ItemReference == Item.HARD_CURRENCY;
    public bool IsSoftCurrency => ItemReference == Item.SOFT_CURRENCY;
}
