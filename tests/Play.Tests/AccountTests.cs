using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Server;
using Brindlex.Social;
using Brindlex.Ui;

namespace Brindlex.Play.Tests;

public sealed class AccountTests
{
    [Fact]
    public void ThreeMatchesAndTheMailAreFoundAgainAtTheNextStartAndOnAnotherDevice()
    {
        using var game = new PlayedGame();
        game.SignInAsGuest();
        game.Tap("Play");
        for (var match = 0; match < 3; match++)
        {
            if (match > 0)
                game.EnterMatch();
            new MatchPlay(game, new Contestant(match)).ToTheEnd();
            game.Tap("Home");
            game.WaitForScene("Lobby");
        }
        game.SendGift(25);
        game.SendGift(40);
        MailboxMessageStore.All[0].Open();
        var before = Standing(game);

        Start(game, "device");
        Assert.Equal(before, Standing(game));
        Join(game, "second");
        Assert.Equal(before, Standing(game));
    }

    [Theory]
    [InlineData(0, 7)]
    [InlineData(1, 100)]
    public void AGiftOpenedOnTwoDevicesCountsOnceWhicheverSideIsKept(int side, int earned)
    {
        using var game = PlayedGame.AtHome();
        game.SendGift(25);
        var before = game.User.HardCurrency;
        Join(game, "second");

        game.Server.Faults.Set("", Fault.Gone);
        Assert.Single(MailboxMessageStore.All).Open();
        game.User.GrantHardCurrency(7);
        Start(game, "device", game.Server.Faults.Clear);
        Assert.Single(MailboxMessageStore.All).Open();
        game.User.GrantHardCurrency(100);
        game.Until(() => !RemoteDataStore.Syncing);
        RemoteDataStore.UploadData(force: false, null, 10);
        game.Until(() => !RemoteDataStore.Syncing);

        Start(game, "second");
        game.WaitFor(nameof(GenericConflictModal));
        var choice = World.Find<GenericConflictModal>()!.FindAll<ZButton>()[side];
        game.Tap(choice);
        game.Tap("Confirm");
        game.Until(() => game.Host.CanTap("Profile") && !RemoteDataStore.Conflict);

        foreach (var device in new[] { "second", "device" })
        {
            Start(game, device);
            Assert.Equal(
                (before + 25 + earned, 0, false),
                (game.User.HardCurrency, MailboxMessageStore.Count, RemoteDataStore.Conflict)
            );
        }
    }

    [Fact]
    public void AfterAnOrdinaryQuitTheServersCopyIsKnownForTheDevicesOwn()
    {
        using var game = PlayedGame.AtHome();
        game.User.GrantHardCurrency(7);
        game.Restart();
        var conflicts = 0;
        Core.NetworkManager.AddListener("RemoteDataConflict", Count);
        game.EnterLobby();
        game.Until(() => !RemoteDataStore.Syncing);
        Core.NetworkManager.RemoveListener("RemoteDataConflict", Count);
        Assert.Equal(0, conflicts);

        void Count(Core.NetworkDataEvent _) => conflicts++;
    }

    static void Start(PlayedGame game, string device, Action? whileClosed = null)
    {
        game.Device = device;
        game.Restart(whileClosed);
        game.Tap("Play");
        game.WaitForScene("Lobby");
    }

    /// <summary>Signs in to the running account on a new device, as a provider's credential would.</summary>
    static void Join(PlayedGame game, string device)
    {
        var token = Core.Settings.AuthToken!;
        game.Device = device;
        game.Restart();
        game.SignInAsGuest();
        AuthenticationStore.SignInToOtherAccount(AuthState.CREDENTIAL_TYPE_PLAY_GAMES, "17", "Nova", token);
        BaseController.TransitionToScene("Splash");
        game.Until(() => !game.Host.CanTap("Play"));
        game.Tap("Play");
        game.WaitForScene("Lobby");
    }

    static string Standing(PlayedGame game) =>
        string.Join(
            '\n',
            [
                $"{(game.User.Id, game.User.Level, game.User.CumulativeXp, game.User.SoftCurrency, game.User.HardCurrency)}",
                .. PlayerAchievementStore
                    .AllAchievements.Where(each => each.Completed || each.Progress > 0)
                    .Select(each => $"{(each.Reference, each.Progress, each.Completed, each.Claimed)}")
                    .Order(),
                .. MailboxMessageStore.All.Select(message => message.Guid),
            ]
        );
}
