/*
 * Runs the game against a test server to check system messages: pop-ups in the lobby, letters
 * between players, claims that the server misses, and the read marks kept on disk between runs.
 * Requests finish through callbacks, so a test starts one and then steps the game until a flag is
 * set; Fetch wraps that pattern and fails the test on a server error. Read marks wait in
 * PersistTools until they are finalized, and QueuedFiles.Flush completes pending file work before
 * a test checks the disk for what was queued.
 */
using Brindlex.Protocol.Inbox;
using Brindlex.Server;
using Google.Protobuf;
using Google.Protobuf.WellKnownTypes;

namespace Brindlex.Daily.Tests;

public sealed class InboxTests
{
    const string InboxPath = "/platform/inbox";

    static PlayerInbox NewInbox() => new(new InboxApiConfig(BuildSettings.GetActiveEnvironment()!));

    [Fact]
    public void AnEventIsAnnouncedOnceForEachShowingEvenIfTheServerMissesTheClosing()
    {
        using var game = PlayedGame.Undisturbed(level: 8, server: options => options with { Timetables = ["rooms"] });
        game.ComeBack();
        game.WaitFor<InboxPopupMessageView>();
        // While this call fails the server never hears that the pop-up was closed, so its absence
        // after the next return has to come from what the game itself remembers.
        game.Server.Faults.Set(InboxPath + "/api/messages/read", Fault.Gone);
        game.Tap("PopUpAction");
        game.DismissPopUps();
        game.Server.Faults.Clear();

        game.ComeBack();
        Assert.False(game.Host.Shows(nameof(InboxPopupMessageView)));
        // A week later the event has a new showing, and the memory of the earlier closing must not
        // suppress it.
        game.ComeBack(after: TimeSpan.FromDays(7));
        game.WaitFor("PopUpAction");
    }

    [Fact]
    public void PopUpsComeByPriorityAfterTheirCooldownAndADamagedOneHarmsNoOther()
    {
        using var game = PlayedGame.Undisturbed();
        using var reports = new Reports(game, "was left out");
        var damaged = PopUp("damaged", new());
        // Any.Pack has already set the type, so only the payload is broken: it promises more bytes
        // than follow, and the failure comes when the body is unpacked.
        damaged.Body.Value = ByteString.CopyFrom(0x0A, 0x7F);
        // The list is deliberately out of order. The lowest priority number goes first, so "first"
        // (1) precedes "second" (5), while "too-early" (3) is passed over because its delay is an
        // hour.
        SystemMessages.GetUnreadSuccess([
            PopUp("second", new() { Priority = 5, ButtonLink = "steam://run/1" }),
            damaged,
            PopUp("too-early", new() { Priority = 3, DisplayDelaySeconds = 3600 }),
            PopUp(
                "first",
                new()
                {
                    Priority = 1,
                    CooldownPeriodSeconds = 4,
                    ButtonLink = SampleLetters.Link,
                }
            ),
            new() { Id = "no-pop-up", Body = Any.Pack(new AdminMessage()) },
        ]);
        var done = false;
        SystemMessages.ShowQueue(() => done = true, null, "LOBBY");

        game.Tap("PopUpAction");
        // Three of the four cooldown seconds set by "first" have passed, so "second" must not be
        // open yet; the next tap has to wait for it.
        game.Step(3);
        Assert.False(PlayedGame.ModalIsOpen);
        game.Tap("PopUpAction");
        game.Until(() => done);

        Assert.Equal(["UnreadablePopupMessage"], reports.Names);
        // Both buttons were pressed, yet only the web link was opened; the steam link of "second"
        // is dropped.
        Assert.Equal([SampleLetters.Link], game.Host.OpenedLinks);
        Assert.Equal(
            [true, true, false],
            new[] { "first", "second", "too-early" }.Select(InboxReadMessageTrackerService.MessageHasBeenRead)
        );
    }

    [Fact]
    public void AMessageReachesOnlyItsRecipientAndAClaimOutlastsTheServersAbsence()
    {
        using var game = PlayedGame.Undisturbed();
        // Taken before the switch, because game.User stands for the other player afterwards.
        var recipient = game.User.Id;
        game.SwitchTo("otis");
        var sender = game.User.Id;
        var sent = false;
        NewInbox()
            .SendMessage(
                new()
                {
                    UserIdsTo = [$"{recipient}"],
                    Subject = "Hello",
                    Body = new Protocol.Inbox.InviteReward { Username = "Otis" },
                },
                () => sent = true,
                Fail
            );
        game.Until(() => sent);
        Assert.Empty(Fetch(game, NewInbox()).Messages(read: false));

        game.SwitchTo(PlayedGame.FirstDevice);
        var inbox = Fetch(game, NewInbox());
        var message = Assert.Single(inbox.Messages(read: false));
        Assert.Equal(
            ($"{sender}", "Hello", "Otis"),
            (message.UserFrom.Id, message.Subject, message.Body.Unpack<Protocol.Inbox.InviteReward>().Username)
        );

        // The claim fails at the server, but the game must already treat the message as read when
        // it fetches again.
        game.Server.Faults.Set(InboxPath + "/api/messages/claim", Fault.Gone);
        inbox.ClaimTools.SendInventoryUpdates(new(null, new([message.Id])));
        game.Step(2);
        Assert.Single(Fetch(game, inbox).Messages(read: true));
        QueuedFiles.Flush();
        Assert.True(File.Exists(PersistTools.PersistDiskPath));

        game.Server.Faults.Clear();
        // The limit of 11 leaves room for the longest resend wait, ten seconds. Once the claim
        // gets through, the file of pending marks goes too.
        game.Until(() => PersistTools.UnfinalizedReadMessagesCount == 0, limit: 11);
        QueuedFiles.Flush();
        Assert.False(File.Exists(PersistTools.PersistDiskPath));
        Assert.Empty(Fetch(game, inbox).Messages(read: true).Concat(inbox.Messages(read: false)));
    }

    [Fact]
    public void PendingReadMarksOutliveARunAndAForeignFileIsLeftAlone()
    {
        using var game = new TestGame();
        // The accented letter takes more bytes in UTF-8 than it has characters, so mixing up the
        // two lengths would show here.
        PersistTools.AddToQueue(new(null, new(["a", "é"])));
        game.Restart();
        PersistTools.LoadFromDisk();
        Assert.Equal(["a", "é"], PersistTools.UnfinalizedReadMessageIds);
        QueuedFiles.Flush();
        Assert.False(File.Exists(PersistTools.PersistDiskPath));

        // The using statement closes the stream before the load below opens the same path.
        using (var foreign = FileExtensions.SafeOpenWrite(PersistTools.PersistDiskPath))
            foreign.Write([1, 0, 0, 0, 255, 255, 255, 127]);
        PersistTools.LoadFromDisk();
        // The two marks loaded earlier are still in memory, the foreign file adds none, and it is
        // not deleted.
        Assert.Equal((2, true), (PersistTools.UnfinalizedReadMessagesCount, File.Exists(PersistTools.PersistDiskPath)));
    }

    [Fact]
    public void ResendsWaitTwiceAsLongEachTimeUpToTenSeconds()
    {
        using var game = new TestGame();
        List<double> waits = [];
        for (var resend = 0; resend < 10; resend++)
        {
            // Declared inside the loop so that each callback measures from its own start; the next
            // failure is raised only after the previous callback has run.
            var began = World.Time;
            RetryTools.Instance.OnFailure(() => waits.Add(Math.Round(World.Time - began, 1)));
            game.RunUntil(() => waits.Count > resend);
        }
        // The first resend is immediate, then the wait doubles from 0.1. Doubling 6.4 would give
        // 12.8, which the ceiling cuts to 10. Rounding to one decimal absorbs the length of a
        // frame.
        Assert.Equal([0, .1, .2, .4, .8, 1.6, 3.2, 6.4, 10, 10], waits);
    }

    static UserSystemMessageResponse PopUp(string id, PopupMessage popup)
    {
        // The trigger has to be added before Any.Pack, which serializes the message as it is at
        // that moment. It matches the "LOBBY" that ShowQueue is called with.
        popup.Triggers.Add("LOBBY");
        return new() { Id = id, Body = Any.Pack(popup) };
    }

    /// <summary>
    /// Returns the inbox it was given, so that a caller can read Messages in the same expression.
    /// </summary>
    static PlayerInbox Fetch(PlayedGame game, PlayerInbox inbox)
    {
        var fetched = false;
        inbox.GetMessages(unreadOnly: true, () => fetched = true, Fail);
        game.Until(() => fetched);
        return inbox;
    }

    static void Fail(long status, string text) => Assert.Fail($"The server answered {status}: {text}");
}
