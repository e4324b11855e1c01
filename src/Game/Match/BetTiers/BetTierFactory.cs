/*
 * Picks the bet tier for a kind of stage, and looks up the scale from which the raised tiers read
 * their factors.
 */
namespace Brindlex.Match;

public static class BetTierFactory
{
    /// <summary>
    /// Each "when" covers its whole "or" pattern, so tier 0 of the journey, TurboZ and Jackpot
    /// types falls through to the base stake.
    /// </summary>
    public static IBetTier Get(BetScale.StageTypes stageType, int tierIndex) =>
        stageType switch
        {
            BetScale.StageTypes.ThemedEvent => new ThemedEventBetTier(tierIndex),
            BetScale.StageTypes.JourneyHUS
            or BetScale.StageTypes.TurboZ
            or BetScale.StageTypes.Jackpot when tierIndex != 0 => new JourneyBetTier(tierIndex, betScalingInHus: true),
            BetScale.StageTypes.JourneyNHUS when tierIndex != 0 => new JourneyBetTier(
                tierIndex,
                betScalingInHus: false
            ),
            _ => new NoMultiplierBetTier(),
        };

    internal static BetScale? FindScale(BetScale.StageTypes stageType, int tierIndex)
    {
        // A missing scale is logged here; the tier constructors turn the null into base factors.
        var scale = BetScaleStore.GetBetScaleMultiplierOfStage(stageType, tierIndex);
        if (scale == null)
            Log.Exception("BetTierException", $"No bet scale for tier {tierIndex} of {stageType}.");
        return scale;
    }
}
