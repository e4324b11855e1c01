using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Lobby;
using Brindlex.Match;
using Brindlex.RefData;
using Brindlex.Social;
using Brindlex.Ui;

namespace Brindlex.Play.Tests;

public sealed class LobbyTests
{
    static StageCard Card => World.Find<StageListSubView>()!.GetStageInFocus();

    [Fact]
    public void AMatchAtAChosenBetLeadsBackThroughANewStageIntoTheNext()
    {
        using var game = PlayedGame.AtHome(level: 6, user => user.GrantXp(user.XpRemainingToLevel - 1));
        game.Tap("Journey");
        game.Tap("plus");
        PlayCard(game);
        Assert.Equal(
            (1, Parameters.LaunchLocations.Carousel),
            (Vesker.CurrentGameParameters!.BetTier!.TierIndex, Vesker.CurrentGameParameters.LaunchLocation)
        );
        new MatchPlay(game, new Contestant { Knowledge = 1 }) { Impatient = true }.ToTheEnd();
        game.Tap("Home");
        game.WaitForScene("Lobby");

        var opened = game.User.HighestUnlockedStage;
        var before = game.User.SoftCurrency;
        game.WaitFor($"{opened.Name} is open");
        game.Tap("Claim");
        game.Until(() => game.Host.CanTap(Card.PlayButton));
        Assert.Equal(before + opened.GetUnlockRewardAmount(game.User.Level), game.User.SoftCurrency);
        PlayCard(game);
        Assert.Equal(opened, Vesker.CurrentStage);
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Enter)]
    public void TheQuestionWhetherToLeaveGivesTheKeysTheirPlaceBack(Key stay)
    {
        using var game = PlayedGame.Undisturbed(level: 6);
        game.Host.Press(Key.Tab);
        game.Host.Press(Key.Tab);
        var place = Input.Cursor.At;
        Assert.NotNull(place);
        game.Host.Press(Key.Escape);
        game.WaitFor("Keep playing");
        game.Step(1);
        game.Host.Press(stay);
        game.Until(() => !PlayedGame.ModalIsOpen);
        game.Step(1);
        Assert.Equal(place, Input.Cursor.At);
    }

    [Fact]
    public void AWaitingBoxGivesWayToTheNewsOfASignIn()
    {
        using var game = PlayedGame.AtHome(level: 6);
        var lobby = World.Find<LobbyController>()!;
        lobby.Modals.ShowProcessingModal("loading");
        lobby.Modals.CloseProcessingModal();
        lobby.Modals.ShowInformationModal(new() { Description = new("success") });
        game.Tap(TranslationStore.GetTranslation("ok"));
        game.Until(() => lobby.GetNumberOfModalsOnStack() == 0);
    }

    [Fact]
    public void HoldersHandTheirSettingsToWhatTheyMake()
    {
        using var game = PlayedGame.AtHome(level: 6);
        var title = World.Add(new TitleHolderInstantiator(TextType.H2)).Instantiate()!;
        Assert.Equal(TextHelper.GetSize(TextType.H2), title.Find<ZText>()!.TextSize);

        var players = World.Add(new MatchViews.GamePlayersInstantiator(1, 1, playerWidth: 100)).Instantiate()!;
        Assert.Equal(18, players.CrownOffset.Y, .01f);
    }

    [Fact]
    public void TheTabBarGrowsByAnUnsafeStripBelowIt()
    {
        using var game = PlayedGame.AtHome(level: 6);
        SafeAreaHelper.DebugToggleForceDeviceToUseOnlyBottomSafeArea();
        Assert.Equal(World.Find<NavBar>()!.Height + 40, World.Add(new NavBar()).Height);
    }

    [Fact]
    public void AStageThatIsTooDearOrStillLockedSaysSoAndStartsNothing()
    {
        using var game = PlayedGame.AtHome();
        game.User.UseSoftCurrency(game.User.SoftCurrency);
        game.Tap("Journey");
        game.Tap(nameof(StagePlayButton));
        game.WaitFor(nameof(CurrencyWarnModal));
        game.Tap("close");

        game.Tap("up");
        game.Tap("Level 3");
        game.WaitFor("Tulip Fields opens at level 3.");
        Assert.False(LevelManager.Instance.IsTransitioning);
    }

    [Fact]
    public void APlayerWithoutCoinsIsLedToWhereGemsBuySome()
    {
        using var game = PlayedGame.AtHome();
        game.User.UseSoftCurrency(game.User.SoftCurrency);
        game.Tap("Journey");
        game.Tap(nameof(StagePlayButton));
        game.Tap("Get more");
        game.Tap("20");
        game.Tap("Buy");
        game.Tap("Claim");
        game.Tap("Home");
        game.Tap("Journey");
        game.Tap(nameof(StagePlayButton));
        game.WaitForScene("Game");
    }

    [Fact]
    public void ARoomWhoseEventIsOverStartsNothing()
    {
        using var game = PlayedGame.Undisturbed(level: 50);
        var room = StageStore.GetTurboZStage()!;
        World.Find<LobbyController>()!.ViewStage(room, null, Parameters.LaunchLocations.Unspecified);
        game.Step(1);
        Assert.False(PlayedGame.ModalIsOpen);
        Assert.Null(Vesker.CurrentGameParameters);
    }

    [Fact]
    public void TheBackKeyClosesAModalThenTheStagesAndOnlyThenAsksToQuit()
    {
        using var game = PlayedGame.AtHome();
        game.Tap("Journey");
        World.Find<LobbyModals>()!.ShowInformationModal(new());
        foreach (var shown in new[] { "InformationModal", nameof(StageListSubView) })
        {
            game.WaitFor(shown);
            game.Host.Press(Key.Escape);
            game.Until(() => !game.Host.Shows(shown));
            Assert.False(game.Host.Shows("QuitModal"));
        }
        game.Host.Press(Key.Escape);
        game.Tap("Quit");
        Assert.True(game.Host.QuitAsked);
    }

    [Fact]
    public void TheBackKeyLeadsHomeFromTheEvents()
    {
        using var game = PlayedGame.Undisturbed(level: 12);
        game.Tap("Events");
        game.WaitFor(nameof(EventsPanel));
        game.Host.Press(Key.Escape);
        game.WaitFor(nameof(HomePanel));
        Assert.False(game.Host.Shows("QuitModal"));
    }

    [Fact]
    public void TheTipOfTheMoneyPotCountsOnlyOnceThePotHasPaid()
    {
        using var game = PlayedGame.InLobby();
        game.WaitFor(nameof(VeskerModal));
        var before = game.User.SoftCurrency;
        CurrencyPotStore.LastCurrencyClaim = SystemTime.Now.AddHours(1);
        game.Tap("ClaimPot");
        game.Until(() => game.Host.CanTap("Profile"));
        Assert.Equal(before, game.User.SoftCurrency);
        Assert.False(PlayerAchievementStore.HasCompleted(AchievementType.MoneyPotFirstClaim));

        CurrencyPotStore.Refill(full: true);
        BaseController.TransitionToScene("Lobby");
        game.WaitFor(nameof(VeskerModal));
        game.Tap("ClaimPot");
        Assert.Equal(before + CurrencyPotStore.FullPotAmount, game.User.SoftCurrency);
        Assert.True(PlayerAchievementStore.HasCompleted(AchievementType.MoneyPotFirstClaim));
    }

    [Fact]
    public void TheWayToTheJourneyIsLoggedOnceAlsoForWhoIsNotLedThere()
    {
        using var game = PlayedGame.InLobby();
        using var logged = new Logged();
        Flags.Set(Feature.ForceJourneyModeInFTUE, false);
        PlayerAchievementStore.Add(AchievementType.GameTutorialFinished, completed: false);
        game.WaitFor(nameof(VeskerModal));
        game.Tap("ClaimPot");
        game.Until(() => logged.Contains("end_ftue_appear"));
        game.Tap("Journey");
        game.WaitFor(nameof(StageListSubView));
        Assert.Single(logged, "world_tour_play_click");
    }

    [Theory, InlineData(0, 777), InlineData(1, 0)]
    public void AConflictKeepsTheSideThatIsChosen(int side, int gemsKept)
    {
        using var game = PlayedGame.AtHome();
        var uploaded = false;
        RemoteDataStore.UploadData(force: true, _ => uploaded = true, 10);
        game.Until(() => uploaded);
        var online = game.User.HardCurrency;

        // As a device would that has missed another's upload.
        UserDataStore.Set(RemoteDataStore.SyncTokenKey, "older");
        RemoteDataStore.InvalidateLocalInventory();
        game.User.GrantHardCurrency(777);
        RemoteDataStore.UploadData(force: false, null, 10);
        game.WaitFor(nameof(GenericConflictModal));
        var choice = World.Find<GenericConflictModal>()!.FindAll<ZButton>()[side];
        game.Tap(choice);
        game.Tap("Confirm");

        game.Until(() => game.Host.CanTap("Profile") && !RemoteDataStore.Conflict);
        Assert.Equal(online + gemsKept, game.User.HardCurrency);
    }

    [Fact]
    public void AnAvatarOpensItsProfileOrSaysThatThereIsNone()
    {
        using var game = PlayedGame.AtHome();
        game.Until(() => game.Host.CanTap("Profile"));
        PlayerProfileManager.InvokeOnAvatarClickedEvent(game.User.PlayerIdentifier);
        game.WaitFor(nameof(StrangerProfileModal));
        game.Tap("close");

        PlayerProfileManager.InvokeOnAvatarClickedEvent(new PlayerIdentifier(987654, null));
        game.WaitFor(TranslationStore.GetTranslation("stranger.load_error"));
        Assert.Equal(1, World.Find<LobbyController>()!.GetNumberOfModalsOnStack());
    }

    [Fact]
    public void TheHiddenResetTakesQuickTapsAndLeavesANewPlayer()
    {
        using var game = PlayedGame.AtHome(level: 6);
        game.Tap("Profile");
        game.Tap("Settings");
        game.Step(.5);
        var reset = TranslationStore.GetTranslation("settings.reset");
        for (var i = 0; i < 6; i++)
            game.Tap("revealReset");
        game.Step(1);
        game.Tap("revealReset");
        Assert.False(game.Host.Shows(reset));

        for (var i = 0; i < 6; i++)
            game.Tap("revealReset");
        game.Tap(reset);
        game.Tap("Confirm");
        game.Tap("Start again");
        game.WaitForScene("Splash");
        game.SignInAsGuest();
        Assert.Equal(1, game.User.Level);
    }

    [Fact]
    public void TheSwitchesForMusicAndSoundsOutlastARestart()
    {
        using var game = PlayedGame.AtHome();
        game.Tap("Profile");
        game.Tap("Settings");
        game.Step(.5);
        game.Tap("music");
        Assert.Equal((true, false), (Audio.Music.Muted, Audio.Sounds.Muted));
        game.Restart();
        game.Tap("Play");
        game.Tap("Profile");
        game.Tap("Settings");
        game.Step(.5);
        Assert.Equal([false, true], World.Find<SettingsView>()!.FindAll<ZSwitch>().Select(each => each.IsOn));
    }

    static void PlayCard(PlayedGame game)
    {
        game.Tap(Card.PlayButton);
        game.WaitForScene("Game");
    }
}
