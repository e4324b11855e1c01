/*
 * Drives the lobby's leaderboards by taps and store calls, and checks what they show of the
 * player: rank, places gained, level and prize. Most tests start a PlayedGame, bring it into the
 * state they need, and poll with Until or WaitFor before they assert, because boards arrive while
 * the game runs. OwnRows is their common view of the player's rows. The theory at the end builds
 * the rows of a rank change directly, without opening a screen.
 */
namespace Brindlex.Ranks.Tests;

public sealed class LeaderboardScreenTests
{
    /// <summary>
    /// Evaluated anew on each read, so a polling wait sees the rows shown at that moment and not
    /// those of an earlier screen.
    /// </summary>
    static IEnumerable<PlayerLeaderboardRow> OwnRows =>
        Sight.Shown().OfType<PlayerLeaderboardRow>().Where(row => row.You);

    [Fact]
    public void TheLeagueExplainsItselfOnceAndEachTabKeepsThePlayersRowInSight()
    {
        using var game = PlayedGame.Undisturbed(level: 8);
        game.Tap("Ranks");
        game.WaitFor<RulesOverlay>();
        game.Tap("Anywhere");
        game.Until(() => OwnRows.Any(row => row.Stuck));
        game.Host.Wheel(game.WaitFor<PlayerEntriesPro>().ScrollRect, -100);
        game.Until(() => OwnRows.All(row => !row.Stuck));

        game.Tap("All time");
        // SingleOrDefault gives null while no own row is shown and throws if there are two, so
        // this waits for one row, still without a rank.
        game.Until(() => OwnRows.SingleOrDefault() is LeaderboardEntryView { Rank: -1 });
        game.Tap("Green Room");
        game.WaitFor<AuthRequiredOverlay>();
        game.Tap("League");
        // The league's rows must be back before the overlay is looked for, or its absence would
        // only mean that the tab had not loaded.
        game.WaitFor<LeaderboardZoneEntryView>();
        Assert.Null(World.Find<RulesOverlay>());
    }

    [Fact]
    public void TheLeagueInvitesOnceAndFromThenOnShowsItsBoardOnTheSeasonsLastDay()
    {
        // The prompt is stored as not completed, so this first visit shows it; the later visits
        // must not show it again.
        using var game = PlayedGame.AtHome(
            level: 8,
            _ => PlayerAchievementStore.Add(AchievementType.LeaguePromptSeen, completed: false)
        );
        game.WaitFor(TranslationStore.GetTranslation("league.prompt.title"));
        game.DismissPopUps();
        Assert.Null(World.Find<LeaderboardsModal>());

        game.ComeBack();
        game.DismissPopUps();
        Assert.Null(World.Find<LeaderboardsModal>());

        // Leaves five hours of the season: with 72 hours remaining, the clock moves on by 67.
        game.ComeBack(after: LeagueHelper.TimeRemaining - TimeSpan.FromHours(5));
        game.DismissPopUps();
        Assert.NotNull(World.Find<LeaderboardsModal>());
    }

    [Fact]
    public void PlacesGainedStayOnTheRowWhenAFresherBoardArrives()
    {
        using var game = PlayedGame.Undisturbed(
            level: 8,
            _ => PlayerAchievementStore.Add(AchievementType.LeagueInfoModalFtue, completed: true)
        );
        var board = LeaderboardStoreHelper.LeagueLeaderboardHelper($"{game.User.Id}");
        game.Until(() => board.GetData() != null);
        // Records a last seen place three below the present one, say 15 for a player now at 12, so
        // the row has to report 3 places gained.
        board.UpdateLastRankViewed(board.GetPlayerEntry()!.Rank + 3);
        game.Tap("Ranks");
        game.Until(() => OwnRows.Any() && !board.TryingToLoad());

        var shown = OwnRows.First();
        // The half transparency is a mark on the old row. Once it reads 1 again, the row has been
        // reset, which shows that the fresher board has replaced the rows.
        shown.Alpha = .5f;
        LeagueHelper.LoadCurrentlyActiveLeague(game.User);
        // Any is needed as well, because Assert.All passes on an empty sequence.
        game.Until(() => shown.Alpha == 1 && OwnRows.Any(), what: "rows fresh from the pool");
        Assert.All(OwnRows, row => Assert.Equal(3, row.Moved));
    }

    [Fact]
    public void FriendsHaveABoardOfTheirOwn()
    {
        using var game = PlayedGame.Undisturbed(
            level: 8,
            _ => PlayerAchievementStore.Add(AchievementType.LeagueInfoModalFtue, completed: true)
        );
        game.JoinGreenRoom("Nova");
        game.DismissPopUps();
        game.Tap("Ranks");
        game.Tap("Green Room");

        var list = game.WaitFor<PlayerEntries>();
        game.Until(() => list.VisibleEntries.Count > 0);
        Assert.InRange(list.VisibleEntries.Count, 5, 20);
    }

    [Fact]
    public void TheBoardsShowTheLevelThatTheMatchHasJustBrought()
    {
        // One point of XP short of level 6, so the match is certain to raise the level and the
        // board entry must already carry the new one.
        using var game = PlayedGame.Undisturbed(level: 5, user => user.GrantXp(user.XpRemainingToLevel - 1));
        game.EnterMatch();
        game.FinishMatch();
        var change = Assert.Single(LeaderboardStore.LastRankChanges!.Changes!);
        Assert.Equal(6, VisibleRankChange.EntryOf(change.SurroundingAfter, game.User.Id)!.Level);
    }

    [Fact]
    public void WithoutTheLeagueTheDailyBoardPaysItsPrize()
    {
        using var game = PlayedGame.Undisturbed(level: 5);
        Flags.Set(Feature.League, false);
        // A score of a million puts the player first on the daily board, which the wait for rank 1
        // confirms before the day is allowed to end.
        LeaderboardStore.AdjustScores([LeaderboardHelper.GetGlobalRewardingParams(game.User.Level, 1_000_000)]);
        game.Until(() => LeaderboardStore.LastRankChanges != null);
        World.Find<LobbyController>()!.Get<RanksLobby>().ShowLeaderboardsModal();
        game.Until(() => OwnRows.Any(row => row.Rank == 1));
        game.Tap("All prizes");
        game.WaitFor("You");

        game.ComeBack(after: TimeSpan.FromDays(1));
        var prize = Assert.Single(MailboxMessageStore.AllMessagesOfType(MailboxMessage.MessageTypes.LeaderboardReward));
        Assert.Equal(Item.HARD_CURRENCY, prize.RewardItemReference);
    }

    /// <summary>
    /// Square brackets mark the new place, round ones the old. From 10 to 5, the new board gives
    /// ranks 3 to 7 and the old one 8 to 12. The two entries below [5] have ranks 6 and 7 now but
    /// are shown as 5 and 6, where they stood before the player passed them. Neighbourhoods that
    /// meet or overlap are joined without a gap, as from 6 to 5. Without an old place the spacer is
    /// empty.
    /// </summary>
    [Theory]
    [InlineData(10, 5, "… 3 4 [5] 5 6 … 8 9 (10) 11 12 …")]
    [InlineData(22, 3, "1 2 [3] 3 4 … 20 21 (22) 23 24 …")]
    [InlineData(10, 7, "… 5 6 [7] 7 8 9 (10) 11 12 …")]
    [InlineData(6, 5, "… 3 4 [5] 5 (6) 7 8 …")]
    [InlineData(null, 2, "1 [2] 2 3 () _ _ _")]
    public void AClimbStartsWithTheOldRanksAroundBothPlaces(int? from, int to, string expected)
    {
        using var game = new TestGame();
        var change = new VisibleRankChange(new(), from is { } old ? Around(old) : null, Around(to), "");
        var population = new RankChangeEntriesPopulation(game.User, change);

        Assert.Equal(expected, string.Join(' ', population.Rows.Select(Describe)));

        // Two ranks on either side of the player's own, without those below 1: Around(10) gives 8
        // to 12, Around(2) only 1 to 4.
        LeaderboardEntry[] Around(int own) =>
            [
                .. Enumerable
                    .Range(own - 2, 5)
                    .Where(rank => rank > 0)
                    .Select(rank => new LeaderboardEntry
                    {
                        Rank = rank,
                        EntryId = rank == own ? game.User.Id : 500 + rank,
                    }),
            ];

        // The spacer can be without an entry, hence the null check there, which prints "()".
        string Describe(Node row) =>
            row is not RankChangePlayerEntry seat ? (row.Name == "continuation" ? "…" : "_")
            : seat == population.BeforeEntry || seat == population.Spacer ? $"({seat.Entry?.Rank})"
            : seat == population.AfterEntry ? $"[{seat.Entry!.Rank}]"
            : $"{seat.Entry!.Rank}";
    }
}
