namespace Brindlex.Match;

public sealed class BoostRetriever(List<IRewardBoost> boosts) : IBoostRetriever
{
    public BoostRetriever() : this([]) { }

    public IEnumerable<IRewardBoost> All() => boosts;

    public void Add(IRewardBoost boost) => boosts.Add(boost);

    public float GetValueForSource(RewardSource source)
    {
        var sum = 0f;
        foreach (var boost in boosts)
            if (boost.Source == source) sum += boost.EventPointsMultiplier;
        return sum;
    }
}
