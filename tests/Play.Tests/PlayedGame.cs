using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Brindlex.App;
using Brindlex.Core;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.RefData;
using Brindlex.Server;
using Brindlex.Util;
using Log = Brindlex.Engine.Log;

namespace Brindlex.Play.Tests;

/// <summary>
/// The whole game without a window, on a new device, against a real server of its own. Its time stands still while the server
/// owes an answer, so nothing times out however slow the machine is. Any error in the log fails the test.
/// </summary>
public sealed class PlayedGame : IDisposable
{
    static readonly string[] TutorialAchievements =
    [
        AchievementType.GameFirstClueChosen, AchievementType.GameFirstShowFinished, AchievementType.GameSecondShowFinished,
        AchievementType.GameTutorialFinished, AchievementType.GameFirstWin, AchievementType.GameFirstDailyDouble,
        AchievementType.PowerupsFirstUse, AchievementType.CategoryShufflerSeen, AchievementType.MiniChallengeFtue,
    ];

    readonly string folder = Directory.CreateTempSubdirectory("brindlex-play-").FullName;
    readonly ConcurrentQueue<WebTransfer> transfers = [];
    readonly ConcurrentQueue<string> errors = [];
    readonly (int Width, int Height) size;
    bool failed;

    /// <summary>Starts the program for the first time; the splash is loading.</summary>
    public PlayedGame(int seed = 1, int width = 640, int height = 1136, string? demandedVersion = null)
    {
        size = (width, height);
        var options = new ServerOptions(Path.Combine(folder, "server.sqlite")) { OwnsProcess = false, DemandedVersion = demandedVersion };
        Server = Task.Run(() => GameServer.StartAsync(options)).Result;
        Tollver.Rand = new Random(seed);
        Log.Written += Hear;
        WebTransfer.Started += transfers.Enqueue;
        Start();
    }

    public GameServer Server { get; }
    public HeadlessHost Host { get; private set; } = null!;
    public User User => Vesker.User;
    public string Scene => Scenes.ActiveName;

    /// <summary>The name of the data folder that the next start uses.</summary>
    public string Device { get; set; } = "device";

    /// <summary>Switch it off while the server is made slow or silent: time must pass for the game to give up.</summary>
    public bool WaitsForServer { get; set; } = true;

    /// <summary>An error with these words is provoked on purpose and fails nothing.</summary>
    public string? ExpectedError { get; set; }

    /// <summary>A guest who has been through the tutorial, in the lobby with the curtain open.</summary>
    /// <param name="prepare">Changes the player's data before the lobby is entered.</param>
    public static PlayedGame InLobby(int level = 2, Action<User>? prepare = null, int seed = 1, int width = 640, int height = 1136)
    {
        var game = new PlayedGame(seed, width, height);
        try
        {
            game.SignInAsGuest();
            game.SkipTutorial(level);
            prepare?.Invoke(game.User);
            game.Tap("Play");
            game.WaitForScene("Lobby");
            return game;
        }
        catch
        {
            game.failed = true;
            game.Dispose();
            throw;
        }
    }

    /// <summary>From the first start to the play button, with the stores loaded. Tapping "Play" then leads to the tutorial.</summary>
    public void SignInAsGuest()
    {
        Tap("Play as guest");
        Until(() => Host.CanTap("Cancel"));
        Tap("Play as guest");
        Until(() => Vesker.StoresLoaded && Host.CanTap("Play"));
    }

    public void SkipTutorial(int level = 2)
    {
        foreach (var achievement in TutorialAchievements) PlayerAchievementStore.Add(achievement, completed: true);
        User.GrantXp(Math.Max(1, LevelDataStore.XpForLevel(level) - User.CumulativeXp));
        foreach (var passed in StageStore.AllNonSpecial().Where(stage => stage.UnlockLevel < level))
            PlayerAchievementStore.Add(AchievementType.StageFactSeen(passed), completed: true);
        User.NumberOfGamesCompleted = User.NumberOfJourneyModeGamesCompleted = Math.Max(2, level);
    }

    /// <summary>As a tap on the stage's card would, whatever the lobby is showing. The highest open stage unless told.</summary>
    public void EnterMatch(Stage? stage = null)
    {
        Until(() => !LevelManager.Instance.IsTransitioning);
        Vesker.CurrentGameParameters = Parameters.Journey(stage ?? User.HighestUnlockedStage, Parameters.LaunchLocations.Carousel, null);
        BaseController.TransitionToScene("Game");
        WaitForScene("Game");
    }

    /// <summary>Waits until something of that name or text can be tapped, and taps it.</summary>
    public void Tap(string nameOrText)
    {
        Until(() => Host.CanTap(nameOrText), what: $"\"{nameOrText}\" to tap");
        Host.Tap(nameOrText);
    }

    public void WaitFor(string nameOrText) => Until(() => Host.Shows(nameOrText), what: $"\"{nameOrText}\"");

    /// <summary>Until the scene is there and its curtain is open.</summary>
    public void WaitForScene(string scene) => Until(() => Scene == scene && !Host.Shows(nameof(Drapes)), what: $"the scene {scene}");

    /// <param name="limit">Seconds of the game's time.</param>
    public void Until(Func<bool> condition, double limit = 60, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var frames = 0; !condition(); frames++)
        {
            if (frames > limit * 60) Fail($"Waited {limit} s in vain for {what}. {Glance.Take()}");
            Step();
        }
    }

    public void Step(double seconds = 0)
    {
        Host.Step(seconds);
        FailOnErrors();
    }

    /// <summary>Closes the window and starts the program again on the same data.</summary>
    /// <param name="crash">Without the pause in which the game saves to the server.</param>
    public void Restart(Action? whileClosed = null, bool crash = false)
    {
        if (!crash) Host.Pause(true);
        Stop();
        whileClosed?.Invoke();
        Start();
    }

    public void Dispose()
    {
        Stop();
        Log.Written -= Hear;
        WebTransfer.Started -= transfers.Enqueue;
        Task.Run(() => Server.DisposeAsync().AsTask()).Wait();
        SystemTime.Return();
        Tollver.Rand = Tollver.GetRand();
        Directory.Delete(folder, recursive: true);
        if (!failed) FailOnErrors();
    }

    void Start()
    {
        // A test that failed before it could dispose of its game must not take the next one down too.
        Vesker.Shutdown();
        DataFolder.Path = Path.Combine(folder, Device);
        Host = new(size.Width, size.Height);
        World.Keep(new EveryFrame(AwaitServer));
        Launcher.Start(Server.Url);
    }

    void Stop()
    {
        AwaitServer();
        Vesker.Shutdown();
        Host.Dispose();
    }

    void AwaitServer()
    {
        while (transfers.TryDequeue(out var transfer))
            if (WaitsForServer && !transfer.Finished.Wait(TimeSpan.FromMinutes(2))) errors.Enqueue("The server never answered.");
    }

    void Hear(LogLevel level, string text, Exception? error)
    {
        if (ExpectedError != null && text.Contains(ExpectedError)) return;
        if (level == LogLevel.Error) errors.Enqueue(error?.ToString() ?? text);
    }

    void FailOnErrors()
    {
        if (!errors.IsEmpty) Fail($"The game logged errors:\n{string.Join('\n', errors.Distinct().Take(5))}");
    }

    void Fail(string why)
    {
        failed = true;
        Assert.Fail(why);
    }

    sealed class EveryFrame(Action action) : Node
    {
        protected override void Update() => action();
    }
}
