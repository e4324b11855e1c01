/*
 * Damages, deletes or swaps the saved data of the device, the server or both, and checks what the
 * player still has afterwards. Most of the tests note the player's state, do the harm in the
 * action given to Restart, go back into the game through the dialogs that follow, and compare.
 * Progress supplies the comparison where identity, level, experience and both currencies all
 * matter. Errors that a test provokes on purpose are announced through ExpectedError before the
 * restart.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Server;
using Brindlex.Social;
using Brindlex.Ui;

namespace Brindlex.Play.Tests;

public sealed class LostDataTests
{
    /// <summary>
    /// Text that is no database is reported to the player as damage, while an empty file is not;
    /// the server's copy comes back in both cases.
    /// </summary>
    [Theory]
    [InlineData("no database at all", true)]
    [InlineData("", false)]
    public void APlayerWhoseFileIsLostGetsTheServersCopyBackEvenIfItIsOutOfReachAtFirst(string file, bool told)
    {
        using var game = PlayedGame.InLobby(level: 4, user => user.GrantHardCurrency(77));
        var before = (game.User.Id, game.User.Level, game.User.HardCurrency);
        game.ExpectedError = "DatabaseDamaged";
        // File and server fail in the same restart, so this first start has neither a local copy
        // nor a remote one to go by.
        game.Restart(() =>
        {
            File.WriteAllText(Database.DBPath, file);
            game.Server.Faults.Set("", Fault.Gone);
        });
        game.WaitFor("Try again");
        game.Tap("OK");
        // Shows looks at the screen as it is now. The step gives the message time to appear,
        // without which the case that expects none would prove little.
        game.Step(1);
        Assert.Equal(told, game.Host.Shows("Your saved game was damaged"));

        // The local file is not repaired; only the server is reachable again, so what returns must
        // come from there.
        game.Restart(game.Server.Faults.Clear);
        game.Tap("Play");
        game.WaitForScene("Lobby");
        Assert.Equal(before, (game.User.Id, game.User.Level, game.User.HardCurrency));
        Assert.Equal((true, false), (AuthenticationStore.AuthenticatedAsGuest, RemoteDataStore.Conflict));
    }

    [Fact]
    public void AGameWhoseServerLostItsRecordsMovesWholeIntoTheNewOnes()
    {
        using var game = ClubPlay.Start();
        game.TakeTheOfferedSeat();
        game.JoinGreenRoom();
        game.SendGift(25);
        game.PlayMatch();
        // Taken after the gift and the match, so their effect on coins and experience is part of
        // what has to survive.
        var before = Progress(game);

        game.Restart(() => game.RestartServer("server.sqlite", "no database at all"));
        game.WaitFor("The server has forgotten you");
        game.Tap("OK");
        game.EnterLobby();
        Assert.Equal(before, Progress(game));
        game.TakeTheOfferedSeat();
        game.JoinGreenRoom();

        // The new server has it all too, and its gifts arrive.
        game.ComeBack(after: TimeSpan.FromMinutes(1));
        // With the device's own database gone, equal progress can come only from the new server,
        // which shows that the records had been sent there.
        game.Restart(() => File.Delete(Database.DBPath));
        game.EnterLobby();
        Assert.Equal(before, Progress(game));
        game.SendGift(25);
    }

    [Fact]
    public void AnotherServerIsRefusedAndTheGameIsWholeOnItsOwn()
    {
        using var game = PlayedGame.InLobby(level: 4, user => user.GrantHardCurrency(77));
        var before = Progress(game);
        game.Restart(() =>
        {
            // The game is pointed at another address as well as other records. It is expected to
            // offer only a way out, not to adopt that server.
            game.RestartServer("other.sqlite");
            game.ChosenServer = "http://127.0.0.1:8400/";
        });
        game.Tap("Close");
        Assert.True(game.Host.QuitAsked);

        game.Restart(() =>
        {
            // Back to the first records and the default address; equal progress shows that the
            // refused visit left no trace.
            game.RestartServer("server.sqlite");
            game.ChosenServer = null;
        });
        game.EnterLobby();
        Assert.Equal(before, Progress(game));
    }

    /// <summary>
    /// Each file is tried both missing and unreadable; null content means that it stays deleted.
    /// </summary>
    [Theory]
    [InlineData("preferences.json", "{")]
    [InlineData("preferences.json", null)]
    [InlineData("device-key", null)]
    [InlineData("device-key", "half a key")]
    public void WithoutItsTokenADeviceIsStillTheSamePlayers(string file, string? content)
    {
        using var game = PlayedGame.InLobby(level: 4, user => user.GrantHardCurrency(77));
        var before = Progress(game);
        game.Restart(() =>
        {
            File.Delete(DataFolder.File(file));
            // The older copy goes too, so no intact preferences are left beside the damaged ones.
            File.Delete(DataFolder.File("preferences.json.old"));
            if (content != null)
                File.WriteAllText(DataFolder.File(file), content);
        });
        game.EnterLobby();
        Assert.Equal(before, Progress(game));
        Assert.False(RemoteDataStore.Conflict);
    }

    [Fact]
    public void AMemberOfTheGreenRoomKeepsTheGameWhenPreferencesOrServerAreLost()
    {
        using var game = new PlayedGame();
        game.Tap("The Green Room");
        game.WaitFor<GreenRoomSheet>().Find<TextField>()!.Text = "Nova";
        game.Tap("Join");
        game.Tap("Done");
        // The stores must be loaded before the user's id is read, and a button that can be tapped
        // does not show that by itself.
        game.Until(() => Vesker.StoresLoaded && game.Host.CanTap("Play"));
        var id = game.User.Id;
        // An ordinary restart comes first, so a failure after the next one points to the broken
        // preferences and not to restarting as such.
        game.Restart();
        game.Until(() => Vesker.StoresLoaded && game.Host.CanTap("Play"));
        game.Restart(() => File.WriteAllText(DataFolder.File("preferences.json"), "{"));
        game.Until(() => Vesker.StoresLoaded && game.Host.CanTap("Play"));
        Assert.Equal((id, "Nova"), (game.User.Id, game.User.Name));

        // A new server does not know the Green Room's pass either.
        game.User.GrantHardCurrency(77);
        // Read after the grant, so the comparison holds whatever the balance was before the 77
        // were added.
        var gems = game.User.HardCurrency;
        game.Restart(() => game.RestartServer("other.sqlite"));
        game.WaitFor("The server has forgotten you");
        game.Tap("OK");
        game.Tap("Play");
        game.WaitForScene("Game");
        Assert.Equal(gems, game.User.HardCurrency);
    }

    [Fact]
    public void WithTheDataLostOnBothSidesANewGameBegins()
    {
        using var game = PlayedGame.InLobby(level: 4);
        game.ExpectedError = "DatabaseDamaged";
        // Both copies are ruined in one restart. If either were left whole, the player could be
        // restored from it, as the other tests show.
        game.Restart(() =>
        {
            File.WriteAllText(Database.DBPath, "no database at all");
            game.RestartServer("server.sqlite", "no database at all");
        });
        game.WaitFor("Your saved game is lost");
        game.Tap("OK");
        game.SignInAsGuest();
        game.Tap("Play");
        game.WaitForScene("Game");
        // The lost player was at level 4, so level 1 shows that nothing of the old game was
        // carried over.
        Assert.Equal(1, game.User.Level);
    }

    [Fact]
    public void AGameKilledDuringTheFirstSignInKeepsTheAccount()
    {
        using var game = new PlayedGame();
        game.Tap("Play as guest");
        game.Until(() => game.Host.CanTap("Cancel"));
        game.Tap("Play as guest");
        game.Until(() => AuthenticationStore.IsAuthenticated);
        // Noted as soon as the sign-in counts as done, and the crash follows at once, so the
        // account has to be on the device already by then.
        var id = UserDataStore.GetInt("user_id");
        game.Restart(crash: true);
        game.Tap("Play");
        game.WaitForScene("Game");
        Assert.Equal(id, game.User.Id);
    }

    /// <summary>
    /// Tuples compare by value, so one Assert.Equal covers all five figures. A figure added here is
    /// checked by every test that uses it.
    /// </summary>
    static (int, int, long, long, long) Progress(PlayedGame game) =>
        (game.User.Id, game.User.Level, game.User.CumulativeXp, game.User.SoftCurrency, game.User.HardCurrency);
}
