/*
 * Plays matches without a view and judges both their bookkeeping and the strength of the
 * opponents. Journey and OtherModes get a game and a simulated player from Wealthy and Player,
 * then send each match through Checked, which throws when the ledger or the game's own reports
 * show an error. Journey also turns its matches into Outcome records and compares the win rates
 * across Skills. Planning plays no match: it times the robot's moves for whole rounds over a range
 * of score goals.
 */
using System.Diagnostics;
using Brindlex.Data;
using Brindlex.Game.Tests;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.RefData;

namespace Brindlex.Bench;

/// <summary>Thousands of matches without a view: do the books add up, and are the opponents worth playing?</summary>
static class Opponents
{
    /// <summary>
    /// Must stay in rising order: Journey compares each skill's win rate with that of the next one
    /// and wants it strictly higher.
    /// </summary>
    static readonly double[] Skills = [.35, .5, .65, .8, .9];

    /// <summary>
    /// Milliseconds covers the ledger check as well as the match, because Career's clock starts
    /// before Checked and is read after it.
    /// </summary>
    sealed record Outcome(bool Won, int LeadChanges, bool LastClueDecided, int Score, double Milliseconds);

    public static Figure Journey()
    {
        // Eight careers of 200 matches for each of five skills make 8,000 matches. The career's
        // number is also its seed.
        const int careers = 8,
            matches = 200;
        Console.WriteLine("  right answers | won | lead changes a match | last clue decides | median score");
        List<Outcome> all = [];
        // The lambda prints a row and adds to the list of all outcomes, so the closing ToList
        // matters: it runs the lambda once for each skill, before the medians below read that
        // list.
        var rows = Skills
            .Select(skill =>
            {
                var outcomes = Enumerable.Range(1, careers).SelectMany(seed => Career(skill, seed, matches)).ToList();
                all.AddRange(outcomes);
                var row = (
                    Won: outcomes.Average(match => match.Won ? 1 : 0),
                    Decided: outcomes.Average(match => match.LastClueDecided ? 1 : 0)
                );
                Console.WriteLine(
                    $"  {skill:P0} | {row.Won:P0} | {outcomes.Average(match => match.LeadChanges):0.0} | {row.Decided:P0} | "
                        + outcomes.Select(match => (double)match.Score).Median()
                );
                return row;
            })
            .ToList();

        var median = all.Select(match => match.Milliseconds).Median();
        var decided = rows.Average(row => row.Decided);
        // The first bounds hold for each skill, so the weakest player must win at least a third
        // and the strongest at most 85 %. Zipping the rows with themselves shifted by one gives
        // four neighbouring pairs, and a tie in one of them is enough to miss the goal.
        return new(
            $"{all.Count} matches add up, {median:0.0} ms each; the last clue decides {decided:P0}",
            "wins rise with skill from 33 to 85 %, the last clue decides a third, under 30 ms",
            rows.All(row => row.Won is >= 1 / 3.0 and <= .85)
                && decided >= 1 / 3.0
                && median < 30
                && rows.Zip(rows.Skip(1)).All(pair => pair.First.Won < pair.Second.Won)
        );
    }

    /// <summary>
    /// Success is simply reaching the end: a match that does not add up throws in Checked, so the
    /// figure is built with a fixed "met". Five skills, 70 rounds and seven matches a round make
    /// 2,450 matches.
    /// </summary>
    public static Figure OtherModes()
    {
        const int matches = 70;
        var played = 0;
        foreach (var skill in Skills)
        {
            using var game = Wealthy();
            game.User.GrantXp(LevelDataStore.XpForLevel(15));
            var player = Player(skill, 1);
            var party = Rooms.AddSpecialStage("party");
            var speed = StageStore.GetTurboZStage()!;
            var streak = StageStore.GetWinStreakStage()!;
            // Parameters.WinStreak is given no event reference, unlike the themed and speed rooms,
            // so its event is started by a call of its own.
            Rooms.RunEventOn(streak);
            Parameters[] rooms =
            [
                Parameters.ThemedEvent(party, Rooms.RunEventOn(party).Reference, new ThemedEventBetTier(2), default),
                Parameters.TurboZ(speed, Rooms.RunEventOn(speed).Reference, null),
                Parameters.WinStreak(streak, default),
                Rooms.Tournament(),
                Rooms.Jackpot(),
            ];
            // The 2 stands for the challenge sent and the challenge accepted, which are played
            // besides the five rooms.
            for (var i = 0; i < matches; i++, played += rooms.Length + 2)
            {
                foreach (var room in rooms)
                    Checked(game, player, room);
                ChallengeEnergyStore.RefillToCapacity();
                // The finished match's mode holds the recording that the next match is played
                // against, so sending has to come before accepting.
                var sent = (SoloChallengeMode)
                    Checked(game, player, Parameters.SendChallenge(game.User.HighestUnlockedStage, [])).Mode;
                Checked(
                    game,
                    player,
                    Parameters.AcceptChallenge(new SocialChallengeData("", null, sent.Recorder.ChallengeDatum), default)
                );
            }
        }
        return new($"{played} matches of seven modes add up", "no error", true);
    }

    /// <summary>
    /// Goals from 200 to 40,000 in steps of 50 give 797 robots and, with two rounds each, 1,594
    /// timings. No warm-up is dropped, so the very first round counts towards the worst.
    /// </summary>
    public static Figure Planning()
    {
        using var game = new TestGame();
        var settings = GameplaySettingsFactory.GetRegularBrindlex(false, false);
        List<double> rounds = [];
        for (var goal = 200; goal <= 40_000; goal += 50)
        {
            var robot = new DefaultRobotCreator().CreateControlAI(settings, goal, goal, 1);
            var score = 0;
            Play(Logic.RoundType.Brindlex, settings.BrindlexRoundQuestionValues);
            Play(Logic.RoundType.DoubleBrindlex, settings.DoubleBrindlexRoundQuestionValues);

            // Reads and writes the score of the enclosing loop, so the second round starts from
            // what the robot earned in the first. Each timing spans a whole round, not a single
            // move.
            void Play(Logic.RoundType round, int[] values)
            {
                var clock = Stopwatch.StartNew();
                for (var left = settings.BrindlexRoundQuestions; left > 0; left--)
                    score = settings.GetNewPlayerScore(score, robot.DoMove(round, score, values, left, 0));
                rounds.Add(clock.Elapsed.TotalMilliseconds);
            }
        }
        var median = rounds.Median();
        var worst = rounds.Max();
        return new(
            $"{median:0.00} ms a round, {worst:0.0} ms at worst",
            "under 5 ms and 20 ms",
            median < 5 && worst < 20
        );
    }

    /// <summary>
    /// One game and one player serve the whole career, so money and progress carry over, and the
    /// highest unlocked stage is read anew for each match. The collection expression runs the query
    /// to its end before the game is disposed; a lazy sequence returned from here would play in a
    /// disposed game.
    /// </summary>
    static List<Outcome> Career(double skill, int seed, int matches)
    {
        using var game = Wealthy(seed);
        var player = Player(skill, seed);
        return
        [
            .. Enumerable
                .Range(0, matches)
                .Select(_ =>
                {
                    var clock = Stopwatch.StartNew();
                    var match = Checked(
                        game,
                        player,
                        Parameters.Journey(game.User.HighestUnlockedStage, Parameters.LaunchLocations.Carousel, null)
                    );
                    var leaders = match.Leaders;
                    // A lead change is a neighbouring pair of leaders that differ: A, A, B, A
                    // counts 2. With fewer than two entries the count is 0.
                    return new Outcome(
                        match.Results.PlayerWon,
                        leaders.Zip(leaders.Skip(1)).Count(pair => pair.First != pair.Second),
                        match.LastClueDecided,
                        match.Results.Score,
                        clock.Elapsed.TotalMilliseconds
                    );
                }),
        ];
    }

    static SimulatedPlayer Player(double skill, int seed) =>
        new(skill, seed)
        {
            NoAnswerRate = .4,
            PowerUpRate = .3,
            ReckoningRate = .5,
        };

    /// <summary>
    /// The grants are made before a Ledger exists, so they are not part of a match's books. The
    /// caller disposes the game.
    /// </summary>
    static TestGame Wealthy(int seed = 1)
    {
        var game = new TestGame(seed: seed);
        game.User.GrantSoftCurrency(100_000_000);
        game.User.GrantHardCurrency(100_000);
        return game;
    }

    /// <summary>
    /// The ledger is created before the match and asked after it, so its two calls must enclose the
    /// play. After that the first entry in the game's reports, if there is one, becomes the
    /// exception.
    /// </summary>
    static PlayedMatch Checked(TestGame game, SimulatedPlayer player, Parameters parameters)
    {
        var ledger = new Ledger(game.User);
        var match = player.Play(parameters);
        ledger.AssertAddsUp(match);
        return game.Reports is [var error, ..] ? throw new InvalidOperationException(error) : match;
    }
}
