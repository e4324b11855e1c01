namespace Brindlex.Match;

/// <summary>
/// The rules of one match, free of any view. Its life: built by <see cref="LogicBuilder"/>, <see cref="Initialize"/>, subscribers added;
/// for each clue a selection, the opponents' turns, a wager on a daily double, power-ups, then one of answer, time-out or pass, and
/// the selection cleared; <see cref="TransitionToNextRound"/> between rounds. The last answer ends the match, pay included.
/// </summary>
public sealed partial class Logic
{
    public enum RoundType
    {
        Brindlex = 0,
        DoubleBrindlex = 1,
        FinalBrindlex = 2,
    }

    public enum AnswerState
    {
        ToBeSeen = 0,
        Correct = 1,
        Wrong = 2,
        Pass = 3,
        TimeOut = 4,
    }

    public enum QuestionSelectionState
    {
        DailyDouble = 0,
        Normal = 1,
        Rejected = 2,
    }

    public static readonly RoundType[] GameRounds =
    [
        RoundType.Brindlex,
        RoundType.DoubleBrindlex,
        RoundType.FinalBrindlex,
    ];

    readonly List<IModelSubscriber> subscribers = [];
    Action? onGameOverAction;
    Round currentRound = null!;

    public User User { get; set; } = null!;
    public IAIStrategy AI { get; set; } = null!;

    /// <summary>The human comes first.</summary>
    public List<GamePlayer> Players { get; set; } = [];

    public IGameCategoryFetcher CategoryFetcher { get; set; } = null!;
    public IGamePlayerSorter PlayerSorter { get; set; } = null!;
    public ICurrencySpender CurrencySpender { get; set; } = null!;
    public IBetTier? BetTier { get; set; }
    public GameplaySettings Settings { get; set; } = null!;
    public int[] BrindlexQuestionValues { get; set; } = [];
    public int[] DoubleBrindlexQuestionValues { get; set; } = [];
    public List<string>? RevealedSubjects { get; set; }

    /// <summary>The score to which a new player is lifted so that the final round can be played; 0 for none.</summary>
    public int BailPlayerFinalScore { get; set; }

    public GamePlayer CurrentPlayer { get; private set; } = null!;
    public Dictionary<RoundType, RoundQuestionAnswerRecord> RoundRecords { get; private set; } = [];

    public RoundType CurrentRoundType => currentRound.RoundType;
    public RoundType NextRoundType => Settings.GetNextRoundType(CurrentRoundType);
    public bool InDoubleBrindlex => CurrentRoundType == RoundType.DoubleBrindlex;
    public bool InFinalBrindlex => CurrentRoundType == RoundType.FinalBrindlex;
    public bool IsSpeedBrindlex => SpeedBrindlexHelper.IsSpeedBrindlex(Settings);
    public bool CurrentRoundIsOver => currentRound.RoundIsOver;
    public int TotalQuestionsInRound => currentRound.TotalQuestions;
    public int QuestionsRemainingInRound => currentRound.QuestionsRemaining;
    public int CurrentQuestionNumber => currentRound.QuestionsAnswered + 1;
    public AnswerState LastAnswerState => RoundRecords[CurrentRoundType].Latest;
    public int PlayerRank => GetRankOfPlayer(CurrentPlayer);
    public string OpponentType => Players.Find(player => player.AI)?.Behaviour?.LoggingType ?? "na";

    public int[] QuestionValues =>
        CurrentRoundType switch
        {
            RoundType.Brindlex => BrindlexQuestionValues,
            RoundType.DoubleBrindlex => DoubleBrindlexQuestionValues,
            _ => throw new InvalidAccessException("Current RoundType does not contain QuestionValues."),
        };

    public bool GameOver =>
        CurrentRoundIsOver
        && (
            InFinalBrindlex
            || NextRoundType == RoundType.FinalBrindlex
                && (CurrentPlayer.TotalWinnings < 1 || !Settings.HasFinalBrindlex)
        );

    public bool CanBailOutPlayer =>
        BailPlayerFinalScore > 0
        && (InDoubleBrindlex || IsSpeedBrindlex && CurrentRoundType == RoundType.Brindlex)
        && Settings.HasFinalBrindlex;

    public bool BailedOutPlayer => CurrentRoundIsOver && CanBailOutPlayer && CurrentPlayer.QueuedWinnings > 0;

    public void Initialize()
    {
        MostDifficultQuestionSelected = 0;
        Categories = CategoryFetcher.Populate(null, BetTier, "");
        OpenRound(RoundType.Brindlex);
        CurrentPlayer = Players[0];
        PowerUpPool = new PowerUpPool(this);
        WagerIncrement = SettingStore.GetInt("wager_increment");
        if (currentRound.QuestionsRemaining != QuestionsOnBoard)
            DailyDoubleProbability = SettingStore.GetFloat("daily_double_probability");
        RoundRecords = GameRounds.ToDictionary(
            type => type,
            type => new RoundQuestionAnswerRecord(Settings.GetNumberOfQuestions(type))
        );
        foreach (var player in Players)
            player.ResetWinnings();
        AI.Assign();
    }

    public void AddSubscriber(IModelSubscriber subscriber) => subscribers.Add(subscriber);

    /// <summary>The action runs once, after the subscribers have heard of the end.</summary>
    public void SetOnGameOverAction(Action? action) => onGameOverAction = action;

    public bool CanPlayNextRound() =>
        CurrentRoundType == RoundType.Brindlex || InDoubleBrindlex && CurrentPlayer.TotalWinnings > 0;

    /// <summary>False, and nothing changes, when the final round may not be played or is the current one.</summary>
    public bool TransitionToNextRound()
    {
        var next = NextRoundType;
        if (next == RoundType.FinalBrindlex && (CurrentPlayer.TotalWinnings < 1 || InFinalBrindlex))
            return false;
        OpenRound(next);
        if (!InFinalBrindlex && dailyDoubleFoundForAllRounds)
            SetFoundDailyDouble();
        Notify(subscriber => subscriber.TransitionToNextRound(this));
        return true;
    }

    /// <summary>The moves are only queued on their players; the interim results apply them.</summary>
    public List<AIPlayerMoveResult> TakeAIPlayerTurns() =>
        AI.TakePlayerTurns(InFinalBrindlex ? [] : QuestionValues, currentRound);

    public void PreparePlayerScoresForBailAnimation()
    {
        foreach (var player in Players)
            player.ResetPreviousWinnings();
        CurrentPlayer.ApplyQueuedResults();
        foreach (var player in Players)
            player.SetRank(GetRankOfPlayer(player));
    }

    public List<GamePlayer> GetSortedPlayersByWinnings() => PlayerSorter.Sort(Players);

    public int GetRankOfPlayer(GamePlayer player) => GetSortedPlayersByWinnings().IndexOf(player) + 1;

    /// <summary>A tie for first place is a win, but one with a friend's recorded score is not.</summary>
    public bool PlayerWon() => PlayerRank == 1;

    public int QuestionsAnsweredCorrectlyByPlayer() =>
        RoundRecords
            .Values.Map(record => record.QuestionNumberStates.Values.Count(state => state == AnswerState.Correct))
            .Sum();

    public List<string> GetRevealedSubjects() => RevealedSubjects ?? [];

    void OpenRound(RoundType type)
    {
        currentRound = new Round(type, Settings.GetNumberOfQuestions(type), GetDailyDoubleProbability);
        RandomizeCategoriesForRound(shuffleOrder: true);
    }

    void DoOnQuestionEnd()
    {
        powerUpUsedDuringQuestion = false;
        currentRound.InDailyDoubleMode = false;
        WaitingForNewAnswer = false;
        PowerUpPool.Reset();
        if (!GameOver)
            return;
        if (CanBailOutPlayer)
            BailOutPlayer();
        else
            EndGame();
    }

    void BailOutPlayer() =>
        CurrentPlayer.QueueResults(
            new AnswerQuestionResult
            {
                PotentialScoreChange = BailPlayerFinalScore - CurrentPlayer.TotalWinnings,
                WasDailyDouble = InDailyDoubleMode,
                WasFinalBrindlex = InFinalBrindlex,
            }
        );

    void EndGame()
    {
        Notify(subscriber =>
        {
            try
            {
                subscriber.EndGame(this);
            }
            catch (Exception error)
            {
                // One broken updater must not cost the player the other rewards, or the results.
                Log.Exception(
                    error.GetType().Name,
                    $"{subscriber.GetType().Name}.EndGame: {error.Message}",
                    error.StackTrace ?? ""
                );
            }
        });
        CrashManager.RecordGamePrizeGranted();
        onGameOverAction?.Invoke();
    }

    void Notify(Action<IModelSubscriber> announce)
    {
        // By index: a subscriber that is added meanwhile is told too.
        for (var i = 0; i < subscribers.Count; i++)
            announce(subscribers[i]);
    }
}
