/*
 * Drives the clue board of a match. Initialize comes first: it stores the model, mode and
 * callbacks and wires the view's buttons. Enable then builds the categories if the view has none,
 * refills them for a new round and shows the board, and Disable hides it after a delay. What is on
 * the board is read from the model, so a change there is seen once RefreshCategories has run. Tips
 * start when the view calls back from Show, and lock the board for a moment before they appear.
 */
namespace Brindlex.MatchScene;

/// <summary>Fills the board for each round, and shows the tips that are due over it. Which clue is played is the match's business.</summary>
public sealed partial class CategoryController : BaseController
{
    /// <summary>
    /// The board is locked for this long before a tip opens.
    /// </summary>
    const float DelayBeforeShowingFTUEModal = .35f;

    readonly GameModals modals;
    /// <summary>
    /// This and the fields below are null until Initialize has run, so methods that use them fail
    /// before it.
    /// </summary>
    IMode mode = null!;
    Logic model = null!;
    IGameWagerTransformer wagerTransformer = null!;
    ILogger logger = null!;
    CategoryShuffleLogic shuffleLogic = null!,
        premiumCategoryShuffleLogic = null!;
    Action<ImpulsePurchaseModalData> showImpulsePurchaseModalAction = null!;
    Func<int, int, Logic.QuestionSelectionState> selectCategoryAndQuestionAction = null!;
    Action<List<Node>, Action<string>, Action> showPremiumShuffleModalAction = null!;

    public CategoryController(GameModals modals)
    {
        this.modals = modals;
        View = Add(new CategoryView(modals));
    }

    public CategoryView View { get; }

    /// <summary>The board has been shown.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>
    /// RefreshCategories puts a new list here and does not change the old one, so a reference kept
    /// from before a refresh goes stale.
    /// </summary>
    public List<Question> QuestionsOnBoard { get; private set; } = [];
    public Players Players => View.Players;
    public QuestionCounterAnimator QuestionCounterAnimator => View.QuestionCounterAnimator;

    /// <summary>
    /// Throws until a clue has been chosen, so read it only after a selection.
    /// </summary>
    public CategoryQuestion SelectedQuestionTransform =>
        View.SelectedQuestionTransform ?? throw new InvalidOperationException("No clue has been chosen yet.");

    public void Initialize(CategoryControllerData data)
    {
        mode = data.Mode;
        model = data.Model;
        wagerTransformer = data.WagerTransformer;
        logger = data.Logger;
        // Both shufflers run the same logic on the same model and currency spender, and differ in
        // their parameters alone.
        shuffleLogic = new(model.CurrencySpender, Vesker.CurrentStage, model, new NormalRoundShuffleParameters());
        premiumCategoryShuffleLogic = new(
            model.CurrencySpender,
            Vesker.CurrentStage,
            model,
            new PremiumShuffleParameters()
        );
        showImpulsePurchaseModalAction = data.ShowImpulsePurchaseModal;
        selectCategoryAndQuestionAction = data.SelectAction;
        showPremiumShuffleModalAction = data.ShowPremiumShuffleModal;

        View.InitializeQuestionCount(model.TotalQuestionsInRound);
        View.InitializeTheme(data.Theme);
        View.InitializePlayers(model.Players, data.Theme, wagerTransformer);
        View.InitializeQuitButton(data.InTutorial, data.QuitAction);
        View.InitializePrivacyAndTOSButton(data.InTutorial, data.ShowPrivacyPolicyAndTOSModal);
        // The stage is not known yet, so only the mode decides here. Enable settles it again with
        // the stage's restrictions.
        UpdateShuffleInfo(allowActive: true);
        UpdatePremiumShuffler();
        View.SetCategoryShuffleAction(ShuffleCategories);
        View.SetDailyDoubleFinderAction(FindDailyDouble);
        View.SetPremiumShufflerAction(ShowPremiumShuffleModal);
        View.InitializeInGameQuestMiniView(mode.QuestData, data.ClickAnywhereModalOwner);
    }

    public void Enable(Stage stage, bool newRound)
    {
        // The categories are built once for a view. When the first showing is also a new round,
        // the refresh below runs as well, and QuestionsOnBoard ends up with the refresh's list.
        if (!View.Initialized)
            QuestionsOnBoard = View.InitializeCategories(
                wagerTransformer,
                model.QuestionValues,
                model.CurrentlySelectableCategories,
                model.GetRevealedSubjects(),
                selectCategoryAndQuestionAction
            );
        // A new round is the one case in this class that reactivates clues. The other refreshes
        // happen during a round and pass false.
        if (newRound)
            RefreshCategories(reactivate: true);
        UpdateDailyDoubleFinder();
        UpdatePremiumShuffler();
        // The tips are handed over as a callback, so they wait for the view and do not start
        // before the board is shown.
        View.Show(model, newRound, () => TriggerApplicableAchievements(stage));
        if (newRound)
            ProgressInGameQuestIfApplicable();

        // Equal counts mean that the whole selection comes from the stage's pack. On a
        // content-restricted stage with 6 selectable categories, 6 themed ones switch the shuffler
        // off, while 5 leave it to the mode.
        var selectable = model.CurrentlySelectableCategories;
        var allThemed =
            CategoryAndQuestionStore.ExtractThemedCategories(selectable, stage.PackReference).Count == selectable.Count;
        UpdateShuffleInfo(allowActive: !(stage.ContentRestricted && allThemed));
        IsInitialized = true;
    }

    public void Disable(float delay = 0)
    {
        // The view may already have been destroyed, and then there is nothing to hide.
        if (View.Exists())
            Schedule(delay, View.Disable);
    }

    public void DestroyView() => View.Destroy();

    /// <summary>
    /// The index ties a category in the model to its place on the board, so the list holds the
    /// clues of category 0 first, then those of category 1, and so on.
    /// </summary>
    public void RefreshCategories(bool reactivate)
    {
        QuestionsOnBoard = [];
        var categories = model.CurrentlySelectableCategories;
        for (var i = 0; i < categories.Count; i++)
            QuestionsOnBoard.AddRange(
                View.ReplaceCategory(i, categories[i], model.QuestionValues, model.GetRevealedSubjects(), reactivate)
            );
    }

    public void RefreshAmounts() => View.RefreshAmounts(model.QuestionValues);

    public void UpdateSubjectReveal()
    {
        if (!View.Exists())
            return;
        RefreshCategories(reactivate: false);
        View.StartRevealAnimations();
    }

    public void ProgressInGameQuestIfApplicable()
    {
        // A mode without a quest has null here, and its mini view is left alone.
        if (mode.QuestData != null)
            View.RefreshInGameQuest();
    }

    public CategoryQuestion GetCategoryQuestion(int categoryIndex, int questionIndex) =>
        View.GetCategoryQuestion(categoryIndex, questionIndex);

    public void MakeInteractable() => View.EnableInteractivity();

    public void SetSelectedQuestionsAsInactive() => View.SetSelectedQuestionsAsInactive();

    /// <summary>After a purchase, which can change what the shufflers cost and whether they can be paid.</summary>
    public void UpdateSubscriptionFlags()
    {
        if (!View.Exists())
            return;
        View.UpdateSubscriptionFlags();
        UpdatePremiumShuffler();
        // Passes the shuffler's present state back in, so a purchase updates the price but does
        // not revive a shuffler that Enable switched off.
        UpdateShuffleInfo(allowActive: View.CategoryShufflerObject.Active);
    }

    /// <summary>
    /// The item on offer is hard currency for each helper; the context tells the store which of
    /// them ran short.
    /// </summary>
    public void ShowImpulsePurchaseModal(StorePurchaseContext context) =>
        showImpulsePurchaseModalAction(new() { InputItemReference = Item.HARD_CURRENCY, Context = context });

    /// <summary>Shows the first tip that is due, and no other. One that is never closed comes again.</summary>
    public void TriggerApplicableAchievements(Stage stage)
    {
        // The order is the priority. The shuffler and quest tips also need their target to be
        // active, so a shuffler tip that is due while its button is off falls through to the quest
        // tip.
        if (AchievementHelper.EligibleForFirstClueChosen())
            ScheduleTip(AchievementType.GameFirstClueChosen, ShowFirstClueTip);
        else if (AchievementHelper.EligibleForCategoryShufflerSeen(stage) && View.CategoryShufflerObject.Active)
            ScheduleTip(AchievementType.CategoryShufflerSeen, ShowShufflerTip);
        else if (InGameQuestHelper.ShouldShowClueboardFTUE() && View.InGameQuestObject.Active)
            ScheduleTip(null, ShowQuestTip);
    }

    /// <summary>
    /// Locks the board at once, so that no clue can be picked during the wait. The achievement is
    /// stored with false now and with true when the tip closes; null skips this for a tip that
    /// keeps its state elsewhere.
    /// </summary>
    void ScheduleTip(string? achievement, Action show)
    {
        View.DisableInteractivity();
        if (achievement != null)
            PlayerAchievementStore.Add(achievement, false);
        // The combined delegate runs in order: the tip opens, then the board is unlocked right
        // behind it without waiting for the tip to close. If opening throws, the unlock does not
        // run.
        Schedule(DelayBeforeShowingFTUEModal, show + MakeInteractable);
    }

    /// <summary>
    /// The clue buttons themselves close this tip, so it depends on the board being unlocked again,
    /// which ScheduleTip does straight after showing it.
    /// </summary>
    void ShowFirstClueTip()
    {
        BrindlexLogger.FirstClueChooseTipShown();
        var tip = new VeskerModalData
        {
            Message = new("ftue.choose_clues"),
            Position = VeskerModal.PositionFTUEFirstClueChosen,
            TapMessage = new(new Translateable("ftue.tap_clue_to_continue")),
            CloseButtons = View.QuestionButtons,
        };
        modals.ShowVeskerModal(
            tip,
            () => PlayerAchievementStore.Add(AchievementType.GameFirstClueChosen, true),
            View.QuestionSceneObjects.ConvertAll(piece => new ShowableObject(piece))
        );
    }

    void ShowShufflerTip()
    {
        modals.ShowCategoryShufflerFTUEModal(
            View.CategoryShufflerObject,
            () =>
            {
                PlayerAchievementStore.Add(AchievementType.CategoryShufflerSeen, true);
                BrindlexLogger.ShufflerTipDismissed();
            }
        );
        BrindlexLogger.ShufflerTipShown();
    }

    /// <summary>
    /// Its completion is recorded through InGameQuestHelper and not as an achievement, which is why
    /// ScheduleTip gets null for it.
    /// </summary>
    void ShowQuestTip() =>
        modals.ShowVeskerModal(
            new()
            {
                Message = new("mini_challenge.ftue_clueboard"),
                Position = VeskerModal.PositionFTUEMiniChallengeClueboard,
                IsDismissible = false,
            },
            InGameQuestHelper.MarkFTUEComplete,
            [View.InGameQuestObject]
        );
}
