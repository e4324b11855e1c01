/*
 * Plays challenges from start to finish through the game's own screens, against its server. A test
 * starts with Joined, which leaves a level 4 member on the challenges panel, then gets into a
 * match through Pick or by accepting what AwaitChallenge finds. Results are read from the static
 * ChallengeStore through Loaded, and Revisit moves the clock and reopens the panel so that newer
 * results can arrive. Tests with two players switch devices within one PlayedGame, so the device
 * switched to last decides whose data is seen.
 */
using Brindlex.Server;

namespace Brindlex.People.Tests;

public sealed class ChallengeTests
{
    /// <summary>
    /// Reads the store anew on each use, so it follows later loads. It must not be used before a
    /// load has finished, because the payload is still null then.
    /// </summary>
    static ChallengeLoadPayload Loaded => ChallengeStore.PreviousLoadPayload!;

    [Fact]
    public void AChallengeToAResidentCostsAHeartAndComesBackAnswered()
    {
        using var game = Joined();
        // Read before Pick, since sending the challenge is what costs the heart.
        var hearts = ChallengeEnergyStore.CurrentChallengeEnergy;
        var friend = Pick(game, cell => cell.FacebookID != null);
        var score = game.FinishMatch().Score;
        game.WaitFor("Your challenge is on its way.");
        Assert.Equal(hearts - 1, ChallengeEnergyStore.CurrentChallengeEnergy);

        game.Tap("Challenge a friend");
        game.Until(() => Cells().Count > 0);
        // While the challenge is unanswered, the same friend is still listed but cannot be chosen
        // again.
        Assert.All(Cells().Where(cell => cell.FacebookID == friend), cell => Assert.False(cell.Usable));
        game.Tap("close");
        game.GoHome();
        game.DismissPopUps();
        game.WaitFor("Their turn");

        Revisit(game, after: TimeSpan.FromMinutes(21));
        var result = Assert.Single(Loaded.CompletedChallenges);
        // Either side may win, so the player's own score is the loser's score if the friend won
        // and the winner's score otherwise.
        Assert.Equal(
            (friend, score),
            (
                result.GetOpponentFbId(game.User.FacebookId),
                result.WinnerFbId == friend ? result.LoserScore : result.WinnerScore
            )
        );
        game.Tap("See scores");
        Assert.Single(game.WaitFor<ChallengeHistoryModal>().FindAll<ChallengeHistoryModalCell>());
    }

    [Fact]
    public void TwoPeoplePlayTheSameBoardAndARematchIsForfeited()
    {
        using var game = Joined();
        game.SwitchTo("otis", level: 4);
        game.DismissPopUps();
        game.JoinGreenRoom("Otis");
        OpenPanel(game);
        Pick(game, cell => cell.FacebookID == "100001");
        // Kept so that the other player's board can be compared with it after the challenge is
        // accepted.
        var board = Board(game);
        var score = game.FinishMatch().Score;
        game.WaitFor("Your challenge is on its way.");

        game.SwitchTo(PlayedGame.FirstDevice);
        OpenPanel(game);
        game.Tap("Accept");
        Assert.Equal(board, Board(game));
        var results = game.FinishMatch();
        // The challenger takes part in the match as its only AI player, under their own name and
        // ending on the score they really made.
        Assert.Equal(
            ("Otis", score),
            results
                .PlayersSortedByWinnings.Where(player => player.AI)
                .Select(player => (player.Moniker, player.TotalWinnings))
                .Single()
        );
        game.Tap("Rematch");
        // Waiting for the transition to begin comes first. The wait below would otherwise be
        // satisfied at once, before the rematch has started loading, and FinishMatch would act on
        // the old match.
        game.Until(() =>
            Vesker.CurrentGameParameters?.ChallengeRecipients != null && LevelManager.Instance.IsTransitioning
        );
        game.Until(() => !LevelManager.Instance.IsTransitioning);
        game.FinishMatch();
        game.WaitFor("Your challenge is on its way.");

        game.SwitchTo("otis");
        OpenPanel(game);
        game.Tap("Rematch");
        // Called only for its wait: the match must have its model before it is left.
        Board(game);
        Leave(game);
        // Leaving counts as an answer, so both challenges are now complete, and the entry at index
        // 0 names the other player as winner.
        game.Until(() => Loaded.CompletedChallenges.Count == 2);
        Assert.Equal("100001", Loaded.CompletedChallenges[0].WinnerFbId);
        game.DismissPopUps();
        Revisit(game, TimeSpan.Zero);
        game.Tap("See scores");
        game.WaitFor("Forfeit");

        game.SwitchTo(PlayedGame.FirstDevice);
        game.Until(() => PlayedGame.TabIsMarked(LobbyPanelName.SocialChallenges));
        // Calls the panel's load handler directly with the same completed challenges. A repeated
        // load must not clear the mark on the tab.
        World
            .Root.FindAll<SocialChallengesPanel>()
            .Single()
            .OnChallengesLoad(new() { CompletedChallenges = Loaded.CompletedChallenges });
        Assert.True(PlayedGame.TabIsMarked(LobbyPanelName.SocialChallenges));
    }

    [Fact]
    public void AResidentsChallengeAnsweredWhileTheServerIsGoneIsDeliveredLaterOnce()
    {
        using var game = Joined();
        var challenge = AwaitChallenge(game);
        game.Tap("Accept");
        // The challenge carries its own columns, and the board played must consist of them, round
        // by round.
        Assert.Equal(ByRound(challenge.ChallengeDatum.Content.Select(column => column.CategoryReference)), Board(game));
        game.Server.Faults.Set("challenges_respond", Fault.Gone);
        var results = game.FinishMatch();
        Assert.Equal(
            challenge.ChallengeDatum.FinalScore,
            results.PlayersSortedByWinnings.Single(player => player.AI).TotalWinnings
        );

        // The answer never reached the server, so after this crash it can come only from what the
        // device kept. The wait for the cached challenge to disappear shows that it was delivered.
        game.Restart(game.Server.Faults.Clear, crash: true);
        game.EnterLobby();
        game.Until(() => !ChallengeStore.HasCachedChallenge(challenge.SenderFbId));
        OpenPanel(game);
        Revisit(game, TimeSpan.Zero);
        // The "is var" pattern matches whatever Single returns and only names it, so the winner
        // comparison alone picks which score is the player's.
        Assert.Equal(
            results.Score,
            Assert.Single(Loaded.CompletedChallenges) is var result && result.WinnerFbId == challenge.SenderFbId
                ? result.LoserScore
                : result.WinnerScore
        );
        Assert.Empty(Loaded.PendingInboundChallenges);
    }

    [Fact]
    public void AnAnswerWhoseReplyWasLostLeavesTheNextChallengeToBePlayed()
    {
        using var game = Joined();
        var first = AwaitChallenge(game);
        game.Tap("Accept");
        Board(game);
        // Unlike Gone, ReplyLost lets the server record the answer while the device hears nothing.
        // After the restart the server therefore already lists the challenge as completed.
        game.Server.Faults.Set("challenges_respond", Fault.ReplyLost);
        game.FinishMatch();
        game.Restart(game.Server.Faults.Clear, crash: true);
        game.EnterLobby();
        OpenPanel(game);
        game.Until(() => ChallengeStore.PreviousLoadPayload != null);
        Assert.Single(Loaded.CompletedChallenges);

        // Asks for a new challenge from the same sender, since a leftover of the first answer
        // could be mistaken for an answer to this one.
        AwaitChallenge(game, first.SenderFbId);
        game.WaitFor("Rematch");
        var row = ChallengeEntries.Of(Loaded, game.User).Find(entry => entry.Challenge != null);
        // The entry that carries a challenge must still give the crown to the winner of the last
        // completed one, here the player.
        Assert.Equal(
            (game.User.FacebookId, true, false),
            (Assert.Single(Loaded.CompletedChallenges).WinnerFbId, row.PlayerData.HasCrown, row.OpponentData.HasCrown)
        );
        game.Tap("See scores");
        game.WaitFor<ChallengeHistoryModal>();
    }

    [Fact]
    public void AFailedLoadIsForgottenAtTheNextGoodOneAndAStrangerCanBePicked()
    {
        using var game = Joined();
        game.Server.Faults.Set("challenges_load", Fault.Gone);
        ChallengeStore.LoadChallenges();
        game.WaitFor("Your challenges did not load.");
        game.Server.Faults.Clear();
        game.Tap("Try again");

        // A cell without a FacebookID is a stranger. Pick returns null for it, so the recipients
        // are counted instead.
        Pick(game, cell => cell.FacebookID == null);
        Assert.Single(Vesker.CurrentGameParameters!.ChallengeRecipients!);
    }

    [Fact]
    public void TwoFillsOfThePickerListEverybodyOnce()
    {
        using var game = Joined();
        game.Tap("Play");
        // Starts another fill right after the picker appears. The step lets both run out, and a
        // list filled twice would exceed the expected count.
        game.WaitFor<FriendPickerModal>().UpdateChallengedIds([], []);
        game.Step(2);
        Assert.Equal(1 + FriendTracker.LatestFriendCount + 3, Cells().Count);
    }

    /// <summary>
    /// Hands over a running game that the caller must dispose of.
    /// </summary>
    internal static PlayedGame Joined()
    {
        var game = PlayedGame.Undisturbed(level: 4);
        game.JoinGreenRoom();
        OpenPanel(game);
        return game;
    }

    /// <summary>
    /// With no sender given, each challenge is compared with its own sender, so the first open one
    /// matches. The present day is looked at before the clock moves, and the assertion ends the
    /// otherwise endless loop after ten days without a challenge.
    /// </summary>
    static Challenge AwaitChallenge(PlayedGame game, string? sender = null)
    {
        for (var days = 0; ; days++)
        {
            if (
                Loaded.PendingInboundChallenges.Find(open => open.SenderFbId == (sender ?? open.SenderFbId)) is { } open
            )
                return open;
            Assert.True(days < 10, "No resident ever sends a challenge.");
            Revisit(game, after: TimeSpan.FromDays(1));
        }
    }

    /// <summary>
    /// Pop-ups are dismissed before the tap because they could cover the tab, and again after it
    /// because opening the panel can bring up more.
    /// </summary>
    static void OpenPanel(PlayedGame game)
    {
        game.DismissPopUps();
        game.Tap("SocialChallenges");
        game.DismissPopUps();
    }

    /// <summary>
    /// The clock moves first, so that the reopened panel sees the new time. Going by way of Home
    /// makes it a real reopening, even with a span of zero.
    /// </summary>
    static void Revisit(PlayedGame game, TimeSpan after)
    {
        game.Clock.Now += after;
        game.Tap("Home");
        OpenPanel(game);
    }

    static List<ChallengeFriendProfile> Cells() => World.Find<FriendPickerModal>()!.FindAll<ChallengeFriendProfile>();

    /// <summary>
    /// Takes the first cell that fits and returns once the match scene is up. The modal is tested
    /// for null first, because Cells throws without an open picker.
    /// </summary>
    static string? Pick(PlayedGame game, Func<ChallengeFriendProfile, bool> wanted)
    {
        game.Tap("Play");
        game.Until(() => World.Find<FriendPickerModal>() != null && Cells().Any(wanted));
        var cell = Cells().First(wanted);
        game.Tap(cell);
        game.Tap("Challenge");
        game.WaitForScene("Game");
        return cell.FacebookID;
    }

    /// <summary>
    /// Waits for the match model, then sorts the category references within each group of five. Two
    /// boards are equal if each round has the same categories, in whatever column order, but not if
    /// a category moved to another round.
    /// </summary>
    static List<string> Board(PlayedGame game)
    {
        game.Until(() => World.Find<GameController>()?.Model != null);
        return ByRound(
            World.Find<GameController>()!.Model!.Categories.FlattenCategories().Select(category => category.Reference)
        );
    }

    // Every match shuffles the columns of a round.
    static List<string> ByRound(IEnumerable<string> categories) =>
        [.. categories.Chunk(5).SelectMany(round => round.Order())];

    /// <summary>
    /// The matchmaking view has to be gone and pop-ups closed before Escape, so that the key
    /// reaches the match and brings up the Leave choice.
    /// </summary>
    static void Leave(PlayedGame game)
    {
        game.Until(() => World.Find<GameController>()!.Find<MatchmakingView>() == null);
        game.DismissPopUps();
        game.Host.Press(Key.Escape);
        game.Tap("Leave");
        game.WaitForScene("Lobby");
    }
}
