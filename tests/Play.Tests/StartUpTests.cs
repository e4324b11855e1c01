/*
 * Walks the ways through the splash: guest sign-in, a server that fails, resets, the support form,
 * the help pages and the demanded update. Each test owns a PlayedGame with a server of its own and
 * drives it by names and texts on the screen. A tap waits for its target in the game's time, and
 * each step also fails the test if the game has logged an error. Server trouble is staged through
 * Server.Faults, for one request by name or with an empty name for the server at large.
 */
using System.Net.Http.Json;
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Server;
using Brindlex.Social;

namespace Brindlex.Play.Tests;

public sealed class StartUpTests
{
    const string NoConnection = "No connection",
        Offline = "No connection, but the show goes on. Your game is saved on this device.";

    [Fact]
    public void ANewPlayerIsLedToTheTutorialAtEveryStartUntilItIsDone()
    {
        using var game = new PlayedGame();
        game.Tap("Play as guest");
        game.Tap("Cancel");
        Assert.False(AuthenticationStore.IsAuthenticated);
        game.SignInAsGuest();
        var id = game.User.Id;
        game.Tap("Play");
        game.WaitForScene("Game");

        // The match is left unplayed, so the second start must lead to the same scene again, with
        // the same user and no new sign-in.
        game.Restart();
        game.Tap("Play");
        game.WaitForScene("Game");
        Assert.Equal(id, game.User.Id);
    }

    [Theory]
    [InlineData(Fault.None)]
    [InlineData(Fault.Gone)]
    [InlineData(Fault.Silent)]
    public void AReturningPlayerGetsInWithAllTheirDataAndIsToldIfThereIsNoConnection(Fault fault)
    {
        using var game = PlayedGame.InLobby(level: 4, user => user.GrantHardCurrency(77));
        var before = (game.User.Id, game.User.Level, game.User.HardCurrency);
        game.Restart(() =>
        {
            // Set while the program is closed, so that the new start meets the fault from its
            // first request.
            game.Server.Faults.Set("", fault);
            // The game's time stands still while an answer is owed. A silent server never answers,
            // so the waiting must be off or the game's own time-out would never come.
            game.WaitsForServer = fault != Fault.Silent;
        });
        game.Tap("Play");
        var told = false;
        game.Until(() =>
        {
            // The notice may be gone by the time the lobby is there, so it is looked for before
            // each frame and remembered.
            told |= game.Host.Shows(Offline);
            return game.Scene == "Lobby";
        });
        // Compares both ways: the notice must have been shown with a fault, and must not have been
        // shown without one.
        Assert.Equal((before, fault != Fault.None), ((game.User.Id, game.User.Level, game.User.HardCurrency), told));
    }

    [Fact]
    public void LeavingTheGreenRoomsSheetLeavesTheChoice()
    {
        using var game = new PlayedGame();
        game.Tap("The Green Room");
        game.Tap("close");
        game.WaitFor("Signing in with the Green Room was cancelled.");
        game.Tap("OK");
        game.SignInAsGuest();
    }

    [Fact]
    public void ClearingTheDataStartsOverAsSomebodyElse()
    {
        using var game = new PlayedGame();
        game.SignInAsGuest();
        var id = game.User.Id;
        game.User.GrantHardCurrency(1000);
        foreach (var button in new[] { "Help", "Clear data", "Confirm" })
            game.Tap(button);
        game.Tap("Start again");
        game.SignInAsGuest();
        // A higher id marks the new account. Its currency must end up between 1 and 999: above
        // zero once the account has its opening sum, and below 1000 because the grant belonged to
        // the old player.
        game.Until(() => game.User.Id > id && game.User.HardCurrency > 0);
        Assert.True(game.User.HardCurrency < 1000);
    }

    [Fact]
    public void AResetFromTheLobbyWipesNothingUntilTheServerHasLetGoOfTheAccount()
    {
        using var game = PlayedGame.InLobby();
        var id = game.User.Id;
        var modals = World.Find<ModalHost>()!;
        foreach (var fault in new[] { Fault.Gone, Fault.None })
        {
            // This matters in the second pass, where it shows that the refused reset of the first
            // pass left the account in place.
            Assert.Equal(id, game.User.Id);
            game.Server.Faults.Set("unlink_all_credentials", fault);
            modals.ShowModalFlowForResetUserDataAndUnlinkCredentials(() => BaseController.TransitionToScene("Splash"));
            game.Tap("Confirm");
            if (fault == Fault.Gone)
                game.WaitFor("Your data could not be cleared, so nothing has changed. Try again later.");
        }
        game.Tap("Start again");
        game.SignInAsGuest();
        game.Until(() => game.User.Id > id);
    }

    [Fact]
    public void HelpLiesAboveAnyBoxAlsoOnceItHasBeenClosedWithEscape()
    {
        using var game = new PlayedGame();
        game.Tap("Help");
        game.WaitFor(nameof(CustomerSupportModal));
        // Help is opened and closed once before the sign-in box appears, so the later taps show
        // that its second opening still comes out above a box that is already there.
        game.Host.Press(Key.Escape);
        game.Tap("Play as guest");
        game.WaitFor("Cancel");
        game.Tap("Help");
        game.Tap("Contact us");
    }

    [Fact]
    public void TheSupportFormKeepsItsWordsUntilTheyAreSent()
    {
        using var game = new PlayedGame();
        foreach (var button in new[] { "Help", "Contact us", "My account", "Feedback", "message" })
            game.Tap(button);
        game.Host.Type("A fine show.");
        game.Tap("email");
        game.Host.Type("nova@example");
        // An address without an ending, as in "nova@example", must keep the button shut; the
        // ".com" typed next completes it.
        Assert.False(game.Host.CanTap("Send"));
        game.Host.Type(".com");

        // The first sending fails on purpose. Nothing is typed again before the second, so that
        // one can only succeed if the form has kept its words.
        game.Server.Faults.Set("opencase", Fault.Gone);
        game.Tap("Send");
        game.WaitFor("Not sent");
        game.Tap("OK");
        game.Server.Faults.Clear();
        game.Tap("Send");
        game.WaitFor("Message saved");
        game.Tap("OK");
        game.Until(() => game.Host.CanTap("Play as guest"));
    }

    [Fact]
    public void AnAccountTakenOverByAnotherDeviceCanBeStartedAgainHere()
    {
        using var game = PlayedGame.InLobby();
        SignInElsewhere(game);
        // Makes the game ask the server now, which is how it learns that the account has been
        // taken over.
        CommandStore.GetCommands();
        game.Tap("Start again");
        game.WaitForScene("Splash");
        game.Tap("Play");
        game.WaitForScene("Lobby");
    }

    /// <summary>With the account's own credential, as another device of the player's.</summary>
    static void SignInElsewhere(PlayedGame game)
    {
        using var device = new HttpClient();
        // Read from the running game's own data, so that the request names the existing account
        // and does not make a new one.
        var guest = UserDataStore.GetString(AuthState.CREDENTIAL_TYPE_UNIQUE_IDENTIFIER + "_id");
        using var reply = device
            .PostAsJsonAsync(
                game.Server.Url + "/api/create_account",
                new { CredentialType = AuthState.CREDENTIAL_TYPE_UNIQUE_IDENTIFIER, CredentialIdentifier = guest }
            )
            .Result;
        Assert.True(reply.IsSuccessStatusCode);
    }

    [Fact]
    public void TheHelpLinkLeadsToAPageOfTheGamesServer()
    {
        using var game = PlayedGame.InLobby();
        MasterController.ShowHelpFAQs();
        Assert.Contains("Opening round", OpenedPage(game));
    }

    [Theory]
    [InlineData("Nothing leaves this machine", "Privacy policy")]
    [InlineData("No money is real", "Terms of use")]
    [InlineData("Opening round", "Help", "How to play")]
    public void ThePagesCanBeReadBeforeSigningIn(string words, params string[] buttons)
    {
        using var game = new PlayedGame();
        foreach (var button in buttons)
            game.Tap(button);
        Assert.Contains(words, OpenedPage(game));
    }

    static string OpenedPage(PlayedGame game)
    {
        using var browser = new HttpClient();
        // Assert.Single returns the only link and fails if none or several were opened. Fetching
        // it shows that the address leads to a real page.
        using var page = browser.Send(new(HttpMethod.Get, Assert.Single(game.Host.OpenedLinks)));
        return new StreamReader(page.Content.ReadAsStream()).ReadToEnd();
    }

    [Fact]
    public void AFirstStartWithoutServerCanBeTriedAgain()
    {
        using var game = new PlayedGame();
        game.Server.Faults.Set("", Fault.Gone);
        game.Tap("Play as guest");
        game.Tap("Play as guest");
        game.WaitFor(NoConnection);
        game.Host.Press(Key.Escape);

        // The account can now be made, but the other requests still fail. The game must offer
        // another try from this halfway state too.
        game.Server.Faults.Set("create_account", Fault.None);
        game.Tap("Play as guest");
        game.Tap("Play as guest");
        game.WaitFor(NoConnection);
        game.Tap("OK");
        game.Tap("Try again");
        game.Tap("OK");

        game.Server.Faults.Clear();
        // With the server back, this one tap finishes the sign-in and goes on to the tutorial,
        // without a tap on "Play".
        game.Tap("Try again");
        game.WaitForScene("Game");
        Assert.True(game.User.SoftCurrency > 0);
    }

    [Fact]
    public void AServerThatDemandsANewerVersionLeadsToTheUpdateAndNowhereElse()
    {
        using var game = new PlayedGame(demandedVersion: "99.0");
        game.SignInAsGuest();
        game.Tap("Play");
        game.Tap("Get the update");
        Assert.Equal([$"{game.Server.Url}/download"], game.Host.OpenedLinks);
        // Escape must not open a way past the demand: the scene stays and the game asks to quit.
        game.Host.Press(Key.Escape);
        Assert.Equal(("ForceUpdate", true), (game.Scene, game.Host.QuitAsked));
    }
}
