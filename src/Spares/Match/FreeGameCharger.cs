/*
 * Asks 0 for a game: Charge returns the cost without using the spender.
 */
namespace Brindlex.Match;

public sealed class FreeGameCharger : GameCharger
{
    public override GameCost Cost => new(0, "");

    public override GameCost Charge(ICurrencySpender spender) => Cost;
}
