/*
 * Charges one challenge energy from its own store, leaving the spender unused; with too little,
 * nothing is spent and the returned amount is 0.
 */
namespace Brindlex.Match;

public sealed class ChallengeEnergyCharger : GameCharger
{
    public override GameCost Cost => new(1, ChallengeEnergyStore.ITEM_REFERENCE);

    public override GameCost Charge(ICurrencySpender spender)
    {
        if (ChallengeEnergyStore.CurrentChallengeEnergy < Cost.Amount)
            return Cost with { Amount = 0 };
        ChallengeEnergyStore.Spend(Cost.Amount);
        return Cost;
    }
}
