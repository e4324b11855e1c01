/*
 * Presses letters in the open mailbox and checks what each kind does: pay and leave, lead to
 * another screen, or stay after a failure. Tests post letters through WithMail before the mailbox
 * opens, or later, followed by a short step that lets the rows catch up. Rows is read from the
 * scene anew at each use, so it follows letters as they come and go. Payment is judged by
 * comparing Balances from before and after a press.
 */
using static Brindlex.Data.MailboxMessage;

namespace Brindlex.Daily.Tests;

public sealed class MailboxScreenTests
{
    /// <summary>
    /// A fixed time, used with the "sweepstakes" timetable, so that the outcome does not depend on
    /// the day the test is run.
    /// </summary>
    static readonly DateTime DuringADraw = new(2026, 6, 24, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Needs an open mailbox. Views that hold no letter are left out, so the count is that of the
    /// letters on show.
    /// </summary>
    static List<MailboxMessageView> Rows =>
        World.Find<MailboxModal>()!.FindAll<MailboxMessageView>().Filter(row => row.Message != null);

    [Fact]
    public void EveryLetterThatIsSettledInTheMailboxPaysWhatItHoldsAndLeaves()
    {
        MessageTypes[] types =
        [
            MessageTypes.LeaderboardReward,
            MessageTypes.Admin,
            MessageTypes.SoftCurrencyPurchase,
            MessageTypes.AdminGrantItem,
            MessageTypes.Iap,
            MessageTypes.SocialChallengeReward,
            MessageTypes.DeepLinkingReward,
            MessageTypes.FbConnectReward,
            MessageTypes.FriendInviteReward,
            MessageTypes.ClubLtoReward,
            MessageTypes.IapSubscription,
            MessageTypes.NoAdsLto,
            MessageTypes.Sweepstakes,
        ];
        using var game = WithMail(types);
        var expected = Balances.Now;
        var hearts = ChallengeEnergyStore.CurrentChallengeEnergy;

        // The first row is taken each time, so every letter must leave after its press or the
        // count at the top of the next round is wrong.
        for (var left = types.Length; left > 0; left--)
        {
            Assert.Equal(left, Rows.Count);
            // Added before the press, because the row and its letter are gone afterwards. Plus
            // ignores goods that Balances does not track, such as hearts, which are checked after
            // the loop.
            foreach (var reward in Rows[0].Message!.Rewards)
                expected = expected.Plus(reward.Reference!, reward.Quantity);
            Press(game, Rows[0]);
            Assert.Equal(expected, Balances.Now);
            CloseWhatLiesAbove(game);
        }

        // Hearts are outside Balances; all the letters together bring two.
        Assert.Equal((0, hearts + 2), (MailboxMessageStore.Count, ChallengeEnergyStore.CurrentChallengeEnergy));
        game.Back();
        game.TopBarShowsTheBalances();
        game.Until(() => game.Host.CanTap(TopBarPro.SoftCurrencyBar) && TopBarPro.IsVisible);
    }

    [Theory]
    [InlineData(MessageTypes.ClubGiftBoxReward, 2500, 15)]
    [InlineData(MessageTypes.ChurnedReward, 0, 25)]
    public void AGiftBoxStaysUntilItIsClaimedAndThenPaysAllThatItHolds(MessageTypes type, int coins, int gems)
    {
        using var game = WithMail(type);
        var before = Balances.Now;
        Press(game, Rows[0]);
        game.WaitFor<GiftBoxModal>();
        // Escape must neither close the box nor pay it; the tap on "Claim" below also relies on
        // the box still being open.
        game.Host.Press(Key.Escape);
        Assert.Equal(before, Balances.Now);

        game.Tap("Claim");
        game.Until(() => !game.Host.Shows(nameof(GiftBoxModal)));
        // A zero in the data, as in the coins of the churned player's box, leaves that balance as
        // it was.
        Assert.Equal(before.Plus(Item.SOFT_CURRENCY, coins).Plus(Item.HARD_CURRENCY, gems), Balances.Now);
        Assert.Empty(Rows);
        game.TopBarShowsTheBalances();
        game.Until(() => !TopBarPro.IsVisible, limit: 3);
    }

    [Theory]
    [InlineData(MessageTypes.IapDrip, nameof(ShopPanel), true)]
    [InlineData(MessageTypes.HelpshiftConversation, nameof(HelpSupportModal), true)]
    [InlineData(MessageTypes.ClubLBReward, nameof(ClubsPanel), true)]
    [InlineData(MessageTypes.ClubInvitation, nameof(ClubReceiveInvitationModal), false)]
    [InlineData(MessageTypes.Sweepstakes, nameof(SweepstakesEmailModal), true)]
    [InlineData(MessageTypes.PromptForFbConnect, nameof(GreenRoomSheet), false)]
    [InlineData(MessageTypes.FriendChallenge, nameof(FriendPickerModal), false)]
    public void ALetterThatLeadsElsewherePaysNothingOnTheWay(MessageTypes type, string screen, bool usedUp)
    {
        using var game = PlayedGame.Undisturbed(
            level: 13,
            at: DuringADraw,
            server: options => options with { Timetables = ["sweepstakes"] }
        );
        if (type == MessageTypes.ClubInvitation)
            game.TakeTheOfferedSeat();
        if (type == MessageTypes.FriendChallenge)
        {
            game.JoinGreenRoom("Nova");
            game.DismissPopUps();
        }
        game.Open<MailboxModal>("Mail");
        // Taken once the preparations are over, so that nothing they may have paid is put down to
        // the letter.
        var before = Balances.Now;
        var letter = SampleLetters.Post(type);
        game.Step(.2);

        // Looked up by its letter and not by position, so other mail in the list does not matter.
        game.Tap(Rows.Find(row => row.Contains(letter))!);
        game.WaitFor(screen);
        Assert.Equal((before, usedUp), (Balances.Now, !MailboxMessageStore.All.Contains(letter)));
    }

    [Fact]
    public void ALeaguesLetterIsPaidByItsOwnScreen()
    {
        using var game = WithMail();
        var before = Balances.Now;
        SampleLetters.Post(MessageTypes.LeagueReward);
        game.Step(.2);
        Press(game, Rows[0]);
        // Pressing the row only opens the season's result; the 15 gems come with "Collect" on that
        // screen.
        Assert.Equal(before, Balances.Now);

        game.Tap(game.WaitFor<LeagueSeasonResultModal>().Button("Collect")!);
        game.DismissPopUps();
        Assert.Equal((before.Plus(Item.HARD_CURRENCY, 15), 0), (Balances.Now, MailboxMessageStore.Count));
    }

    [Fact]
    public void ALetterThatCannotBeDrawnIsReportedAndRetiredAndHarmsNoOther()
    {
        using var game = WithMail(MessageTypes.Admin, MessageTypes.Iap);
        using var reports = new Reports(game, "Failed to initialize");
        var before = Balances.Now;
        MailboxMessageStore.Create(
            MessageTypes.LeaderboardReward,
            new
            {
                reward_type = "Item",
                reference = Item.HARD_CURRENCY,
                quantity = 5,
            },
            SystemTime.Now.AddSeconds(-57)
        );
        game.Step(.2);

        Assert.Equal(["MailboxMessageViewInitializeFailure"], reports.Names);
        Assert.Equal([MessageTypes.Admin, MessageTypes.Iap], Rows.Map(row => row.Message!.MessageType));
        // A count of 2 shows that the faulty letter has left the store and not just the list, and
        // the unchanged balances show that its 5 gems were not paid.
        Assert.Equal((2, before), (MailboxMessageStore.Count, Balances.Now));
    }

    [Theory]
    [InlineData(MessageTypes.FbConnectReward)]
    [InlineData(MessageTypes.ClubGiftBoxReward)]
    public void ALetterThatCannotBePaidStaysAndTheMailboxGoesOn(MessageTypes type)
    {
        using var game = WithMail();
        using var reports = new Reports(game, "without its level");
        var before = Balances.Now;
        // The gems could be paid on their own, but the collectible names no level and makes the
        // claim fail. The unchanged balance at the end therefore shows that a claim pays
        // everything or nothing.
        object[] rewards =
        [
            new
            {
                reward_type = "Item",
                reference = Item.HARD_CURRENCY,
                quantity = 9,
            },
            new
            {
                reward_type = "Collectible",
                reference = "music",
                quantity = 1,
            },
        ];
        MailboxMessageStore.Create(
            type,
            new
            {
                rewards,
                reference = Item.HARD_CURRENCY,
                quantity = 9,
            },
            SystemTime.Now
        );
        game.Step(.2);

        Press(game, Rows[0]);
        if (type == MessageTypes.ClubGiftBoxReward)
            game.Tap("Claim");
        // Closes the notice of the failure, which lies over the mailbox.
        game.Tap("OK");
        // The pattern demands exactly one row, and it must take taps again, so that the player can
        // go on using the mailbox.
        game.Until(() => Rows is [var row] && game.Host.CanTap(row));
        Assert.Equal(["MailboxClaimFailure"], reports.Names);
        Assert.Equal(before, Balances.Now);
        game.TopBarShowsTheBalances();
    }

    [Theory]
    [InlineData(SampleLetters.Link, true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("mailto:someone@sponsor.example", false)]
    public void ASponsorsLetterOpensOnlyWebPages(string hyperlink, bool opens)
    {
        using var game = WithMail();
        var sponsored = Rooms.RunEventOn(Rooms.AddSpecialStage("sponsored"));
        MailboxMessageStore.Create(
            MessageTypes.SponsoredReward,
            new { event_reference = sponsored.Reference, hyperlink },
            SystemTime.Now
        );
        game.Step(.2);
        Press(game, Rows[0]);

        // A link that is not a web page is dropped without opening anything, yet the letter is
        // used up in either case.
        Assert.Equal(opens ? [hyperlink] : [], game.Host.OpenedLinks);
        Assert.Empty(Rows);
    }

    [Fact]
    public void TheOldestTwentyFiveAreListedAndOneThatExpiresLeavesWhileTheMailboxIsOpen()
    {
        using var game = WithMail();
        SettingStore.Set("admin_mailbox_message_expiry_days", 1);
        // Letters are 57 minutes apart, so the oldest is 25 × 57 = 1425 minutes old, 15 short of
        // the one-day expiry.
        for (var age = 0; age < 26; age++)
            MailboxMessageStore.Create(
                MessageTypes.Admin,
                new { body_translation_key = "" },
                SystemTime.Now.AddMinutes(-age * 57)
            );
        game.Step(.2);
        Assert.Equal(MailboxMessageStore.All.Take(25), Rows.Map(row => row.Message));

        // After 90 more minutes the two oldest are 1515 and 1458 minutes old and past 1440, while
        // the third is at 1401. That leaves 24 of 26, so the letter that had no room before must
        // now be listed.
        game.Clock.Now += TimeSpan.FromMinutes(90);
        game.Until(() => Rows.Count == 24, limit: 2);
    }

    [Fact]
    public void TheReturningPlayersPackageComesOnceForEachAbsence()
    {
        using var game = PlayedGame.Undisturbed(level: 4);
        game.ComeBack(after: TimeSpan.FromDays(8));
        game.DismissPopUps();
        // Entering the lobby again without a new absence must not bring a second package.
        BaseController.TransitionToScene(SceneName.Lobby);
        game.Step(5);
        Assert.Single(MailboxMessageStore.AllMessagesOfType(MessageTypes.ChurnedReward));

        game.ComeBack(after: TimeSpan.FromDays(8));
        // The first package was never claimed, so it is still there beside the second.
        Assert.Equal(2, MailboxMessageStore.AllMessagesOfType(MessageTypes.ChurnedReward).Count);
    }

    /// <summary>
    /// The letters are posted while the game is being prepared, so they are already there when the
    /// mailbox opens. The caller owns the returned game and must dispose of it.
    /// </summary>
    static PlayedGame WithMail(params MessageTypes[] types)
    {
        var game = PlayedGame.Undisturbed(level: 4, _ => Array.ForEach(types, type => SampleLetters.Post(type)));
        game.Open<MailboxModal>("Mail");
        return game;
    }

    /// <summary>
    /// Waits for the claim to play out, so that rows and balances can be compared straight
    /// afterwards.
    /// </summary>
    static void Press(PlayedGame game, MailboxMessageView row)
    {
        game.Tap(row);
        game.Settle();
    }

    // A claim may be followed by the request for a review.
    static void CloseWhatLiesAbove(PlayedGame game)
    {
        // The mailbox itself is the one modal that is left on the stack.
        while (World.Find<ModalView>()!.NumberOfModalsOnStack > 1)
            game.Back();
    }
}
