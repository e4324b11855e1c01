/*
 * Runs a themed event's room and keeps its ribbon and category tab in step with the chosen bet.
 * Initialize stores the actions, then OnOpen fills the track, the betting area and the tabs.
 * Betting receives UpdateCategoryTab as a callback, which works out how many categories the bet
 * can deal and passes the result to the ribbon and the tabs.
 */
namespace Brindlex.Events;

/// <summary>The room of a themed event: its reward track, its boards or its categories, and the bet.</summary>
public sealed partial class EventRoomModal : BettingRoomModal
{
    const float TweenTime = .5f;

    readonly EventProgression progression;
    readonly EventRoomLeaderboards leaderboards;
    readonly Chip themedBetRibbon;

    ICommonModalOwner modalOwner = null!;
    Action<string> collectAction = null!;
    Tween? counting;
    /// <summary>
    /// The goal of the latest count, not the number on screen; it begins at 0, so the first count
    /// starts there.
    /// </summary>
    int currentCategoryCount;

    public List<ShowableObject> ObjectsToShowInInfoOverlay =>
        [new(Betting, Interactable: false), new(progression, Interactable: false)];

    /// <param name="collectAction">Is given the event's reference.</param>
    public void Initialize(
        EventRoomModalData data,
        BettingRoomActions actions,
        ICommonModalOwner modalOwner,
        Action<string> collectAction
    )
    {
        Initialize(data.User, data.Stage, data.BeforeHideAction, actions);
        this.modalOwner = modalOwner;
        this.collectAction = collectAction;
    }

    public override void OnOpen()
    {
        base.OnOpen();
        // Asked once and kept, as both the log entry and the sweepstakes tutorial depend on the
        // answer.
        var firstTime = EventHelper.ShowFirstEventPlayMessage(User, Stage);
        if (firstTime)
            LogFirstVisit();
        if (firstTime && ActiveEvent.IsSweepstakesEvent)
            ShowSweepstakesTutorial();

        progression.Initialize(ActiveEvent.GetPlayerParticipation(), ActiveEvent.GetRewards(), ActiveEvent.Icon());
        ShowRibbon(Feature.Enabled(Feature.ThemedEventBetScalingCategories));
        var startingPosition = SettingStore.GetInt("themed_event_bet_default_tier");
        Betting.Initialize(
            Stage,
            ActiveEvent,
            User,
            startingPosition,
            EventStore.BetScaleHelper.AllBetTiers(),
            UpdateCategoryTab
        );
        leaderboards.Prepare(ActiveEvent, Stage, Actions.AuthModalActions, ToggleVisibleOverlay, collectAction);
        // Comes after Prepare, which sets the restriction flag and the category tab's helper that
        // this update relies on.
        UpdateCategoryTab();
    }

    /// <summary>How many themed categories the chosen bet deals: as many as it asks for, or as the player holds.</summary>
    public void UpdateCategoryTab()
    {
        var count = Stage.GetMaxThemedCategories(Betting.SelectedBetTier);
        if (Stage.ContentRestricted)
        {
            // Passes true, where the tab and the purchase modal pass false, so that working out a
            // bet's count asks for no initial claim.
            var held = new CategoryPurchaseHelper(ActiveEvent.Reference, avoidInitialClaim: true).CategoriesAvailable;
            // Compares with the bet's full demand, so it must precede the cap below. If the bet
            // asks for 5 and 3 are held, the prompt is off and the ribbon shows 3; with 8 held,
            // the prompt is on and the ribbon shows 5.
            leaderboards.UpdateCategoryState(held >= count);
            count = Math.Min(held, count);
        }
        counting?.Cancel();
        counting = this.Count(
            currentCategoryCount,
            count,
            TweenTime,
            shown => themedBetRibbon.Text = TextFormatter.Count(shown)
        );
        // Set at once and not when the tween ends, so a count that is cut short is followed by one
        // starting from its goal.
        currentCategoryCount = count;
    }

    void ShowSweepstakesTutorial() =>
        modalOwner.ShowInformationModal(
            new ModalData
            {
                Title = new("sweepstakes_event_tutorial.title"),
                Description = new("sweepstakes_event_tutorial.description"),
                Image = ActiveEvent.SweepstakesEntryIcon(),
            }
        );
}
