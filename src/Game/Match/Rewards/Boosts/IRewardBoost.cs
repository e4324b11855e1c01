namespace Brindlex.Match;

/// <summary>One thing that raises what a match pays. Each multiplier is the fraction of the base to add: 0.25 adds a quarter.</summary>
public interface IRewardBoost
{
    RewardSource Source { get; }
    float RewardGeneratorMultiplier { get; }
    float XpMultiplier { get; }
    float SoftCurrencyMultiplier { get; }
    float EventPointsMultiplier { get; }
    float ClubActivityPointsMultiplier { get; }

    /// <param name="subject">A collectible, or "all" for a boost of every subject.</param>
    float CollectibleMultiplier(string subject);
}
