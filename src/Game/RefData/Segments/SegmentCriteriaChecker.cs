/*
 * The overloads that take a User wrap it in a UserValueFetcher and pass on to those that take a
 * fetcher. These sort and filter the segments, then let FindSegmentIndexWithCriteria compare each
 * one's criteria with the player's values. The resulting index counts within the sorted, enabled
 * segments, so it must not be used on the unfiltered list.
 */
namespace Brindlex.RefData;

/// <summary>
/// Picks a player's segment: by priority, the first enabled one whose criteria all hold, or else the first enabled one.
/// The caller's list is left sorted by priority.
/// </summary>
public static class SegmentCriteriaChecker
{
    public interface IUserValueFetcher
    {
        int Get(SegmentCriteria.CriteriaType criteria);
    }

    sealed class UserValueFetcher(User user) : IUserValueFetcher
    {
        /// <summary>
        /// A kind without a value here reads as 0, so its criterion holds when the range contains
        /// 0. Average spending is rounded before the range is tested.
        /// </summary>
        public int Get(SegmentCriteria.CriteriaType criteria) =>
            criteria switch
            {
                SegmentCriteria.CriteriaType.AvgSpend => user.AverageAmountSpent.RoundToNearestInt(),
                SegmentCriteria.CriteriaType.MaxIapPurchase => user.LifetimeHighestPurchaseKey,
                SegmentCriteria.CriteriaType.TotalSpend => user.TotalAmountSpent,
                SegmentCriteria.CriteriaType.DaysSinceInstall => DaysSince(user.SafeCreatedAt),
                SegmentCriteria.CriteriaType.DaysSinceLastSpend => DaysSince(user.LastPaymentDate),
                _ => 0,
            };

        /// <summary>
        /// Rounds to whole days rather than cutting: 1.6 days count as 2.
        /// </summary>
        static int DaysSince(DateTime time) => Tollver.TimeSince(time).TotalDays.RoundToNearestInt();
    }

    public static IUserValueFetcher GetFetcher(User user) => new UserValueFetcher(user);

    public static T? FindSegment<T>(List<T> segments, User user)
        where T : class, ISegment => FindSegment(segments, GetFetcher(user));

    public static T? FindSegment<T>(List<T> segments, IUserValueFetcher fetcher)
        where T : class, ISegment
    {
        // The empty case has to be caught before indexing, because IndexAmong gives 0 even for an
        // empty list.
        var eligible = SortAndFilterEligibleSegments(segments);
        if (!eligible.IsEmpty())
            return eligible[IndexAmong(eligible, fetcher)];
        Log.Exception("SegmentException", "Could not find appropriate segment for user");
        return null;
    }

    public static int FindSegmentIndex<T>(List<T> segments, User user)
        where T : ISegment => FindSegmentIndex(segments, GetFetcher(user));

    /// <summary>The index among the enabled segments, by priority.</summary>
    public static int FindSegmentIndex<T>(List<T> segments, IUserValueFetcher fetcher)
        where T : ISegment => IndexAmong(SortAndFilterEligibleSegments(segments), fetcher);

    /// <summary>
    /// FindIndex gives -1 when no set holds, and Max turns that into 0, so a result of 0 means
    /// either the first set or no match. An empty set of criteria holds for every player.
    /// </summary>
    public static int FindSegmentIndexWithCriteria(
        IEnumerable<SegmentCriteria[]> allCriteria,
        IUserValueFetcher fetcher
    ) =>
        Math.Max(
            0,
            allCriteria
                .ToList()
                .FindIndex(set => set.All(criterion => criterion.Contains(fetcher.Get(criterion.Criteria))))
        );

    static int IndexAmong<T>(List<T> eligible, IUserValueFetcher fetcher)
        where T : ISegment => FindSegmentIndexWithCriteria(eligible.Map(segment => segment.AllCriteria()), fetcher);

    static List<T> SortAndFilterEligibleSegments<T>(List<T> segments)
        where T : ISegment
    {
        // List.Sort is not stable, so segments of equal priority come in no promised order.
        segments.Sort((a, b) => a.GetPriority().CompareTo(b.GetPriority()));
        return segments.Filter(segment => segment.IsEnabled());
    }
}
