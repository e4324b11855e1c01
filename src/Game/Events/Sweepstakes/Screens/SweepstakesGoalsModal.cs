/*
 * Shows the entries earned, the time left and either goal rows or a notice in their place.
 * InitializeModalActions stores the actions that OnOpen binds, while the controller calls
 * InitializeView and then adds rows or picks a notice. Rows are built by AddRow, with or without a
 * later progress animation.
 */
namespace Brindlex.Events;

/// <summary>The player's entries, and the goals that earn more.</summary>
public sealed partial class SweepstakesGoalsModal : SweepstakesModal, ISweepstakesGoalsView
{
    const float DelayBeforeAnimation = .5f;

    readonly ZText titleText,
        descriptionText,
        goalsUnavailableText;
    readonly Amount numberOfEntries;
    readonly CaptionClock clock;
    readonly ZButton infoButton;
    readonly TextLink linkButton;
    readonly Column goalRows;
    readonly Node goalsUnavailable;
    /// <summary>
    /// All four actions are null until InitializeModalActions, which must therefore run before
    /// OnOpen or Close.
    /// </summary>
    Action openInfoModal = null!,
        openAction = null!,
        openRulesLinkAction = null!;
    IModalCloseAction closeAction = null!;

    public void InitializeModalActions(
        Action openInfoModal,
        Action openAction,
        IModalCloseAction closeAction,
        Action openRulesLinkAction
    )
    {
        this.openInfoModal = openInfoModal;
        this.openAction = openAction;
        this.closeAction = closeAction;
        this.openRulesLinkAction = openRulesLinkAction;
    }

    public override void OnOpen()
    {
        Bind(infoButton, openInfoModal);
        Bind(linkButton, openRulesLinkAction);
        Bind(CloseButton, closeAction);
        openAction();
    }

    public void InitializeView(SweepstakesGoalsViewData viewData, Action onTimerEnd)
    {
        clock.Initialize(viewData.GetRemainingTime, viewData.ShouldStopTicking, onTimerEnd);
        clock.SetInfoText("sweepstakes.clock");
        clock.StartTicking();
        titleText.Text = viewData.Title;
        descriptionText.Text = viewData.Description;
        // Earned entries before the slash, maximum after it: 3 of 20 reads 3/20.
        numberOfEntries.Text =
            $"{TextFormatter.Cash(viewData.NumberOfEntriesEarned)}/{TextFormatter.Cash(viewData.MaxNumberOfEntries)}";
        Header.Initialize(viewData.Sweepstakes);
        // Rows from an earlier showing would otherwise stay above the new ones, as InitializeGoal
        // only ever adds.
        goalRows.DestroyChildren();
    }

    public void InitializeGoal(PlayerGoalProViewData goal, Action goAction) => AddRow(goal, goAction);

    public void InitializeGoalAndAnimate(PlayerGoalProViewData goal, Action goAction)
    {
        var row = AddRow(goal, goAction);
        // Scheduled on the row itself. The bar waits at the progress last seen for half a second,
        // then moves to the goal's current progress, so marking the progress as seen in the
        // meantime does not alter the target.
        row.Schedule(DelayBeforeAnimation, () => row.AnimateProgress(goal));
    }

    public void Close() => closeAction.Invoke();

    public void ShowCompletedGoalsMessage() => ShowInPlaceOfGoals("sweepstakes.goals_completed");

    public void ShowGoalsCapMessage() => ShowInPlaceOfGoals("sweepstakes.goals_cap_reached");

    /// <summary>
    /// Undoes both switches of ShowInPlaceOfGoals, which matters when this modal showed a notice
    /// before.
    /// </summary>
    public void HideCompletedGoalsMessage()
    {
        goalsUnavailable.Active = false;
        descriptionText.Active = true;
    }

    /// <summary>
    /// The description gives way too, as the notice replaces it along with the goals. The rows are
    /// not touched: InitializeView has already emptied them.
    /// </summary>
    void ShowInPlaceOfGoals(string key)
    {
        goalsUnavailableText.Text = TranslationStore.GetTranslation(key);
        goalsUnavailable.Active = true;
        descriptionText.Active = false;
    }

    SweepstakesGoalView AddRow(PlayerGoalProViewData goal, Action goAction)
    {
        var row = goalRows.Add(new SweepstakesGoalView());
        row.Initialize(goal, goAction);
        return row;
    }
}
