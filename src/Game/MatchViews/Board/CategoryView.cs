/*
 * Gives the game one place to set up, show and lock the board, and passes the work on to the grid,
 * the players, the counter and the animator. InitializeTheme has to run before
 * InitializeCategories or ReplaceCategory, since both hand on the stored theme. Show then locks
 * the board and starts the animator, which unlocks it at the end of a new round's opening. The
 * interactive flag is shared by the clues, the helpers and the idle gleam, and changes only
 * through SetInteractive. An accepted pick lowers it at once.
 */
namespace Brindlex.MatchViews;

/// <summary>The board: the clues to pick from, the players, the round's counter and the three paid helpers.</summary>
public sealed partial class CategoryView : Node
{
    const int MIDDLE_POWERUP_INDEX = 1;
    const float HostReactionSeconds = 3.2f;

    readonly ICommonModalOwner modalOwner;
    readonly Backdrop backdrop;
    readonly Node themedBorderContainer;
    readonly StageArt scenery;
    readonly BoardGrid categories;
    readonly RoundHeader roundHeader;
    readonly ZText roundTitle;
    readonly Counter questionCounter;
    readonly HostFigure host;
    readonly ZButton quitButton,
        privacyAndTOSButton;
    readonly InGameQuestMiniView inGameQuestMiniView;
    readonly CategoryShuffler categoryShuffler;
    readonly PremiumShuffler premiumShuffler;
    readonly DailyDoubleFinder dailyDoubleFinder;
    readonly BoardHelper[] powerups;
    readonly CategoryViewAnimator animator;
    /// <summary>
    /// Null until InitializeTheme has run.
    /// </summary>
    IGameTheme theme = null!;
    /// <summary>
    /// False until the first EnableInteractivity. RefreshHelpers and GleamAnOpenClue read it as
    /// well as SetInteractive's callers relying on it for the clues.
    /// </summary>
    bool interactive;

    public Players Players { get; }
    /// <summary>
    /// Raised at the end of the first InitializeCategories and never lowered. EnableInteractivity
    /// leaves the rewarded ad alone until then.
    /// </summary>
    public bool Initialized { get; private set; }
    public CategoryQuestion? SelectedQuestionTransform => categories.SelectedQuestionTransform;
    public QuestionCounterAnimator QuestionCounterAnimator => animator.QuestionCounterAnimator;
    public Node InGameQuestObject => inGameQuestMiniView;
    public Node CategoryShufflerObject => categoryShuffler;
    /// <summary>
    /// A new list on each call, so changing it does not alter the board.
    /// </summary>
    public List<ZButton> QuestionButtons => [.. categories.Questions];

    /// <summary>The columns, each with its name and its clues.</summary>
    public List<Node> QuestionSceneObjects => [.. categories.Cells.Where(column => column.Active)];

    public void InitializeQuestionCount(int total) => questionCounter.Initialize(total, shouldDisplay: true);

    public void InitializeTheme(IGameTheme theme)
    {
        this.theme = theme;
        theme.ApplyLook(backdrop);
        theme.SetQuestionCounterSprite(questionCounter);
        theme.SetupBorder(themedBorderContainer);
        // A theme without a stage leaves the scenery as it was.
        if (theme.Stage() is { } stage)
            scenery.Scenery = stage.Scenery();
    }

    public void InitializePlayers(List<GamePlayer> players, IGameTheme theme, IGameWagerTransformer transformer) =>
        Players.Initialize(PlayerMode.Category, players, theme.ShouldDecorateLeadingPlayerWithCrown, transformer);

    public void InitializeQuitButton(bool inTutorial, Action quitAction)
    {
        // The quit button and the privacy button have the same place on the screen, so they must
        // be shown by opposite conditions: this one outside the tutorial, the other within it.
        quitButton.Active = !inTutorial;
        SetQuitButtonAction(quitAction);
    }

    public void SetQuitButtonAction(Action action) => quitButton.SetAction(action);

    public void InitializePrivacyAndTOSButton(bool inTutorial, Action show)
    {
        privacyAndTOSButton.Active = inTutorial;
        privacyAndTOSButton.SetAction(show);
    }

    public void InitializeInGameQuestMiniView(InGameQuestData? data, IClickAnywhereModalOwner owner)
    {
        // Without data the view is only hidden, and Initialize is not called.
        if (data != null)
            inGameQuestMiniView.Initialize(data, owner);
        inGameQuestMiniView.Active = data != null;
    }

    public void RefreshInGameQuest() => inGameQuestMiniView.RefreshProgress();

    /// <returns>The clues placed.</returns>
    public List<Question> InitializeCategories(
        IGameWagerTransformer transformer,
        int[] questionValues,
        List<Category> roundCategories,
        List<string> revealedSubjects,
        Func<int, int, Logic.QuestionSelectionState> select
    )
    {
        var placed = categories.Initialize(
            theme,
            transformer,
            questionValues,
            roundCategories,
            revealedSubjects,
            (categoryIndex, questionIndex) =>
            {
                // The caller's answer comes first, because only an accepted pick may lock the
                // board. A rejected one leaves the other clues and the helpers open. The state is
                // returned unchanged, so that the cell can decide whether it has been played.
                var state = select(categoryIndex, questionIndex);
                if (state != Logic.QuestionSelectionState.Rejected)
                    DisableInteractivity();
                return state;
            }
        );
        UpdateSubscriptionFlags();
        Initialized = true;
        return placed;
    }

    public List<Question> ReplaceCategory(
        int index,
        Category category,
        int[] amounts,
        List<string> revealedSubjects,
        bool reactivate
    ) => categories.SetCell(theme, index, category, amounts, revealedSubjects, reactivate);

    public void UpdateSubscriptionFlags() => subscriptionFlag.UpdateSubscriptionStatus();

    public void RefreshAmounts(int[] amounts) => categories.RefreshAmounts(amounts);

    /// <summary>
    /// The column comes first, then the row from the top, both counted from 0. An index outside the
    /// board throws.
    /// </summary>
    public CategoryQuestion GetCategoryQuestion(int categoryIndex, int questionIndex) =>
        categories.Cells[categoryIndex].Questions[questionIndex];

    public void AnimateDailyDoubleQuestionMarked(int categoryIndex, int questionIndex) =>
        GetCategoryQuestion(categoryIndex, questionIndex).MarkDailyDouble();

    public void SetSelectedQuestionsAsInactive()
    {
        // Touches played clues alone. SetInactive also takes away their double and picked marks
        // and ends any hint.
        foreach (var cell in categories.Questions)
            if (cell.Selected)
                cell.SetInactive();
    }

    public void StartRevealAnimations()
    {
        foreach (var cell in categories.Questions)
            cell.StartRevealAnimation();
    }

    /// <param name="newRoundAnimationComplete">Never called without a new round: then whoever brings the clue back enables the board.</param>
    public void Show(Logic model, bool newRound, Action? newRoundAnimationComplete)
    {
        Active = true;
        if (TopBarPro.IsPresent)
            TopBarPro.UpdateContents();
        roundHeader.Set(model.CurrentRoundType, isCategory: true, model.IsSpeedBrindlex);
        roundTitle.Text = RoundHeader.NameOf(model.CurrentRoundType);
        // The second value is the number of questions already used up: with 9 in the round and 7
        // remaining, it is 2.
        questionCounter.UpdateQuestionCount(
            model.RoundRecords[model.CurrentRoundType],
            model.TotalQuestionsInRound - model.QuestionsRemainingInRound
        );
        // Comes before Play, so that no clue or helper answers during the opening. In a new round
        // the callback below lifts the lock.
        DisableInteractivity();
        // A new round has no answer of its own to react to, so the host is given Correct and looks
        // happy.
        LetHostReact(newRound ? Logic.AnswerState.Correct : model.LastAnswerState);
        animator.Play(
            newRound,
            () =>
            {
                // Runs once the last piece has begun to pop in. The board is open and the hints
                // have started before the caller's callback, which can therefore still lock the
                // board again.
                EnableInteractivity();
                StartRevealAnimations();
                roundHeader.ToggleRoundParticlesVisibility(false);
                newRoundAnimationComplete?.Invoke();
            }
        );
    }

    public void Disable() => Active = false;

    public void EnableInteractivity()
    {
        // Opens every clue button, played or not; Taken is a separate state and is left alone
        // here.
        SetInteractive(true);
        if (Initialized)
            dailyDoubleFinder.RefreshRewardedAd();
    }

    public void DisableInteractivity() => SetInteractive(false);

    void SetInteractive(bool on)
    {
        // The field has to be set before RefreshHelpers, which reads it to decide whether the
        // helpers answer.
        interactive = on;
        foreach (var cell in categories.Questions)
            cell.Usable = on;
        RefreshHelpers();
    }

    void LetHostReact(Logic.AnswerState state)
    {
        // Any state not named here, a wrong answer among them, makes the host sorry.
        host.React(
            state switch
            {
                Logic.AnswerState.Correct => HostMood.Happy,
                Logic.AnswerState.Pass => HostMood.Thinking,
                Logic.AnswerState.TimeOut => HostMood.Surprised,
                _ => HostMood.Sorry,
            }
        );
        // The mood is held for 3.2 seconds and then goes back to neutral.
        Schedule(HostReactionSeconds, () => host.React(HostMood.Neutral));
    }

    void GleamAnOpenClue()
    {
        // One clue is drawn from the whole board, played ones included. If it is taken or the
        // board is locked, this turn passes without a gleam, so gleams grow rarer as the board
        // empties.
        var cell = categories.Questions[LookChance.Rand.Next(categories.Questions.Count)];
        if (interactive && !cell.Taken)
            cell.Gleam();
    }
}
