/*
 * Builds a three-player match from the journey's factory and rules and wires single screens to it,
 * so that a test can open one without playing up to it. The constructor prepares the player, the
 * model and the views, and adds them all to the scene. Model is shared by everything here:
 * PickClue, Win and ReachFinalRound move it on unseen, and the Open methods then hand it to a
 * screen together with callbacks. Those callbacks act on Model, open a modal or leave a word in
 * Heard, which a test can read afterwards.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.RefData;
using Brindlex.Ui;

namespace Brindlex.Fixtures;

/// <summary>A journey match on the real rules, in which the clue, the wager, the reels or the offer can be opened alone.</summary>
public sealed partial class Rehearsal : Node
{
    readonly IMode mode;
    readonly IGameTheme theme;
    readonly IGameWagerTransformer points = new PassthroughScoreGameWagerTransformer();
    readonly IBoostRetriever boosts;

    /// <summary>Puts itself into the scene, for a player of that level and purse who has been through the tutorial.</summary>
    public Rehearsal(int level = 1, int gems = 145, params PowerUpType[] powerUps)
        : this(null, level, gems, powerUps) { }

    /// <param name="eventStage">Whose theme the screens wear, in place of the journey's.</param>
    public Rehearsal(Stage? eventStage, int level, int gems = 145, params PowerUpType[] powerUps)
    {
        var user = Vesker.User;
        // Each pass grants twenty times the current level, 20 at level 1 and 40 at level 2, until
        // the level is reached. A player who is already there gets nothing. This precedes the
        // choice of stage, which depends on the level.
        while (user.Level < level)
            user.GrantXp(20 * user.Level);
        // Spends whatever is in the purse first, so that the balance is exactly the gems asked for
        // and not a sum with earlier ones.
        user.UseHardCurrency(user.HardCurrency);
        user.GrantHardCurrency(gems);
        user.NumberOfJourneyModeGamesCompleted = 5;
        foreach (var seen in new[] { AchievementType.PowerupsFirstUse, AchievementType.GameFirstDailyDouble })
            PlayerAchievementStore.Add(seen, true);
        var stage = StageStore.LastUnlockedStage(user.Level, false);
        Vesker.CurrentGameParameters = Parameters.Journey(stage, Parameters.LaunchLocations.Carousel, null);
        var factory = new MatchFactory(user, Vesker.CurrentGameParameters);
        boosts = factory.Boosts;
        mode = factory.Mode;
        // Only the look changes for an event: the mode, its rewards and the rules still come from
        // the journey's factory.
        theme = eventStage == null ? factory.Theme : new EventGameTheme(eventStage, mode.Rewards, _ => 2);
        var settings = mode.GameplaySettings;
        // Score hands out its points by position in the model's players. Nova is the only one not
        // played by the AI.
        List<GamePlayer> players =
        [
            new("Nova", null, ai: false, settings: settings),
            new("Otis", null, ai: true, settings: settings),
            new("Pearl", null, ai: true, settings: settings),
        ];
        Model = factory.CreateModel(
            players,
            new CurrencySpender(user),
            rules =>
                rules
                    .AIStrategy(new BlankAIStrategy())
                    .PowerUps([.. powerUps.Select(type => PowerUpStore.Get(type)!)])
                    .AvailablePowerUpSettings(true, true, true, mode.PowerUpFetcher)
                    .BailPlayerFinalScore(0)
                    .DailyDoubleRetryAvailable(false)
                    .FinalBrindlexRetryAvailable(false)
        );
        theme.InitializeWithGameLogic(Model);
        // Keeps daily doubles out by default; PickClue raises the chance for a single selection.
        Model.DailyDoubleProbability = 0;
        Children =
        [
            Clue = new(Modals),
            Wager = new(Modals) { Theme = theme },
            Reels = new(Modals),
            Offer = new(Modals),
            new TopBarPro(),
            Modals,
        ];
        World.Add(this);
        TopBarPro.HideBar(new() { SkipAnimation = true });
    }

    public Logic Model { get; }
    /// <summary>
    /// Made before the constructor's body runs, because the clue, wager, reels and offer views all
    /// take it as they are created.
    /// </summary>
    public GameModals Modals { get; } = new();
    public QuestionController Clue { get; }
    public WageringView Wager { get; }
    public PregamePowerUpSlotsController Reels { get; }
    public PregamePowerUpController Offer { get; }

    /// <summary>What the screens have told the match, in order: "Correct", "TimeOut", "Wager 400", "Store", "Left".</summary>
    public List<string> Heard { get; } = [];

    /// <summary>
    /// The chance of a daily double is 1 or 0 just for this selection, which makes the outcome
    /// certain, and goes back to 0 for later ones. The first index follows the question number: on
    /// question 3 it is 2.
    /// </summary>
    public Rehearsal PickClue(bool dailyDouble = false)
    {
        Model.DailyDoubleProbability = dailyDouble ? 1 : 0;
        Model.SelectCategoryAndQuestion(Model.CurrentQuestionNumber - 1, 1);
        Model.DailyDoubleProbability = 0;
        return this;
    }

    /// <summary>Answers so many clues rightly, unseen.</summary>
    public Rehearsal Win(int clues)
    {
        // Goes straight to the model, so Heard gets no entry. Each clue is cleared before the next
        // is picked, and ranks are worked out once, after the last.
        for (var i = 0; i < clues; i++)
        {
            PickClue();
            Model.AnswerQuestion(Model.SelectedQuestion!.CorrectAnswer!);
            Model.ClearSelectedCategoryAndQuestion();
        }
        foreach (var player in Model.Players)
            player.SetRank(Model.GetRankOfPlayer(player));
        return this;
    }

    public Rehearsal ReachFinalRound()
    {
        // Wins whatever is left of each round before moving to the next. If the final round is
        // already reached, just its question is selected.
        while (!Model.InFinalBrindlex)
            Win(Model.QuestionsRemainingInRound).Model.TransitionToNextRound();
        Model.SelectFinalBrindlexQuestion();
        return this;
    }

    /// <summary>
    /// The answers act on the clue selected in Model, so PickClue or ReachFinalRound comes first.
    /// </summary>
    public Rehearsal OpenClue()
    {
        Clue.Initialize(
            new()
            {
                Model = Model,
                Mode = mode,
                WagerTransformer = points,
                Stage = mode.Stage,
                Theme = theme,
                AnswerAction = answer => Tell(Model.AnswerQuestion(answer)),
                TimeoutAction = () => Tell(Model.AnswerQuestionTimeout()),
                PowerUpAction = UsePowerUp,
                PassAction = () => Tell(Model.PassQuestion()),
                RetryPromptAction = retry => Modals.ShowQuestionRetryModal(retry with { OpenStoreAction = OpenStore }),
                RetryAction = answer =>
                {
                    // The model reopens the question before the view is refreshed from it. A retry
                    // leaves nothing in Heard.
                    Model.RetryQuestion(answer);
                    Clue.Refresh(false);
                },
            }
        );
        Clue.Enable(.3f, .4f);
        return this;
    }

    /// <summary>
    /// The stake is only noted in Heard by this callback. Outside the final round the wager opens
    /// as a daily double.
    /// </summary>
    public Rehearsal OpenWager()
    {
        new WageringController(
            Wager,
            Model,
            mode,
            Model.CurrencySpender,
            mode.Logger,
            points,
            mode.Stage,
            stake => Heard.Add($"Wager {stake}"),
            _ => OpenStore()
        ).Enable(Model.InFinalBrindlex ? "final_brindlex" : "daily_double", 0);
        return this;
    }

    /// <summary>
    /// Returns the logic behind the reels, which spends through the same spender as the match.
    /// </summary>
    public PregamePowerUpSlotsLogic OpenReels(bool respin = true)
    {
        var slots = new PregamePowerUpSlotsLogic(Model.CurrencySpender, mode.PowerUps, mode.Stage, mode.PowerUpFetcher);
        Reels.Initialize(
            new()
            {
                Logger = mode.Logger,
                Theme = theme,
                Model = Model,
                Mode = mode,
                Stage = mode.Stage,
                SlotsLogic = slots,
                PlayBtnAction = Leave,
                ShowInfoModalAction = Modals.ShowPowerUpInfoModalCarousel,
                ShowUnseenPowerUpModalAction = Modals.ShowPowerUpInfoModal,
                ShowSlotsInfoModalAction = Modals.ShowPowerUpSlotsInfoModal,
                ShowImpulsePurchaseModal = _ => OpenStore(),
                PowerupRespinEnabled = respin,
            }
        );
        Reels.ShowView();
        return slots;
    }

    public Rehearsal OpenOffer()
    {
        Offer.Initialize(theme, Model, mode, mode.Logger, Leave, _ => OpenStore(), boosts);
        Offer.ShowView();
        return this;
    }

    /// <summary>The button of the right answer, or of a wrong one that is still there.</summary>
    public AnswerView Answer(bool right) =>
        FindAll<AnswerView>().Find(view => view.AnswerModel is { Hidden: false } answer && answer.Correct == right)!;

    public PowerUpView PowerUp(PowerUpType type) => Clue.View.PowerUps.Slots.First(view => view.Type == type);

    void OpenStore() => Heard.Add("Store");

    /// <summary>
    /// Heard has the word at once, but the view is destroyed only after a delay of .2, so a test
    /// must let time pass before it looks for the view to be gone.
    /// </summary>
    void Leave(Action destroyView)
    {
        Heard.Add("Left");
        Schedule(.2, destroyView);
    }

    /// <summary>
    /// The model has already taken the answer when this runs, so WaitingForNewAnswer reflects it.
    /// If another answer is awaited, the clue is redrawn; the result goes back to the screen
    /// unchanged.
    /// </summary>
    AnswerQuestionResult Tell(AnswerQuestionResult result)
    {
        Heard.Add($"{result.AnswerState}");
        if (Model.WaitingForNewAnswer)
            Clue.Refresh(false);
        return result;
    }

    /// <summary>
    /// When the model refuses the power-up, no effect is shown and the screen is told false.
    /// </summary>
    bool UsePowerUp(GamePowerUp powerUp, int slot)
    {
        if (!Model.UsePowerUp(powerUp))
            return false;
        PowerUpKind
            .Of(powerUp.PowerUp.Type)
            .ShowEffect(
                new()
                {
                    Model = Model,
                    Clue = Clue,
                    ToWager = points.GetForTotalScore,
                    ShowOnBoard = _ => { },
                }
            );
        return true;
    }
}
