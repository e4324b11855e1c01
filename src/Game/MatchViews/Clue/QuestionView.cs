/*
 * Holds the state of one clue at a time and passes calls on to the timer, the power-ups, the wager
 * and the animator. Setup replaces that state and builds the answers, which stay disabled until
 * the entrance calls Finish. From then on a tap, a pass or a time-out shuts the controls again.
 * Because Setup clears the power-up flag, InitializePowerUps has to come after it and before
 * PlayAnimations.
 */
namespace Brindlex.MatchViews;

/// <summary>
/// The clue screen. For each clue: <see cref="Activate"/>, <see cref="InitializeTimer"/>, <see cref="Setup"/>, the banner, the pass
/// button, the power-ups, <see cref="PlayAnimations"/> and <see cref="StartTimer"/>; afterwards <see cref="ResetQuestionView"/>.
/// It scores nothing: it tells its controller what was tapped.
/// </summary>
public sealed partial class QuestionView : Node
{
    readonly Backdrop backdrop;
    readonly Node answersContainer;
    readonly TemplateInstantiator<PhotoClue> photoClueHolder;
    readonly ZButton passButton;
    readonly ZText questionText,
        leadInText;
    readonly CategoryPlate category;
    readonly RoundHeader roundHeader;
    readonly QuestionCollectible collectible;
    readonly QuestionEventPoints eventPoints;
    readonly QuestionWager wager;
    readonly QuestionViewAnimator animator;
    readonly WarningGlow warningGlow;
    PowerUpPool? powerUpPool;
    /// <summary>
    /// The theme last applied to the backdrop, kept so that the look is applied again only when the
    /// theme changes.
    /// </summary>
    IGameTheme? dressedBy;
    Question? selectedQuestion;
    bool dailyDouble,
        hasPowerUpSlots;

    public QuestionTimer Timer { get; }
    public PowerUps PowerUps { get; }
    public MiniHardCurrencyBar MiniHardCurrencyBar { get; }

    /// <summary>Where the clue's value stands: what flies into this screen lands here.</summary>
    public Node WagerSpot { get; }

    public void Activate()
    {
        Active = true;
        DisableUI();
    }

    public void InitializeTimer(Question question, Action doOnEnd, Action? doOnHalfDone) =>
        Timer.Initialize(question, doOnEnd, doOnHalfDone);

    /// <param name="retryPrompt">Is given a wrong answer that may be tried again, in place of its being submitted.</param>
    /// <returns>The answers' buttons, in the clue's order.</returns>
    public IReadOnlyList<AnswerView> Setup(
        PowerUpPool? pool,
        IGameTheme theme,
        Category selectedCategory,
        Question question,
        GameWager currentWager,
        bool isDailyDouble,
        bool impulsePurchaseAvailable,
        bool retryAvailable,
        Func<Answer, AnswerQuestionResult> answerAction,
        Action<AnswerView>? retryPrompt
    )
    {
        // Comes first because CreateAnswers numbers and places the buttons by the length of the
        // list, which has to be empty by then.
        ResetQuestionView();
        powerUpPool = pool;
        selectedQuestion = question;
        dailyDouble = isDailyDouble;
        isRetryAvailable = retryAvailable;
        answerQuestion = answerAction;
        answeredQuestion = false;
        hasPowerUpSlots = false;
        questionText.Text = question.Clue;
        leadInText.Text = question.LeadIn;
        category.Text = selectedCategory.Name;
        if (theme != dressedBy)
            (dressedBy = theme).ApplyLook(backdrop);
        collectible.Initialize(theme.CollectibleForQuestion());
        wager.Set(currentWager, theme);
        if (question.PhotoClue)
            photoClueHolder
                .Instantiate()!
                .SetContent(
                    Pictures.Exists(question.ShippedPicture)
                        ? question.ShippedPicture
                        : theme.Stage()?.PhotoClue(question.Reference),
                    OnZoomIn,
                    OnZoomOut
                );
        ArrangeClue(question);
        // Needs the callbacks and flags set above, since a tap reads them from the fields and not
        // from these parameters.
        CreateAnswers(question.Answers, retryPrompt);
        // Usable but not yet on show: the button is created inactive and waits for
        // EnablePassButton.
        passButton.Usable = true;
        warningGlow.Init(question);
        collectible.Reset();
        eventPoints.Initialize(theme);
        // InitializePowerUps sets this again from its own argument, so the later call decides.
        MiniHardCurrencyBar.SetVisible(impulsePurchaseAvailable);
        // This is the live list, not a copy: the next ResetQuestionView empties it under whoever
        // still holds it.
        return answers;
    }

    /// <param name="title">In place of the round's name.</param>
    public void SetRoundHeader(Logic.RoundType type, string? title = null)
    {
        roundHeader.Set(type, false, false);
        if (title != null)
            roundHeader.Title.Text = title;
    }

    public void SetupPassButton(Action passAction) =>
        passButton.SetAction(() =>
        {
            // Shuts everything at once, so that no answer can be tapped while the button's pop
            // plays out before the pass is reported.
            DisableUI();
            Timer.Held = true;
            Schedule(ZButton.PopDuration, passAction);
        });

    public void EnablePassButton() => passButton.Appear();

    public void DisablePassButton() => passButton.Active = false;

    /// <param name="purchaseAllowed">Those that are used up stay on the bar, at a price.</param>
    public void InitializePowerUps(
        Logic logic,
        List<GamePowerUp> models,
        Func<GamePowerUp, int, bool> powerUpAction,
        bool purchaseAllowed
    )
    {
        MiniHardCurrencyBar.SetVisible(purchaseAllowed);
        // With purchases allowed the whole list is kept; without them, used power-ups are left
        // out.
        PowerUps.Initialize(logic, models.FindAll(powerUp => !powerUp.Used || purchaseAllowed), powerUpAction);
        hasPowerUpSlots = true;
    }

    /// <returns>The seconds to add to the clue's time for the entrance.</returns>
    public float PlayAnimations(Action afterAnimations, bool viewHasPowerUps, float delay, float answerDelay)
    {
        answers.ForEach(answer => answer.Disable());
        PowerUps.DisableInteractivity();
        return animator.BeginAnimation(
            answers,
            hasPowerUpSlots ? PowerUps.Slots : [],
            PowerUps.Count,
            viewHasPowerUps,
            Finish,
            delay,
            answerDelay
        );

        void Finish()
        {
            // The time may have run out while the window was away.
            if (answeredQuestion)
                return;
            afterAnimations();
            answers.ForEach(answer => answer.Enable());
            PowerUps.EnableInteractivity();
        }
    }

    public void StartTimer(float buffer) => Timer.StartUp(buffer);

    public void DisableTimer() => Timer.Disable();

    /// <summary>
    /// Given no length, unlike the extra time below; OnUnPauseTimer ends it.
    /// </summary>
    public void OnPauseTimer() => Timer.StartFreeze(null, showFreezeEffect: false);

    public void OnUnPauseTimer() => Timer.EndFreeze(instant: false);

    public void OnExtraTime() =>
        Timer.StartFreeze(SettingStore.GetFloat("powerup_extra_time_amount"), showFreezeEffect: true);

    /// <summary>
    /// The glow outlasts a soft reset and is hidden when an answer is submitted.
    /// </summary>
    public void OnDoubleChance() => answers.ForEach(answer => answer.ShowGlow());

    public void OnNoPenalty() => PowerUps.AnimatePowerUpTo(wager, wager.DisplayShield);

    public void AnimateActivePowerup(AnswerView answer) => PowerUps.AnimatePowerUpTo(answer);

    /// <summary>
    /// The new value is handed over as a callback, so that the change of amount belongs to the
    /// power-up's flight and is not made here.
    /// </summary>
    public void OnQuestionPriceDoubler(GameWager oldAmount, GameWager newAmount) =>
        PowerUps.AnimatePowerUpTo(wager, () => wager.SetAndAnimate(oldAmount, newAmount));

    public void OnCollectibleMultiply(int multiplier)
    {
        if (PowerUps.LastSelectedPowerUp is { } source)
            collectible.AddCopiesOfCollectible(multiplier - 1, source);
        collectible.AddToMultiplier(multiplier);
    }

    /// <summary>
    /// Used wherever a choice has been made, to keep a second tap out during the delay that
    /// follows. Refresh makes the pass button usable again.
    /// </summary>
    public void DisableUI()
    {
        answers.ForEach(answer => answer.Disable());
        PowerUps.DisableAll();
        passButton.Usable = false;
    }

    /// <summary>
    /// Clears what was built for the clue: the photo and the answer buttons. The question, the pool
    /// and the callbacks stay in their fields until the next Setup overwrites them.
    /// </summary>
    public void ResetQuestionView()
    {
        // The texture has to go first, while the holder still has the object to reach it through.
        // Both calls are made even when the clue had no photo.
        photoClueHolder.InstantiatedObject?.DestroyTexture();
        photoClueHolder.DestroyObject();
        // Nodes and list are emptied together, or later loops would reach destroyed buttons.
        answersContainer.DestroyChildren();
        answers.Clear();
    }

    void OnZoomIn()
    {
        foreach (var answer in answers)
        {
            answer.Disable();
            answer.Hide();
        }
        PowerUps.DisableInteractivity();
    }

    void OnZoomOut()
    {
        // Once the clue is answered, closing the photo must not reset the marks or wake the
        // power-ups.
        if (answeredQuestion)
            return;
        foreach (var answer in answers)
        {
            // A soft reset, so that a double chance in play keeps its glow through the zoom.
            answer.SetContent(answer.AnswerModel, softReset: true);
            answer.Show();
        }
        PowerUps.EnableInteractivity();
    }
}
