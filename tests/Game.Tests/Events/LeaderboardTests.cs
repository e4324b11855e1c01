/*
 * Tests how leaderboards are loaded, kept, expired and parsed, mostly against a test server. Fetch
 * asks a board to load, runs the game until the attempt is over and returns the board's data,
 * which is null if nothing could be loaded. Comparing object identity between two fetches tells a
 * new load from one that was held back.
 */
using Brindlex.Data;
using Brindlex.Server;
using static Brindlex.Data.LeaderboardStore;

namespace Brindlex.Game.Tests;

public sealed class LeaderboardTests : ServerTest
{
    static FullBoard? Fetch(TestGame game, LeaderboardStoreHelper board)
    {
        board.LoadLeaderboard();
        game.RunUntil(() => !board.TryingToLoad());
        return board.GetData();
    }

    [Fact]
    public void AScoreExpiresItsBoardsAndShowsAtTheirNextLoad()
    {
        using var game = new TestGame(Server.Url);
        SignIn(game);
        // Has to come before the daily helper is asked for, which otherwise may be null.
        LeaderboardHelper.BucketUserForDailyLeaderboard(game.User.Level);
        LeaderboardStoreHelper[] boards =
        [
            LeaderboardStoreHelper.GenericHelper(LeaderboardType.ALL_TIME),
            LeaderboardHelper.GetDailyLeaderboardStoreHelper()!,
        ];
        Assert.All(boards, board => Assert.Null(Fetch(game, board)!.IndividualEntry));

        // The null in the list must be skipped without costing the two scores around it.
        AdjustScores([
            new AllTimeLeaderboardAdjustScoreParams(700),
            null,
            LeaderboardHelper.GetGlobalRewardingParams(game.User.Level, 5),
        ]);
        // Posting scores discards the data of both boards. Waiting for that ensures that the
        // fetches below load anew.
        game.RunUntil(() => boards.All(board => board.GetData() == null));

        var winnings = Answer<long>(
            game,
            answer =>
            {
                new PlayerLifetimeZDFetcher().Fetch(answer, () => answer(-1));
                // Another board's data arrives while the fetcher is waiting. It must go on waiting
                // for its own and answer 700, not this board's content or the -1 of a failure.
                RegisterData(Key(LeaderboardType.LEAGUE_LEADERBOARD, "another board"), new FullBoard());
            }
        );
        Assert.Equal(700, winnings);
        Assert.Equal([700, 5], boards.Select(board => Fetch(game, board)!.IndividualEntry!.Score).ToList());
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void ARowThatCannotBeReadDoesNotCostTheOthers()
    {
        using var game = new TestGame();
        // The second row's level is too large for a 32-bit integer and the third is no object.
        // Only these two are dropped, and the others keep their order.
        const string rows =
            """[{"entry_id": 1}, {"entry_id": 2, "level": 9000000000000000000}, "?", {"entry_id": 3}]""";
        var board = Brindlex.Util.Json.Read<FullBoard>($$"""{"top_entries": {{rows}}}""")!;
        Assert.Equal([1, 3], board.TopEntries.Select(row => row.EntryId));
    }

    [Fact]
    public void OnlyALoadThatSucceededHoldsTheNextOneBack()
    {
        using var game = new TestGame(Server.Url);
        var board = LeaderboardStoreHelper.GenericHelper(LeaderboardType.ALL_TIME);
        board.LoadLeaderboard();
        // Before signing in, a load ends at once, and it must not delay the one after SignIn.
        Assert.False(board.TryingToLoad());

        SignIn(game);
        Brindlex.RefData.SettingStore.Set("minimum_seconds_between_leaderboard_refreshes", 1800);
        Server.Faults.Set("leaderboard_load", Fault.Gone);
        // A failed load must not start the 1800-second pause, so the next Fetch gets data. The one
        // after that falls within the pause and returns the same object.
        Assert.Null(Fetch(game, board));
        Server.Faults.Clear();
        var loaded = Fetch(game, board);
        Assert.NotNull(loaded);
        Assert.Same(loaded, Fetch(game, board));
        // A player without a score gets 0, distinct from the -1 of a failed fetch.
        Assert.Equal(0, Answer<long>(game, answer => new PlayerLifetimeZDFetcher().Fetch(answer, () => answer(-1))));

        // One hour is 3600 seconds, past the pause of 1800.
        SystemTime.Travel(TimeSpan.FromHours(1));
        Assert.NotSame(loaded, Fetch(game, board));
    }
}
