/*
 * Holds a global and a Facebook board for the speed room, one behind each tab. Prepare gives both
 * boards their event and stage and then builds the tabs anew, so the room can call it at every
 * opening.
 */
namespace Brindlex.Events;

/// <summary>The tabs of the speed room.</summary>
public sealed class TurboZLeaderboards : Node
{
    readonly Tabs tabs;
    readonly EventLeaderboard globalLeaderboard;
    readonly EventFacebookLeaderboard fbLeaderboard;

    public TurboZLeaderboards() =>
        Children = [
            tabs = new Tabs { Place = Across(0, 56, 20) },
            globalLeaderboard = new EventLeaderboard("event_room.tab.global") { Place = Fill(top: 60) },
            fbLeaderboard = new EventFacebookLeaderboard { Place = Fill(top: 60) },
        ];

    public void Prepare(Event activeEvent, Stage stage, AuthenticationModalActions authModalActions)
    {
        var world = LeaderboardStoreHelper.StageHelper(LeaderboardType.STAGE_CUMULATIVE_EARNED, stage);
        fbLeaderboard.Initialize(activeEvent, stage, () => TabClicked("facebook"), authModalActions);
        globalLeaderboard.Initialize(world, activeEvent, () => TabClicked("global"));
        tabs.Reset();
        // The order of adding is the order of the tabs, so SelectFirstTab opens the global board.
        tabs.Add(globalLeaderboard);
        tabs.Add(fbLeaderboard);
        tabs.SelectFirstTab();

        void TabClicked(string leaderboardType) =>
            BrindlexLogger.EventRoomLeaderboardButtonClick(activeEvent, leaderboardType);
    }
}
