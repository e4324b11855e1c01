/*
 * Plays the points-and-tiers collection event through its room: points are added, the room pays
 * the prizes of the tiers passed, and the tests compare the gem balance or the mail with sums
 * taken from the tier list. Season starts the game and opens and leaves the room, and Gems works
 * out what one track owes up to a threshold. Season.Mountains is looked up anew at each use, so a
 * test that needs the old event after its end keeps it in a local. The last two tests need no game
 * and check the heights that MountainScale gives.
 */
namespace Brindlex.Collections.Tests;

public sealed class MountainTests
{
    /// <summary>
    /// Follows whichever event is current at the moment of the call, so after a new showing begins
    /// it reads that showing's progress.
    /// </summary>
    static PlayerEventParticipation Progress => Season.Mountains.GetPlayerParticipation();

    [Fact]
    public void PointsFromAMatchClimbEveryMountainAndTheNextShowingStartsFromNothing()
    {
        using var game = Season.Start();
        game.PlayMatch();
        game.DismissPopUps();
        Assert.True(Progress.PointsEarned > 0);
        var first = Season.Mountains;
        // Read after the match and its pop-ups, so that gems won there do not count as prizes of
        // the event.
        var gemsBefore = game.User.HardCurrency;
        // The last threshold comes on top of the match's points, so the total passes the final
        // tier and the whole regular track falls due.
        Progress.AddPointsEarned(first.GetRewards()[^1].PointThreshold);

        game.Enter<JourneyCollectionEventModal>();
        game.Tap("Add");
        game.Tap("Add");
        game.WaitFor<JourneyCollectionPremiumRewardsModal>();
        Assert.True(first.ClaimedAllRewards);
        Assert.Equal(gemsBefore + Gems(first, premium: false), game.User.HardCurrency);
        game.Tap("close");
        game.WaitFor("Complete");
        game.Leave();

        game.ComeBack(after: TimeSpan.FromDays(14));
        game.Until(() => Season.Mountains != null);
        // The same collection is back, so zero points show that progress belongs to one showing
        // and not to the collection's reference.
        Assert.Equal(first.TargetReference, Season.Mountains.TargetReference);
        Assert.Equal((0, 0), (Progress.PointsEarned, Progress.LastTierClaimed));
    }

    [Fact]
    public void ThePremiumTrackCostsOnceAndPaysWhatWasClimbedPast()
    {
        using var game = Season.Start();
        var tiers = Season.Mountains.GetRewards();
        Progress.AddPointsEarned(tiers[7].PointThreshold + 150);
        // Empties the purse, so that the purchase below is refused for want of gems.
        game.User.UseHardCurrency(game.User.HardCurrency);
        game.Enter<JourneyCollectionEventModal>();
        game.Tap("Add");
        game.Until(() => !Progress.HasUnseenPoints());

        game.Tap("UnlockPremium");
        game.WaitFor<JourneyCollectionPremiumRewardsModal>();
        game.Tap("Unlock");
        game.WaitFor<CurrencyWarnModal>();
        Assert.False(Progress.PremiumUnlocked);
        game.Host.Press(Key.Escape);

        game.User.GrantHardCurrency(200);
        // The grant goes straight to the user, past the screens, so the top bar has to be told to
        // redraw.
        TopBarPro.UpdateContents();
        var before = game.User.HardCurrency;
        game.Tap("Unlock");
        var offer = game.WaitFor<JourneyCollectionPremiumRewardsModal>();
        // Escape is pressed while the missed prizes are being paid; the offer must still be in the
        // scene once the claiming is done.
        game.Host.Press(Key.Escape);
        Assert.True(offer.ClaimingRewards);
        game.Until(() => !offer.ClaimingRewards);
        Assert.True(offer.ActiveInScene);
        // The price of 150 is taken once, and premium tiers up to the last claimed threshold are
        // paid in arrears. With 200 gems before and 60 owed, for example, 110 would remain.
        Assert.Equal(
            before - 150 + Gems(Season.Mountains, premium: true, upTo: Progress.LastTierClaimed),
            game.User.HardCurrency
        );
    }

    [Fact]
    public void LeavingBetweenThePremiumPrizeAndTheRegularOnePaysNeitherTwice()
    {
        using var game = Season.Start();
        var tier = Season.Mountains.GetRewards()[0];
        Progress.UnlockPremium();
        Progress.AddPointsEarned(tier.PointThreshold + 1);
        var before = game.User.HardCurrency;

        game.Enter<JourneyCollectionEventModal>();
        // Stops at the first rise in gems, so the room is left in the middle of a payout instead
        // of after it.
        game.Until(() => game.User.HardCurrency > before);
        game.Leave();
        game.Until(() => TopBarPro.SoftCurrencyShown == game.User.SoftCurrency);
        game.Enter<JourneyCollectionEventModal>();
        game.Tap("Add");
        game.Until(() => !Progress.HasUnseenPoints());
        // One tier's quantity is the whole gain over both visits; a prize paid again on the second
        // visit would raise the balance further.
        Assert.Equal(before + tier.GetReward()!.Quantity, game.User.HardCurrency);
    }

    [Fact]
    public void ALevelWonInTheRoomIsCelebratedAndLeadsToANewLobby()
    {
        using var game = Season.Start();
        var experience = Season.Mountains.GetRewards().First(tier => tier.GetReward()!.IsXp);
        // Leaves the player one XP short of the next level, so an XP prize of any size is enough
        // to reach it.
        game.User.GrantXp(game.User.XpRemainingToLevel - 1);
        Progress.UnlockPremium();
        // LastTierClaimed holds points, not an index. One point below the threshold marks the
        // earlier tiers as claimed and leaves this one as the first to be paid.
        Progress.SetLastTierClaimed(experience.PointThreshold - 1);
        Progress.AddPointsEarned(experience.PointThreshold);
        var lobby = World.Find<LobbyController>();

        game.Enter<JourneyCollectionEventModal>();
        var levelUp = game.WaitFor<LevelUpModal>();
        // Enter is pressed again at each check, because the celebration may need more than one
        // press before it is gone.
        game.Until(() =>
        {
            game.Host.Press(Key.Enter);
            return !levelUp.Exists();
        });
        game.Until(() => !Progress.HasUnseenPoints());
        game.Leave();
        // The lobby found before the visit must be gone, which tells a rebuilt lobby from one that
        // was merely shown again.
        game.Until(() => !lobby.Exists());
    }

    [Theory]
    [InlineData("in its room"), InlineData("in a match")]
    [InlineData("while the game is closed"), InlineData("in a year away")]
    public void WhatWasReachedWhenTheEventEndsComesByMailOnce(string when)
    {
        using var game = Season.Start();
        var ending = Season.Mountains;
        var reached = ending.GetRewards()[5].PointThreshold;
        // Reaches one minute past the finish, so the event is over however much of it was left at
        // the start.
        var left = ending.Finish - SystemTime.Now + TimeSpan.FromMinutes(1);
        if (when == "in its room")
            game.Enter<JourneyCollectionEventModal>();
        else if (when == "in a match")
            game.EnterMatch();
        // Points are added after the room or the match is open, so the room has not already paid
        // them on entering.
        Progress.AddPointsEarned(reached);
        // Fixed before the clock moves. Premium was not bought, so only the regular track up to
        // and including the sixth tier is owed.
        var due = Gems(ending, premium: false, upTo: reached);
        UserStatsHelper.UpdateLastGamePlayedDate();

        if (when == "while the game is closed")
            game.ComeBack(after: left);
        else if (when == "in a year away")
            game.ComeBack(after: TimeSpan.FromDays(365));
        else
            game.Clock.Now += left;
        if (when == "in a match")
        {
            game.FinishMatch(knowledge: 0);
            game.GoHome();
        }
        game.Until(() => GemsInTheMail() > 0 && World.Find<CollectionRoomModal>() == null);
        // Another start gives the game a chance to send the prizes again; the sum in the mail must
        // stay as it was.
        game.ComeBack();
        game.DismissPopUps();
        Assert.Equal(due, GemsInTheMail());

        // Adds up quantities over all such letters, so a second letter with the same prizes would
        // double the figure and fail the test.
        static int GemsInTheMail() =>
            MailboxMessageStore
                .AllMessagesOfType(MailboxMessage.MessageTypes.AdminGrantItem)
                .SelectMany(letter => letter.Rewards)
                .Where(reward => reward.Reference == Item.HARD_CURRENCY)
                .Sum(reward => reward.Quantity);
    }

    [Fact]
    public void AStartWithoutTheSplashHasTheCollectionsToo()
    {
        using var game = Season.Start();
        game.FirstScene = SceneName.Lobby;
        // The clock moves inside the restart, while the game is down, so the new run begins three
        // weeks later and directly in the lobby.
        game.Restart(() => game.Clock.Now += TimeSpan.FromDays(21));
        game.WaitForScene(SceneName.Lobby);
        game.DismissPopUps();
        Assert.NotNull(Season.Mountains);
        game.Enter<JourneyCollectionEventModal>();
    }

    [Fact]
    public void ANewPlayerHasACollectionOfTheirOwnAndNoOther()
    {
        using var game = Season.Start(level: 10, daysAsPlayer: 3);
        Assert.True(Season.Mountains.FtueEvent);
        Assert.Null(Season.Street);
        Progress.AddPointsEarned(100);
        game.Enter<JourneyCollectionEventModal>();
        game.Until(() => !Progress.HasUnseenPoints());
        // With 100 points the highest threshold reached is 70, and the 30 points beyond it claim
        // nothing further.
        Assert.Equal(70, Progress.LastTierClaimed);
        Assert.False(game.Host.Shows("UnlockPremium"));
    }

    /// <summary>
    /// Expected heights are the points divided by the last threshold and capped at 1: 300 / 400
    /// gives .75, and 900 stays at 1.
    /// </summary>
    [
        Theory,
        InlineData(0, 0),
        InlineData(50, .125f),
        InlineData(100, .25f),
        InlineData(300, .75f),
        InlineData(400, 1),
        InlineData(900, 1)
    ]
    public void TheFillRisesEvenlyBetweenTiers(int points, float height) =>
        Assert.Equal(
            height,
            new MountainScale([100, 200, 400], sequenceDistance: 2, initialEntryOffset: 0).HeightOf(points)
        );

    [Fact]
    public void TiersStandSoFarApartThatTheirPrizesDoNotTouch()
    {
        // Even spacing by points would put the tiers .25 apart. Here the lower ones stand exactly
        // leastStep apart, .125 to .325 to .525, and the last keeps the top at 1.
        var scale = new MountainScale([1, 2, 3, 4], sequenceDistance: 2, initialEntryOffset: 0, leastStep: .2f);
        Assert.Equal([.125f, .325f, .525f, 1], Enumerable.Range(0, 4).Select(scale.HeightOfTier));
    }

    /// <summary>
    /// Sums only gem prizes of the chosen track. The limit is inclusive, so passing a tier's own
    /// threshold counts that tier, and leaving it out counts the whole track.
    /// </summary>
    static int Gems(Event timed, bool premium, int upTo = int.MaxValue) =>
        timed
            .GetRewards()
            .Where(tier => tier.IsPremium == premium && tier.PointThreshold <= upTo)
            .Select(tier => tier.GetReward()!)
            .Where(reward => reward.IsHardCurrency)
            .Sum(reward => reward.Quantity);
}
