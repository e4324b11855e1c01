/*
 * Puts column headings in the 22 above the all-time list and leaves showing and hiding to
 * PlayerEntriesTab.
 */
namespace Brindlex.Events;

public sealed class AllTimeLeaderboard : PlayerEntriesTab
{
    public AllTimeLeaderboard()
        : base(listTop: 22)
    {
        Store = LeaderboardStoreHelper.GenericHelper(LeaderboardType.ALL_TIME);
        Add(new ColumnHeadings { Place = Across(0, 22) });
    }
}
