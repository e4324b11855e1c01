using System.Collections.Concurrent;
using Brindlex.Server;

namespace Brindlex.Weeks.Tests;

/// <summary>
/// One player from the first start on, evening by evening, with all of the server's timetables. It fails on a hang, on an
/// error in the game's or the server's log, on input that stays blocked, and on balances that are not what was shown.
/// </summary>
public sealed class Life : IDisposable
{
    const int TapsBehindEachDoor = 6,
        DiaryLinesInAFailure = 30;

    /// <summary>The one that is shown, and a few whose listeners still wait for an answer or a signal.</summary>
    const int MostScenesInMemory = 4;

    readonly ConcurrentQueue<string> serverComplaints = [];
    readonly DateTime firstEvening;
    readonly PlayedGame game;
    readonly Player player;
    Balance? shownLast;

    /// <param name="firstEvening">In universal time.</param>
    public Life(int seed, DateTime firstEvening)
    {
        this.firstEvening = firstEvening;
        game = new(
            seed,
            at: firstEvening,
            server: options => options with { Timetables = null, Log = serverComplaints.Enqueue }
        );
        player = new(game, Diary, seed);
        BrindlexLogger.Dispatched += NoteTransaction;
    }

    public Diary Diary { get; } = new();
    public int Level { get; private set; }

    /// <summary>Makes a folder for the program's <c>--data</c>, of a player whose last evening began three hours ago.</summary>
    public static void SaveAfter(int weeks, string folder, int seed = 1)
    {
        using var life = new Life(seed, DateTime.UtcNow.AddDays(1 - 7 * weeks).AddHours(-3));
        foreach (var plan in EveningPlan.ForWeeks(weeks, seed))
            life.Live(plan);
        life.game.CopyDataTo(folder);
    }

    public void Live(EveningPlan plan)
    {
        try
        {
            Diary.BeginEvening(plan);
            Start(plan);
            Play(plan);
            Assert.Empty(serverComplaints);
            FailIfScenesStayInMemory();
        }
        catch (Exception fault)
        {
            var lastLines = string.Join('\n', Diary.Lines.TakeLast(DiaryLinesInAFailure));
            throw new InvalidOperationException($"On day {plan.Day}, after:\n{lastLines}\n", fault);
        }
    }

    public void Dispose()
    {
        BrindlexLogger.Dispatched -= NoteTransaction;
        game.Dispose();
    }

    void NoteTransaction(CormetEvent logged, IReadOnlyDictionary<string, object?> context)
    {
        if (logged.Category == "transaction")
            Diary.Transactions.Add(logged.Type);
    }

    void Start(EveningPlan plan)
    {
        if (shownLast == null)
        {
            player.SitDown();
            game.SignInAsGuest();
            game.Tap("Play");
            player.GoHome();
            return;
        }
        game.Restart(() =>
        {
            var usual = firstEvening.AddDays(plan.Day);
            var start = plan.MinutesBeforeMidnight is { } minutes ? usual.Date.AddDays(1).AddMinutes(-minutes) : usual;
            if (start > game.Clock.Now)
                game.Clock.Now = start;
            if (plan.Mishap == Mishap.ServerGoneAtTheStart)
                BreakServer(Fault.Gone);
        });
        player.SitDown();
        game.Until(() => Vesker.StoresLoaded);
        Assert.Equal(shownLast, Balance.Of(game.User));
        player.GoHome();
    }

    void Play(EveningPlan plan)
    {
        player.PlayJourney(plan.Matches / 2);
        if (plan.Mishap == Mishap.ServerGoneMidway)
            BreakServer(Fault.Gone);
        if (plan.Mishap == Mishap.RepliesLostMidway)
            BreakServer(Fault.ReplyLost);
        player.PlayInRooms();
        player.MakeTheRounds(TapsBehindEachDoor);
        if (plan.Mishap == Mishap.KilledInAMatch)
            KillAfter(player.BeginAMatch);
        if (plan.Mishap == Mishap.KilledInTheLobby)
            KillAfter(player.BeginSomething);
        if (plan.Mishap == Mishap.LeftOpenOvernight)
            LeaveOpenOvernight();
        game.Server.Faults.Clear();
        if (plan.Mishap == Mishap.RepliesLostMidway)
            Minimise(TimeSpan.Zero);
        player.PlayJourney(plan.Matches - plan.Matches / 2);
        player.ClaimGoals();

        if (SweepstakesStore.All().Exists(draw => new SweepstakesSignUpService(draw).HasPlayerSignedUp))
            Diary.Count("evening in a sweepstakes");
        if (Array.Exists([ItemType.Frame, ItemType.Board, ItemType.Stamp], PlayerDecorationHelper.HasActiveDecoration))
            Diary.Count("evening with a decoration");
        shownLast = Balance.OnTheTopBar;
        Level = game.User.Level;
        Diary.Write($"ends at level {Level} with {shownLast}");
    }

    void FailIfScenesStayInMemory()
    {
        GC.Collect();
        Diary.ScenesEntered.RemoveAll(scene => !scene.IsAlive);
        var alive = Diary.ScenesEntered.ConvertAll(scene => scene.Target?.GetType().Name);
        Assert.True(alive.Count <= MostScenesInMemory, $"Scenes stay in memory: {string.Join(", ", alive)}");
    }

    void BreakServer(Fault fault)
    {
        Diary.Count("outage");
        game.Server.Faults.Set("", fault);
    }

    void LeaveOpenOvernight()
    {
        player.BeginSomething();
        Diary.Count("night left open");
        Minimise(TimeSpan.FromHours(12));
    }

    // On coming back the game asks for what the server has to tell, such as a charge whose reply was lost.
    void Minimise(TimeSpan time)
    {
        game.Host.Pause(true);
        game.Clock.Now += time;
        game.Host.Pause(false);
        player.GoHome();
    }

    void KillAfter(Action begin)
    {
        begin();
        Diary.Count("kill");
        var owned = Balance.Of(game.User);
        game.Restart(crash: true);
        player.SitDown();
        game.Until(() => Vesker.StoresLoaded);
        Assert.Equal(owned, Balance.Of(game.User));
        player.GoHome();
    }
}
