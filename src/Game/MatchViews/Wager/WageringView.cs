/*
 * Puts the match's wager data on screen and hands the player's choices to callbacks. Initialize
 * fills the widgets, hides what the entrance will reveal and builds the advertisement controller;
 * PlayAnimations then starts the entrance for the kind of round. A shuffle runs from
 * ShuffleCategories, which locks the buttons, through the spin to the caller's callback, and
 * ResetAfterShuffle unlocks them. The fields final and cost carry the round and the current
 * shuffle price between these calls.
 */
namespace Brindlex.MatchViews;

/// <summary>The screen before a daily double and the final clue. The stake lives in the match; this only shows it and asks for changes.</summary>
public sealed partial class WageringView : Node, IWageringView, IRewardedAdRewardAnimator
{
    readonly ICommonModalOwner modalOwner;
    readonly Backdrop backdrop;
    readonly Rays dailyDoubleHeader,
        finalBrindlexHeader;
    readonly Node panel,
        border,
        finalBrindlexTitleFrame,
        playersHolder;
    readonly CategoryPlate category;
    readonly Counter questionCounter;
    readonly QuestionWager wager;
    readonly QuestionCollectible collectible;
    readonly QuestionEventPoints eventPoints;
    readonly GameWagerView potentialFinalScore;
    readonly WagerSlider slider;
    readonly ZButton submitButton,
        shuffleButton;
    readonly Price shuffleCost;
    readonly RewardedAdButton rewardedAdButton;
    readonly MiniHardCurrencyBar miniHardCurrencyBar;
    readonly DailyDoubleFTUEOverlay dailyDoubleFTUEOverlay;
    IRewardedAdController rewardedAdController = null!;
    bool final,
        explainsDailyDouble;
    /// <summary>
    /// The shuffle's price in gems as last given to SetShuffleInfo; at 0 a shuffle spends nothing.
    /// </summary>
    int cost;

    /// <summary>Set once, before the first wager.</summary>
    public IGameTheme Theme
    {
        get => field ?? throw new InvalidOperationException("The wager screen has no theme.");
        set
        {
            field = value;
            value.ApplyLook(backdrop);
        }
    }

    public Players Players { get; private set; } = null!;

    /// <summary>Where the stake stands: what flies into or out of this screen does so here.</summary>
    public Node WagerSpot { get; }

    /// <summary>
    /// The order matters. The theme must be set already, final must be known before the players and
    /// the entrance are prepared, and Players must exist before PrepareEntrance can hide them.
    /// ResetAfterShuffle comes last because it uses the new advertisement controller and the
    /// shuffle button's state.
    /// </summary>
    public void Initialize(
        Logic.RoundType round,
        Logic model,
        IGameWagerTransformer transformer,
        WageringViewData data,
        CategoryShuffleLogic shuffleLogic
    )
    {
        final = round == Logic.RoundType.FinalBrindlex;
        // Cleared on each setup, so ShowDailyDoubleFTUE has to be called after Initialize and
        // before PlayAnimations.
        explainsDailyDouble = false;
        Theme.SetupHeaderForWagering(dailyDoubleHeader, finalBrindlexHeader, finalBrindlexTitleFrame, final);
        collectible.Initialize(Theme.CollectibleForQuestion());
        category.Text = data.Category.Name;
        submitButton.SetAction(data.SubmitAction);
        rewardedAdButton.OnAppear = data.OnShuffleAdAppear;
        questionCounter.Initialize(data.TotalQuestionsInRound, true);
        questionCounter.UpdateQuestionCount(data.QuestionAnswerRecord, data.CurrentQuestion);
        eventPoints.Initialize(Theme);
        Theme.SetQuestionCounterSprite(questionCounter);
        Theme.SetupBorderForWagering(border, final, questionCounter);
        SetUpPlayers(data.SortedPlayers, transformer);
        slider.Initialize(round, model, data);
        shuffleButton.Active = final && data.ShuffleActive;
        Arrange(TranslationStore.GetTranslation(data.Title));
        PrepareEntrance();
        if (TopBarPro.IsPresent)
            TopBarPro.UpdateContents();
        rewardedAdController = RewardedAdControllerFactory.GetFinalBrindlexPlacement(
            Vesker.User,
            modalOwner,
            new FinalBrindlexRewardedAdPlacementLogic(round, shuffleLogic),
            new SimpleRewardedAdButtonView(rewardedAdButton),
            this
        );
        // Also serves as the first setup of the shuffle buttons, not only as the step after a
        // shuffle.
        ResetAfterShuffle();
    }

    public void Show() => Active = true;

    public void Hide() => Active = false;

    /// <summary>The explanation comes with the entrance, when the passage from the board is over.</summary>
    public void ShowDailyDoubleFTUE() => explainsDailyDouble = true;

    public void PlayAnimations()
    {
        if (final)
            Run(EnterFinalRound());
        else
            EnterDailyDouble();
        if (explainsDailyDouble)
            dailyDoubleFTUEOverlay.Show(new("ftue.daily_double"), [panel, submitButton, playersHolder], submitButton);
    }

    public void UpdateWagerAmount(GameWager stake, GameWager scoreAfterStake)
    {
        // Needs the theme for the background of the wager. Both amounts arrive worked out; nothing
        // is added up here.
        wager.Set(stake, Theme);
        potentialFinalScore.Initialize(scoreAfterStake);
    }

    public void UpdateMiniHardCurrencyBar(bool visible) => miniHardCurrencyBar.SetVisible(visible);

    /// <summary>
    /// Takes the price as a positive number and books it as a negative change.
    /// </summary>
    public void ShowHardCurrencySpent(int price) =>
        TopBarPro.AddAndCommitHardCurrency(-price, new() { RevertTopBarStateAfter = true, ShowQuantityChange = true });

    /// <summary>
    /// A base price of 50 cut to 30 shows a gem, "30" and the former price "50". With no cut the
    /// former price stays empty, and at 0 the word for free replaces both the gem and the number.
    /// </summary>
    public void SetShuffleInfo(ICost price)
    {
        cost = price.FinalCost;
        (shuffleCost.Icon, shuffleCost.Text) =
            cost == 0 ? (null, TranslationStore.GetTranslation("board.free")) : ("gem", $"{cost}");
        shuffleCost.Former = cost == 0 || cost == price.BaseCost ? "" : $"{price.BaseCost}";
        // What is free already needs no advertisement.
        if (cost == 0)
            rewardedAdButton.Active = false;
    }

    public void SetCategoryShuffleAction(Action shuffle) => shuffleButton.SetAction(shuffle);

    /// <summary>
    /// Hiding the shuffle button also keeps the advertisement away later, since ResetAfterShuffle
    /// shows that only beside an active shuffle button.
    /// </summary>
    public void DisableShuffle() => shuffleButton.Active = rewardedAdButton.Active = false;

    public void ShuffleCategories(Action afterComplete, bool free)
    {
        // Blocks a second shuffle while the category spins; ResetAfterShuffle makes the button
        // usable again.
        shuffleButton.Usable = rewardedAdButton.Active = false;
        if (cost > 0)
            ShowHardCurrencySpent(cost);
        miniHardCurrencyBar.SetVisible(miniHardCurrencyBar.Active);
        // The plate reads "? ? ?" during the spin and until UpdateCategory gives it a name, so the
        // callback is the moment to supply one.
        SpinCategory().Then(afterComplete);
    }

    public void UpdateCategory(string name, bool tween)
    {
        category.Text = name;
        if (tween)
            category.Pulse(1.1f, .3f);
    }

    public void UpdateCollectible(string subject) => collectible.Initialize(Theme.CollectibleForQuestion());

    public void ResetAfterShuffle()
    {
        shuffleButton.Usable = true;
        if (shuffleButton.Active)
            rewardedAdController.Initialize();
        // Read after the controller's Initialize, so that the button's state at that point decides
        // whether the offer shows.
        rewardedAdButton.Active = shuffleButton.Active && rewardedAdButton.Button.Usable;
    }

    // On the button that spends it: the keys lead from the slider straight there.
    void ShowPrice(int gems) => submitButton.Cost = gems > 0 ? ("gem", TextFormatter.Cash(gems, 1)) : null;

    /// <summary>
    /// A watched advertisement makes the price 0: the label turns to free, the advertisement button
    /// goes, and the next shuffle skips the spending.
    /// </summary>
    void IRewardedAdRewardAnimator.AfterAdRewarded() => SetShuffleInfo(new SimpleCost(0, 0));

    /// <summary>
    /// Builds a new Players node on every setup, so a reference taken from the Players property
    /// before Initialize points to a destroyed one. In the final round an AI player with winnings
    /// of 0 or less is hidden; a human player with the same winnings stays.
    /// </summary>
    void SetUpPlayers(List<GamePlayer> sortedPlayers, IGameWagerTransformer transformer)
    {
        playersHolder.DestroyChildren();
        Players = playersHolder.Add(new Players());
        Players.Initialize(PlayerMode.Wagering, sortedPlayers, Theme.ShouldDecorateLeadingPlayerWithCrown, transformer);
        Players.SetPlayerPositions();
        // Who has nothing to stake sits the final round out.
        foreach (var player in Players.PlayersList)
            player.Active = !(final && player.AI && player.PlayerModel.Winnings < 1);
    }
}
