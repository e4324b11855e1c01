/*
 * Takes the player through the daily tournament: joining its room, climbing, the change of round,
 * the prize by mail, and a server that is silent or gone. OpenRoom enters through the lobby's
 * controller and hands back the modal, whose play button shows that the player may join. Faults
 * are set on the game's server before the room opens and cleared to test recovery. The last test
 * opens no room and compares the most that a match can pay with the server's limits.
 */
using Brindlex.Server;

namespace Brindlex.Ranks.Tests;

public sealed class TournamentTests
{
    /// <summary>
    /// Looked up at every use, so its iteration is the one that the store holds at that moment.
    /// </summary>
    static Tournament Nightly => TournamentStore.Get(Tournament.DAILY)!;

    /// <summary>
    /// Needs the lobby to be the current scene, since its controller opens the stage.
    /// </summary>
    static TournamentModal OpenRoom(PlayedGame game)
    {
        World
            .Find<LobbyController>()!
            .ViewStage(StageStore.Get(Tournament.DAILY)!, null, Parameters.LaunchLocations.Carousel);
        return game.WaitFor<TournamentModal>();
    }

    [Fact]
    public void APlayerJoinsPlaysClimbsAndFindsThePrizeInTheNextDaysMailOnce()
    {
        using var game = PlayedGame.Undisturbed(level: 6);
        game.Tap(OpenRoom(game).Find<RoomPlayButton>()!);
        var climbed = false;
        new MatchPlay(game, new Contestant { Knowledge = 1 })
        {
            // The modal is gone again by the end of the match, so it is watched for during play
            // and remembered once seen.
            Meanwhile = _ => climbed |= World.Find<LeaderboardRankChangeModal>() != null,
        }.ToTheEnd();
        game.GoHome();
        game.Until(() => Sight.Shown().OfType<LeaderboardEntryView>().Any(row => row is { You: true, Rank: >= 1 }));
        Assert.True(climbed);

        game.ComeBack(after: TimeSpan.FromDays(1));
        // A second return, after a crash, must not deliver the prize again.
        game.ComeBack(crash: true);
        var prize = Assert.Single(MailboxMessageStore.AllMessagesOfType(MailboxMessage.MessageTypes.LeaderboardReward));
        // Read before the letter is opened, because opening it is what pays the coins.
        var coins = game.User.SoftCurrency;
        prize.Open();
        Assert.True(game.User.SoftCurrency > coins);
    }

    [Fact]
    public void ARoomThatIsOpenAtMidnightJoinsTheNextRound()
    {
        using var game = PlayedGame.Undisturbed(level: 6);
        var room = OpenRoom(game);
        game.Until(() => TournamentHelper.GetCurrentParticipation(Nightly) != null);
        // Kept as a number, since Nightly will give the next round once the clock has moved: from
        // iteration 41, the open room must come to take part in 42.
        var first = Nightly.Iteration;

        game.Clock.Now += TimeSpan.FromHours(13);
        game.Until(() => TournamentHelper.GetCurrentParticipation(Nightly)?.TournamentIteration == first + 1);
        game.Until(() => game.Host.CanTap(room.Find<RoomPlayButton>()!));
    }

    [Fact]
    public void ARoomWhoseServerStaysSilentSaysSoAndCanBeEnteredAgain()
    {
        using var game = PlayedGame.Undisturbed(level: 6);
        game.UnawaitedRoute = "tournaments_bucket_number";
        game.Server.Faults.Set("tournaments_bucket_number", Fault.Silent);
        OpenRoom(game);
        game.WaitFor(TranslationStore.GetTranslation("tournament_modal.error.title"));
        game.Tap("OK");
        game.Server.Faults.Clear();
        // The fault and the exemption for its route are both lifted before the room is opened
        // again, so the second entry runs under normal conditions.
        game.UnawaitedRoute = null;
        game.Tap("back");
        game.Step(1);
        game.Tap(OpenRoom(game).Find<RoomPlayButton>()!);
    }

    [Fact]
    public void WithoutTheServerTheRoomSaysSoAndItsListRecoversByItself()
    {
        using var game = PlayedGame.Undisturbed(level: 6);
        game.Server.Faults.Set("", Fault.Gone);
        OpenRoom(game);
        game.WaitFor(TranslationStore.GetTranslation("tournament_modal.error.title"));
        game.Tap("OK");
        game.WaitFor(TranslationStore.GetTranslation("leaderboard_load_error"));
        Assert.False(game.Host.Shows(nameof(RoomPlayButton)));

        // Nothing is tapped after this, so rows can only appear if the list tries again by itself.
        game.Server.Faults.Clear();
        game.WaitFor<LeaderboardEntryView>();
    }

    [Fact]
    public void TheServerTakesAllThatAMatchCanPay()
    {
        const int allBoosts = 4;
        using var game = new TestGame();
        game.User.GrantXp(LevelDataStore.XpForLevel(100));
        var stage = game.User.HighestUnlockedStage;
        var mode = new MatchFactory(
            game.User,
            Parameters.Journey(stage, Parameters.LaunchLocations.Carousel, null)
        ).Mode;
        // The calculator's maximum stands for a perfect match. Its points may reach half the
        // server's limit at most; its coins are those points times stage, highest bet and boosts,
        // so 5,000 points at 2, 10 and 4 would make 400,000. The lower bound of 1 keeps a maximum
        // of zero from passing.
        var points = GameMaxCalculatorFactory.Get(mode.GameplaySettings).GameMax;
        var highestBet = ReferenceDataStore.RefData.All<BetScale>().Max(bet => bet.SoftCurrencyMultiplier);

        Assert.InRange(points, 1, SettingStore.GetInt("leaderboards.most_points_a_match") / 2);
        Assert.InRange(
            points * stage.RewardMultiplier * highestBet * allBoosts,
            1,
            SettingStore.GetInt("leaderboards.most_coins_a_match")
        );
    }
}
