/*
 * Holds the screen of one clue at a time, from opening to an answer, a pass, a timeout or a retry.
 * Initialize stores the match's data and callbacks; Enable then runs for each clue, fills the
 * view, wires its events and starts the clock last. The time is kept on the model's question while
 * the view displays it, so starting, pausing and resuming touch both. A retry pauses the clock,
 * asks for payment through a prompt, and on success reopens the clue with fresh time.
 */
namespace Brindlex.MatchScene;

/// <summary>
/// Runs the clue screen: fills it, times it, offers the power-ups and the retry. What the player does goes to the callbacks
/// of the match's controller, which asks the rules and moves the match on.
/// </summary>
public sealed class QuestionController : BaseController, IPowerUpEffects
{
    readonly GameModals modals;
    Logic model = null!;
    IGameWagerTransformer wagerTransformer = null!;
    IGameTheme theme = null!;
    ILogger logger = null!;
    Stage? stage;
    Func<Answer, AnswerQuestionResult> answerQuestionAction = null!;
    Func<GamePowerUp, int, bool> powerUpAction = null!;
    Action timeoutAction = null!,
        passAction = null!;
    Action<QuestionRetryModalData> retryPromptAction = null!;
    Action<Answer> retryAction = null!;
    /// <summary>
    /// Set by Enable for the open clue. The index given to OnBomb refers to this list.
    /// </summary>
    IReadOnlyList<AnswerView> answers = [];
    /// <summary>
    /// Kept so that a timeout can close a tip that is still open.
    /// </summary>
    IModal? ftueVesker;
    /// <summary>
    /// True once an answer is given or a retry is turned down; it keeps the first power-up tip from
    /// appearing after that.
    /// </summary>
    bool questionAnswered,
        powerUpPurchaseAllowed;

    public QuestionController(GameModals modals)
    {
        this.modals = modals;
        View = Add(new QuestionView { Active = false });
    }

    public QuestionView View { get; }

    /// <summary>
    /// A null stage does not match the pattern, so without a stage the power-ups stay unlocked.
    /// </summary>
    bool PowerUpsLocked => stage is { EnablePowerUps: false };

    public void Initialize(QuestionControllerData data)
    {
        model = data.Model;
        wagerTransformer = data.WagerTransformer;
        stage = data.Stage;
        theme = data.Theme;
        answerQuestionAction = data.AnswerAction;
        timeoutAction = data.TimeoutAction;
        powerUpAction = data.PowerUpAction;
        passAction = data.PassAction;
        retryPromptAction = data.RetryPromptAction;
        retryAction = data.RetryAction;
        powerUpPurchaseAllowed = data.Mode.PowerupPurchaseActive;
        logger = data.Mode.Logger;
    }

    /// <summary>Opens the selected clue. The delays are those of the transition that leads here.</summary>
    public void Enable(float animationDelay, float photoclueDelay)
    {
        View.Activate();
        // Only wires the events. The length of time is set at the end of Enable, because it
        // depends on how long the opening animations last.
        View.InitializeTimer(model.OpenQuestion, OnTimeout, ShowFirstPowerUpFTUEIfApplicable);
        var roundPowerUps = model.AvailablePowerUpSettings.DetermineRoundPowerUps(
            model.CurrentRoundType,
            model.InDailyDoubleMode,
            model.PowerUps
        );
        // The purchase is offered once at least one of the round's power-ups has been used and the
        // tutorial is finished.
        var impulsePurchaseAvailable =
            roundPowerUps.Exists(powerUp => powerUp.Used)
            && PlayerAchievementStore.HasCompleted(AchievementType.GameTutorialFinished);
        answers = View.Setup(
            model.PowerUpPool,
            theme,
            model.SelectedCategory!,
            model.OpenQuestion,
            wagerTransformer.GetForAdditionalScore(model.CurrentWager),
            model.InDailyDoubleMode,
            impulsePurchaseAvailable,
            model.IsRetryAvailableForCurrentQuestion,
            AnswerQuestion,
            Retry
        );
        View.SetRoundHeader(model.CurrentRoundType);
        // The final round plays a single sound in place of the looping music, which is why Disable
        // checks what is playing before it brings back the board's music.
        if (model.InFinalBrindlex)
            Audio.Play("finalBrindlexThink");
        else
            Audio.PlayMusic("thinking");
        View.SetupPassButton(Pass);
        // Starts disabled. OfferPass, handed to the animations below, enables it if the clue can
        // still be passed by then.
        View.DisablePassButton();
        View.InitializePowerUps(model, roundPowerUps, powerUpAction, powerUpPurchaseAllowed);
        // Comes after InitializePowerUps, as it acts on the power-ups set up there. Locked ones
        // stay on screen, while a match with none available hides them.
        if (PowerUpsLocked)
            View.PowerUps.LockAll();
        if (!model.AvailablePowerUpsExist)
            View.PowerUps.HideAll();
        StartTimer(View.PlayAnimations(OfferPass, model.AvailablePowerUpsExist, animationDelay, photoclueDelay));
        // Cleared for the new clue; an answer to the previous one would otherwise suppress the
        // power-up tip.
        questionAnswered = false;
    }

    public void Disable()
    {
        View.Active = false;
        if (Audio.CurrentMusic == "thinking")
            Audio.PlayMusic("board");
    }

    public void ResetQuestionView() => View.ResetQuestionView();

    public void Refresh(bool softReset) => View.Refresh(model, softReset);

    public void OnBomb(int answerIndex)
    {
        Refresh(softReset: true);
        View.AnimateActivePowerup(answers[answerIndex]);
    }

    public void OnDoubleChance() => View.OnDoubleChance();

    public void OnExtraTime() => View.OnExtraTime();

    public void OnCollectibleMultiply(int multiplier) => View.OnCollectibleMultiply(multiplier);

    public void OnNoPenalty() => View.OnNoPenalty();

    public void OnQuestionPriceDoubler(GameWager oldAmount, GameWager newAmount) =>
        View.OnQuestionPriceDoubler(oldAmount, newAmount);

    /// <summary>
    /// The buffer is added to the configured time, so that animations do not eat into the time to
    /// answer: with 5 seconds configured and a buffer of 2, the clock gets 7.
    /// </summary>
    void StartTimer(float buffer)
    {
        model.OpenQuestion.InitializeTimer(SettingStore.GetFloat("question_timer_length_seconds") + buffer);
        View.StartTimer(buffer);
    }

    void PauseQuestionTimeIndefinitely()
    {
        model.OpenQuestion.FreezeQuestionTimeIndefinitely();
        View.OnPauseTimer();
    }

    void UnPauseQuestionTime()
    {
        // A tip may close when no clue is selected any more. The model's part is then skipped, and
        // the view is still told to resume.
        model.SelectedQuestion?.UnFreezeQuestionTime();
        View.OnUnPauseTimer();
    }

    AnswerQuestionResult AnswerQuestion(Answer answer)
    {
        // Set before the callback, so that whatever the callback sets off already sees the clue as
        // answered.
        questionAnswered = true;
        return answerQuestionAction(answer);
    }

    void OnTimeout()
    {
        // The tip goes first, because its close callback resumes the clock and turns the power-ups
        // back on. Closed after the lines below, it could undo them.
        if (ftueVesker != null)
            modals.Close(ftueVesker);
        ftueVesker = null;
        View.RevealCorrectAnswer();
        View.DisableTimer();
        View.DisableUI();
        timeoutAction();
        Audio.Play("timeout");
    }

    void OfferPass()
    {
        // Runs from the view's animations, and by then the clue may be gone or the right to pass
        // lost.
        if (model.SelectedQuestion != null && model.CanPass)
            View.EnablePassButton();
    }

    void Pass()
    {
        // Checked again, as things may have changed since the button was enabled.
        if (!model.CanPass)
            return;
        View.RevealCorrectAnswer();
        View.DisableTimer();
        passAction();
    }

    void ShowFirstPowerUpFTUEIfApplicable()
    {
        if (questionAnswered || PowerUpsLocked || !PowerUpFTUEHelper.ShouldShowInGamePowerUpFTUE(model))
            return;
        // Only that power-up closes the tip, so it has to be one that can be tapped.
        if (View.PowerUps.FirstActivePowerUp is not { Usable: true } powerUp)
            return;
        // From here the highlighted power-up is the only one that can be tapped and the clock
        // stands still. The close callback undoes both, so the two must stay paired with it.
        View.PowerUps.DisableInteractivityExcept(powerUp);
        PauseQuestionTimeIndefinitely();
        var tip = new VeskerModalData
        {
            Message = new("ftue.powerups_first_use.message"),
            Position = VeskerModal.PositionFTUEFirstPowerUp,
            TapMessage = new(
                new("ftue.powerups_first_use.tap_message.lead_in"),
                new("ftue.powerups_first_use.tap_message.lead_out"),
                powerUp.Type.Icon()
            ),
            CloseButtons = [powerUp],
            ArrowData = new(powerUp, FTUEArrowData.FTUEFirstPowerUp),
        };
        ftueVesker = modals.ShowVeskerModal(
            tip,
            () =>
            {
                UnPauseQuestionTime();
                View.PowerUps.EnableInteractivity();
            },
            [View.PowerUps]
        );
        BrindlexLogger.PowerupFTUEPopupShown(
            stage,
            powerUp.Type,
            model.CurrentRoundType.ToString(),
            model.CurrentQuestionNumber
        );
    }

    /// <summary>
    /// A clue outside Daily Double mode is treated as a final round retry. The clock stays paused
    /// while the prompt is open; SubmitRetry starts a new one, and CancelRetry does not restart it
    /// itself.
    /// </summary>
    void Retry(AnswerView answerGiven)
    {
        var helper = model.InDailyDoubleMode ? QuestionRetryHelper.DailyDouble() : QuestionRetryHelper.FinalBrindlex();
        PauseQuestionTimeIndefinitely();
        retryPromptAction(
            new()
            {
                Cost = helper.GetCost(),
                Free = helper.IsFree,
                MiniHardCurrencyBar = View.MiniHardCurrencyBar,
                LogAction = () =>
                    BrindlexLogger.PowerUpSpend(
                        model.CurrentRoundType.ToString().Underscore(),
                        "powerup_retry",
                        logger.LoggingContextData().LoggingStageReference,
                        model
                    ),
                RewardedAdPlacementLogic = new(helper),
                SubmitAction = () => SubmitRetry(helper, answerGiven),
                CancelAction = () => CancelRetry(answerGiven),
            }
        );
    }

    void SubmitRetry(QuestionRetryHelper helper, AnswerView answerGiven)
    {
        // A free retry is used up and logged with an amount of 0. Otherwise the charge decides: a
        // refused one prompts again with the same answer and returns before the clue is reopened.
        var (amount, currency) = helper.GetCost();
        if (helper.IsFree)
        {
            helper.ConsumeFreeRetry();
            amount = 0;
        }
        else if (model.CurrencySpender.Charge(CurrencySpendReason.DdAndFzRetry, currency, amount))
        {
            CrashManager.RecordHardCurrencySpent(amount);
            View.MiniHardCurrencyBar.SetVisible(true);
            View.MiniHardCurrencyBar.UpdateDisplay(amount);
        }
        else
        {
            // The retry modal stays open, and leads to the store from there.
            Retry(answerGiven);
            return;
        }
        View.OnRetryExit();
        // The match reopens the clue first, then the clock is set to its full length. No opening
        // animation plays, so the buffer is 0.
        retryAction(answerGiven.AnswerModel);
        StartTimer(0);
        logger.QuestionRetryPurchased(
            model.CurrentRoundType.ToString(),
            model.InDailyDoubleMode,
            amount,
            currency,
            model.PlayerRank
        );
    }

    void CancelRetry(AnswerView answerGiven)
    {
        View.OnRetryExit();
        // Turning down the retry lets the answer stand, so the clue counts as answered.
        questionAnswered = true;
        View.OnRetryCancelled(answerGiven);
    }
}
