/*
 * Plays league seasons by moving the game's clock, and checks promotion, demotion, rewards and the
 * letters that report them. Score posts points and waits until they are acknowledged;
 * CollectNextWeek passes a season's end, clears the way to the result and returns the gems paid.
 * Letters reads the reward mail for tests that check the report without collecting it. The last
 * tests check made-up ids, reward tier counts and zone borders by calling the league's helpers.
 */
namespace Brindlex.Ranks.Tests;

public sealed class LeagueTests
{
    static readonly TimeSpan Week = TimeSpan.FromDays(7);

    /// <summary>
    /// The league must be loaded before points are posted, and the callback must have come before
    /// the clock is moved, or the season could end without them.
    /// </summary>
    static void Score(PlayedGame game, long points)
    {
        game.Until(() => LeagueHelper.IsLoaded);
        var posted = false;
        LeagueHelper.UpdatePoints(game.User, points, () => posted = true);
        game.Until(() => posted);
        game.Step(1);
    }

    /// <returns>The gems that the season's result paid.</returns>
    static long CollectNextWeek(PlayedGame game)
    {
        game.ComeBack(after: Week);
        var contestant = new Contestant();
        game.Until(
            () =>
            {
                // Read before the step, so the game runs another quarter of a second after the
                // modal is first seen.
                var isThere = World.Find<LeagueSeasonResultModal>() != null;
                // The order matters: a modal is dismissed if it allows that, and only if none was
                // dismissed while one is still open does the contestant pick a control to tap.
                if (
                    !isThere
                    && Input.Enabled
                    && !World.Find<ModalView>()!.TryToDismissTopModal()
                    && PlayedGame.ModalIsOpen
                    && contestant.NextTap() is { } control
                )
                    game.Host.Tap(control);
                game.Step(.25);
                return isThere;
            },
            limit: 3
        );

        // Read once the result is on show and before it is collected, so the difference leaves out
        // gems that came earlier.
        var gems = game.User.HardCurrency;
        game.Tap("Collect");
        game.Step(.3);
        // Collect can still be there after the first tap; a plain Tap would fail the test where
        // one was enough.
        if (game.Host.CanTap("Collect"))
            game.Host.Tap("Collect");
        game.WaitFor<LeagueAllTiersModal>();
        return game.User.HardCurrency - gems;
    }

    static List<LeagueSeasonResultsData> Letters() =>
        MailboxMessageStore
            .AllMessagesOfType(MailboxMessage.MessageTypes.LeagueReward)
            .ConvertAll(message => new LeagueSeasonResultsData(message));

    [Fact]
    public void SeasonsThatEndPromotedKeptAndDemotedEachPayOnce()
    {
        using var game = PlayedGame.Undisturbed(level: 8);

        // Enough points for first place, so the season pays the promotion reward of tier 0 and the
        // prize for rank 1 together.
        Score(game, 1_000_000);
        var firstPlace = LeagueHelper.GetRankReward(rank: 1, score: 1, tier: 0)!.RewardQuantity;
        Assert.Equal(LeagueHelper.GetPromotionRewardForTier(0)!.Quantity + firstPlace, CollectNextWeek(game));
        Assert.Equal(1, LeagueHelper.GetPlayerTierIndex());

        game.Clock.Now += TimeSpan.FromDays(4.4);
        Score(game, 0);
        // Matches the score of the twenty-first entry, which puts the player between the promotion
        // and demotion zones, so tier 1 pays its reward for staying.
        Score(game, LeaderboardStoreHelper.LeagueLeaderboardHelper($"{game.User.Id}").GetData()!.TopEntries[20].Score);
        Assert.Equal(LeagueHelper.GetStayAtRewardForTier(1)!.Quantity, CollectNextWeek(game));

        Score(game, 1);
        // Collected before the tuple is built: the tuple reads the tier first, and that must be
        // the tier after the demotion.
        var oneWithAPoint = CollectNextWeek(game);
        Assert.Equal(
            (0, LeagueHelper.GetDemotionRewardForTier(1)!.Quantity),
            (LeagueHelper.GetPlayerTierIndex(), oneWithAPoint)
        );

        // All three results are collected by now, so coming back must not produce another reward
        // letter.
        game.ComeBack(crash: true);
        game.DismissPopUps();
        Assert.Empty(MailboxMessageStore.AllMessagesOfType(MailboxMessage.MessageTypes.LeagueReward));
    }

    [Fact]
    public void ASeasonThatEndsBetweenTheTwoFetchesIsReportedOnce()
    {
        using var game = PlayedGame.Undisturbed(level: 8);
        Score(game, 1_000_000);
        game.Until(() => LeagueHelper.CurSeasonEndTime != default);

        // The clock moves under a running game, without ComeBack, so the season ends between one
        // fetch and the next.
        game.Clock.Now += Week;
        LeagueHelper.CheckSeasonRollover(game.User, null);
        game.Step(1);
        game.Until(() =>
        {
            // Loads the league again at every poll; however many loads it takes, only one letter
            // may result.
            LeagueHelper.LoadCurrentlyActiveLeague(game.User);
            return Letters().Exists(letter => letter.NewTier == 1);
        });

        Assert.Single(Letters());
    }

    [Fact]
    public void ASeasonPaysAfterAnEveningWithTheClockAMonthAhead()
    {
        using var game = PlayedGame.Undisturbed(level: 8);
        // Four weeks forward and then three back leave the clock a week after the start, and the
        // last return makes it two.
        game.ComeBack(after: 4 * Week);
        Score(game, 1);
        // The season of that evening's real date was closed by then.
        game.ComeBack(after: -3 * Week);

        Score(game, 1_000_000);
        game.ComeBack(after: Week);
        game.Until(() => Letters().Exists(letter => letter.NewTier == 1));
    }

    [Fact]
    public void MadeUpIdsFollowTheHighestInTheGroup()
    {
        using var game = PlayedGame.Undisturbed(level: 8);
        var board = LeaderboardStoreHelper.LeagueLeaderboardHelper($"{game.User.Id}");
        game.Until(() => board.GetData() != null);
        List<int>? ids = null;
        LeagueHelper.GenerateUniqueUserIdsForLeague(2, made => ids = made);
        game.Until(() => ids != null);

        // With 940 as the highest id on the board, the two made-up ids must be 941 and 942.
        var highest = board.GetData()!.TopEntries.Max(entry => entry.EntryId);
        Assert.Equal([highest + 1, highest + 2], ids);
    }

    [Fact]
    public void OnlyTheFirstAndLastLeagueHaveFewerThanThreeRewardTiers() =>
        Assert.All(
            [(Tier: 0, Count: 1), (Tier: 1, Count: 3), (Tier: 13, Count: 2)],
            league => Assert.True(LeagueHelper.ValidateRewardTierCount(league.Tier, league.Count))
        );

    /// <summary>
    /// Each number counts the rows above a zone. For 30 rows at 20 percent, six places would
    /// promote, but only five rows have points, so promotion stops after 5; demotion takes the last
    /// six and starts after 24. Tier 0 has no demotion and tier 13 no promotion. At 250 percent the
    /// promotion zone is held to the 4 rows there are, and without a percentage neither zone
    /// exists.
    /// </summary>
    [Theory]
    [InlineData(30, 1, "20", 5, "Promotion 5, StayPointingDown 5, StayPointingUp 24, Demotion 24")]
    [InlineData(3, 1, "50", 3, "Promotion 2, Demotion 2")]
    [InlineData(50, 1, "30", 50, "Promotion 16, StayPointingDown 16, StayPointingUp 34, Demotion 34")]
    [InlineData(10, 0, "20", 10, "Promotion 2, StayPointingDown 2, StayPointingUp 10")]
    [InlineData(10, 13, "20", 0, "StayPointingDown 0, StayPointingUp 8, Demotion 8")]
    [InlineData(4, 1, "250", 4, "Promotion 4")]
    [InlineData(4, 1, null, 4, "StayPointingDown 0, StayPointingUp 4")]
    public void ZonesStandAfterSoManyRows(int rows, int tier, string? percent, int eligible, string expected)
    {
        using var game = new TestGame();
        // Only the first rows, as many as are eligible, have a point; the rest have zero and
        // cannot be promoted.
        var entries = Enumerable
            .Range(0, rows)
            .Select(row => new LeaderboardEntry { Score = row < eligible ? 1 : 0 })
            .ToList();
        var tiers = Enumerable
            .Range(0, LeagueHelper.TIER_COUNT)
            .Select(index => new LeagueManager.LeagueTier
            {
                Index = index,
                StrategyOptions =
                    percent == null
                        ? null
                        : new()
                        {
                            ["RANK_PERCENTAGE_STRATEGY_TOP"] = percent,
                            ["RANK_PERCENTAGE_STRATEGY_BOTTOM"] = percent,
                        },
            })
            .ToList();

        var zones = LeagueLeaderboardAugmenter.Zones(entries, tiers[tier], tiers);
        Assert.Equal(expected, string.Join(", ", zones.Select(zone => $"{zone.Type} {zone.NumEntriesBefore}")));
    }
}
