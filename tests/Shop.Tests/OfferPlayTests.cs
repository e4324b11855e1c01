/*
 * Buys limited-time offers the way a player does and checks what is delivered and what becomes of
 * the offer afterwards. The cases cover starter deals, a payment whose answer is lost, removal of
 * advertisements, club offers with gifts, and a set of nine deals that wins pieces. Most begin
 * with a player prepared by AllowOffers or PastTheStarterPack, so that the wanted offer is the one
 * that comes up. Where the server's view matters, IsQuoted asks the till directly instead of
 * trusting the buttons.
 */
using Brindlex.Server;

namespace Brindlex.Shop.Tests;

public sealed class OfferPlayTests
{
    /// <summary>
    /// A moment at which the deep sea set is on offer; the set test moves on from here in steps of
    /// 28 days and finds it running again.
    /// </summary>
    static readonly DateTime DuringDeepSea = new(2026, 6, 19, 12, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void TheStarterPackPopsUpAndEndsWhenOneChoiceIsBought()
    {
        using var game = PlayedGame.AtHome(level: 8, PlayedGame.AllowOffers);
        Until<StarterPackOfferModal>(game);
        Assert.True(Shopping.StoreIsMarked);
        var (coins, gems) = (game.User.SoftCurrency, game.User.HardCurrency);
        game.Pick("starter_pack_medium");
        game.PayAndClaim();
        // The medium choice delivers 12,000 coins, 500 gems and 70 VIP points. Buying one choice
        // ends the whole offer, so the mark on the store goes as well.
        Assert.Equal(
            (coins + 12_000, gems + 500, 70, false),
            (
                game.User.SoftCurrency,
                game.User.HardCurrency,
                LevelFactory.GetVipTier().GetCumulativeXp(),
                OfferManager.HasActiveOffer
            )
        );
        Assert.False(Shopping.StoreIsMarked);
    }

    [Fact]
    public void ADealThatIsBoughtWithoutItsChoiceIsFoundByItsPurchase()
    {
        using var game = PlayedGame.Undisturbed(level: 8, PlayedGame.AllowOffers);
        var gems = game.User.HardCurrency;
        // The request carries a purchase and no offer choice, so the game has to work out from the
        // purchase which deal was bought and end it.
        World
            .Find<LobbyModals>()!
            .BeginPurchaseFlow(
                new(new PurchaseRequestData(PurchaseStore.Get("deal_starter_small")!)) { SkipConfirmation = true }
            );
        game.PayAndClaim();
        Assert.Equal((gems + 200, false), (game.User.HardCurrency, OfferManager.HasActiveOffer));
    }

    [Fact]
    public void AnOfferPaidWithoutAnAnswerIsDeliveredAfterItsGroupHasStartedAnother()
    {
        using var game = PlayedGame.Undisturbed(level: 20, PastTheStarterPack);
        // The order reaches the server but its reply does not come back, so the client cannot tell
        // whether it has paid.
        game.Server.Faults.Set("till_pay", Fault.ReplyLost);
        World.Find<ShopLobby>()!.BuyOfferChoiceFromModal(OfferGroupStore.GetChoice("opening_night_1")!);
        game.Tap("Pay");
        game.WaitFor(TranslationStore.GetTranslation("till.no_answer"));

        // The server stays out of reach while the group moves on, so the open order cannot be
        // settled before the next offer has begun.
        game.Server.Faults.Set("", Fault.Gone);
        // Grants exactly the points missing to level 22. With the ten days that follow, this lets
        // the group start its second offer.
        game.User.GrantXp(LevelDataStore.XpForLevel(22) - game.User.CumulativeXp);
        game.Clock.Now += TimeSpan.FromDays(10);
        game.Step(1);
        OfferManager.Trigger(OfferManager.LobbyTrigger, game.User);
        var next = PlayerOfferStore.Get("opening_night")!;
        Assert.Equal("opening_night_2", next.OfferReference);

        var (coins, gems) = (game.User.SoftCurrency, game.User.HardCurrency);
        game.Server.Faults.Clear();
        game.Tap("Cancel");
        game.Claim();
        // The reward is that of the first offer, 10,000 coins and 400 gems. The second must remain
        // active: settling the old order may not end the offer that replaced it.
        Assert.Equal((coins + 10_000, gems + 400, true), (game.User.SoftCurrency, game.User.HardCurrency, next.Active));
    }

    [Fact]
    public void TheOfferThatRemovesAdvertisementsDoesSo()
    {
        // A player past the starter pack at level 26 is shown this offer on arriving home, so it
        // is not triggered by hand.
        using var game = PlayedGame.AtHome(level: 26, PastTheStarterPack);
        Until<PurchaseConfirmationModal>(game);
        game.Tap("Buy");
        game.PayAndClaim();
        game.WaitFor("You are VIP 1");
        Assert.False(AdManager.UserIsEligibleForInterstitialAds(game.User));
    }

    [Fact]
    public void AClubOfferSendsItsGiftToTheBuyerToo()
    {
        using var game = PlayedGame.Undisturbed(level: 12, PastTheStarterPack);
        // The club offer needs a membership, and joining is answered by the server, so the test
        // waits for the status before it triggers the offer.
        ClubManager.AutoJoinClub([]);
        game.Until(() => ClubManager.CurrentClubStatus == ClubJoinStatus.InAClub);
        game.DismissPopUps();
        Assert.True(OfferManager.Trigger(OfferManager.LobbyTrigger, game.User));
        World.Find<ShopLobby>()!.BuyOfferChoiceFromClubStore(OfferGroupStore.GetChoice("club_round_1")!);
        game.PayAndClaim();
        // The buyer gets the club gift by mail like the other members, as a single message holding
        // 10 of the reward.
        Assert.Equal(
            10,
            Assert
                .Single(MailboxMessageStore.AllMessagesOfType(MailboxMessage.MessageTypes.ClubLtoReward))
                .Rewards[0]
                .Quantity
        );
        // The purchase is also announced in the club chat, which is loaded only now, after the
        // purchase.
        ChatManager.Instance.Initialize();
        game.Until(() => ChatManager.Instance.ChatMessages.Any(line => line.Type == ChatMessageType.Info));
        Assert.Equal(
            $"{game.User.Name} bought {TranslationStore.GetTranslation("lto.club_round")}. There is a gift for every member.",
            ChatManager.Instance.ChatMessages.Single(line => line.Type == ChatMessageType.Info).Message
        );
    }

    [Fact]
    public void WhoLeavesTheirClubLeavesItsOfferToo()
    {
        using var game = PlayedGame.Undisturbed(level: 12, PastTheStarterPack);
        ClubManager.AutoJoinClub([]);
        game.Until(() => ClubManager.CurrentClubStatus == ClubJoinStatus.InAClub);
        OfferManager.Trigger(OfferManager.LobbyTrigger, game.User);
        Assert.True(ClubLtoHelper.IsClubLtoRunning);
        // Leaving is settled by the server as well, so the offer is checked once the status has
        // changed and not right after the call.
        ClubManager.LeaveClub(skipCoolDown: false);
        game.Until(() => ClubManager.CurrentClubStatus == ClubJoinStatus.NotInAClub);
        Assert.False(ClubLtoHelper.IsClubLtoRunning);
    }

    [Fact]
    public void ARowOfASetWinsItsPieceAndTheSetComesBackUntilItIsComplete()
    {
        using var game = PlayedGame.Undisturbed(
            level: 15,
            at: DuringDeepSea,
            server: options => options with { Timetables = ["shop"] }
        );
        game.Until(() => SetLtoHelper.GetActive(15) != null);
        game.Tap("back");
        game.Tap(game.WaitFor<SetLtoButton>());
        game.WaitFor<SetLtoInfoOverlayModal>();
        game.Tap("OK");
        // Deals 1 to 3 form one row of the set; buying the third completes it and wins the stamp.
        for (var deal = 1; deal <= 3; deal++)
        {
            game.Tap($"Deal {deal}");
            game.WaitFor<OfferModal>();
            game.Pick($"deep_sea_deal_{deal}");
            game.PayAndClaim();
        }
        game.WaitFor<DecorationReceivedModal>();
        // The server must agree with the screen: of the nine deals it quotes only number 4, the
        // next in line, and refuses those bought and those still ahead.
        Assert.Equal([4], Enumerable.Range(1, 9).Where(deal => IsQuoted(game, $"deep_sea_deal_{deal}")));
        Assert.Equal(1, PlayerItemStore.Get("stamp_deep_sea")!.Quantity);
        // States count from 0, so index 3 is deal 4: revealed and for sale. Indexes 4 and 5 are
        // unlocked, and 6 is still locked.
        Assert.Equal(
            "Used Used Used Revealed Unlocked Unlocked Locked",
            string.Join(' ', Enumerable.Range(0, 7).Select(SetLtoHelper.GetOfferState))
        );

        game.ComeBack();
        Assert.Equal("deep_sea", SetLtoHelper.GetActive(15)?.Reference);
        // When the set returns after 28 days its deals start over at index 0, since the player has
        // only one of its pieces.
        game.ComeBack(after: TimeSpan.FromDays(28));
        Assert.Equal(("deep_sea", 0), (SetLtoHelper.GetActive(15)?.Reference, SetLtoHelper.CurrentOfferIndex));
        // Together with the stamp these complete the set, so at its next return it is no longer
        // offered.
        foreach (var piece in new[] { "board", "title", "frame" })
            PlayerItemStore.Grant(piece + "_deep_sea", 1);
        game.ComeBack(after: TimeSpan.FromDays(28));
        Assert.Null(SetLtoHelper.GetActive(15));
    }

    /// <summary>
    /// Tells whether the server would sell a choice to this player now. It asks for a quote and
    /// does not pay, so the player's state is not changed by the question.
    /// </summary>
    static bool IsQuoted(PlayedGame game, string choice)
    {
        // The server judges by the data it holds, so the latest purchases have to be uploaded
        // before it is asked.
        RemoteDataStore.UploadData(false, null, 10);
        game.Until(() => !RemoteDataStore.Syncing);
        ServerAnswer? answer = null;
        // Built by hand so that choices the screen keeps locked can be asked for too.
        var forged = new
        {
            order = "a",
            iap_reference = OfferGroupStore.GetChoice(choice)!.PurchaseReference,
            offer_choice_reference = choice,
        };
        new ServerRequest("TillQuote", forged).Ask("TillQuoted", heard => answer = heard);
        game.Until(() => answer != null);
        return answer!.Replied;
    }

    /// <summary>
    /// Allows offers and records an earlier purchase of 199, so that the starter pack no longer
    /// comes first.
    /// </summary>
    static void PastTheStarterPack(User user)
    {
        PlayedGame.AllowOffers(user);
        UserDataStore.Set(UserDataStore.LIFETIME_HIGHEST_PURCHASE, 199);
    }

    /// <summary>Dismisses what comes before it.</summary>
    internal static void Until<T>(PlayedGame game)
        where T : Node =>
        game.Until(() =>
        {
            // Being in the tree is not enough: a modal waiting behind another one is not active
            // yet, and it has to be before the test can use it.
            if (World.Find<T>() is { ActiveInScene: true })
                return true;
            // Closes one modal per attempt. The wanted one is checked for first, so it is not
            // dismissed by mistake.
            World.Find<ModalView>()!.TryToDismissTopModal();
            return false;
        });
}
