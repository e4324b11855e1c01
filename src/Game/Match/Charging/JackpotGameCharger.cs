/*
 * Prices a match in soft currency, from a stage's fee at level 1 without a bet tier. Rounding
 * comes last: 1.5 × 25 × 3 is 112.5 before it, and no bet counts as ×1.
 */
namespace Brindlex.Match;

public sealed class JackpotGameCharger(IBetTier? bet) : GameCharger
{
    readonly Stage hus = LimitedTimeStageHelper.GetHus(StageStore.JACKPOT);
    readonly float multiplier = SettingStore.GetFloat("jackpot.stage_cost_multiplier");

    public override GameCost Cost =>
        new(
            (multiplier * hus.Cost(1, null).Amount * (bet?.CostMultiplier ?? 1)).RoundToNearestInt(),
            Item.SOFT_CURRENCY
        );
}
