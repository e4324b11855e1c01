/*
 * Holds the theatre's nodes and passes calls from the controller to them. InitializeModalActions
 * stores the lobby's actions first, OnOpen binds them to the buttons, and InitializeAdTheatreView
 * then brings the controller's actions and starts the clock. Only after that can goal rows be
 * added. The click blocker's Active flag serves as the modal's busy state.
 */
namespace Brindlex.Progression;

/// <summary>The theatre's screen. It only shows; <see cref="AdTheatreController"/> decides.</summary>
public sealed partial class AdTheatreModal : Modal
{
    readonly ZButton closeButton;
    readonly ZButton infoButton;
    readonly ZButton gotoShopButton;
    readonly AdTheatrePinnedGoalView pinnedGoalView;
    readonly CaptionClock clock;
    readonly ScrollList goals;
    readonly Node completedMessage;
    readonly Node clickBlocker;

    /// <summary>
    /// These actions have no usable default: calling or binding one before its Initialize method
    /// has run meets a null.
    /// </summary>
    Action showInfoModalAction = null!;
    IModalCloseAction gotoShopAction = null!;
    IModalCloseAction closeAction = null!;
    Action refreshButtonAction = null!;
    Action<AdTheatreGoalView> claimRewardAction = null!;
    /// <summary>
    /// The level on opening, which OnClose compares with the level then.
    /// </summary>
    int originalUserLevel;

    public bool IsBlocked => clickBlocker.Active;
    public bool MetaGoalIsFilling => pinnedGoalView.IsFilling;

    /// <summary>
    /// While blocked the modal cannot be dismissed, so a reward or an advertisement in progress is
    /// not cut off.
    /// </summary>
    public override ModalDismissability Dismissability =>
        IsBlocked ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    public void InitializeModalActions(
        Action showInfoModalAction,
        IModalCloseAction gotoShopAction,
        IModalCloseAction closeAction,
        Action refreshButtonAction
    )
    {
        this.showInfoModalAction = showInfoModalAction;
        this.gotoShopAction = gotoShopAction;
        this.closeAction = closeAction;
        this.refreshButtonAction = refreshButtonAction;
    }

    public override void OnOpen()
    {
        originalUserLevel = Vesker.User.Level;
        // The blocker may still be active from an earlier opening, which would leave the modal
        // impossible to use or dismiss.
        DeactivateClickBlocker();
        Bind(closeButton, closeAction);
        Bind(gotoShopButton, gotoShopAction);
        Bind(infoButton, showInfoModalAction);
        BrindlexLogger.AdTheatreEnter();
    }

    // A new level may unlock stages and features, which the lobby only checks as its scene starts.
    public override void OnClose()
    {
        clock.StopTicking();
        // Any reward of the visit counts: opened at level 4 and closed at 5 reloads the lobby, and
        // an unchanged level just closes.
        if (Vesker.User.Level > originalUserLevel)
            BaseController.TransitionToScene(SceneName.Lobby);
    }

    /// <summary>
    /// Runs again whenever the goals are renewed, so it clears the old rows before it restarts the
    /// clock.
    /// </summary>
    public void InitializeAdTheatreView(
        Action<AdTheatreGoalView> claimRewardAction,
        Func<TimeSpan> getRemainingTime,
        Func<bool> shouldStopTicking,
        Action refreshGoals
    )
    {
        this.claimRewardAction = claimRewardAction;
        DestroyInstantiatedViews();
        // The combined action updates the lobby button first and then refreshes the goals. That
        // second part leads back into this method, which starts the clock for the new expiry date.
        clock.Initialize(getRemainingTime, shouldStopTicking, refreshButtonAction + refreshGoals);
        clock.StartTicking();
    }

    public void ShowInfoModal() => showInfoModalAction();

    /// <summary>
    /// The row takes claimRewardAction as it is now, so InitializeAdTheatreView must have stored it
    /// before.
    /// </summary>
    public AdTheatreGoalView InitializeGoalView(PlayerGoalProViewData viewData)
    {
        var row = goals.Rows.Add(new AdTheatreGoalView());
        row.Initialize(viewData, claimRewardAction);
        return row;
    }

    /// <summary>
    /// Null hides the pinned goal and leaves its old contents alone; the next goal overwrites them.
    /// </summary>
    public void InitializePinnedGoalView(PlayerGoalProViewData? viewData)
    {
        pinnedGoalView.Active = viewData != null;
        if (viewData != null)
            pinnedGoalView.Initialize(viewData);
    }

    public void TweenMetaGoalProgress(PlayerGoalProViewData metaGoal, Action onComplete) =>
        pinnedGoalView.TweenProgress(metaGoal, onComplete);

    public void AnimateMetaGoalReward(Action grantRewardAction) => pinnedGoalView.ClaimReward(grantRewardAction);

    public void ActivateClickBlocker() => clickBlocker.Active = true;

    public void DeactivateClickBlocker() => clickBlocker.Active = false;

    public void DestroyInstantiatedViews() => goals.Rows.DestroyChildren();

    /// <summary>
    /// Closes through the lobby's close action, so it needs InitializeModalActions to have run.
    /// </summary>
    public void Hide() => closeAction.Invoke();

    /// <summary>In the goals' place.</summary>
    public void ShowCompletedGoalsMessage(bool shown)
    {
        completedMessage.Active = shown;
        goals.Active = !shown;
    }
}
