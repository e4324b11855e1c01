/*
 * Drives whole purchases through a played game and its server: open a store, pick a pack, buy,
 * pay, claim, then check balances, till credit, mailbox and logged events. Most tests start from
 * Shopping.InStore; those that need other flags, a level or offers begin with
 * PlayedGame.Undisturbed. Server trouble is set in game.Server.Faults by route, before the step
 * that is to meet it. The event logs are created after the game, so that using disposes of them
 * before it.
 */
using Brindlex.Server;

namespace Brindlex.Shop.Tests;

public sealed class PurchaseTests
{
    [Fact]
    public void APackOfGemsIsPaidAtTheTillAndItsPointsRaiseTheVipTier()
    {
        using var game = Shopping.InStore();
        using var logged = new Logged();
        var gems = game.User.HardCurrency;
        game.Pick("p_003");
        game.Tap("Buy");
        game.Tap("Pay");
        game.WaitFor<ItemClaimModal>();
        var tierReward = VipTierBonusStore.GetTier(1)!.Rewards[0].Quantity;
        // The tier's reward is in the balance while the claim modal is still open. The pack's own
        // 600 gems come only with the claim below.
        Assert.Equal(gems + tierReward, game.User.HardCurrency);

        game.Claim();
        game.WaitFor("You are VIP 1");
        // The pack costs 999, so the credit of 2000 that a new player has falls to 1001.
        Assert.Equal(
            (gems + tierReward + 600, 999, 1001),
            (game.User.HardCurrency, game.User.TotalAmountSpent, game.Credit())
        );
        Assert.Equal(game.User.HardCurrency, TopBarPro.HardCurrencyShown);
        // The first argument is the superset: these four events must have been logged, and others
        // may have been too.
        Assert.Subset(
            logged.ToHashSet(),
            new HashSet<string>
            {
                "iap_request",
                "iap_purchase",
                "convert_to_hard_currency credit",
                "vip_info_modal_appear",
            }
        );
    }

    [Fact]
    public void TheSmallStoreSellsWithItsFlagsOffToo()
    {
        using var game = PlayedGame.Undisturbed();
        Flags.Set(Feature.StoreDesignChanges, false);
        Flags.Set(Feature.SegmentedIAP, false);
        Flags.Set(Feature.ShopBadges, false);
        Flags.Set(Feature.MiniStoreLTOs, false);
        var gems = game.User.HardCurrency;
        // The match test finds a GameModals in its scene. Here one is added to the world by hand
        // to begin the flow.
        World.Add(new GameModals()).BeginImpulsePurchaseFlow(new());
        game.WaitFor<ImpulsePurchaseModal>();
        game.Pick("p_001");
        game.Tap("Buy");
        game.PayAndClaim();
        // A lower bound only: the pack's 100 gems must have come, and further gains do not fail
        // the test.
        Assert.True(game.User.HardCurrency >= gems + 100);
    }

    [Fact]
    public void TheStoreWithItsFixedStripSellsAndRaisesTheTier()
    {
        using var game = PlayedGame.Undisturbed();
        Flags.Set(Feature.StoreDesignChanges, false);
        // Kept so that the wait below can tell the reloaded lobby's panel from this one, which a
        // plain search could find at once. The reload builds the store anew with the flag off.
        var before = World.Find<ShopPanel>();
        game.Until(() => !LevelManager.Instance.IsTransitioning);
        LevelManager.Instance.FadeInToNextLevel("Lobby");
        game.Until(() => World.Find<ShopPanel>() is { } panel && panel != before);
        game.DismissPopUps();
        game.Tap("Store");
        // With no scroll area above it, the top section stays in place while the packs scroll.
        Assert.Null(game.WaitFor<ShopTopSection>().FindAbove<ScrollArea>());

        game.Pick("p_003");
        game.Tap("Buy");
        game.PayAndClaim();
        game.WaitFor("You are VIP 1");
    }

    [Fact]
    public void AnOrderThatCannotReachTheServerIsLoggedAsFailed()
    {
        using var game = Shopping.InStore();
        using var logged = new Logged();
        game.Pick("p_001");
        game.WaitFor<PurchaseConfirmationModal>();
        // Set only once the confirmation is open, so that the connection is lost between picking
        // and buying. The coin then changes the player's data, whose upload is what fails.
        game.Server.Faults.Set("upload_remote_data", Fault.Gone);
        game.User.GrantSoftCurrency(1);
        game.Tap("Buy");
        game.WaitFor(TranslationStore.GetTranslation("store.no_connection"));
        // The order counts, and there must be no iap_purchase between or after the two.
        Assert.Equal(["iap_request", "iap_purchase_fail"], logged.Where(name => name.StartsWith("iap_")));
    }

    [Fact]
    public void APackForGemsLogsBothSidesAndOneTooDearChangesNothing()
    {
        using var game = Shopping.InStore();
        using var logged = new Logged();
        var (coins, gems) = (game.User.SoftCurrency, game.User.HardCurrency);
        // This pack is paid from the balance, 20 gems for 1000 coins, so there is no tap on Pay.
        game.Pick("p_007");
        game.Tap("Buy");
        game.Claim();
        Assert.Equal(
            ["convert_to_soft_currency debit", "convert_to_soft_currency credit"],
            logged.Where(name => name.StartsWith("convert"))
        );

        game.Pick("p_009");
        game.Tap("Buy");
        game.WaitFor("Not enough gems");
        // These are the sums after the first pack alone, which shows that the refused one took no
        // gems and gave no coins.
        Assert.Equal((coins + 1000, gems - 20), (game.User.SoftCurrency, game.User.HardCurrency));
    }

    [Fact]
    public void CoinsThatArriveOnTheChallengesTabCanBeClaimedThere()
    {
        using var game = PlayedGame.Undisturbed(level: 10, user => user.GrantHardCurrency(200));
        game.Tap("SocialChallenges");
        game.Step(1);
        // Begins the purchase from the lobby's shop while the challenges tab is open, so the claim
        // has to work away from the store.
        World.Find<ShopLobby>()!.BuyOffer(new(new PurchaseRequestData(PurchaseStore.Get("p_008")!)));
        game.Tap("Buy");
        game.Tap("Claim");
        game.Until(() => World.Find<ItemClaimModal>() == null);
        Assert.Equal(game.User.SoftCurrency, TopBarPro.SoftCurrencyShown);
        game.Tap("Store");
        game.Step(1);
        Assert.True(TopBarPro.SoftCurrencyBar.ActiveInScene);
    }

    [Fact]
    public void TooLittleCreditCannotPayUntilItHasGrown()
    {
        using var game = Shopping.InStore();
        game.Pick("p_005");
        game.Tap("Buy");
        // The credit is 2000 and grows by 200 a day. The missing 2999 therefore takes 14.995 days,
        // which is shown as 15.
        game.WaitFor("$29.99 short");
        game.WaitFor("Enough in 15 days");
        // Other nodes can be named Pay as well, hence the search for the one that is a button.
        Assert.False(((ZButton)game.Host.FindAll("Pay").First(node => node is ZButton)).Usable);

        // The steps add up: day 15 gives 2000 + 3000 = 5000, going back to day 12 gives 4400, and
        // day 412 stops at the ceiling of 10,000.
        foreach (var (days, credit) in new[] { (15, 5000), (-3, 4400), (400, 10_000) })
        {
            game.Clock.Now += TimeSpan.FromDays(days);
            Assert.Equal(credit, game.Credit());
        }
    }

    [Theory]
    [InlineData("upload_remote_data")]
    [InlineData("till_quote")]
    public void WithTheServerGoneAPurchaseSaysSo(string route)
    {
        using var game = Shopping.InStore();
        game.User.GrantSoftCurrency(1);
        game.Server.Faults.Set(route, Fault.Gone);
        game.Pick("p_001");
        // A failed upload is reported as soon as the pack is picked. A failed quote shows only
        // after Buy.
        if (route == "till_quote")
            game.Tap("Buy");
        game.WaitFor(TranslationStore.GetTranslation("store.no_connection"));
    }

    [Theory]
    [InlineData("pays again")]
    [InlineData("cancels")]
    [InlineData("crashes")]
    public void APaymentWhoseReplyIsLostIsChargedAndDeliveredOnce(string player)
    {
        using var game = Shopping.InStore();
        using var results = new PurchaseLog();
        var gems = game.User.HardCurrency;
        // The till carries out the payment and only its answer is lost, so the player is charged
        // while the game cannot know it.
        game.Server.Faults.Set("till_pay", Fault.ReplyLost);
        game.Pick("p_001");
        game.Tap("Buy");
        game.Tap("Pay");
        game.WaitFor(TranslationStore.GetTranslation("till.no_answer"));
        game.Server.Faults.Clear();

        if (player == "crashes")
        {
            game.ComeBack(crash: true);
            // After a crash no modal is left to claim from, so the goods wait as one message in
            // the mailbox and arrive when it is opened.
            Assert.Single(MailboxMessageStore.AllMessagesOfType(MailboxMessage.MessageTypes.Iap)).Open();
        }
        else
        {
            game.Tap(player == "cancels" ? "Cancel" : "Pay");
            game.Claim();
            // Paying again adds no second purchase, and cancelling still ends in a purchase,
            // because the charge had already been made.
            Assert.Equal(["iap_request 1", "iap_purchase 1"], results);
        }
        // One more return, to show that the server does not deliver the same goods again.
        game.ComeBack();
        Assert.Empty(MailboxMessageStore.AllMessagesOfType(MailboxMessage.MessageTypes.Iap));
        // One pack of 100 gems and one charge of 199: 2000 - 199 = 1801.
        Assert.Equal((gems + 100, 1801), (game.User.HardCurrency, game.Credit()));
    }

    [Fact]
    public void ARefusedPaymentHasOneResultAndAnotherTryIsARequestOfItsOwn()
    {
        using var game = Shopping.InStore();
        using var results = new PurchaseLog();
        var order = new TillOrder(new(new(PurchaseStore.Get("deal_opening_night")!)));
        TillOutcome? outcome = null;
        // Logged by hand because the order is used without the purchase flow. The second request
        // in the expected list comes from the order itself.
        BrindlexLogger.IapRequest(order.Logged);
        Pay();
        Pay();
        // Leaving after a refusal must not log a further result. The step after it gives a late
        // one time to appear.
        order.Leave();
        game.Step(1);
        Assert.Equal(["iap_request 1", "iap_purchase_fail 1", "iap_request 2", "iap_purchase_fail 2"], results);

        void Pay()
        {
            // Without this reset the second wait would end at once on the first refusal.
            outcome = null;
            order.Pay(heard => outcome = heard);
            game.Until(() => outcome == TillOutcome.Refused);
        }
    }

    [Fact]
    public void GoodsThatComeLateAreReportedToWhoeverOrderedThem()
    {
        using var game = Shopping.InStore();
        using var results = new PurchaseLog();
        var completed = new List<string>();
        game.Server.Faults.Set("till_pay", Fault.ReplyLost);
        Order("p_001");
        game.Tap("Pay");
        game.WaitFor(TranslationStore.GetTranslation("till.no_answer"));
        Order("p_002");
        // What is claimed here is the first pack, whose payment went through without an answer. It
        // completes the first order, and the second ends as failed.
        game.Claim();
        Assert.Equal(["p_001"], completed);
        // Sorted by LINQ's Order, not by the local function of that name, so the sequence of the
        // events is left open.
        Assert.Equal(["iap_purchase 1", "iap_purchase_fail 2", "iap_request 1", "iap_request 2"], results.Order());

        void Order(string pack) =>
            World
                .Find<LobbyModals>()!
                .BeginPurchaseFlow(
                    new(new(PurchaseStore.Get(pack)!))
                    {
                        // Skips the step with Buy, so the test goes straight to Pay. OnComplete
                        // notes the pack, which shows whose order was completed.
                        SkipConfirmation = true,
                        OnComplete = () => completed.Add(pack),
                    }
                );
    }

    /// <summary>
    /// Only p_001 on its own is sold. The others are a pack that is paid in gems, a pack under a
    /// choice that is not its own, and deals that this player is not being offered.
    /// </summary>
    [Theory]
    [InlineData("p_001", null, true)]
    [InlineData("p_007", null, false)]
    [InlineData("p_001", "starter_pack_large", false)]
    [InlineData("deal_starter_small", "starter_pack_large", false)]
    [InlineData("deal_opening_night", "opening_night_1", false)]
    public void TheTillBelievesNeitherPriceNorQuantityAndSellsOnlyWhatIsOnOffer(
        string purchase,
        string? choice,
        bool sold
    )
    {
        using var game = PlayedGame.Undisturbed(level: 8, PlayedGame.AllowOffers);
        Assert.Equal(2000, game.Credit());
        ServerAnswer? answer = null;
        // Sent straight to the till, past the game's own checks. If the till believed it, the
        // goods would be 9999 and the credit 1999, not 100 and 1801.
        var forged = new
        {
            order = "a",
            iap_reference = purchase,
            offer_choice_reference = choice,
            price = 1,
            cost = 1,
            quantity = 9999,
            free_trial = true,
        };
        new ServerRequest("TillPay", forged).Ask("TillPaid", heard => answer = heard);
        game.Until(() => answer != null);

        // Paid goods arrive as mailbox messages, which nothing opens here. After a refusal there
        // are none and the sum is 0.
        var goods = MailboxMessageStore
            .AllMessagesOfType(MailboxMessage.MessageTypes.Iap)
            .Sum(message => message.Rewards[0].Quantity);
        Assert.Equal(sold ? (null, 100, 1801) : ("TillNotForSale", 0, 2000), (answer!.Refusal, goods, game.Credit()));
    }

    [Fact]
    public void ADailyPackPaysOnePortionADay()
    {
        using var game = Shopping.InStore();
        var gems = game.User.HardCurrency;
        game.Pick("p_050");
        game.Tap("Buy");
        game.PayAndClaim();
        for (var day = 1; day <= 2; day++)
        {
            var card = World.Find<PurchaseDripCollect>()!;
            card.FindAbove<ScrollArea>()!.ScrollTo(card);
            game.Tap("Collect");
            // Buying gives no gems by itself: the balance is 60 higher after the first portion and
            // 120 after the second.
            game.Until(() => game.User.HardCurrency == gems + 60 * day);
            Assert.False(PurchaseDripHelper.HardCurrency.IsDripClaimAvailable());
            game.Until(() => !Shopping.StoreIsMarked);
            game.Clock.Now += TimeSpan.FromDays(1);
            // A day later the same card must be usable again and the store tab marked, which the
            // next round relies on.
            game.Until(() => card.Find<ZButton>()!.Usable && Shopping.StoreIsMarked);
        }
    }

    [Fact]
    public void HeartsAreSoldFromThePlusButtonsFlowAndTheCoinsComeBack()
    {
        using var game = PlayedGame.Undisturbed();
        game.JoinGreenRoom();
        var hearts = ChallengeEnergyStore.CurrentChallengeEnergy;
        game.Tap(nameof(LobbyPanelName.SocialChallenges));
        game.DismissPopUps();
        game.Tap($"buy_{ChallengeEnergyStore.ITEM_REFERENCE}");
        game.WaitFor<HeartPackModal>();
        game.Pick("p_022");
        game.Tap("Buy");
        game.Claim();
        // The top bar has to follow the store, so both are compared with the count from before the
        // purchase.
        Assert.Equal(
            (hearts + 3, hearts + 3),
            (ChallengeEnergyStore.CurrentChallengeEnergy, TopBarPro.ChallengeEnergyShown)
        );
        game.Tap("close");
        game.Tap("Home");
        game.Until(() => TopBarPro.SoftCurrencyBar.Active && TopBarPro.IsVisible && !TopBarPro.IsAnimating);
    }

    [Fact]
    public void InAMatchTheSmallStoreOpensUnderItsOfferAndBothSell()
    {
        using var game = PlayedGame.Undisturbed(level: 8, PlayedGame.AllowOffers);
        game.EnterMatch();
        game.Tap("OK");
        game.DismissPopUps();
        using var logged = new Logged();
        var gems = game.User.HardCurrency;
        var closed = false;
        // Must succeed first, since the flow below asks for the active offers of this same
        // trigger.
        Assert.True(OfferManager.Trigger(OfferManager.ImpulseStoreTrigger, game.User));
        World
            .Find<GameModals>()!
            .BeginImpulsePurchaseFlowThroughOfferModal(
                new() { Context = StorePurchaseContext.PowerupRespin, OnClose = () => closed = true },
                () => OfferManager.GetCurrentlyActiveOffersWithTrigger(OfferManager.ImpulseStoreTrigger)
            );
        // The offer's button leads straight to Pay, without the Buy that a pack needs.
        game.Pick("intermission");
        game.PayAndClaim();
        game.Pick("p_001");
        game.Tap("Buy");
        game.PayAndClaim();
        // The offer gives 160 gems and the pack 100.
        Assert.Equal(gems + 160 + 100, game.User.HardCurrency);
        Assert.Contains("mini_store_convert_to_hard_currency credit", logged);

        game.Tap("close");
        // The tap only begins the closing. OnClose is called later, so the flag is still false
        // here and has to be waited for.
        Assert.False(closed);
        game.Until(() => closed);
        Assert.False(TopBarPro.IsVisible);
    }
}
