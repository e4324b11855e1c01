/*
 * Follows a player's identity through joining the Green Room, signing in elsewhere, linking
 * another provider and removing personal data. Standing records id, level and both currencies
 * before a step, and comparing it afterwards shows whose game the device now holds. Letters in the
 * mailbox show whether a reward was given, and given once. Restart, ComeBack and SwitchTo put the
 * same server behind a new start or another device, so what survives must come from the server or
 * from that device's storage.
 */
namespace Brindlex.People.Tests;

public sealed class GreenRoomTests
{
    [Fact]
    public void AGuestJoinsKeepsEverythingAndIsTheSamePlayerOnAnotherDevice()
    {
        using var game = PlayedGame.Undisturbed(level: 4, NeverConnected);
        var before = Standing(game);
        Assert.Single(Letters(MailboxMessage.MessageTypes.PromptForFbConnect));
        game.Clock.Now += TimeSpan.FromMinutes(1);
        // The markup in the name is deliberate: it must come back as plain characters on the
        // second device.
        var pass = game.JoinGreenRoom("<b>Nova</b>");
        Assert.Equal(before, Standing(game));
        // File writes are queued, so without the flush the check below could read old preferences
        // and miss a secret.
        QueuedFiles.Flush();
        var preferences = File.ReadAllText(DataFolder.File("preferences.json"));
        Assert.All(
            [pass, GreenRoomAdmission.Kept!.Token, Core.Settings.AuthToken!],
            secret => Assert.DoesNotContain(secret, preferences)
        );
        // Joining swaps the letter that asks for a connection for the one that rewards it.
        Assert.Empty(Letters(MailboxMessage.MessageTypes.PromptForFbConnect));
        Assert.Single(Letters(MailboxMessage.MessageTypes.FbConnectReward));

        // The device is changed before the restart, so the game starts with that device's storage
        // and knows no pass.
        game.Device = "second";
        game.Restart();
        game.Tap("The Green Room");
        TypePass(game, "one two three four");
        game.WaitFor("No such pass. Check the words.");
        // The whole pass goes into the first word's field at once, as a paste would put it there.
        World.Find<GreenRoomSheet>()!.FindAll<TextField>().Single(word => word.Name == "word1").Text = pass;
        game.Tap("Sign in");
        game.EnterLobby();

        // The avatar shows that the member's profile has arrived; comparing earlier could still
        // see the new device's own guest.
        game.Until(() => game.User.Avatar == "woman");
        Assert.Equal((before, "<b>Nova</b>"), (Standing(game), game.User.Name));
        Assert.Single(Letters(MailboxMessage.MessageTypes.FbConnectReward));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WithProgressOnBothDevicesEitherSideCanBeKept(int side)
    {
        using var game = PlayedGame.Undisturbed(level: 4, NeverConnected);
        var pass = game.JoinGreenRoom();
        // The reward is opened before the standing is taken, so its contents are part of what is
        // compared later.
        Assert.Single(Letters(MailboxMessage.MessageTypes.FbConnectReward)).Open();
        var first = Standing(game);
        game.SwitchTo("second", level: 3);
        game.DismissPopUps();
        var second = Standing(game);

        game.OpenGreenRoom();
        TypePass(game, pass);
        // Button 0 keeps the game on this device and ties the pass to it. Button 1 takes the
        // member's game instead, which makes the game start over from the splash scene.
        game.Tap(game.WaitFor<GenericConflictModal>().FindAll<ZButton>()[side]);
        game.Tap("Confirm");
        if (side == 0)
            game.WaitFor("This sign-in now opens this game.");
        else
            game.WaitForScene("Splash");
        game.ComeBack();

        game.Until(() => game.User.Name == "Nova");
        Assert.Equal(side == 0 ? second : first, Standing(game));
        Assert.Empty(Letters(MailboxMessage.MessageTypes.FbConnectReward));
        game.SwitchTo(PlayedGame.FirstDevice);
        // If the second device's game was kept, the pass no longer belongs to the first device,
        // which is signed out. Its own progress stays as it was either way.
        game.Until(() => AuthenticationStore.AuthenticatedWithFacebook == (side == 1));
        Assert.Equal(first, Standing(game));
    }

    [Fact]
    public void AnInvitedResidentJoinsAndTheRewardComesOnce()
    {
        using var game = PlayedGame.Undisturbed(level: 4);
        game.JoinGreenRoom();
        game.Tap("SocialChallenges");
        game.DismissPopUps();
        game.Tap("Invite");
        game.WaitFor("Invitation sent");

        // A year on, the network's token has run out too.
        foreach (var days in new[] { 1, 365 })
        {
            game.ComeBack(after: TimeSpan.FromDays(days));
            game.Until(() => !ChallengeStore.Unauthorized() && FriendTracker.FriendsJoinedSincePlayerJoinedCount == 1);
            game.DismissPopUps();
            // The first visit brings one letter and the visit a year later none. The points must
            // stay at 5 after both, so a second payment would show.
            Assert.Equal(days == 1 ? 1 : 0, Letters(MailboxMessage.MessageTypes.FriendInviteReward).Count);
            Letters(MailboxMessage.MessageTypes.FriendInviteReward).ForEach(letter => letter.Open());
            Assert.Equal(5, UserDataStore.GetFloat("social_points"));
        }
    }

    [Fact]
    public void AnotherProviderLinksAndUnlinksAndItsPhotographIsShownAndReleased()
    {
        using var game = PlayedGame.Undisturbed(server: options =>
            options with
            {
                OtherProviders = StandInPlatform.Vouch,
            }
        );
        // Declared after the game because it needs the host for its screenshot. It is also
        // disposed of first, which puts the former platform back while the game still runs.
        using var platform = new StandInPlatform(game);
        OpenSettings(game);
        game.Tap("gamePlatform");
        game.Tap("OK");
        game.Until(() =>
            game.User.Name == platform.UserName && World.Find<HomePanelAvatar>()!.Find<Portrait>()!.Photo != null
        );
        var photo = World.Find<HomePanelAvatar>()!.Find<Portrait>()!.Photo!;
        // While this provider is the only sign-in, settings do not offer it for unlinking. Joining
        // the Green Room adds another, and the entry can then be tapped to unlink.
        Assert.False(game.Host.Shows("gamePlatform"));

        game.DismissPopUps();
        game.JoinGreenRoom();
        OpenSettings(game);
        game.Tap("gamePlatform");
        game.WaitFor("You can sign in again at any time.");
        Assert.False(AuthenticationStore.AuthenticatedWithGooglePlayGames);
        game.DismissPopUps();
        game.EnterMatch();
        // Leaving the lobby for a match must release the picture loaded for the avatar.
        Assert.False(Pictures.Exists(photo));
    }

    [Fact]
    public void RemovingPersonalDataLeavesAGuestAndAPassThatOpensNothing()
    {
        using var game = PlayedGame.Undisturbed(level: 4);
        var pass = game.JoinGreenRoom();
        var before = Standing(game);
        OpenSettings(game);
        game.Tap("Remove personal data");
        game.Tap("OK");
        game.Until(() => AuthenticationStore.AuthenticatedAsGuestOnly);
        game.ComeBack();
        game.DismissPopUps();
        // Removal takes the name but not the game: id, level and currencies are unchanged.
        Assert.Equal((before, $"Guest{game.User.Id}"), (Standing(game), game.User.Name));

        game.OpenGreenRoom();
        TypePass(game, pass);
        game.WaitFor("No such pass. Check the words.");
    }

    [Fact]
    public void ADeviceThatMissedTheRemovalOfItsMemberDropsItsPassAndCanFinishTheRemoval()
    {
        using var game = PlayedGame.Undisturbed(level: 4);
        game.JoinGreenRoom();
        OpenSettings(game);
        // The server carries out the removal, but the device sees only a connection error and
        // still holds the pass of a member who is gone.
        game.Server.Faults.Set("pii_opt_out", Server.Fault.ReplyLost);
        game.Tap("Remove personal data");
        game.Tap("OK");
        game.WaitFor<ConnectionErrorModal>();

        game.Server.Faults.Clear();
        game.ComeBack();
        // The next visit finds that the pass opens nothing and drops it. Removal must then work a
        // second time, although the server has already done it.
        game.Until(() => GreenRoomAdmission.Kept == null);
        game.DismissPopUps();
        OpenSettings(game);
        game.Tap("Remove personal data");
        game.Tap("OK");
        game.Until(() => AuthenticationStore.AuthenticatedAsGuestOnly);
    }

    [Fact]
    public void AMemberWhoIsLoggedOutHereStartsUndisturbedAndSignsInWhereFriendsAreNeeded()
    {
        using var game = PlayedGame.Undisturbed(level: 4);
        var pass = game.JoinGreenRoom();
        // Ends only the provider's sign-in on this device, so the game starts normally and asks
        // again where friends are needed.
        Providers.Facebook.LogOut();
        game.ComeBack();
        game.DismissPopUps();
        game.Tap("SocialChallenges");
        game.Tap("Sign in");
        game.Host.Type(pass);
        game.Tap("Sign in");
        game.DismissPopUps();
        game.Tap("Play");
        game.WaitFor<FriendPickerModal>();
    }

    /// <summary>
    /// Passed as preparation where a test needs the first connection, and its reward, still to
    /// come.
    /// </summary>
    static void NeverConnected(User user) => UserDataStore.Set("auth.fb_connected_in_lifetime", false);

    static List<MailboxMessage> Letters(MailboxMessage.MessageTypes type) =>
        MailboxMessageStore.AllMessagesOfType(type);

    /// <summary>
    /// A tuple compares by value, so two standings are equal only if all four numbers are.
    /// </summary>
    static (int, int, long, long) Standing(PlayedGame game) =>
        (game.User.Id, game.User.Level, game.User.SoftCurrency, game.User.HardCurrency);

    static void OpenSettings(PlayedGame game)
    {
        game.Tap("Profile");
        game.Tap("Settings");
        game.Step(.5);
    }

    static void TypePass(PlayedGame game, string pass)
    {
        game.Tap("I have a pass");
        game.Host.Type(pass);
        game.Tap("Sign in");
    }
}
