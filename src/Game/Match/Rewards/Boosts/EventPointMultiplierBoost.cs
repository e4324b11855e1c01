/*
 * Applies one fraction to event points and reward generators alike. At 0.5,
 * EventPoints.ApplyBoosts adds 20 points to 40; other rewards gain nothing.
 */
namespace Brindlex.Match;

/// <summary>The event-point multiplier that the player took before the match.</summary>
public sealed class EventPointMultiplierBoost(float multiplier) : IRewardBoost
{
    public RewardSource Source => RewardSource.PreGameEventPointMultiplier;
    public float EventPointsMultiplier => multiplier;
    public float RewardGeneratorMultiplier => multiplier;
    public float XpMultiplier => 0;
    public float SoftCurrencyMultiplier => 0;
    public float ClubActivityPointsMultiplier => 0;

    public float CollectibleMultiplier(string subject) => 0;
}
