namespace Brindlex.Match;

/// <summary>A charger that takes its cost through the spender.</summary>
public abstract class GameCharger : IGameCharger
{
    public abstract GameCost Cost { get; }
    public virtual GameCost NonZeroCost => Cost;

    public virtual GameCost Charge(ICurrencySpender spender)
    {
        // Read once, since a subclass may compute it anew on each read: the amount charged and the
        // amount returned must agree. A refusal keeps the item reference and sets only the amount
        // to 0.
        var cost = Cost;
        return spender.Charge(CurrencySpendReason.GameCost, cost.ItemReference, cost.Amount)
            ? cost
            : cost with
            {
                Amount = 0,
            };
    }
}
