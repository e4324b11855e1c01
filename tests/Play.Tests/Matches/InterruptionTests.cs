using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.RefData;
using Brindlex.Shop;

namespace Brindlex.Play.Tests;

/// <summary>Advertisements and the store, in the middle of a match.</summary>
public sealed class InterruptionTests
{
    static GameController Scene => World.Find<GameController>()!;

    [Fact]
    public void OnlyAnAdvertisementWatchedToItsEndMakesTheFinderFree()
    {
        using var game = OnTheBoard();
        game.Tap("WatchAd");
        game.WaitFor(nameof(HouseAdPanel));
        game.Host.Press(Key.Escape);
        game.Tap("WatchAd");
        Assert.False(Scene.Model!.FreeDailyDoubleFinderAvailable);

        game.Tap("Continue");
        Assert.True(Scene.Model.FreeDailyDoubleFinderAvailable);
    }

    [Fact]
    public void TheStoreOpensForWhoIsShortAndSellsOnlyForGems()
    {
        using var game = OnTheBoard();
        game.User.UseHardCurrency(game.User.HardCurrency);
        game.Tap("Finder");
        game.Tap(PurchaseStore.GetAllForItem(Item.HARD_CURRENCY)[0].PriceString());
        game.Tap("OK");
        game.Tap("close");
        game.Until(() => game.Host.CanTap("Finder") && !game.Host.Shows(nameof(ImpulsePurchaseModal)));
        Assert.Equal(0, game.User.HardCurrency);

        var (pack, coins) = (PurchaseStore.GetAllForItem(Item.SOFT_CURRENCY)[0], game.User.SoftCurrency);
        game.User.GrantHardCurrency(pack.Cost);
        Scene.Find<GameModals>()!.BeginImpulsePurchaseFlow(new() { InputItemReference = Item.SOFT_CURRENCY });
        for (var attempt = 0; attempt < 2; attempt++)
        {
            game.Tap(pack.PriceString());
            game.Tap("Buy");
        }
        game.Tap("OK");
        Assert.Equal((0, coins + pack.HighestRewardQuantity), (game.User.HardCurrency, game.User.SoftCurrency));
    }

    [Fact]
    public void AVeteranGetsABreakAfterTheFirstRoundAndAfterTheMatch()
    {
        using var game = PlayedGame.InLobby(level: 45);
        game.User.GrantSoftCurrency(game.User.HighestUnlockedStage.Cost(45, null).Amount);
        game.EnterMatch();
        SettingStore.Set(Feature.Prefix + "increased_interstitial_ads", "1");
        HashSet<string> breaks = [];
        new MatchPlay(game, new Contestant { Knowledge = 1 })
        {
            Meanwhile = scene =>
            {
                if (game.Host.Shows(nameof(HouseAdPanel))) breaks.Add($"{scene.Model!.CurrentRoundType}");
            },
        }.ToTheEnd();
        Assert.Equal(["Brindlex", "FinalBrindlex"], breaks);
    }

    static PlayedGame OnTheBoard()
    {
        var game = PlayedGame.InLobby(level: 8, _ => PlayerAchievementStore.Add("free_daily_double_finder_used", completed: true));
        game.EnterMatch();
        var contestant = new Contestant();
        game.Until(() =>
        {
            if (game.Host.CanTap("Finder")) return true;
            if (contestant.NextTap() is { } control and not CategoryQuestion) game.Host.Tap(control);
            return false;
        });
        return game;
    }
}
