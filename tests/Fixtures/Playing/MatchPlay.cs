using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.Ui;
using Xunit;

namespace Brindlex.Fixtures;

/// <summary>Plays the match that is on the screen, or about to be, until its results offer their buttons.</summary>
public sealed class MatchPlay(PlayedGame game, Contestant contestant, int seed = 1)
{
    const double LongestMatch = 900,
        LongestBlockedInput = 10;

    static readonly (int, int)[] windows = [(640, 1136), (640, 1387), (1280, 720), (360, 640), (900, 1000)];
    static readonly Key[] keys = [Key.Enter, Key.Up, Key.Down, Key.One, Key.Four];

    readonly Random random = new(seed);

    /// <summary>Taps twice, presses Escape and other keys, resizes and minimises the window, and answers in the last tenth of a second.</summary>
    public bool Impatient { get; init; }

    /// <summary>Runs before every look at the screen.</summary>
    public Action<GameController>? Meanwhile { get; init; }

    /// <summary>Fails on a hang, on input that stays blocked, and on balances that are not what the results showed.</summary>
    public FinalResultsData ToTheEnd()
    {
        var scene = AwaitMatch();
        var ledger = World.Add(new Ledger(scene));
        Play(scene, LongestMatch);
        Require(Contestant.AtTheEnd, "The match does not end.");
        ledger.Check(game);
        return scene.FinalResultsData!;
    }

    /// <summary>Plays so long, or to the results, and stays there.</summary>
    public void PlayFor(double seconds) => Play(AwaitMatch(), seconds);

    /// <summary>Plays so long, then presses Escape and confirms until the lobby is there.</summary>
    public void LeaveAfter(double seconds)
    {
        var scene = AwaitMatch();
        Play(scene, seconds);
        for (var presses = 0; !LevelManager.Instance.IsTransitioning || presses == 0 && scene.Exists(); presses++)
        {
            Require(presses < 50, "The match cannot be left.");
            if (game.Host.CanTap("Leave"))
                game.Host.Tap("Leave");
            else
                game.Host.Press(Key.Escape);
            game.Step(.3);
        }
        game.WaitForScene("Lobby");
    }

    GameController AwaitMatch()
    {
        game.Until(() => World.Find<GameController>() is { FinalResultsData: null }, what: "a match");
        return World.Find<GameController>()!;
    }

    void Play(GameController scene, double seconds)
    {
        var began = World.Time;
        var inputLastOn = World.Time;
        while (!Contestant.AtTheEnd && World.Time - began < seconds)
        {
            if (Input.Enabled)
                inputLastOn = World.Time;
            Require(World.Time - inputLastOn < LongestBlockedInput, "Input stays blocked.");
            Require(scene.Exists(), "The match was left.");
            Meanwhile?.Invoke(scene);
            if (Impatient)
                Fidget(scene);
            if (contestant.NextTap() is { } control)
                Tap(control, scene);
            game.Step(Impatient ? random.NextDouble() * .3 : .25);
        }
    }

    static void Require(bool condition, string otherwise)
    {
        if (!condition)
            Assert.Fail($"{otherwise} {Glance.Take()}");
    }

    void Tap(Node control, GameController scene)
    {
        if (Impatient && control is AnswerView && random.Next(4) == 0)
            WaitForTheLastMoment(scene);
        var point = control.CanvasCentre;
        game.Host.TapAt(point);
        if (Impatient && random.Next(2) == 0 && !Contestant.AtTheEnd)
            game.Host.TapAt(point);
    }

    // A tip that stops the clock ends the wait too.
    void WaitForTheLastMoment(GameController scene) =>
        game.Until(() =>
            scene.Model!.SelectedQuestion is not { TimeRemaining: > .1 and < 100 }
            || !World.Find<QuestionView>()!.ActiveInScene
        );

    void Fidget(GameController scene)
    {
        var whim = random.Next(40);
        // Once the match is over keys lead out of the scene, and on a round's last clue it may end while one is down.
        var keysAreSafe =
            scene.Model is not { GameOver: true }
            && !(scene.Model is { QuestionsRemainingInRound: 1 } && scene.Find<QuestionView>()!.ActiveInScene);
        if (whim < 3 && keysAreSafe)
            game.Host.Press(Key.Escape);
        else if (whim is 10 or 11 && keysAreSafe)
            game.Host.Press(keys[random.Next(keys.Length)]);
        else if (whim == 12 && random.Next(10) == 0)
            Minimise();
        else if (whim == 3)
            Resize(windows[random.Next(windows.Length)]);
        else if (whim < 10 && World.Find<WageringView>()?.Find<ZSlider>() is { } slider && game.Host.CanTap(slider))
            game.Host.Drag(slider, (random.Next(-200, 200), 0));
    }

    void Minimise()
    {
        game.Host.Pause(true);
        game.Host.Pause(false);
    }

    void Resize((int Width, int Height) window) => game.Host.Resize(window.Width, window.Height);
}
