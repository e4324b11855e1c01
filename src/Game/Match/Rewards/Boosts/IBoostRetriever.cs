namespace Brindlex.Match;

/// <summary>The boosts of one match, in the order added.</summary>
public interface IBoostRetriever
{
    IEnumerable<IRewardBoost> All();
    void Add(IRewardBoost boost);

    /// <summary>The event-point fractions of one source, summed.</summary>
    float GetValueForSource(RewardSource source);
}
