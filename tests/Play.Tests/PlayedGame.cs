using System.Runtime.CompilerServices;
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.RefData;
using Brindlex.Server;

namespace Brindlex.Play.Tests;

/// <summary>
/// The whole game without a window, on a new device, against a real server of its own. Its time stands still while the server
/// owes an answer, so nothing times out however slow the machine is. Any error in the log fails the test.
/// </summary>
public sealed class PlayedGame : IDisposable
{
    static readonly string[] TutorialAchievements =
    [
        AchievementType.GameFirstClueChosen,
        AchievementType.GameFirstShowFinished,
        AchievementType.GameSecondShowFinished,
        AchievementType.GameTutorialFinished,
        AchievementType.GameFirstWin,
        AchievementType.GameFirstDailyDouble,
        AchievementType.PowerupsFirstUse,
        AchievementType.CategoryShufflerSeen,
        AchievementType.MiniChallengeFtue,
    ];

    readonly string folder = Directory.CreateTempSubdirectory("brindlex-play-").FullName;
    readonly ErrorLog log = new();
    readonly ServerWait serverWait = new();
    readonly Repeatable repeatable;
    readonly (int Width, int Height) size;
    bool failed;

    /// <summary>Starts the program for the first time; the splash is loading.</summary>
    public PlayedGame(int seed = 1, int width = 640, int height = 1136, string? demandedVersion = null)
    {
        size = (width, height);
        var options = new ServerOptions(Path.Combine(folder, "server.sqlite"))
        {
            OwnsProcess = false,
            DemandedVersion = demandedVersion,
            Clock = Repeatable.Clock,
        };
        Server = Task.Run(() => GameServer.StartAsync(options)).Result;
        repeatable = new(seed);
        Start();
    }

    public GameServer Server { get; }
    public HeadlessHost Host { get; private set; } = null!;
    public User User => Vesker.User;
    public string Scene => Scenes.ActiveName;

    /// <summary>The name of the data folder that the next start uses.</summary>
    public string Device { get; set; } = "device";

    /// <inheritdoc cref="ServerWait.Enabled"/>
    public bool WaitsForServer
    {
        set => serverWait.Enabled = value;
    }

    /// <inheritdoc cref="ErrorLog.Expected"/>
    public string ExpectedError
    {
        set => log.Expected = value;
    }

    /// <summary>A guest who has been through the tutorial, in the lobby with the curtain open.</summary>
    /// <param name="prepare">Changes the player's data before the lobby is entered.</param>
    public static PlayedGame InLobby(
        int level = 2,
        Action<User>? prepare = null,
        int seed = 1,
        int width = 640,
        int height = 1136
    )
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

    /// <summary>In the lobby, past the host's tip on the pot.</summary>
    public static PlayedGame AtHome(int level = 2, Action<User>? prepare = null) =>
        InLobby(
            level,
            user =>
            {
                PlayerAchievementStore.Add(AchievementType.MoneyPotFirstClaim, completed: true);
                prepare?.Invoke(user);
            }
        );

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
        foreach (var achievement in TutorialAchievements)
            PlayerAchievementStore.Add(achievement, completed: true);
        User.GrantXp(Math.Max(1, LevelDataStore.XpForLevel(level) - User.CumulativeXp));
        foreach (var passed in StageStore.AllNonSpecial().Where(stage => stage.UnlockLevel < level))
            PlayerAchievementStore.Add(AchievementType.StageFactSeen(passed), completed: true);
        User.NumberOfGamesCompleted = User.NumberOfJourneyModeGamesCompleted = Math.Max(2, level);
    }

    /// <summary>As a tap on the stage's card would, whatever the lobby is showing. The highest open stage unless told.</summary>
    public void EnterMatch(Stage? stage = null)
    {
        Until(() => !LevelManager.Instance.IsTransitioning);
        Vesker.CurrentGameParameters = Parameters.Journey(
            stage ?? User.HighestUnlockedStage,
            Parameters.LaunchLocations.Carousel,
            null
        );
        BaseController.TransitionToScene("Game");
        WaitForScene("Game");
    }

    /// <summary>Waits until something of that name or text can be tapped, and taps it.</summary>
    public void Tap(string nameOrText)
    {
        Until(() => Host.CanTap(nameOrText), what: $"\"{nameOrText}\" to tap");
        Host.Tap(nameOrText);
    }

    public void Tap(Node node)
    {
        Until(() => Host.CanTap(node), what: $"{node} to tap");
        Host.Tap(node);
    }

    public void WaitFor(string nameOrText) => Until(() => Host.Shows(nameOrText), what: $"\"{nameOrText}\"");

    /// <summary>Until the scene is there and its curtain is open.</summary>
    public void WaitForScene(string scene) =>
        Until(() => Scene == scene && !Host.Shows(nameof(Drapes)), what: $"the scene {scene}");

    /// <param name="limit">Seconds of the game's time.</param>
    public void Until(
        Func<bool> condition,
        double limit = 60,
        [CallerArgumentExpression(nameof(condition))] string what = ""
    )
    {
        for (var frames = 0; !condition(); frames++)
        {
            if (frames > limit * 60)
                Fail($"Waited {limit} s in vain for {what}. {Glance.Take()}");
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
        if (!crash)
            Host.Pause(true);
        Stop();
        whileClosed?.Invoke();
        Start();
    }

    public void Dispose()
    {
        Stop();
        log.Dispose();
        serverWait.Dispose();
        Task.Run(() => Server.DisposeAsync().AsTask()).Wait();
        repeatable.Dispose();
        Directory.Delete(folder, recursive: true);
        if (!failed)
            FailOnErrors();
    }

    void Start()
    {
        // A test that failed before it could dispose of its game must not take the next one down too.
        Vesker.Shutdown();
        DataFolder.Path = Path.Combine(folder, Device);
        Host = new(size.Width, size.Height);
        Launcher.Start(Server.Url);
    }

    void Stop()
    {
        Vesker.Shutdown();
        Host.Dispose();
    }

    void FailOnErrors()
    {
        if (log.Errors.Count > 0)
            Fail($"The game logged errors:\n{string.Join('\n', log.Errors.Distinct().Take(5))}");
    }

    void Fail(string why)
    {
        failed = true;
        Assert.Fail(why);
    }
}
