namespace Brindlex.Match;

/// <summary>A price that a running journey multiplier may discount.</summary>
public sealed class JourneyMultiplierCost(JourneyMultiplier.BonusTypes bonusType, Stage stage) : ICost
{
    readonly float multiplier = JourneyMultipliersHelper.GetJourneyMultiplierValue(bonusType, stage);

    public int BaseCost { get; set; }
    public int FinalCost => (multiplier * BaseCost).RoundToNearestInt();
}
