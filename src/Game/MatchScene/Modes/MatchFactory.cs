/*
 * Builds the parts of one match in the order in which they depend on each other, and collects the
 * common part of its results. The constructor picks the mode and its theme, CreateModel turns the
 * mode's answers into an initialised Logic, and GatherResults reads that Logic when play is over.
 * Mode is kept as one object throughout because it remembers things between these steps, such as
 * its logger and updaters. CreateModel adds no subscribers; that is the work of
 * Mode.AddSubscribers.
 */
namespace Brindlex.MatchScene;

/// <summary>Sets one match up from its launch parameters, and gathers its record at the end.</summary>
public sealed class MatchFactory
{
    readonly User user;
    readonly Parameters parameters;

    public MatchFactory(User user, Parameters parameters)
    {
        this.user = user;
        this.parameters = parameters;
        // The boosts go by it.
        UserDataStore.LevelAtStartOfGame = user.Level;
        // Comes before the mode, which is handed these boosts, just as the mode has to exist
        // before it can create its theme.
        Boosts = BoostFactory.GetStageBoosts(parameters.Stage);
        Mode = new ModeFactory(user, StageStore.LastUnlockedStage(user.Level, false), parameters, Boosts).Get();
        Theme = Mode.CreateTheme();
    }

    public IBoostRetriever Boosts { get; }
    public IMode Mode { get; }
    public IGameTheme Theme { get; }

    public static List<string> RevealedSubjects() =>
        PlayerSubscriptionHelper.Active ? [.. CollectibleStore.AllKeys()] : [];

    /// <summary>The rules for these players, initialised. Nobody listens to them yet, and nothing is charged.</summary>
    /// <param name="adjust">Has the last word on how they are built.</param>
    public Logic CreateModel(List<GamePlayer> players, ICurrencySpender spender, Action<LogicBuilder>? adjust = null)
    {
        // Both conditions are needed for the configured final score; otherwise the builder gets 0.
        var bailsOut = user.JustStarted && Feature.Enabled(Feature.ForcePositiveScoreInFTUE);
        var builder = new LogicBuilder()
            .Players(players)
            .User(user)
            .BailPlayerFinalScore(bailsOut ? SettingStore.GetInt("ftue_force_positive_score_final_score_value") : 0)
            .AIStrategy(Mode.GetAIStrategy(players))
            .RevealedSubjects(RevealedSubjects())
            .CategoryFetcher(Mode.CategoryFetcher)
            .PowerUps(Mode.PowerUps)
            .AvailablePowerUpSettings(
                Mode.MultiplePowerUpsAllowed,
                Mode.DailyDoublePowerUpsAllowed,
                Mode.FinalBrindlexPowerUpsAllowed,
                Mode.PowerUpFetcher
            )
            .BrindlexQuestionValues(Stage.QUESTION_VALUES)
            .DoubleBrindlexQuestionValues(Stage.DOUBLE_QUESTION_VALUES)
            .PlayerSorter(Mode.PlayerSorter)
            .CurrencySpender(spender)
            .GameplaySettings(Mode.GameplaySettings)
            .BetTier(parameters.BetTier)
            .DailyDoubleRetryAvailable(
                QuestionRetryHelper.DailyDouble().IsAvailable(user.Level) && Mode.IsDailyDoubleRetryAvailable
            )
            .FinalBrindlexRetryAvailable(
                QuestionRetryHelper.FinalBrindlex().IsAvailable(user.Level) && Mode.IsFinalBrindlexRetryAvailable
            );
        adjust?.Invoke(builder);
        // The model is initialised before the theme receives it, so the theme never sees one that
        // is only built.
        var model = builder.Build();
        model.Initialize();
        Theme.InitializeWithGameLogic(model);
        return model;
    }

    /// <summary>What the results of every match have. The caller adds what only it knows, then the mode its own.</summary>
    public FinalResultsDataBuilder GatherResults(Logic model)
    {
        // The launch parameters may carry no stage, in which case the current one stands in.
        var stage = parameters.Stage ?? Vesker.CurrentStage;
        var streaks = Mode.WinStreaks;
        var won = model.PlayerWon();
        // PlayerDisqualifiedEarly is true only if the settings include a final round and the model
        // is not in it. A match without a final round therefore never counts as an early exit. The
        // streak is the player's value at this moment, whereas JourneyMode adds the one from
        // before the match.
        return new FinalResultsDataBuilder()
            .Player(model.CurrentPlayer)
            .PlayerDisqualifiedEarly(!model.InFinalBrindlex && model.Settings.HasFinalBrindlex)
            .PlayerWon(won)
            .PlayersSortedByWinnings(model.GetSortedPlayersByWinnings())
            .Stage(stage)
            .GameplaySettings(Mode.GameplaySettings)
            .CurrentWinStreak(streaks.Enabled ? user.WinStreak : 0)
            .EligibleForWinstreak(streaks.Enabled)
            .CanSaveWinStreak(streaks.CanBeSaved(won))
            .CanSaveWinStreakInfiniteTimes(streaks.CanBeSavedInfiniteTimes)
            .ResultsMessageMaker(Mode.ResultsMessageMaker)
            .ResultSoundEvent(Mode.GetResultsSoundEvent(won))
            .ShouldDecorateLeadingPlayerWithCrown(Theme.ShouldDecorateLeadingPlayerWithCrown)
            .EventPointMultiplier(Boosts.GetValueForSource(RewardSource.PreGameEventPointMultiplier))
            .Bet(parameters.BetTier)
            .RecommendedStage(Mode.CanRecommendNextStage ? StageStore.RecommendStage(stage, user) : null);
    }
}
