/*
 * Covers the goals screen and the rules by which goals are dealt. Most tests open the modal in an
 * undisturbed game, change progress, gems or the clock, and then compare rows with stores and
 * balances; the last few use a TestGame without screens to go through the goal data itself. Direct
 * changes to a goal are made before the modal opens, so that it is built with them. Rows searches
 * the open modal at each use and fails if there is none.
 */
namespace Brindlex.Daily.Tests;

public sealed class GoalsScreenTests
{
    static List<GoalsModalListEntry> Rows => World.Find<GoalsModal>()!.FindAll<GoalsModalListEntry>();

    [Fact]
    public void AShuffleCostsItsPriceShowsTheNewGoalAndDoublesTheNextPrice()
    {
        using var game = PlayedGame.Undisturbed(level: 4);
        // Leaves exactly 12 gems, enough for the first shuffle but not for the second.
        game.User.UseHardCurrency(game.User.HardCurrency - 12);
        TopBarPro.UpdateContents();
        game.Open<GoalsModal>("Goals");
        var row = Rows[1];
        var old = row.PlayerGoal.Reference;

        game.Tap(row.Button("Shuffle")!);
        // Escape during the shuffle must leave the modal open, since the same row is tapped again
        // next.
        game.Host.Press(Key.Escape);
        game.Tap(row.Button("Shuffle")!);
        game.WaitFor<CurrencyWarnModal>();

        // The first shuffle took 5 of the 12 gems. The second costs 10, more than the 7 left, so
        // it only brings the warning. The new goal keeps slot 1.
        Assert.Equal((7, 1), (game.User.HardCurrency, row.PlayerGoal.SlotIndex));
        Assert.NotEqual(old, row.PlayerGoal.Reference);
        Assert.True(game.Host.Shows(row.PlayerGoal.Description!));
        game.TopBarShowsTheBalances();
    }

    [Fact]
    public void WithoutPaidShufflesAClaimedGoalStillGivesWayToItsReplacement()
    {
        using var game = PlayedGame.Undisturbed(level: 4);
        Flags.Set(Feature.GoalsV4WithShuffle, false);
        var goal = PlayerGoalStore.DailyGoals.Goals[0];
        goal.Progress = goal.ProgressRequirement;
        game.Open<GoalsModal>("Goals");

        game.Tap("Claim");
        // Waits for a Go button that can be tapped, which shows that the replacement has arrived
        // in the first row.
        game.Until(() => Rows[0].Button("Go") is { } go && game.Host.CanTap(go));
        Assert.NotSame(goal, Rows[0].PlayerGoal);
        Assert.False(game.Host.Shows("Shuffle"));
    }

    [Fact]
    public void AfterTheLastClaimedGoalEnterTakesTheCleanSweep()
    {
        using var game = PlayedGame.Undisturbed(level: 4);
        var sweep = PlayerGoalStore.DailyGoals.Goals.Find(goal => goal.Goal is { IsMetaGoal: true })!;
        // The meta goal is filled by hand along with one ordinary goal, so the sweep is due
        // without finishing the rest.
        foreach (var goal in (PlayerGoal[])[PlayerGoalStore.DailyGoals.Goals[0], sweep])
            goal.Progress = goal.ProgressRequirement;
        var modal = game.Open<GoalsModal>("Goals");
        game.Until(() => modal.Find<GoalsModalFooterEntry>()!.Button("Claim") != null);

        game.Host.Press(Key.Enter);
        // The first Enter must claim the row only. Input has to be enabled again before the second
        // one, or that press would be lost.
        game.Until(() => Rows.All(row => row.Button("Claim") == null) && Input.Enabled);
        game.Step(2);
        game.Host.Press(Key.Enter);
        game.Until(() => sweep.RewardClaimed);
    }

    [Fact]
    public void GoalsThatRollOverInTheOpenModalAreReplacedAndGoLeadsToTheStage()
    {
        using var game = PlayedGame.Undisturbed(level: 4);
        game.Open<GoalsModal>("Goals");
        var yesterdays = Rows.Map(row => row.PlayerGoal.Reference);

        game.Clock.Now += TimeSpan.FromDays(1);
        // Runs the open modal for just over a second, long enough for it to notice that the day
        // has changed.
        game.Step(1.1);
        // Three references that were not there before mean that each of the three rows has a new
        // goal.
        Assert.Equal(3, Rows.Select(row => row.PlayerGoal.Reference).Except(yesterdays).Count());

        game.Tap(
            Rows.First(row => row.PlayerGoal.Goal!.UIDestination == Goal.UIDestinations.HighestUnlockedStage)
                .Button("Go")!
        );
        game.WaitFor<StageListSubView>();
    }

    [Fact]
    public void ATierIsClaimedAtATimeAndAFinishedChainGoesToTheBottom()
    {
        using var game = PlayedGame.Undisturbed(level: 4);
        // Enough progress for three tiers at once, which still have to be claimed one after
        // another.
        TieredAchievementHelper.AddProgressForType(TieredAchievementHelper.ActionType.UsePowerups, 500);
        var modal = game.Open<GoalsModal>("Goals");
        game.Tap("Achievements");
        var row = modal.Find<TieredAchievementEntry>()!;
        var expected = Balances.Now;

        for (var tier = 0; tier < 3; tier++)
        {
            game.Until(() => game.Host.CanTap(row.Button("Claim")!));
            expected = expected.Plus(row.RewardItem);
            // Read before the tap, because the row then moves on to its next tier and shows
            // another reward.
            var isDecoration = row.RewardItem.Reward!.IsDecoration;
            game.Tap("Claim");
            // A decoration brings up a question of its own, which must be answered before the next
            // tier can be claimed.
            if (isDecoration)
                game.Tap("No thanks");
        }
        game.Until(() => game.Host.CanTap("close"));

        Assert.Equal(expected, Balances.Now);
        // The very same row object has to be last, so the finished chain was moved and not built
        // again.
        Assert.Same(row, modal.FindAll<TieredAchievementEntry>()[^1]);
        Assert.Null(row.Button("Claim"));
        game.TopBarShowsTheBalances();
    }

    [Fact]
    public void TheClubTabListsTheClubsGoalsAndMarksThemSeen()
    {
        using var game = PlayedGame.Undisturbed(level: 10);
        game.TakeTheOfferedSeat();
        var modal = game.Open<GoalsModal>("Goals");
        game.Tap("Club");

        Assert.Equal(ClubManager.ActiveClubDetails!.GoalProgresses.Count, modal.FindAll<ClubGoalEntry>().Count);
        // Opening the tab is enough to mark the club's goals as seen, so none are left to notify
        // about.
        Assert.Equal(0, GoalsModalNotification.GetTotalClubGoalsCount(null));
    }

    [Fact]
    public void TheFirstGoalsComeWithTheirLevelAndNotOnlyNextDay()
    {
        using var game = PlayedGame.Undisturbed(level: 2);
        // Stops one XP short of level 3, so the match itself brings the level and with it the
        // first goals.
        game.User.GrantXp(LevelDataStore.XpForLevel(3) - 1 - game.User.CumulativeXp);
        game.PlayMatch();
        game.DismissPopUps();

        Assert.Equal(3, game.Open<GoalsModal>("Goals").FindAll<GoalsModalListEntry>().Count);
        Assert.Equal(3, PlayerGoalStore.WeeklyGoals.Goals.Count);
    }

    [Fact]
    public void AfterAMatchTheBannerShowsAGoalAndMarksAllProgressAsSeen()
    {
        using var game = PlayedGame.Undisturbed(level: 3);
        game.EnterMatch();
        game.FinishMatch(knowledge: 1);
        game.WaitFor<GoalsSimpleEntry>();
        // The banner has to leave by itself within the limit, with no tap to close it.
        game.Until(() => !game.Host.Shows(nameof(GoalsSimpleEntry)), limit: 6);
        Assert.Null(GoalSingleDisplayHelper.GoalToDisplayAllGoals());
    }

    [Fact]
    public void NoGoalReturnsWithinAWeekOfSixADay()
    {
        using var game = new TestGame();
        var user = Vesker.User;
        user.GrantXp(LevelDataStore.XpForLevel(GoalStore.MinLevelForGoals()));
        List<string> dealt = [];
        for (var day = 0; day < 21; day++)
        {
            CurrentGoalHelper.UpdateCurrentGoalsAndLog(user, true);
            // Each of the three goals adds itself and its replacement, six a day. The old
            // reference is read before ShuffleGoal runs, and the price of 0 keeps gems out of it.
            foreach (var goal in PlayerGoalStore.DailyGoals.Goals.Filter(goal => goal.Goal!.Shuffleable))
                dealt.AddRange(goal.Reference, PlayerGoalStore.DailyGoals.ShuffleGoal(user, goal, 0)!.Reference);
            // Looks at the last 42 references, a moving week of six a day. In the first days the
            // list is shorter and is checked whole.
            Assert.Distinct(dealt.TakeLast(7 * 6));
            SystemTime.Travel(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public void EveryGoalsRewardHasItsPicture()
    {
        using var game = new TestGame();
        Assert.All(GoalStore.All(), goal => Assert.NotNull(goal.RewardIcon()));
    }

    [Fact]
    public void NoGoalAsksForWhatItsLevelHasNotUnlocked()
    {
        using var game = new TestGame();
        Assert.Equal(3, GoalStore.MinLevelForGoals());
        Assert.All(
            GoalStore.All(),
            goal =>
            {
                // A goal that sends the player to the club or a tournament needs at least the
                // level that opens it; other destinations ask for nothing.
                var needed = goal.UIDestination switch
                {
                    Goal.UIDestinations.ClubPanel => ClubManager.ClubMinLevelToUnlock,
                    Goal.UIDestinations.ActiveTournament => SettingStore.GetInt(
                        "tournaments_and_events_min_level_to_unlock"
                    ),
                    _ => 0,
                };
                Assert.InRange(goal.StageRequirement!.UnlockLevel, needed, int.MaxValue);
            }
        );
    }
}
