using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Lobby;
using Brindlex.RefData;
using Brindlex.Ui;

namespace Brindlex.Play.Tests;

public sealed class JourneyTests
{
    static PlayedGame AtHome(int level) => PlayedGame.AtHome(level, user => user.GrantSoftCurrency(10_000));

    /// <summary>In the lobby, between two unlocks, with the carousel open on the newest stage.</summary>
    static PlayedGame OnCarousel(int level)
    {
        var game = AtHome(level);
        game.Tap("Journey");
        game.WaitFor(nameof(Carousel));
        game.Until(() => game.Host.CanTap(Focused(game).PlayButton));
        return game;
    }

    [Fact]
    public void SwipesKeysAndTheWheelMoveOneCardAndStopAtTheEnds()
    {
        using var game = OnCarousel(level: 6);
        var carousel = CarouselOf(game);
        (Action Move, string Stage)[] moves =
        [
            (() => game.Host.Drag(carousel, (0, 200), .3), "tulips"),
            (() => game.Host.Drag(carousel, (0, 200), .6), "tulips"),
            (() => game.Host.Press(Key.Down), "home"),
            (() => game.Host.Wheel(carousel, -1), "home"),
            (() => game.Host.Wheel(carousel, 1), "tulips"),
            (() => game.Host.Drag(carousel, (0, -200), .3), "sweets"),
        ];
        foreach (var (move, stage) in moves)
        {
            move();
            game.Step(1);
            Assert.Equal(stage, Focused(game).Reference);
        }

        for (var i = 0; i < 30; i++)
            game.Host.Press(Key.Up);
        game.Step(1);
        Assert.True(Focused(game).IsComingSoonPlaceholder);
        Assert.Equal(["Coming Soon", "Year 3000"], CardsInView(game));
    }

    [Fact]
    public void AFarFocusLeavesNoCardBehind()
    {
        using var game = OnCarousel(level: 14);
        CarouselOf(game).FocusOnStage("tulips", animate: true);
        game.Step(1);
        Assert.Equal(["Sweet Factory", "Tulip Fields", "Home Studio"], CardsInView(game));
    }

    [Fact]
    public void TheChosenBetIsShownAndTakenIntoTheMatch()
    {
        using var game = OnCarousel(level: 6);
        var stage = Focused(game).StageModel!;
        game.Tap("plus");
        game.Until(() => game.Host.CanTap("plus"));
        game.Host.Press(Key.Right);
        game.Until(() => Focused(game).PlayButton.Cost?.Text == $"{stage.BaseCost * 3}");

        game.Host.Press(Key.Enter);
        game.Until(() => game.Scene == "Game");

        Assert.Equal(
            (stage, 2),
            (Vesker.CurrentGameParameters!.Stage, Vesker.CurrentGameParameters.BetTier!.TierIndex)
        );
    }

    [Fact]
    public void AStakeThatThePlayerHasLoweredStaysWhenTheStagesAreRefreshed()
    {
        using var game = OnCarousel(level: 6);
        var stage = Focused(game).StageModel!;
        var bets = new BetScaleHelper(game.User, stage);
        bets.StoreBetTierAsDefault(bets.GetBetTier(2), stage.Reference);
        World.Find<HomePanel>()!.UpdateStageList(CarouselOf(game).AllStages);
        game.Until(() => game.Host.CanTap(Focused(game).PlayButton));
        game.Step(2);
        Assert.Equal($"{stage.BaseCost}", Focused(game).PlayButton.Cost?.Text);
    }

    [Fact]
    public void ANewStageShowsItsFactAndPaysItsRewardOnce()
    {
        using var game = AtHome(level: 5);
        var stage = StageStore.Get("sweets")!;
        var before = game.User.SoftCurrency;
        game.WaitFor($"{stage.Name} is open");
        game.WaitFor($"Did you know? {stage.Fact}");
        game.Host.Press(Key.Escape);
        game.Tap("Claim");
        for (var i = 0; i < 3; i++)
            game.Host.TapAt(Input.PointerPosition);
        game.Until(() => !stage.RecentlyUnlocked && game.Host.CanTap(Focused(game).PlayButton));
        game.Step(3);

        Assert.Equal(before + stage.GetUnlockRewardAmount(5), game.User.SoftCurrency);
        Assert.Equal(game.User.SoftCurrency, TopBarPro.SoftCurrencyShown);
        Assert.True(PlayerAchievementStore.HasCompleted(AchievementType.StageFactSeen(stage)));
        Assert.Equal(stage, Focused(game).StageModel);
    }

    [Fact]
    public void AnUnlockThatWasCutShortLeavesTheStagePlayable()
    {
        using var game = OnCarousel(level: 6);
        Focused(game).StageModel!.RecentlyUnlocked = true;
        BaseController.TransitionToScene(SceneName.Lobby);
        game.Until(() => !LevelManager.Instance.IsTransitioning);
        game.Tap("Journey");
        game.WaitFor(nameof(Carousel));
        game.Until(() => game.Host.CanTap(Focused(game).PlayButton));
    }

    [Fact]
    public void OfTheStagesPassedSinceTheLastVisitTheNewestIsIntroducedAndAllPay()
    {
        using var game = PlayedGame.AtHome(
            level: 2,
            user => user.GrantXp(LevelDataStore.XpForLevel(6) - user.CumulativeXp)
        );
        Stage[] passed = [StageStore.Get("tulips")!, StageStore.Get("sweets")!];
        var expected = game.User.SoftCurrency + passed.Sum(stage => stage.GetUnlockRewardAmount(6));
        game.WaitFor($"{passed[^1].Name} is open");
        game.Tap("Claim");
        game.Until(() => game.Host.CanTap(Focused(game).PlayButton));

        Assert.Equal(("sweets", expected), (Focused(game).Reference, game.User.SoftCurrency));
        Assert.DoesNotContain(StageStore.AllNonSpecial(), stage => stage.RecentlyUnlocked);
    }

    [Fact]
    public void ALockedStageExplainsItselfAndTheKeysRestMeanwhile()
    {
        using var game = OnCarousel(level: 6);
        game.Host.Press(Key.Up);
        game.Tap("Level 7");
        game.WaitFor(nameof(StageLockedModal));
        game.Host.Press(Key.Down);
        game.Tap("OK");
        game.Until(() => !game.Host.Shows(nameof(StageLockedModal)));

        Assert.Equal(("Lobby", "lapland"), (game.Scene, Focused(game).Reference));
    }

    [Fact]
    public void EveryLockedTileSaysWhenItOpens()
    {
        using var game = AtHome(level: 2);
        foreach (var name in (string[])["Events", "Ranks"])
        {
            game.Tap(name);
            game.WaitFor(nameof(FeatureLockModal));
            game.Tap("OK");
            game.Until(() => game.Host.CanTap("Journey"));
        }
    }

    static Carousel CarouselOf(PlayedGame game) => (Carousel)game.Host.FindAll(nameof(Carousel))[0];

    static StageCard Focused(PlayedGame game) => CarouselOf(game).StageInFocus;

    static IEnumerable<string> CardsInView(PlayedGame game) =>
        CarouselOf(game).Children.Where(card => card.Active).Select(card => card.Name);
}
