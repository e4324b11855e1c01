/*
 * Runs the real program under strace beside a private message bus and notification service.
 * Minimising the game must bring a notification and restoring it must withdraw it; after the game
 * has quit, the recorded calls must name only addresses of this machine. The bus has to be up
 * before the service, and the service before the game. Both helpers are kept in a list, so that
 * Dispose can end them before the folder goes.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Brindlex.Play.Tests;

/// <summary>The real program beside a real notification service, on a session bus of the test's own, with its system calls watched.</summary>
public sealed class DesktopServicesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("brindlex-desktop-").FullName;
    readonly List<Process> started = [];

    string Bus => $"DBUS_SESSION_BUS_ADDRESS=unix:path={folder}/bus";

    public void Dispose()
    {
        foreach (var process in started)
        {
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }
        Directory.Delete(folder, recursive: true);
    }

    [WindowFact]
    public void AMinimisedGameRemindsThroughTheDesktopAndNeverLeavesTheMachine()
    {
        StartNotificationService();
        var calls = Path.Combine(folder, "calls");
        // With -D the tracer steps aside and the game itself stays the child process; f follows
        // its threads and children. Only calls that can carry a network address are recorded.
        string[] watched = ["strace", "-Dfqq", "--seccomp-bpf", "-e", "trace=connect,sendto,sendmmsg", "-o", calls];
        using (var game = new WindowedGame(folder, ["env", Bus, .. watched]))
        {
            game.Until("the choice of sign-in", seen => WindowedPlayer.Offers(seen, "Play as guest"));
            var player = new WindowedPlayer(game);
            player.SignInAndPlay();
            player.PlayMatchAndGoHome();
            game.Until("a lobby that can be used", seen => seen is { Scene: "Lobby", Controls.Count: > 0 });

            // A new player's pot is full.
            game.Minimise();
            // An empty answer means that the control program printed no count, so it is no more a
            // notification than "0" is.
            WaitFor("a notification", () => Dunst("count", "displayed") is not ("0" or ""));
            game.Restore();
            WaitFor("its withdrawal", () => Dunst("count", "displayed") == "0");
            Assert.Contains("pot", Dunst("history"));
            game.Quit();
        }

        // The first group holds an IPv4 or IPv6 address. Local sockets such as the bus have none
        // and do not match.
        var addresses = Regex.Matches(File.ReadAllText(calls), @"(?:inet_addr\(|inet_pton\(AF_INET6, )""([^""]+)""");
        // Assert.All passes on an empty list, so a trace that recorded nothing has to fail here.
        Assert.NotEmpty(addresses);
        Assert.All(
            addresses,
            address => Assert.Contains(address.Groups[1].Value, (string[])["127.0.0.1", "::ffff:127.0.0.1", "::1"])
        );
    }

    static void WaitFor(string what, Func<bool> condition)
    {
        // Looks four times a second in real time, for up to three minutes.
        for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(250))
            Assert.True(waited.Elapsed.TotalMinutes < 3, $"Never came: {what}.");
    }

    void StartNotificationService()
    {
        // Of its own, so that the bus starts none of the machine's services.
        File.WriteAllText(
            Path.Combine(folder, "bus.conf"),
            $"""
            <busconfig>
              <listen>unix:path={folder}/bus</listen>
              <policy context="default"><allow send_destination="*"/><allow receive_sender="*"/><allow own="*"/></policy>
            </busconfig>
            """
        );
        // A timeout of 0 keeps a notification up until it is withdrawn, so the count cannot fall
        // to zero merely because time has passed.
        File.WriteAllText(Path.Combine(folder, "dunstrc"), "[urgency_normal]\ntimeout = 0\n");
        started.Add(Start("dbus-daemon", $"--config-file={folder}/bus.conf", "--nofork"));
        // The socket's file appears once the bus listens; the service started next needs it.
        WaitFor("the bus", () => File.Exists(Path.Combine(folder, "bus")));
        started.Add(Start("dunst", "-config", Path.Combine(folder, "dunstrc")));
        WaitFor("the notification service", () => Dunst("count", "displayed") == "0");
    }

    string Dunst(params string[] arguments)
    {
        using var control = Start(["dunstctl", .. arguments]);
        return control.StandardOutput.ReadToEnd().Trim();
    }

    Process Start(params string[] command) =>
        Process.Start(
            new ProcessStartInfo("env", [Bus, .. command])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            }
        )!;
}
