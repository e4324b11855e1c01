using Brindlex.Engine;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>A player in the real window who looks around the lobby's tabs, rooms and modals before every match.</summary>
/// <param name="speed">Of the game's time, and of the player's hand.</param>
sealed class WindowedRegular(WindowedGame game, double speed)
{
    const int TapsBetweenMatches = 50;

    readonly WindowedPlayer player = new(game) { MatchSpeed = speed };
    readonly Dictionary<string, int> tapped = [];
    readonly Random random = new(1);

    public int DifferentControls => tapped.Count;

    public void LookAroundAndPlay()
    {
        game.Speed = speed;
        for (var tap = 0; tap < TapsBetweenMatches && game.Look() is { Scene: not "Game" } seen; tap++)
        {
            TryWhatIsLeastKnown(seen.Controls.FindAll(StaysInTheGame));
            Thread.Sleep(TimeSpan.FromSeconds(1.2 / speed));
        }
        player.StartMatch();
        player.PlayMatchAndGoHome();
    }

    void TryWhatIsLeastKnown(List<Glance.Control> controls)
    {
        if (controls.Count == 0)
            return;
        if (random.Next(6) == 0)
        {
            game.Press("Escape");
            return;
        }
        var control = controls.MinBy(control => tapped.GetValueOrDefault(control.Path) + random.NextDouble())!;
        tapped[control.Path] = tapped.GetValueOrDefault(control.Path) + 1;
        game.Click(control);
    }

    static bool StaysInTheGame(Glance.Control control) => control.Text is not ("Quit" or "Sign out");
}
