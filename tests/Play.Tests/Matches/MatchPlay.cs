using Brindlex.Engine;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.Ui;

namespace Brindlex.Play.Tests;

/// <summary>Plays the match that is on the screen, or about to be, until its results offer their buttons.</summary>
public sealed class MatchPlay(PlayedGame game, Contestant contestant, int seed = 1)
{
    const double LongestMatch = 900, LongestBlockedInput = 10;

    static readonly (int, int)[] windows = [(640, 1136), (640, 1387), (1280, 720), (360, 640), (900, 1000)];

    readonly Random random = new(seed);

    /// <summary>Taps twice, presses Escape, resizes the window and answers in the last tenth of a second.</summary>
    public bool Impatient { get; init; }

    /// <summary>Runs before every look at the screen.</summary>
    public Action<GameController>? Meanwhile { get; init; }

    /// <summary>Fails on a hang, on input that stays blocked, and on balances that are not what the results showed.</summary>
    public FinalResultsData ToTheEnd()
    {
        game.Until(() => World.Find<GameController>() is { FinalResultsData: null }, what: "a match");
        var scene = World.Find<GameController>()!;
        var ledger = World.Add(new Ledger(scene));
        var (began, inputLastOn) = (World.Time, World.Time);
        while (!Contestant.AtTheEnd)
        {
            if (Input.Enabled) inputLastOn = World.Time;
            Require(World.Time - inputLastOn < LongestBlockedInput, "Input stays blocked.");
            Require(World.Time - began < LongestMatch, "The match does not end.");
            Require(scene.Exists(), "The match was left.");
            Meanwhile?.Invoke(scene);
            if (Impatient) Fidget(scene);
            if (contestant.NextTap() is { } control) Tap(control, scene);
            game.Step(Impatient ? random.NextDouble() * .3 : .25);
        }
        ledger.Check(game);
        return scene.FinalResultsData!;
    }

    static void Require(bool condition, string otherwise)
    {
        if (!condition) Assert.Fail($"{otherwise} {Glance.Take()}");
    }

    void Tap(Node control, GameController scene)
    {
        if (Impatient && control is AnswerView && random.Next(4) == 0) WaitForTheLastMoment(scene);
        var point = control.CanvasCentre;
        game.Host.TapAt(point);
        if (Impatient && random.Next(2) == 0 && !Contestant.AtTheEnd) game.Host.TapAt(point);
    }

    // A tip that stops the clock ends the wait too.
    void WaitForTheLastMoment(GameController scene) => game.Until(() =>
        scene.Model!.SelectedQuestion is not { TimeRemaining: > .1 and < 100 } || !World.Find<QuestionView>()!.ActiveInScene);

    void Fidget(GameController scene)
    {
        var whim = random.Next(40);
        // Once the match is over Escape leads home.
        if (whim < 3 && scene.Model is not { GameOver: true }) game.Host.Press(Key.Escape);
        else if (whim == 3) Resize(windows[random.Next(windows.Length)]);
        else if (whim < 10 && World.Find<WageringView>()?.Find<ZSlider>() is { } slider && game.Host.CanTap(slider))
            game.Host.Drag(slider, (random.Next(-200, 200), 0));
    }

    void Resize((int Width, int Height) window) => game.Host.Resize(window.Width, window.Height);
}
