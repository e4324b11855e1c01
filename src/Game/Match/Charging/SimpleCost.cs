/*
 * Holds two prices as they are given; changing one does not recalculate the other.
 */
namespace Brindlex.Match;

public sealed class SimpleCost(int baseCost, int finalCost) : ICost
{
    public int BaseCost { get; set; } = baseCost;
    public int FinalCost { get; set; } = finalCost;
}
