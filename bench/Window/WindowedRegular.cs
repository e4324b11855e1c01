/*
 * Drives the real window through one round after another: wandering in the lobby, starting a
 * match, playing it and coming home. Each step is a callback of game.Until, which gets the current
 * Glance and makes at most one move. Wander prefers the controls tapped least, by counts that last
 * as long as the object, so later rounds reach what earlier ones left out.
 */
using Brindlex.Engine;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>A player in the real window who looks around the lobby's tabs, rooms and modals before every match.</summary>
/// <param name="speed">Of the game's time, and of the player's hand.</param>
sealed class WindowedRegular(WindowedGame game, double speed)
{
    const int TapsBetweenMatches = 50;
    static readonly TimeSpan BetweenTaps = TimeSpan.FromSeconds(1);

    readonly Dictionary<string, int> tapped = [];
    /// <summary>
    /// The fixed seed repeats the same draws in each run.
    /// </summary>
    readonly Random random = new(1);

    public int DifferentControls => tapped.Count;

    public void LookAroundAndPlay()
    {
        game.Speed = speed;
        var taps = 0;
        game.Until(
            "a match",
            seen => seen.Scene == "Game",
            seen =>
            {
                // Counts moves, not only clicks: an Escape or a bare wait uses up one of the 50
                // too.
                if (++taps <= TapsBetweenMatches)
                    Wander(seen, escapes: 1 / 6.0);
                // The challenges have a Play of their own, which leads nowhere without hearts.
                else if (
                    WindowedPlayer.TabBackHome(seen) == null
                    && seen.Controls.Find(control => control.Text == "Play") is { } play
                )
                    Tap(play);
                else
                    HeadForTheLobby(seen);
            },
            minutes: 10
        );
        game.Until("the lobby", seen => seen.Scene == "Lobby", Play, minutes: 15);
    }

    public void HeadForTheLobby(Glance seen)
    {
        if (WindowedPlayer.TabBackHome(seen) is { } home)
            Tap(home);
        else
            Wander(seen, escapes: .7);
    }

    void Play(Glance seen)
    {
        // Taken out of the glance itself, so that Wander below cannot pick them either.
        seen.Controls.RemoveAll(control => control.Text is "Leave" or "Play again" || NameOf(control) == "back");
        var onward = seen.Controls.FindAll(control =>
            control.Text == "Home" || NameOf(control).StartsWith("Answer") || NameOf(control).StartsWith("Clue")
        );
        if (onward.Count > 0)
            Tap(onward[random.Next(onward.Count)]);
        else
            Wander(seen, escapes: seen.Controls.Exists(control => control.Path.Contains("/ModalView/")) ? .5 : 0);
    }

    /// <summary>Goes back, or taps what it has tapped least.</summary>
    void Wander(Glance seen, double escapes)
    {
        // The random part is below 1, so it only breaks ties: a control tapped twice scores under
        // 3 and still goes before one tapped three times. With no controls the result is null, and
        // the move is just a wait.
        var control = seen
            .Controls.Where(control => control.Text is not ("Quit" or "Sign out"))
            .MinBy(control => tapped.GetValueOrDefault(control.Path) + random.NextDouble());
        if (control != null && random.NextDouble() >= escapes)
        {
            Tap(control);
            return;
        }
        if (control != null)
            game.Press("Escape");
        Thread.Sleep(BetweenTaps / speed);
    }

    void Tap(Glance.Control control)
    {
        tapped[control.Path] = tapped.GetValueOrDefault(control.Path) + 1;
        game.Click(control);
        Thread.Sleep(BetweenTaps / speed);
    }

    static string NameOf(Glance.Control control) => control.Path.Split('/')[^1];
}
