/*
 * Keeps the list it is given, not a copy, so Add changes the caller's list too. A source without
 * boosts sums to 0.
 */
namespace Brindlex.Match;

public sealed class BoostRetriever(List<IRewardBoost> boosts) : IBoostRetriever
{
    public BoostRetriever()
        : this([]) { }

    public IEnumerable<IRewardBoost> All() => boosts;

    public void Add(IRewardBoost boost) => boosts.Add(boost);

    public float GetValueForSource(RewardSource source) =>
        boosts
            .FindAll(boost => boost.Source == source)
            .Map(boost => boost.EventPointsMultiplier)
            .SumInSinglePrecision();
}
