/*
 * Looks up a bet scale by stage type and tier, and a tier number by reference.
 */
namespace Brindlex.RefData;

public abstract class BetScaleStore : ReferenceStore<BetScale>
{
    public static BetScale? GetBetScaleMultiplierOfStage(BetScale.StageTypes stageType, int betTier) =>
        Find(scale => scale.StageType == stageType && scale.BetTier == betTier);

    public static int GetBetTier(string reference) => Require(reference).BetTier;
}
