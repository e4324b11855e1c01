/*
 * Holds two pages that live as long as the node and are filled again whenever the pair of rounds
 * changes. Initialize compares the wanted rounds with those last built and does nothing more when
 * they match, so it can be called on each rebuild of the room. Show then selects a tab, and
 * SetTabVisibility gives the pages the room of the tab bar when that is hidden.
 */
namespace Brindlex.Events;

/// <summary>The tabs of the running round, if the player takes part in it, and of the last one.</summary>
public sealed class TournamentLeaderboards : Node
{
    const string BoardType = LeaderboardType.TOURNAMENT_HIGHEST_SCORE;
    const string TabNames = $"leaderboards.tab_heading.{BoardType}";

    readonly Tabs tabs;
    readonly TournamentLeaderboardView current;
    readonly TournamentLeaderboardView past;
    Action<LeaderboardStoreHelper> showMoreRewardsAction = null!;

    // By round and not only by tournament, since one round follows another without a pause.
    (Tournament.Key? Current, Tournament.Key Past)? builtFor;

    public TournamentLeaderboards() =>
        Children = [
            current = new TournamentLeaderboardView { Place = Fill(top: 63) },
            past = new TournamentLeaderboardView { Place = Fill(top: 63) },
            tabs = new Tabs { Place = Across(0, 56, 20) },
        ];

    public void Initialize(
        PlayerTournamentParticipation? currentParticipation,
        PlayerTournamentParticipation pastParticipation,
        Action<LeaderboardStoreHelper> showMoreRewardsAction
    )
    {
        // Stored before the early return: the pages call through this field, so a new action takes
        // effect even when the tabs are not rebuilt.
        this.showMoreRewardsAction = showMoreRewardsAction;
        var wanted = (currentParticipation?.TournamentKey, pastParticipation.TournamentKey);
        // Nothing is built at first, so the first call gets past this. Joining a round changes the
        // first half from null to a key and rebuilds too.
        if (wanted == builtFor)
            return;
        builtFor = wanted;

        tabs.Reset();
        if (currentParticipation == null)
            current.Hide();
        else
            AddTab(current, currentParticipation, active: true);
        AddTab(past, pastParticipation, active: false);
        tabs.Optimize();
    }

    public void Show()
    {
        // A tab already chosen is selected again, so a refresh does not move the player to another
        // one.
        if (tabs.Selected == null)
            tabs.SelectFirstTab();
        else
            tabs.Selected.Select();
    }

    public void SetTabVisibility(bool visible)
    {
        tabs.Active = visible;
        current.Place = past.Place = Fill(top: visible ? 63 : 0);
    }

    void AddTab(TournamentLeaderboardView page, PlayerTournamentParticipation participation, bool active)
    {
        var store = LeaderboardStoreHelper.TournamentHelper(BoardType, participation, active);
        page.Initialize(
            active,
            TabNames + (active ? ".current" : ".past"),
            store,
            board => showMoreRewardsAction(board)
        );
        tabs.Add((ITabContent)page);
    }
}
