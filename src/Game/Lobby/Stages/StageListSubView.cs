/*
 * Wraps the carousel of stage cards with arrows, a back button and indicators for timed stages.
 * Initialize must come first, as it gives the carousel its stages and the buttons their actions;
 * Show and Hide then switch the screen on and off. When the carousel reports a new focus,
 * OnStageFocused updates the arrows and passes the stage to the indicators, which can call back
 * through ViewStage.
 */
namespace Brindlex.Lobby;

/// <summary>The journey screen: the carousel, its arrows, the way back and the pointers to timed stages.</summary>
public sealed partial class StageListSubView : Node
{
    readonly Carousel carousel;
    readonly IconButton backButton,
        upArrow,
        downArrow;
    readonly BaseStageIndicator[] stageIndicators;
    Action<Stage, IBetTier?>? viewStageAction;
    /// <summary>
    /// The latest list given while hidden; a newer one replaces it, and null means that nothing
    /// waits.
    /// </summary>
    List<Stage>? stagesToPopulateWith;
    /// <summary>
    /// Tells a new opening from a repeated Show, which Active cannot do because Show sets it first.
    /// </summary>
    bool showing;

    public void Initialize(
        List<Stage> stageModels,
        StageCardActions actions,
        bool showComingSoon,
        Func<string> getInitialStageToFocusOn,
        bool unlockingStage,
        Action backButtonAction
    )
    {
        viewStageAction = actions.ViewStage;
        carousel.Initialize(
            stageModels,
            actions,
            unlockingStage,
            OnStageFocused,
            getInitialStageToFocusOn,
            showComingSoon
        );
        backButton.SetAction(backButtonAction);
        upArrow.SetAction(carousel.TransitionUp);
        downArrow.SetAction(carousel.TransitionDown);
    }

    public void Show()
    {
        Active = true;
        // Runs before FocusOnInitialStage, so that the new cards are in place when the focus is
        // chosen.
        if (stagesToPopulateWith != null)
            carousel.RepopulateCarouselCards(stagesToPopulateWith);
        stagesToPopulateWith = null;
        // A second Show without a Hide still takes over a waiting list, but skips the initial
        // focus and the entrance.
        if (showing)
            return;
        showing = true;
        carousel.FocusOnInitialStage();
        SetArrows();
        this.RiseIn();
    }

    public void Hide()
    {
        Active = false;
        showing = false;
    }

    /// <summary>A list given while it is hidden waits until it shows.</summary>
    public void RepopulateCarouselStages(List<Stage> stages)
    {
        if (Active)
            carousel.RepopulateCarouselCards(stages);
        else
            stagesToPopulateWith = stages;
    }

    public void LoadAllStageAssets(string? stageReference) => carousel.LoadAllAssets(stageReference);

    public StageCard GetStageInFocus() => carousel.StageInFocus;

    public void FocusOnStage(string reference, bool animate) => carousel.FocusOnStage(reference, animate);

    public void ShowStageContentAfterUnlock(Action? onComplete) => carousel.ShowStageContentAfterUnlock(onComplete);

    public void ShowRecentlyUnlockedStage(string stageReference, Action? onUnlockComplete) =>
        carousel.ShowRecentlyUnlockedStage(stageReference, onUnlockComplete);

    void SetArrows()
    {
        upArrow.Active = !carousel.AtTop;
        downArrow.Active = !carousel.AtBottom;
    }

    void OnStageFocused()
    {
        SetArrows();
        foreach (var indicator in stageIndicators)
            indicator.OnFocus(carousel.StageInFocus.StageModel, ViewStage);
    }

    /// <summary>
    /// The limited time test comes first, so a stage that is both kinds goes to the carousel. Other
    /// event stages open through the lobby's action with no bet given, and the rest are ignored.
    /// </summary>
    void ViewStage(Stage stage)
    {
        if (stage.IsLimitedTimeStage)
            carousel.ShowRecentlyUnlockedStage(stage.Reference, null);
        else if (stage.IsEventStage)
            viewStageAction?.Invoke(stage, null);
    }
}
