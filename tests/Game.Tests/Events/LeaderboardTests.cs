using Brindlex.App;
using Brindlex.Data;
using Brindlex.Events;
using Brindlex.Server;
using static Brindlex.Events.LeaderboardStore;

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
        var stage = game.User.HighestUnlockedStage;
        var tournament = new PlayerTournamentParticipation("daily", "all", 1, stage.Reference, 1);
        LeaderboardStoreHelper[] boards =
        [
            LeaderboardStoreHelper.GenericHelper(LeaderboardType.ALL_TIME),
            LeaderboardStoreHelper.StageHelper(LeaderboardType.STAGE_CUMULATIVE_EARNED, stage),
            LeaderboardStoreHelper.TournamentHelper(LeaderboardType.DAILY_CUMULATIVE_EARNED, tournament, active: true),
        ];
        Assert.All(boards, board => Assert.Null(Fetch(game, board)!.IndividualEntry));

        AdjustScores([
            new AllTimeLeaderboardAdjustScoreParams(700),
            null,
            new StageCumulativeLeaderboardAdjustScoreParams(stage.Reference, 30),
            new DailyLeaderboardAdjustScoreParams("daily", "all", 5, 1),
        ]);
        game.RunUntil(() => boards.All(board => board.GetData() == null));

        Assert.Equal(700, Answer<long>(game, answer => new PlayerLifetimeZDFetcher().Fetch(answer, () => answer(-1))));
        Assert.Equal([700, 30, 5], boards.Select(board => Fetch(game, board)!.IndividualEntry!.Score).ToList());
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void OnlyALoadThatSucceededHoldsTheNextOneBack()
    {
        using var game = new TestGame(Server.Url);
        var board = LeaderboardStoreHelper.GenericHelper(LeaderboardType.ALL_TIME);
        board.LoadLeaderboard();
        Assert.False(board.TryingToLoad());

        SignIn(game);
        Brindlex.RefData.SettingStore.Set("minimum_seconds_between_leaderboard_refreshes", 1800);
        Server.Faults.Set("leaderboard_load", Fault.Gone);
        Assert.Null(Fetch(game, board));
        Server.Faults.Clear();
        var loaded = Fetch(game, board);
        Assert.NotNull(loaded);
        Assert.Same(loaded, Fetch(game, board));

        SystemTime.Travel(TimeSpan.FromHours(1));
        Assert.NotSame(loaded, Fetch(game, board));
    }
}
