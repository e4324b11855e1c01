/*
 * Sets up the room's three tabs for one event and stage. Prepare picks the first tab by whether
 * the stage's content is restricted: the category tab if so, otherwise the main board. Each tab
 * gets a click callback with its own name, and TabClicked shows the bet and track for "main"
 * alone. UpdateCategoryState later passes changes on to the category tab, relying on the choice
 * Prepare stored.
 */
namespace Brindlex.Events;

/// <summary>The tabs of the themed room. The first shares the screen with the bet and the track; the others have it to themselves.</summary>
public sealed class EventRoomLeaderboards : Node
{
    const float PagesTop = 60;

    readonly Tabs tabs;
    readonly EventLeaderboard mainGlobalLeaderboard;
    readonly EventLeaderboard fullGlobalLeaderboard;
    readonly EventFacebookLeaderboard fbLeaderboard;
    readonly CategoryPurchaseTab categoryPurchaseTab;
    /// <summary>
    /// Remembered from Prepare, so that UpdateCategoryState knows whether the category tab is in
    /// use.
    /// </summary>
    bool contentRestricted;

    public EventRoomLeaderboards() =>
        Children = [
            tabs = new Tabs { Place = Across(0, 56, 20) },
            mainGlobalLeaderboard = new EventLeaderboard("main") { Place = Fill(top: PagesTop) },
            fullGlobalLeaderboard = new EventLeaderboard("event_room.tab.global") { Place = Fill(top: PagesTop) },
            fbLeaderboard = new EventFacebookLeaderboard { Place = Fill(top: PagesTop) },
            categoryPurchaseTab = new CategoryPurchaseTab { Place = Fill(20, PagesTop + 3, 20, 12) },
        ];

    /// <param name="toggleVisibleOverlay">Shows or hides the room's bet and track.</param>
    public void Prepare(
        Event activeEvent,
        Stage stage,
        AuthenticationModalActions authModalActions,
        Action<bool> toggleVisibleOverlay,
        Action<string> collectAction
    )
    {
        contentRestricted = stage.ContentRestricted;
        // Prepare adds its tabs anew on each call, so those of the call before have to go first.
        tabs.Reset();
        // Both candidates for the first place are hidden, as only one is added below and the other
        // could still be showing from an earlier stage.
        mainGlobalLeaderboard.Hide();
        categoryPurchaseTab.Hide();
        var world = LeaderboardStoreHelper.StageHelper(LeaderboardType.STAGE_CUMULATIVE_EARNED, stage);
        fbLeaderboard.Initialize(activeEvent, stage, () => TabClicked("facebook"), authModalActions);
        fullGlobalLeaderboard.Initialize(world, activeEvent, () => TabClicked("global"));
        if (contentRestricted)
            categoryPurchaseTab.Initialize(activeEvent, stage, () => TabClicked("main"), collectAction);
        else
            mainGlobalLeaderboard.Initialize(world, activeEvent, () => TabClicked("main"));
        tabs.Add(contentRestricted ? categoryPurchaseTab : mainGlobalLeaderboard);
        tabs.Add(fullGlobalLeaderboard);
        tabs.Add(fbLeaderboard);
        // Has to follow the set-up above: showing the category tab calls the click callback that
        // its Initialize stores.
        tabs.SelectFirstTab();

        void TabClicked(string leaderboardType)
        {
            toggleVisibleOverlay(leaderboardType == "main");
            BrindlexLogger.EventRoomLeaderboardButtonClick(activeEvent, leaderboardType);
        }
    }

    public void UpdateCategoryState(bool active)
    {
        // On an unrestricted stage Prepare neither initializes the category tab nor adds it.
        if (!contentRestricted)
            return;
        categoryPurchaseTab.ToggleShowMoreEventPointsPrompt(active);
        categoryPurchaseTab.UpdateCollectingState();
    }
}
