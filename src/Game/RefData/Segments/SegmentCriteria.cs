/*
 * Tests one player value against a range that excludes its upper end: from 0 to 10, 9 fits and 10
 * does not.
 */
namespace Brindlex.RefData;

public sealed class SegmentCriteria
{
    public enum CriteriaType
    {
        None,
        AvgSpend,
        MaxIapPurchase,
        TotalSpend,
        DaysSinceInstall,
        DaysSinceLastSpend,
    }

    public int MinVal { get; init; }

    /// <summary>The first value above the range.</summary>
    public int MaxVal { get; init; }

    public CriteriaType Criteria { get; init; }

    public bool Contains(int value) => MinVal <= value && value < MaxVal;
}
