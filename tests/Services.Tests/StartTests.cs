using Brindlex.Analytics;

namespace Brindlex.Services.Tests;

/// <summary>The ways of starting that a player on a desktop does not take.</summary>
public sealed class StartTests
{
    [Fact]
    public void FastModeHoldsOnlyForAStartPastTheSplashAndOnlyForThatRun()
    {
        using var game = PlayedGame.Undisturbed(level: 3);
        // The preference alone is not enough: it takes effect with the start in the lobby below,
        // and the later start from the splash ignores it though it is still set.
        Preferences.Set("Debug_FastMode", 1);
        game.FirstScene = SceneName.Lobby;
        game.Restart();
        game.WaitForScene(SceneName.Lobby);
        game.DismissPopUps();
        // Fast mode shortens the fade to .05 and removes the wait for opponents, and a whole match
        // must still be playable that way.
        Assert.Equal((.05f, 0), (FadeScreen.FadeTime, SettingStore.GetFloat("matchmaking_max_time")));
        game.PlayMatch();

        game.FirstScene = SceneName.Splash;
        game.ComeBack();
        Assert.Equal(FadeScreen.DefaultFadeTime, FadeScreen.FadeTime);
    }

    [Fact]
    public void ANewPlayerComesThroughTheSplashWhateverSceneIsAskedFor()
    {
        using var game = new PlayedGame { FirstScene = SceneName.Lobby };
        game.Restart();
        game.WaitFor("Play as guest");
    }

    /// <summary>
    /// With false the device itself refuses. With true it agrees but supplies a token the server
    /// will not accept, so the refusal comes one step later; both must end in the same log entry
    /// and the same buttons.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAppleSignInThatTheDeviceOrTheServerRefusesLeadsBackToTheButtons(bool deviceAgrees)
    {
        using var game = new PlayedGame();
        var logged = new List<string>();
        CallbackManager.RegisterCallback("test", jsonEventAction: record => logged.Add(record.Name));
        game.WaitFor("Play as guest");
        // The provider is static and outlives this game, so it is put back in the finally block
        // even when the test fails.
        var usual = Providers.SignInWithApple;
        Providers.SignInWithApple = new Apple(deviceAgrees);
        try
        {
            var splash = World.Find<SplashView>()!;
            splash.ShowSignInWithAppleButton();
            game.Tap(splash.SignInWithAppleButton);
            game.Until(() => PlayedGame.ModalIsOpen);
        }
        finally
        {
            Providers.SignInWithApple = usual;
        }

        Assert.Single(logged, "siwa_login_fail");
        Assert.False(AuthenticationStore.IsAuthenticated);
        game.DismissPopUps();
        game.SignInAsGuest();
    }

    sealed class Apple(bool agrees) : ISignInWithApple
    {
        public bool IsSupportedByDevice => true;
        public bool LoggedIn => agrees;
        public string UserId => "nova";
        public string UserName => "Nova";
        public string IdToken => "unverifiable";

        /// <summary>
        /// Answers on a later turn of the game loop and not inside LogIn, so callers cannot count
        /// on having the result when LogIn returns.
        /// </summary>
        public void LogIn(Action<bool> onComplete) => World.Post(() => onComplete(agrees));
    }
}
