using Brindlex.App;
using Brindlex.Data;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.RefData;
using Brindlex.Util;

namespace Brindlex.Fixtures;

/// <summary>Plays whole matches without a view, making the calls of the match scene in the scene's order.</summary>
/// <param name="rightAnswerRate">The chance, from 0 to 1, of each answer being right.</param>
public sealed class SimulatedPlayer(double rightAnswerRate, int seed = 1)
{
    readonly Random random = new SeededRandom(seed);

    /// <summary>The chance of passing, or of running out of time, on a clue that is not known.</summary>
    public double NoAnswerRate { get; init; }

    /// <summary>The chance of using one of the power-ups brought along, as long as they are free.</summary>
    public double PowerUpRate { get; init; }

    /// <summary>The chance of paying for a power-up when none is free.</summary>
    public double BuyingRate { get; init; }

    /// <summary>The chance of working the final wager out, instead of picking any.</summary>
    public double ReckoningRate { get; init; }

    /// <summary>Is offered a second try at a wagered clue for so many gems, and tells whether it has paid them.</summary>
    public Func<int, bool>? PaysForRetry { get; init; }

    /// <summary>The references of all the clues that it has been asked, in order.</summary>
    public List<string> Asked { get; } = [];

    /// <summary>A match on the highest stage of the journey that is open, at the base stake.</summary>
    public PlayedMatch PlayJourney() =>
        Play(
            Parameters.Journey(
                StageStore.LastUnlockedStage(Vesker.User.Level, false),
                Parameters.LaunchLocations.Carousel,
                null
            )
        );

    public PlayedMatch Play(Parameters parameters)
    {
        var user = Vesker.User;
        var levelBefore = user.Level;
        Vesker.CurrentGameParameters = parameters;
        var factory = new MatchFactory(user, parameters);
        var mode = factory.Mode;
        var spender = new CurrencySpender(user);
        var model = Build(factory, user, spender);

        var logger = mode.Logger;
        mode.AddSubscribers(model, spender);
        logger.StartGame(model);
        var fee = mode.Charger.Charge(spender);
        logger.ChargeForGame(fee);

        List<GamePlayer> leaders = [];
        int? beforeFinal = null;
        while (true)
        {
            if (model.InFinalBrindlex)
                beforeFinal = model.CurrentPlayer.Winnings;
            PlayRound(model, leaders);
            if (model.BailedOutPlayer)
                model.PreparePlayerScoresForBailAnimation();
            leaders.Add(ShowScores(model));
            if (model.GameOver)
                break;
            if (!model.TransitionToNextRound())
                throw new InvalidOperationException("The match is not over, yet has no next round.");
        }

        if (user.Level > levelBefore)
            logger.LevelUp(model, levelBefore, user.Level);
        var results = mode.AugmentFinalResultsData(factory.GatherResults(model)).Build();
        if (AchievementHelper.EligibleForGameFirstShowFinished())
            Complete(AchievementType.GameFirstShowFinished);
        else if (AchievementHelper.EligibleForGameSecondShowFinished())
            Complete(AchievementType.GameSecondShowFinished);
        return new PlayedMatch(mode, model, fee, results, leaders, beforeFinal);
    }

    static void Complete(string achievement) => PlayerAchievementStore.Get(achievement)!.MarkComplete();

    static Logic Build(MatchFactory factory, User user, ICurrencySpender spender)
    {
        var mode = factory.Mode;
        var settings = mode.GameplaySettings;
        var opponents = mode switch
        {
            TournamentMode or JackpotMode => 0,
            ChallengeMode => 1,
            _ => 2,
        };
        List<GamePlayer> players = [new("You", null, ai: false, settings: settings)];
        for (var i = 1; i <= opponents; i++)
            players.Add(new($"Opponent {i}", null, ai: true, settings: settings));

        var model = factory.CreateModel(players, spender);
        model.SetOnGameOverAction(() =>
        {
            user.NumberOfGamesCompleted++;
            UserStatsHelper.UpdateLastGamePlayedDate();
        });
        return model;
    }

    void PlayRound(Logic model, List<GamePlayer> leaders)
    {
        if (model.InFinalBrindlex)
        {
            model.SelectFinalBrindlexQuestion();
            Wager(model);
            model.TakeAIPlayerTurns();
            Answer(model);
            return;
        }

        List<(int Column, int Row)> cells = [];
        for (var column = 0; column < model.CurrentlySelectableCategories.Count; column++)
        for (var row = 0; row < model.QuestionValues.Length; row++)
            cells.Add((column, row));
        while (!model.CurrentRoundIsOver)
        {
            var (column, row) = cells.PopAt(random.Next(cells.Count));
            model.SelectCategoryAndQuestion(column, row);
            model.TakeAIPlayerTurns();
            if (model.InDailyDoubleMode)
                Wager(model);
            else if (random.NextDouble() < PowerUpRate)
                UsePowerUp(model);
            Answer(model);
            if (!model.CurrentRoundIsOver)
                leaders.Add(ShowScores(model));
        }
    }

    /// <returns>The leader.</returns>
    static GamePlayer ShowScores(Logic model)
    {
        foreach (var player in model.Players)
            player.ApplyQueuedResults();
        foreach (var player in model.Players)
            player.SetRank(model.GetRankOfPlayer(player));
        return model.GetSortedPlayersByWinnings()[0];
    }

    /// <summary>Enough to beat any opponent's double, or anything that is allowed, in the slider's steps.</summary>
    void Wager(Logic model)
    {
        var toCover = 2 * model.Players.Max(player => player.AI ? player.Winnings : 0) - model.CurrentPlayer.Winnings;
        model.ChangeWager(
            model.InFinalBrindlex && random.NextDouble() < ReckoningRate
                ? toCover + model.WagerIncrement
                : random.Next(model.MaxWager + 1).RoundTo(model.WagerIncrement)
        );
        model.SetWagerAmount(model.CurrentWager);
    }

    void UsePowerUp(Logic model)
    {
        if (model.PowerUps.Find(powerUp => powerUp.Cost(model.PowerUpUsageContext) == 0) is { } free)
            model.UsePowerUp(free);
        else if (random.NextDouble() < BuyingRate && model.PowerUps.Find(model.CanUsePowerUp) is { } paid)
            model.UsePowerUp(paid);
    }

    void Answer(Logic model)
    {
        Asked.Add(model.SelectedQuestion!.Reference);
        var mayRetry = model.IsRetryAvailableForCurrentQuestion;
        do
        {
            var knows = random.NextDouble() < rightAnswerRate;
            var answers = model.SelectedQuestion!.Answers.Filter(answer => !answer.Hidden);
            var answer = answers.Find(answer => answer.Correct == knows) ?? answers[0];
            if (!answer.Correct && mayRetry && PaysForRetry?.Invoke(RetryPrice(model)) == true)
            {
                mayRetry = false;
                model.RetryQuestion(answer);
            }
            else if (knows || random.NextDouble() >= NoAnswerRate)
                model.AnswerQuestion(answer);
            else if (model.CanPass && random.Next(2) == 0)
                model.PassQuestion();
            else
                model.AnswerQuestionTimeout();
        } while (model.WaitingForNewAnswer);
        model.ClearSelectedCategoryAndQuestion();
    }

    static int RetryPrice(Logic model) =>
        (model.InDailyDoubleMode ? QuestionRetryHelper.DailyDouble() : QuestionRetryHelper.FinalBrindlex())
            .GetCost()
            .Amount;
}
