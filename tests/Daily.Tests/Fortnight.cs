/*
 * Plays whole days for one player and checks the balances along the way against the prizes on
 * screen. PlayDay sees to the pop-ups, notes the day's goals, then alternates rounds of matches
 * with visits to the goals screen until the daily goals are claimed, and finally moves on a day.
 * The claiming methods work out the expected balances before they tap, and their callers compare
 * these with the real ones. The counters and sets build up over the days for a test to read.
 */
namespace Brindlex.Daily.Tests;

/// <summary>
/// A new player who comes every evening. Matches are played without their screens; calendar, spinner and goals are claimed
/// through theirs, and each is held to what it showed.
/// </summary>
public sealed class Fortnight : IDisposable
{
    const int MatchesBetweenLooks = 4;
    /// <summary>
    /// Stops a day that cannot be finished: after 30 rounds of 4 matches, 120 in all, the open
    /// goals are named in the failure.
    /// </summary>
    const int MostLooksADay = 30;

    readonly PlayedGame game = PlayedGame.AtHome(
        level: 4,
        user =>
        {
            ShortDailyCalendarHelper.OnlyShowCalendarIfUserIsNew(playerJustStarted: true);
            // Puts the last free spin far in the past, so one is due on the first evening.
            SpinnerStore.DailySpinner!.LastFreeSpinTime = Tollver.Epoch;
        }
    );
    readonly SimulatedPlayer player = new(.85) { PowerUpRate = .5, ReckoningRate = .5 };

    public int CalendarDays { get; private set; }
    public int FreeSpins { get; private set; }
    public int DailyGoalsClaimed { get; private set; }
    public int CleanSweeps { get; private set; }
    public int WeeklyGoalsClaimed { get; private set; }
    public int Shuffles { get; private set; }
    /// <summary>
    /// Holds expiry times, so days within the same weekly period add only one entry.
    /// </summary>
    public HashSet<DateTime> WeeklySets { get; } = [];

    /// <summary>Each day's first draw.</summary>
    public List<string[]> DailySets { get; } = [];

    static bool GoalsAreOpen => PlayerGoalStore.DailyGoals.HasUnclaimedGoal;

    public void PlayDay()
    {
        SeeToPopUps();
        // Taken before any match or shuffle can change the goals, and sorted so that two days with
        // the same goals compare as equal.
        DailySets.Add([
            .. PlayerGoalStore
                .DailyGoals.Goals.Where(goal => goal.Goal!.Shuffleable)
                .Select(goal => goal.Reference)
                .Order(),
        ]);
        WeeklySets.Add(PlayerGoalStore.WeeklyGoals.ExpirationTime);
        for (var look = 0; GoalsAreOpen; look++)
        {
            var open = PlayerGoalStore
                .DailyGoals.Goals.Where(goal => !goal.RewardClaimed)
                .Select(goal => goal.Reference);
            Assert.True(look < MostLooksADay, $"Cannot be finished: {string.Join(", ", open)}");
            PlayMatches();
            ClaimGoals();
        }
        // A new stage may have left it no turn among the pop-ups.
        if (SpinnerStore.DailySpinner!.AllFreeSpinConditionsMet)
        {
            game.Open<SpinnerModal>("Free spin");
            SeeToPopUps();
        }
        game.ComeBack(after: TimeSpan.FromDays(1));
    }

    public void Dispose() => game.Dispose();

    void PlayMatches()
    {
        for (var match = 0; match < MatchesBetweenLooks; match++)
        {
            // The day's goals keep their stage when a newer one opens.
            var stage = StageStore.Get(PlayerGoalStore.DailyGoals.StageReference)!;
            // Pays the stage's cost in advance, so a lack of coins cannot stop a match.
            game.User.GrantSoftCurrency(stage.Cost(game.User.Level, null).Amount);
            player.Play(Parameters.Journey(stage, Parameters.LaunchLocations.Carousel, null));
        }
        // The matches ran without their screens, so the lobby is loaded anew to bring up the
        // pop-ups they have caused.
        BaseController.TransitionToScene(SceneName.Lobby);
        game.Until(() => !LevelManager.Instance.IsTransitioning);
        game.WaitForScene(SceneName.Lobby);
        SeeToPopUps();
    }

    void SeeToPopUps()
    {
        game.DismissPopUps(until: () => Waiting() != null);
        // Each prize is checked on its own before the next is looked for, so a wrong balance
        // points to the modal that caused it.
        while (Waiting() is { } modal)
        {
            game.Step(.5);
            var expected = modal is SpinnerModal spinner ? Spin(spinner) : ClaimCalendarDay(modal);
            Assert.Equal(expected, Balances.Now);
            game.TopBarShowsTheBalances();
            game.DismissPopUps(until: () => Waiting() != null);
        }
    }

    /// <summary>
    /// Finds a modal only while its button is there. Once the prize is taken it no longer matches,
    /// which lets the loop in SeeToPopUps end.
    /// </summary>
    Node? Waiting() =>
        Sight
            .Shown()
            .Find(node =>
                node is SpinnerModal && node.Button("Free spin") != null
                || node is ShortDailyCalendarModal && node.Button("Claim") != null
            );

    Balances Spin(SpinnerModal spinner)
    {
        FreeSpins++;
        return SpinnerTests.SpinAndClaim(game, spinner, "Free spin", Balances.Now, litTiles: 1);
    }

    Balances ClaimCalendarDay(Node calendar)
    {
        var claim = calendar.Button("Claim")!;
        var leaf = claim.FindAbove<ShortDailyCalendarCell>()!;
        var expected = Balances.Now.Plus(leaf.Find<GenericRewardItemPro>()!);
        // The count goes up first and must equal the day on the leaf, so the calendar has to run
        // 1, 2, 3 without a gap or repeat.
        Assert.Equal(++CalendarDays, leaf.Day);
        // Escape must not close the calendar while a present waits, as the claim is tapped right
        // after it.
        game.Host.Press(Key.Escape);
        game.Tap(claim);
        Assert.True(PlayerItemStore.Get(leaf.Reward.RewardReference)!.Quantity > 0);
        return expected;
    }

    void ClaimGoals()
    {
        // Passed by reference through the steps below, so one comparison at the end covers rows,
        // sweep, shuffles and weekly goals together.
        var expected = Balances.Now;
        var modal = game.Open<GoalsModal>("Goals");
        DailyGoalsClaimed += ClaimRows(modal, ref expected);
        if (modal.Find<GoalsModalFooterEntry>()! is var footer && footer.Button("Claim") is { } sweep)
        {
            expected = expected.Plus(footer.Find<GenericRewardItemPro>()!);
            Press(sweep);
            CleanSweeps++;
        }
        // Comes after the claims, whose gems may pay for it, and takes only goals without
        // progress, so that nothing already begun is thrown away.
        foreach (
            var row in modal
                .FindAll<GoalsModalListEntry>()
                .Where(row => row.PlayerGoal.Progress == 0 && row.Button("Shuffle") != null)
        )
            Shuffle(row, ref expected);

        game.Tap("Weekly");
        WeeklyGoalsClaimed += ClaimRows(modal, ref expected);
        game.Back();
        Assert.Equal(expected, Balances.Now);
        game.TopBarShowsTheBalances();
    }

    int ClaimRows(GoalsModal modal, ref Balances expected)
    {
        var claimed = 0;
        // Waits out the sliders, since the rows are searched for claim buttons only once their
        // animation has ended.
        game.Step(GoalsSimpleEntry.SliderAnimationDelay + GoalsSimpleEntry.SliderAnimationTime + .1);
        // Searches anew after each claim, because a claimed goal can give way to another in the
        // list.
        while (modal.FindAll<GoalsModalListEntry>().Find(row => row.Button("Claim") != null) is { } row)
        {
            expected = expected.Plus(row.RewardItem);
            Press(row.Button("Claim")!);
            claimed++;
        }
        return claimed;
    }

    // What matches alone do not advance, such as joining a club, this player swaps for another goal.
    void Shuffle(GoalsModalListEntry row, ref Balances expected)
    {
        // The price is read off the button, so the gems taken are held to what the player was
        // shown. One that exceeds the balance is skipped.
        var price = long.Parse(row.Button("Shuffle")!.Find<Amount>()!.Text);
        if (price > expected.Gems)
            return;
        expected = expected.Plus(Item.HARD_CURRENCY, -price);
        Press(row.Button("Shuffle")!);
        Shuffles++;
    }

    void Press(ZButton button)
    {
        game.Tap(button);
        game.Settle();
        // A close button that can be tapped shows that the prize sequence is over and the next tap
        // will reach the modal.
        game.Until(() => game.Host.CanTap("close"));
    }
}
