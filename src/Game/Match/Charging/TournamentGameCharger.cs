/*
 * Works out the fee from the tournament's stage until the match is charged, and from then on
 * repeats the stored one. Charging also counts the match as played, even when the spender refuses.
 */
namespace Brindlex.Match;

/// <summary>Free entries first, then a multiple of a stage's fee. Once charged, it keeps reporting that charge.</summary>
public sealed class TournamentGameCharger(Tournament tournament, PlayerTournamentParticipation participation)
    : GameCharger
{
    GameCost? charged;

    public override GameCost Cost => charged ?? CalculateCost(allowZero: true);
    /// <summary>
    /// A stored charge of 0 says nothing of the worth, so that is calculated again without free
    /// entries.
    /// </summary>
    public override GameCost NonZeroCost => charged is { Amount: > 0 } cost ? cost : CalculateCost(allowZero: false);

    public override GameCost Charge(ICurrencySpender spender)
    {
        // Stored before the match is counted: that count decides whether an entry is free, and a
        // later read could otherwise show a different fee.
        charged = Cost;
        var taken = base.Charge(spender);
        participation.AddMatchPlayed();
        return taken;
    }

    GameCost CalculateCost(bool allowZero)
    {
        var stage = StageStore.Get(tournament.Reference)!;
        if (stage.CostCurrencyType == Stage.UseHighestUnlockedStage)
            stage = StageStore.Get(participation.LastUnlockedStageReference)!;
        if (allowZero && participation.NumMatchesPlayed < tournament.NumFreeEntries)
            return new GameCost(0, stage.CostCurrencyType);
        var cost = stage.Cost(1, null);
        // The cast cuts off the fraction: 1.5 × 25 gives 37.
        return cost with { Amount = (int)(tournament.CostMultiplier * cost.Amount) };
    }
}
