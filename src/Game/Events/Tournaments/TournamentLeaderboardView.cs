/*
 * Puts the prize segment, 178 high, above the list of entries from the base class, which starts at
 * 184. Initialize hands the same store to both.
 */
namespace Brindlex.Events;

/// <summary>One round of a tournament: its prizes, and the player's group.</summary>
public sealed class TournamentLeaderboardView : PlayerEntriesTab
{
    readonly TournamentTopSegment topSegment;
    /// <summary>
    /// Empty until Initialize, which must therefore run before the page joins the tabs.
    /// </summary>
    string tabName = "";

    public TournamentLeaderboardView()
        : base(listTop: 184) => topSegment = Add(new TournamentTopSegment { Place = Across(0, 178) });

    protected override string TabNameKey => tabName;

    public void Initialize(
        bool active,
        string tabName,
        LeaderboardStoreHelper store,
        Action<LeaderboardStoreHelper> showMoreRewardsAction
    )
    {
        BoardIsActive = active;
        this.tabName = tabName;
        Store = store;
        topSegment.Initialize(store, showMoreRewardsAction);
        store.Expire();
    }
}
