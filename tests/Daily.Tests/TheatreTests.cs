/*
 * Plays through the theatre's programme of tickets and checks that tickets and the pinned prize
 * are paid once, also across a crash, and what the lobby offers in its place. The main test keeps
 * taking the first ticket left, watching or claiming as its button says, and adds each reward to
 * the expected balances before claiming it. Watch only plays the advertisement; the claim is a
 * separate step.
 */
namespace Brindlex.Daily.Tests;

public sealed class TheatreTests
{
    [Fact]
    public void AWholeProgrammePaysEveryTicketAndThePinnedPrizeOnceAndANewOneComesNextDay()
    {
        using var game = PlayedGame.Undisturbed(level: 5);
        var theatre = game.Open<AdTheatreModal>("Theatre");
        game.Tap("OK");
        // The pinned prize is counted in advance, while its view can still be read; no step below
        // claims it by hand.
        var expected = Balances.Now.Plus(theatre.Find<AdTheatrePinnedGoalView>()!.Find<GenericRewardItemPro>()!);
        var xp = game.User.CumulativeXp;

        while (theatre.Find<AdTheatreGoalView>() is { } ticket)
        {
            // A ticket can vanish during the wait, so its absence also ends it; the loop then
            // picks up the next one.
            game.Until(() =>
                !ticket.Exists()
                || (ticket.Button("Claim") ?? ticket.Button("Watch")) is { } button && game.Host.CanTap(button)
            );
            if (!ticket.Exists())
                continue;
            if (ticket.Button("Claim") is { } claim)
            {
                expected = expected.Plus(ticket.Find<GenericRewardItemPro>()!);
                game.Tap(claim);
                game.Until(() => !ticket.Exists());
            }
            else
            {
                // Nothing is added here, because watching does not pay; a later pass finds the
                // ticket ready to claim or to be watched again.
                Watch(game, ticket);
            }
        }

        game.WaitFor("That's all for today");
        Assert.Equal(expected, Balances.Now);
        Assert.True(game.User.CumulativeXp > xp);
        game.Clock.Now += TimeSpan.FromDays(1);
        // The theatre has stayed open, so the four new tickets must appear without a fresh visit.
        game.Until(() => theatre.FindAll<AdTheatreGoalView>().Count == 4, limit: 2);
        game.Tap("close");
        game.TopBarShowsTheBalances();
    }

    [Fact]
    public void APinnedPrizeThatWasEarnedJustBeforeACrashIsPaidAtTheNextVisit()
    {
        using var game = PlayedGame.Undisturbed(level: 5);
        var pinned = GoalDelegatorFactory.GetAdTheatreMetaDelegator(game.User);
        // Has to come first, so that there is a current goal to take below.
        pinned.RefreshGoalsIfNeeded();
        var goal = pinned.CurrentGoals[0];
        // Meets the whole requirement at once but claims nothing, which leaves the prize earned
        // and unpaid when the game crashes.
        pinned.AddProgress(goal.Reference, goal.ProgressRequirement);
        pinned.MarkProgressSeen(goal.Reference);
        game.ComeBack(crash: true);
        game.DismissPopUps();
        var gems = game.User.HardCurrency;

        game.Open<AdTheatreModal>("Theatre");
        // Opening the theatre is enough to be paid; no button is pressed.
        game.Until(() => game.User.HardCurrency == gems + goal.Reward!.Quantity);
        // A further claim yields a quantity of 0, so the visit has used the prize up.
        Assert.Equal(
            0,
            GoalDelegatorFactory.GetAdTheatreMetaDelegator(game.User).ClaimReward(goal.Reference, game.User).Quantity
        );
    }

    [Theory]
    [InlineData(4, true, "Level 5")]
    [InlineData(5, false, nameof(RewardedAdButton))]
    public void TheLobbyOffersALockedTheatreOrElseThePlainAdvertisement(int level, bool feature, string shown)
    {
        using var game = PlayedGame.Undisturbed(level, _ => Flags.Set(Feature.AdTheatre, feature));
        World.Find<HomePanel>()!.HideStageList();
        game.Step(1);
        // The theatre's button shows exactly when the feature is on. At level 4 it comes with
        // "Level 5", and with the feature off the plain advertisement button is there instead.
        Assert.Equal((feature, true), (game.Host.Shows(nameof(AdTheatreButton)), game.Host.Shows(shown)));
    }

    static void Watch(PlayedGame game, AdTheatreGoalView ticket)
    {
        // The button is of use only once an advertisement is ready, so that is awaited before the
        // tap.
        game.Until(AdManager.RewardedAdReady);
        game.Tap(ticket.Button("Watch")!);
        game.Tap("Continue");
        game.Step(1.2);
    }
}
