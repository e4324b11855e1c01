/*
 * Plays the game against its own server and checks what reaches the outside: analytics, push
 * topics, shared posts and local notifications. Each test steers a PlayedGame with taps, matches
 * and pauses, and then reads the collector, the clipboard or the host's notifications. Where
 * logged events matter, the listener is registered before the action that should cause them.
 */
using Brindlex.Analytics;

namespace Brindlex.Services.Tests;

public sealed class PlayedServicesTests
{
    readonly Collector collector = new();

    [Fact]
    public void AllThatIsLoggedArrivesAndAccountsForTheBalancesAndHoldsNoSecret()
    {
        // The collector gets the server's options through Watch and so learns which file to read.
        using var game = PlayedGame.Undisturbed(
            level: 3,
            user => user.GrantSoftCurrency(2000),
            server: collector.Watch
        );
        // Has to begin before the first action, or the balances and events would not match. As the
        // later of the two, it is also disposed before the game it listens to.
        using var audit = new AnalyticsAudit(game, collector);
        var pass = game.JoinGreenRoom();
        game.DismissPopUps();
        game.PlayMatch();
        game.DismissPopUps();
        game.PlayMatch(knowledge: .3);

        // Close also waits for the last upload, so it must come before the collector is read for
        // secrets.
        Assert.Empty(audit.Close());
        // Without this, an audit that had heard nothing would pass.
        Assert.True(audit.Count > 100);
        var everything = string.Join('\n', collector.Events());
        // The sign-in token, what JoinGreenRoom returned, the Facebook token and the plain device
        // id: none may turn up in any stored event.
        string[] secrets =
        [
            Settings.AuthToken!,
            pass,
            Providers.Facebook.CurrentAccessToken!.Text,
            Core.Device.Identifiers["device_id"],
        ];
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, everything));
        // The device is signed up for the common topic and the player's own, and for no other.
        Assert.Equal(
            ["global", $"user_{game.User.Id}"],
            collector.Texts("SELECT DISTINCT topic FROM push_topics ORDER BY topic")
        );
    }

    [Fact]
    public void AGuestWhoSharesJoinsTheGreenRoomFirstAndThePostIsCopied()
    {
        using var game = PlayedGame.Undisturbed(level: 3);
        var logged = new List<BaseEvent>();
        CallbackManager.RegisterCallback("test", jsonEventAction: logged.Add);
        game.EnterMatch();
        var results = game.FinishMatch();
        game.Tap("share");
        // Sharing brings up this sheet first, and the post is copied only after the guest has
        // joined.
        game.WaitFor<GreenRoomSheet>().Find<TextField>()!.Text = "Nova";
        game.Tap("Join");
        game.Tap("Done");
        game.WaitFor("Copied to the clipboard");
        game.Until(() => logged.Exists(record => record.Name == "social_share_button_click"));
        Assert.StartsWith($"A new personal best\nI scored {results.Player.TotalWinnings} ", Input.Clipboard);

        // The name holds markup and an ampersand, which the page must show as escaped text.
        using var page = new WebTransfer(HttpMethod.Get, SocialSharer.SocialChallengeWon("<b>Tom & Jo", 900), null, []);
        Assert.Contains("I beat &lt;b&gt;Tom &amp; Jo on Brindlex with a score of 900.", page.Text);
    }

    [Fact]
    public void NotificationsComeOnlyWhileTheWindowIsAway()
    {
        using var game = PlayedGame.Undisturbed(level: 3);
        game.ExpectedError = "Broken on purpose";
        // This creator throws when it is called. The other notifications must still be made, and
        // the expected error keeps the game from failing the test.
        LocalNotificationManager.AddNotificationCreator(new BrokenCreator(), 1);
        LocalNotificationManager.AddNotificationCreator(new PastCreator(), 2);
        // Claiming empties the pots, so that the moment when they are full lies ahead.
        CurrencyPotStore.Claim();

        // Coming back at once must withdraw all that was scheduled on leaving, so thirty seconds
        // later nothing has been shown.
        game.Host.Pause(true);
        game.Host.Pause(false);
        Assert.Empty(ShownAfter(TimeSpan.FromSeconds(30)));

        game.Host.Pause(true);
        // A time already past is not shown on the spot: "Late" was due ten minutes ago, but comes
        // between 28 and 29 seconds after leaving.
        Assert.Empty(ShownAfter(TimeSpan.FromSeconds(28)));
        Assert.Contains("Late", ShownAfter(TimeSpan.FromSeconds(1)));
        Assert.DoesNotContain(Text("brindlex_dollar_pot_full"), ShownAfter(default));
        Assert.Contains(
            Text("brindlex_dollar_pot_full"),
            ShownAfter(CurrencyPotStore.WhenAllPotsWillBeFull - SystemTime.Now)
        );
        Assert.Contains(Text("player_inactive_day_7"), ShownAfter(TimeSpan.FromDays(7)));
        // PastCreator schedules the same notification twice, and it is shown once.
        Assert.Single(ShownAfter(default), "Late");

        var logged = new List<BaseEvent>();
        CallbackManager.RegisterCallback("test", jsonEventAction: logged.Add);
        game.Host.Notifications.First(shown => shown.Text == "Late").Open();
        // The event names the notification by its key and not by the text shown, which depends on
        // the language.
        Assert.Equal(("notification_open", "late_key"), (logged[0].Name, logged[0].GetEventData("message")));

        // Moves the clock and steps the game once, so that what is due gets shown. The default
        // time moves nothing and just lists the texts.
        List<string> ShownAfter(TimeSpan time)
        {
            game.Clock.Now += time;
            game.Step();
            return [.. game.Host.Notifications.Select(shown => shown.Text)];
        }

        static string Text(string name) => TranslationStore.GetTranslation("local_notification." + name);
    }

    sealed class BrokenCreator : ILocalNotificationCreator
    {
        public void Create(INotificationScheduler scheduler) =>
            throw new InvalidOperationException("Broken on purpose.");
    }

    /// <summary>
    /// Schedules the same thing twice and in the past, which tests both the delay and the removal
    /// of doubles.
    /// </summary>
    sealed class PastCreator : ILocalNotificationCreator
    {
        public void Create(INotificationScheduler scheduler)
        {
            scheduler.Schedule(this, "Late", "late_key", "test", SystemTime.Now.AddMinutes(-10));
            scheduler.Schedule(this, "Late", "late_key", "test", SystemTime.Now.AddMinutes(-10));
        }
    }
}
