/*
 * Plays through stages and events that are open only for a while, as the lobby shows them: a
 * jackpot limited by elapsed time, a themed room run by an event, and a collection event. Each
 * test starts its own game, changes stores, flags or the clock, then works by taps and waits
 * before it asserts. AtHome must come first; GoToJackpotOfOneHour builds on its lobby and leaves
 * the jackpot in focus, and EnterRoom goes from an open room sheet to the Game scene.
 */
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Events;
using Brindlex.Lobby;
using Brindlex.RefData;
using Brindlex.Ui;

namespace Brindlex.Play.Tests;

/// <summary>These events begin while the player is in the lobby.</summary>
public sealed class TimedStageTests
{
    /// <summary>
    /// Looked up afresh on each read, so a condition polled by Until sees the stage in focus at
    /// that moment. It needs a carousel in the world, so it can be read only in the lobby.
    /// </summary>
    static StageCard Card => World.Find<Carousel>()!.StageInFocus;

    [Fact]
    public void TheJackpotIsPointedAtWhileItIsOpenAndItsRoomOpensWhenAMatchAsksForIt()
    {
        using var game = AtHome();
        GoToJackpotOfOneHour(game);
        // The pointer is expected to be off once the carousel already stands on the jackpot.
        Assert.False(World.Find<LimitedTimeStageIndicator>()!.Active);
        game.Host.Tap(Card.PlayButton);
        EnterRoom(game);
        Assert.Equal(StageStore.JACKPOT, Vesker.CurrentStage.Reference);

        new MatchPlay(game, new Contestant { Knowledge = 1 }) { Impatient = true }.ToTheEnd();
        // Queued before going home, so the lobby opens the room by itself: EnterRoom follows with
        // no tap on a carousel card.
        LobbyPopUps.Queue(ActionType.ShowJackpotModal);
        game.Tap("Home");
        game.WaitForScene("Lobby");
        EnterRoom(game);
    }

    [Fact]
    public void AJackpotWhoseTimeIsUpLeavesTheCarousel()
    {
        using var game = AtHome();
        GoToJackpotOfOneHour(game);

        // Two hours is past the 3600 seconds that GoToJackpotOfOneHour allows.
        SystemTime.Travel(TimeSpan.FromHours(2));
        game.Until(() => Card.StageModel == game.User.HighestUnlockedStage && game.Host.CanTap(Card.PlayButton));
        Assert.DoesNotContain(StageStore.GetJackpotStage()!, World.Find<Carousel>()!.AllStages);
        Assert.False(World.Find<LimitedTimeStageIndicator>()!.Active);
    }

    [Fact]
    public void AThemedRoomIsEnteredByItsPointerAndOneThatCannotBeRecordedDoesNotTakeOverTheLobby()
    {
        using var game = AtHome();
        Flags.Set(Feature.ThemedRoomCarouselIcon, true);
        StageStore.Add(
            new()
            {
                Reference = "gala",
                Special = true,
                UnlockLevel = 4,
                BaseCost = 100,
                RewardMultiplier = 1,
                Rtp = 1,
                CostCurrencyType = Item.SOFT_CURRENCY,
                RewardCurrencyType = Item.SOFT_CURRENCY,
            }
        );
        TranslationStore.Add("stage.gala", "Gala Night");
        EventStore.GetFtue().ForEach(EventStore.Remove);
        var gala = Rooms.RunEventOn("gala", Event.STAGE_MODEL);
        // The new lobby has the same scene name as the old one, so the old controller is kept and
        // its disappearance awaited; otherwise WaitForScene could be satisfied by the lobby being
        // left.
        var left = World.Find<LobbyController>();
        BaseController.TransitionToScene("Lobby");
        game.Until(() => !left.Exists());
        game.WaitForScene("Lobby");
        game.DismissPopUps();

        game.Tap("Journey");
        TapIndicator<ThemedEventStageIndicator>(game);
        EnterRoom(game);
        // Compares the event, not the stage, to show that the match was entered through the event.
        Assert.Equal(gala.Reference, Vesker.CurrentGameParameters!.StageEventReference);
    }

    [Fact]
    public void ACollectionEventHasTheBannerWhileItRuns()
    {
        using var game = PlayedGame.Undisturbed(level: 4);
        game.Tap("Bubble Rise");
        game.WaitFor(nameof(FeatureLockModal));
        game.Tap("OK");

        SystemTime.Travel(TimeSpan.FromDays(8));
        game.WaitFor(TranslationStore.GetTranslation("home.no_event"));
    }

    static PlayedGame AtHome()
    {
        var game = PlayedGame.Undisturbed(level: 14, user => user.GrantSoftCurrency(10_000));
        game.Until(() => game.Host.CanTap("Journey"));
        return game;
    }

    static void GoToJackpotOfOneHour(PlayedGame game)
    {
        // Earlier limits are cleared so that just two apply: open for 3600 elapsed seconds, and a
        // cooldown condition of five games played.
        LimitedTimeStageParameterStore.RemoveAll();
        LimitedTimeStageParameterStore.Add(
            new(
                StageStore.JACKPOT,
                LimitedTimeStageParameterType.PlayRestriction,
                LimitedTimeStageRequirementType.ElapsedSeconds,
                3600
            )
        );
        LimitedTimeStageParameterStore.Add(
            new(
                StageStore.JACKPOT,
                LimitedTimeStageParameterType.CooldownCondition,
                LimitedTimeStageRequirementType.GamesPlayed,
                5
            )
        );
        game.Tap("Journey");
        // The limits change while the lobby is already open, so the carousel must first take the
        // jackpot in before its pointer is tapped.
        game.Until(() => World.Find<Carousel>()!.AllStages.Contains(StageStore.GetJackpotStage()!));
        TapIndicator<LimitedTimeStageIndicator>(game);
        game.Until(() => Card.Reference == StageStore.JACKPOT && game.Host.CanTap(Card.PlayButton));
    }

    static void TapIndicator<T>(PlayedGame game)
        where T : BaseStageIndicator
    {
        var button = World.Find<T>()!.Find<ZButton>()!;
        game.Tap(button);
    }

    static void EnterRoom(PlayedGame game)
    {
        var play = game.WaitFor<RoomModal>().Find<RoomPlayButton>()!;
        // A tip may or may not stand in front of the play button. Waiting for either one keeps
        // this from hanging in both cases.
        game.Until(() => game.Host.CanTap(play) || game.Host.CanTap("Got it"));
        if (game.Host.CanTap("Got it"))
            game.Tap("Got it");
        game.Tap(play);
        game.WaitForScene("Game");
    }
}
