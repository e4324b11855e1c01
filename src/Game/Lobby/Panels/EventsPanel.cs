/*
 * Shows the events page: a title, the list of cards and a message for when there is nothing to
 * list. Initialize gets the card logics from StageHelper and passes them on to the list. It must
 * run before the back button is handled, since it also supplies that action.
 */
namespace Brindlex.Lobby;

/// <summary>The events and tournaments that are running or about to.</summary>
public sealed class EventsPanel : Panel
{
    /// <summary>
    /// The list adds .06 for each card before using the delay, so the first rises at .11 and the
    /// second at .17.
    /// </summary>
    const float InstantiatorWaitDuration = .05f;

    readonly EventBannerList eventBannerList = new();
    /// <summary>
    /// Despite its name it has nothing to do with the connection: Initialize shows it when there
    /// are no events to list.
    /// </summary>
    readonly Node offlineErrorMessage;
    Action backButtonAction = null!;

    public EventsPanel()
        : base(LobbyPanelName.Events) =>
        PanelContent.Children = [
            ZText.Title(TranslationStore.GetTranslation("Events"), 46, Across(96, 60, 90), Kit.Gold),
            eventBannerList,
            offlineErrorMessage = new HostBox(190, HostMood.Sorry)
            {
                Children =
                [
                    new ZText(TranslationStore.GetTranslation("events_panel.empty"), 26, Kit.Ink)
                    {
                        Place = Fill(36, 44, 36, 24),
                    },
                ],
            },
        ];

    public void Initialize(
        Action<Stage> viewStageAction,
        Action<JourneyCollection> viewJourneyCollectionAction,
        Action backButtonAction
    )
    {
        var minis = StageHelper.StageMinisForEventsPanel(Vesker.User, viewStageAction, viewJourneyCollectionAction);
        this.backButtonAction = backButtonAction;
        eventBannerList.Initialize(minis, backButtonAction);
        offlineErrorMessage.Active = minis.IsEmpty();
    }

    public void ShowRecentlyUnlockedStage(string eligibleStageReference) =>
        eventBannerList.ShowRecentlyUnlockedStage(eligibleStageReference);

    /// <summary>The page has no tab of its own, only an arrow that leads home.</summary>
    public override bool HandleBackButtonPressed()
    {
        // Does the same as the arrow on the page, and true reports the press as handled.
        backButtonAction();
        return true;
    }

    public override void FocusIn()
    {
        // The animator is assigned by NavBar.AddCell, so it is null until the panel has been added
        // there.
        NavigationBarAnimator?.SlideUp();
        eventBannerList.BringCardsIn(InstantiatorWaitDuration);
    }
}
