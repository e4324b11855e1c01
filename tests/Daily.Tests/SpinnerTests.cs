/*
 * Checks the spinner from its screen and from the rules beneath it: what a token spin pays, what
 * happens without tokens, when the free spin returns, and which prize a draw gives. SpinAndClaim
 * performs one spin and returns the given balances plus what the lit tiles showed; the caller
 * takes the spent token off beforehand, and the result is then compared with Balances.Now.
 */
namespace Brindlex.Daily.Tests;

public sealed class SpinnerTests
{
    [Fact]
    public void ATokenSpinPaysTheLitTilesAndWithoutTokensNothingIsWon()
    {
        using var game = PlayedGame.Undisturbed(
            level: 4,
            user =>
            {
                user.GrantHardCurrency(100);
                PlayerItemStore.Grant(Item.REGULAR_SPINNER_TOKEN, 1);
                PlayerItemStore.Grant(Item.PREMIUM_SPINNER_TOKEN, 1);
            }
        );
        var spinner = game.Open<SpinnerModal>("Free spin");

        // The only regular token is spent by this spin, hence the 0; anything the tile pays is
        // added on top.
        var expected = SpinAndClaim(game, spinner, "Spin", Balances.Now with { Tokens = 0 }, litTiles: 1);
        // Carries on from the previous result, and a premium spin lights two tiles where a regular
        // one lights one.
        expected = SpinAndClaim(game, spinner, "Premium", expected with { PremiumTokens = 0 }, litTiles: 2);
        Assert.Equal(expected, Balances.Now);
        game.TopBarShowsTheBalances();

        var rings = new SpinnerRings();
        // Both spins return null and leave the balances alone, even when the regular one is asked
        // to use the free spin.
        Assert.Equal((null, null, expected), (rings.SpinRegular(useFreeSpin: true), rings.SpinPremium(), Balances.Now));
        game.Tap("BuyPremium");
        game.WaitFor<SpinnerTokenPurchaseModal>();
        game.Tap("Buy p_019");
        game.WaitFor<PurchaseConfirmationModal>();
        // Asking for regular tokens while a premium purchase awaits confirmation must drop that
        // confirmation and offer the regular packs instead.
        game.Tap(TopBarPro.SpinnerTokenBar.Regular.Plus);
        game.Until(() => game.Host.CanTap("Buy p_017"));
        Assert.False(World.Find<LobbyModals>()!.IsOpen<PurchaseConfirmationModal>());

        game.Tap("Buy p_017");
        game.Tap("Buy");
        game.WaitFor<ItemClaimModal>();
        // With the bought goods still on show, the plus button must not open the shop for tokens
        // on top of them.
        game.Tap(TopBarPro.SpinnerTokenBar.Regular.Plus);
        Assert.False(World.Find<LobbyModals>()!.IsOpen<SpinnerTokenPurchaseModal>());
    }

    [Fact]
    public void TheFreeSpinWaitsForItsTimeAndThenForAMatch()
    {
        using var game = PlayedGame.Undisturbed(level: 6);
        game.Open<SpinnerModal>("Free spin");
        game.WaitFor("Next free spin in");
        // A day later the countdown is over, but the button then asks for a match before it gives
        // the spin.
        game.Clock.Now += TimeSpan.FromDays(1);
        game.Tap("Play to spin");
        game.WaitFor<StageListSubView>();

        new SimulatedPlayer(0).PlayJourney();
        game.ComeBack();
        // Nothing is pressed here: after a match the spinner opens by itself on the player's
        // return.
        Assert.NotNull(game.WaitFor<SpinnerModal>().Button("Free spin"));
    }

    [Fact]
    public void ThePrizeThatIsDrawnIsPaidWhateverTheOrderOfItsRecords()
    {
        using var game = new TestGame();
        RewardStore.Add(new Reward("grand", Reward.Model.Item, Item.HARD_CURRENCY, 999));
        // The weight is so large that other prizes hardly count in the draw. The record is added
        // last but has slot 0, so an index taken from the order of records would give a different
        // OuterIndex below.
        SpinnerPrizeStore.Add(
            new SpinnerPrize
            {
                Reference = "grand",
                SpinnerReference = "daily_2018",
                SlotIndex = 0,
                Weight = 1e9f,
                RewardReference = "grand",
            }
        );
        PlayerItemStore.Grant(Item.REGULAR_SPINNER_TOKEN, 1);
        var gems = game.User.HardCurrency;

        Assert.Equal(0, new SpinnerRings().SpinRegular(useFreeSpin: false)!.OuterIndex);
        Assert.Equal(gems + 999, game.User.HardCurrency);
    }

    /// <returns>The balances with what the lit tiles showed.</returns>
    public static Balances SpinAndClaim(
        PlayedGame game,
        SpinnerModal spinner,
        string button,
        Balances before,
        int litTiles
    )
    {
        game.Tap(spinner.Button(button)!);
        // Escape during the spin must not cut it short or lose the prize.
        game.Host.Press(Key.Escape);
        game.Until(() => spinner.Button("Claim") is { } claim && game.Host.CanTap(claim));
        // The tiles are read before "Claim" is pressed, while they are still lit on the screen.
        var lit = spinner.FindAll<SpinnerTiles>().Filter(tile => tile.Animating);
        Assert.Equal(litTiles, lit.Count);
        game.Tap("Claim");
        game.Until(() => !game.Host.Shows(nameof(SpinnerRewardScreen)));
        return lit.Aggregate(before, (balances, tile) => balances.Plus(tile.Currency, tile.TileValue));
    }
}
