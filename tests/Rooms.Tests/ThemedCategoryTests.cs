/*
 * Checks how the stock of themed categories grows by free pots and bought packs and shrinks by
 * play. Ration replaces a stage in the store by one with a small stock, so that the limits are
 * soon reached; the film room is tested with its own settings. Stock is read from the player's
 * participation in the stage's event.
 */
namespace Brindlex.EventRooms.Tests;

public sealed class ThemedCategoryTests
{
    const string Reference = "opening_night";

    /// <summary>
    /// The first pack that covers what is left is cut to it and larger ones are dropped. With 3
    /// left, the pack of 2 stays at 10 and the pack of 5 for 22 becomes 3 for 14, which is 13.2
    /// rounded up.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "1 for 5")]
    [InlineData(2, "2 for 10")]
    [InlineData(3, "2 for 10, 3 for 14")]
    [InlineData(10, "2 for 10, 5 for 22, 10 for 38")]
    public void PacksAreCutDownToTheCategoriesThatAreLeft(int left, string offered)
    {
        using var game = new TestGame();
        var stage = Ration(held: 10 - left);
        StagePacks.Import(stage);
        var packs = PurchaseHelper.RetrievePurchasesWithItemReference(
            CategoryPurchaseHelper.REWARD_REFERENCE,
            game.User
        );

        var scaled = new CategoryPurchaseHelper(stage.Event!.Reference, avoidInitialClaim: false).ScalePurchases(packs);

        Assert.Equal(
            offered,
            string.Join(", ", scaled.Select(pack => $"{pack.HighestRewardQuantity} for {pack.Cost}"))
        );
    }

    [Fact]
    public void APotThatWasCollectedWithTheClockAheadIsFull()
    {
        using var game = new TestGame();
        var timed = Ration(held: 1).Event!;
        // With an interval of 60 minutes, counting from this claim time would put the next pot
        // five days and an hour away. The pot must count as full already.
        timed.GetPlayerParticipation().UpdateCategoryClaimTime(SystemTime.Now.AddDays(5));
        var pot = new CategoryPurchaseHelper(timed.Reference, avoidInitialClaim: true);
        Assert.True(pot.WhenNextPotWillBeFull < SystemTime.Now);
    }

    [Fact]
    public void TheFreePotIsCollectedOnceAndTheRestCanBeBoughtAtTheCutPrice()
    {
        using var game = RoomPlay.OnDay(2);
        // The stage is swapped after the game has started and before the lobby shows it, so the
        // room opens with one category held.
        var timed = Ration(held: 1).Event!;
        World.Find<LobbyController>()!.ViewStage(timed.Stage!, null, default);
        game.Tap("Got it");
        game.WaitFor("x 1");

        game.Tap("Collect");
        game.WaitFor<CategoryPurchaseModal>();
        game.Tap("Collect");
        // One held and six from the pot make 7 of the pack's 10, so 3 are left.
        game.WaitFor("Left to buy: 3");
        Assert.False(game.Host.CanTap("Collect") || game.Host.CanTap("Buy themed_categories_12"));

        var gems = game.User.HardCurrency;
        // The pack of 5 is cut to the 3 that are left and costs 14 gems, the same price as in the
        // case of 3 above.
        game.Tap("Buy themed_categories_5");
        game.Tap("Buy");
        game.Until(() => !game.Host.Shows(nameof(CategoryPurchaseModal)));
        game.WaitFor("x 2");
        game.Until(() => TopBarPro.HardCurrencyShown == game.User.HardCurrency);
        Assert.Equal((10, gems - 14), (timed.GetPlayerParticipation().RemainingCategories, game.User.HardCurrency));

        game.PressPlay();
        game.FinishMatch();
        Assert.InRange(timed.GetPlayerParticipation().RemainingCategories, 8, 9);
    }

    [Fact]
    public void MovieNightsPotAndPacksPutItsOwnCategoriesOnTheBoard()
    {
        using var game = RoomPlay.OnDay(9);
        var stage = StageStore.Get("movie_night")!;
        // The room is opened only when the stage's pack is ready, since its categories are to come
        // up in the match.
        game.Until(() => ThemedEventContentManager.IsContentReady(stage.PackReference));
        game.OpenRoom<EventRoomModal>(stage.Reference);
        game.Tap("Got it");
        Assert.Equal(stage.InitialContentAmount, Held());

        game.Tap("Collect");
        game.WaitFor<CategoryPurchaseModal>();
        game.Tap("Collect");
        game.Until(() => game.Host.CanTap("Buy themed_categories_2"));
        game.Tap("Buy themed_categories_2");
        game.Tap("Buy");
        game.WaitFor("Get more");
        game.Until(() => !game.Host.Shows(nameof(CategoryPurchaseModal)));
        // What the player began with, one free pot and the pack of 2 just bought.
        var held = stage.InitialContentAmount + stage.ContentClaimAmount + 2;
        Assert.Equal(held, Held());

        game.PressPlay();
        game.FinishMatch();
        // Of the two on the board, one in the final is free.
        Assert.InRange(Held(), held - 2, held - 1);

        int Held() => stage.Event!.GetPlayerParticipation().RemainingCategories;
    }

    // Its pack is the small one, of ten categories.
    static Stage Ration(int held)
    {
        // Read before Set puts the new stage under the same reference. Currencies, return rate and
        // assets are taken over from it, so only the rationing differs.
        var free = StageStore.Get(Reference)!;
        var rationed = new Stage
        {
            Reference = Reference,
            Special = true,
            Rtp = free.Rtp,
            CostCurrencyType = free.CostCurrencyType,
            RewardCurrencyType = free.RewardCurrencyType,
            BaseAssetBundleName = free.BaseAssetBundleName,
            MinimumThemedCategories = 2,
            ContentRestricted = true,
            InitialContentAmount = held,
            ContentClaimAmount = 6,
            ContentClaimIntervalMinutes = 60,
        };
        StageStore.Set(rationed);
        return rationed;
    }
}
