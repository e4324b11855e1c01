/*
 * Plays through the paid membership and the VIP programme as a customer meets them, mostly by
 * tapping buttons and moving the game clock. The membership tests go from free trial to expiry to
 * paid subscription, and check the promotion shown around advertisements. The VIP tests end a
 * period by letting 91 days pass, and earn a level by repeated orders sent straight to the till.
 * Balances are read before a purchase, so the assertions state what was gained on top of them.
 */
namespace Brindlex.Shop.Tests;

public sealed class MembershipAndVipTests
{
    [Fact]
    public void TheFirstMembershipIsAFreeTrialThatEndsByItselfAndTheSecondIsPaid()
    {
        using var game = Shopping.InStore();
        var (gems, hearts) = (game.User.HardCurrency, ChallengeEnergyStore.ChallengeEnergyCapacity);
        game.Tap("Learn more");
        game.Tap("Start free trial");
        game.PayAndClaim();
        game.WaitFor<DecorationReceivedModal>();
        PlayerDecorationHelper.Equip(PlayerSubscription.FrameReference, ItemType.Frame);
        // The trial brings 100 gems and two more hearts at once, and the credit still stands at
        // its full 2000 because nothing was charged.
        Assert.Equal(
            ("free_trial", gems + 100, hearts + 2, 2000),
            (
                PlayerSubscriptionHelper.LoggingState,
                game.User.HardCurrency,
                ChallengeEnergyStore.ChallengeEnergyCapacity,
                game.Credit()
            )
        );

        // Four days outlast the trial. The frame was equipped above so that its removal can be
        // seen: both the item and the active frame must be gone.
        game.ComeBack(after: TimeSpan.FromDays(4));
        game.DismissPopUps();
        Assert.Equal(
            ("none", 0, ""),
            (
                PlayerSubscriptionHelper.LoggingState,
                PlayerItemStore.Get(PlayerSubscription.FrameReference)!.Quantity,
                PlayerDecorationHelper.GetActiveFrame()
            )
        );

        game.Tap("Store");
        game.Tap("Join");
        game.Tap(game.WaitFor<SubscriptionBenefitsModal>().Find<GoldZButton>()!);
        game.Tap("Pay");
        game.Tap("OK");
        // The credit had grown to 2800 by now, and 499 of it pays for the membership. The gems
        // remain at 100 above the start, so the second membership has added none at this point.
        Assert.Equal(
            ("subscription", gems + 100, 2800 - 499),
            (PlayerSubscriptionHelper.LoggingState, game.User.HardCurrency, game.Credit())
        );
    }

    /// <summary>
    /// However the promotion closes, its continuation must run exactly once: zero would leave the
    /// match stuck, and two would start it twice.
    /// </summary>
    [Theory]
    [InlineData("waits")]
    [InlineData("presses back")]
    [InlineData("subscribes")]
    public void ThePromotionBeforeAnAdvertisementLetsTheMatchGoOnOnce(string player)
    {
        using var game = PlayedGame.Undisturbed();
        var wentOn = 0;
        var modals = World.Add(new GameModals());
        modals.ShowSubscriptionBenefitsModal(() => { }, () => wentOn++);
        game.Step(1);
        if (player == "presses back")
            modals.CloseModalViaBackButton();
        if (player == "subscribes")
            game.Tap("Start free trial");
        // The player who does nothing needs the promotion to close by itself, so that case gets 9
        // seconds; after an action 2.5 are enough.
        game.Step(player == "waits" ? 9 : 2.5);
        Assert.Equal((1, 0), (wentOn, modals.NumberOfModalsOnStack));
    }

    [Fact]
    public void AMatchThatEndsWithAnAdvertisementPromotesTheMembershipWhenItsTurnHasCome()
    {
        using var game = PlayedGame.Undisturbed(
            level: 26,
            user =>
            {
                // These counts make the promotion due at the next advertisement. Showing it sets
                // the view count back to 0, which the last assertion checks.
                user.SubscriptionPromotionSessionCount = 5;
                user.SubscriptionPromotionViewCount = 14;
            }
        );
        using var logged = new Logged();
        game.EnterMatch();
        game.FinishMatch();
        Assert.Single(logged, "subscription_popup_appear");
        Assert.Equal(0, game.User.SubscriptionPromotionViewCount);
    }

    [Fact]
    public void APeriodThatEndedUnseenIsAnnouncedAtTheNextEntryAndOnlyThen()
    {
        using var game = PlayedGame.Undisturbed(prepare: _ => new VipPoints().GrantXpAndGiveRewards(450));
        game.Clock.Now += TimeSpan.FromDays(91);
        // Ends the period by calling the check directly, so no modal is shown and the announcement
        // stays pending until the next entry.
        Assert.True(new VipExpiry().CheckForEndOfPeriod().PeriodEnded);
        game.ComeBack();
        OfferPlayTests.Until<VipPeriodEndModal>(game);
        game.WaitFor("Still on the list");
        // Once shown, the announcement is used up. The second period below ends while the player
        // is in the store and is announced there without a new entry.
        Assert.Null(VipExpiry.UnannouncedPeriodEnd);

        game.DismissPopUps();
        game.Tap("Store");
        game.Clock.Now += TimeSpan.FromDays(91);
        game.WaitFor("A new VIP period");
        Assert.Equal(0, LevelFactory.GetVipTier().GetBonusGrantingLevel());
    }

    [Fact]
    public void EnoughSpentAtTheTillEarnsAnInvitationThatPaysOnce()
    {
        using var game = PlayedGame.Undisturbed();
        // Six orders 50 days apart. The requests go directly to the till, so no shop screen takes
        // part in granting the VIP level.
        for (var order = 0; order < 6; order++)
        {
            game.Clock.Now += TimeSpan.FromDays(50);
            game.Credit();
            var paid = false;
            new ServerRequest("TillPay", new { order, iap_reference = "p_006" }).Ask(
                "TillPaid",
                answer => paid = answer.Replied
            );
            // The reply alone is not enough: the player data must have finished syncing before the
            // next order moves the clock.
            game.Until(() => paid && !RemoteDataStore.Syncing);
        }
        // The second entry shows that the invitation does not pay again: the title's quantity
        // stays at 1.
        for (var entry = 0; entry < 2; entry++)
        {
            game.ComeBack();
            game.DismissPopUps();
            Assert.Equal((6, 1), (LevelFactory.GetVipTier().GetLevel(), PlayerItemStore.Get("title_vip_6")!.Quantity));
        }
    }
}
