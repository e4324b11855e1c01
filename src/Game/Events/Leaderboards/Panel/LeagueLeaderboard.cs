/*
 * Shows the league's ranking under a segment with the tier and the season's clock. Initialize must
 * come before Show, because it supplies the store from which both parts work.
 */
namespace Brindlex.Events;

public sealed class LeagueLeaderboard : LeaderboardTab
{
    readonly LeagueTopSegment topSegment;
    readonly PlayerEntriesPro entries;

    public LeagueLeaderboard()
    {
        Children =
        [
            entries = new PlayerEntriesPro { Place = Fill(top: 180) },
            topSegment = new LeagueTopSegment { Place = Across(0, 180) },
        ];
        entries.SetAugmenter(new LeagueLeaderboardAugmenter());
    }

    public override ScrollArea ScrollRect => entries.ScrollRect;

    /// <summary>
    /// Read anew at each use: Initialize passes it on for the headings and Show for the rows.
    /// </summary>
    static bool HideRewards => Feature.Disabled(Feature.LeagueRankRewards);

    public void Initialize(LeaderboardStoreHelper store, Action<int> showTiersModalAction)
    {
        Store = store;
        topSegment.Initialize(store, showTiersModalAction, HideRewards);
    }

    public override void Show()
    {
        Active = true;
        entries.ShowSlowly(new PlayerEntriesProData(Store, HideLevel: true, HideRewards));
    }

    public override void Hide()
    {
        Active = false;
        entries.Hide();
    }
}
