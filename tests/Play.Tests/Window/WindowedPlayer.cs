using System.Text.RegularExpressions;
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Lobby;
using Brindlex.MatchViews;

namespace Brindlex.Play.Tests;

/// <summary>
/// Walks the real program by what it shows. Every move follows from the latest look alone, so one that came too late,
/// or hit something else, only costs another.
/// </summary>
public sealed class WindowedPlayer(WindowedGame game)
{
    const double MatchSpeed = 6,
        LobbySpeed = 3;

    // A look is a frame. A click that came twice could land in the room that it opens.
    const int LooksToSettle = 8,
        LooksToRepeat = 60;

    readonly Random random = new(1);

    public static bool Offers(Glance seen, string text) => seen.Controls.Exists(control => control.Text == text);

    /// <summary>With the keyboard: Enter is the large button of the splash and of its boxes.</summary>
    public void SignInAndPlay()
    {
        game.Until("the splash", seen => seen.Scene == "Splash");
        game.Until(
            "the scene after the splash",
            seen => seen.Scene is "Game" or "Lobby",
            seen =>
            {
                if (seen.Scene == "Splash" && seen.Controls.Count > 0)
                    PressEnter(seen);
            }
        );
    }

    /// <summary>With the pointer, guessing.</summary>
    /// <returns>Whether any answer was given.</returns>
    public bool PlayMatchAndGoHome()
    {
        var answered = false;
        game.Until(
            "the lobby",
            seen => seen.Scene == "Lobby",
            seen =>
            {
                game.Speed = seen.Scene == "Game" ? MatchSpeed : 1;
                if (seen.Scene != "Game" || Choose(seen.Controls) is not { } control)
                    return;
                answered |= NameOf(control).StartsWith("Answer");
                game.Click(control);
            },
            minutes: 15
        );
        game.Speed = 1;
        return answered;
    }

    /// <summary>From the lobby: Enter goes through its pop-ups and then plays. An empty purse takes the pointer's help.</summary>
    public void StartMatch()
    {
        game.Speed = MatchSpeed;
        game.Until(
            "a match",
            seen => seen.Scene == "Game",
            seen =>
            {
                if (seen.Scene != "Lobby")
                    return;
                if (random.Next(8) == 0 && seen.Controls.Find(control => NameOf(control) == "back") is { } back)
                    game.Click(back);
                else if (random.Next(4) == 0 && Choose(seen.Controls) is { } control)
                    game.Click(control);
                else
                    PressEnter(seen);
            }
        );
    }

    /// <summary>From anywhere in the lobby into a view, past pop-ups and explanations.</summary>
    /// <param name="way">Patterns for the ends of the paths of the controls that lead there from the home panel.</param>
    public void Visit<T>(params string[] way)
        where T : Node
    {
        game.Speed = LobbySpeed;
        List<string> before = [];
        var looksToWait = 0;
        var moves = 0;
        game.Until(
            typeof(T).Name,
            seen => seen.Controls.Exists(control => control.Path.Contains($"/{typeof(T).Name}/")),
            seen =>
            {
                var paths = seen.Controls.ConvertAll(control => control.Path);
                looksToWait = paths.SequenceEqual(before) ? looksToWait - 1 : LooksToSettle;
                before = paths;
                if (looksToWait > 0 || paths.Count == 0)
                    return;
                looksToWait = LooksToRepeat;
                Advance(seen, way, isSecondTry: moves++ % 2 == 1);
            }
        );
    }

    /// <summary>Null unless another tab is in front, where Escape would ask to quit.</summary>
    public static Glance.Control? TabBackHome(Glance seen) =>
        seen.Scene != "Lobby" || seen.Controls.Exists(control => control.Path.Contains($"/{nameof(HomePanel)}/"))
            ? null
            : seen.Controls.Find(control => NameOf(control) == nameof(LobbyPanelName.Home));

    void Advance(Glance seen, string[] way, bool isSecondTry)
    {
        var next = way.SelectMany(step => seen.Controls.Where(control => Regex.IsMatch(control.Path, $"/{step}$")))
            .LastOrDefault();
        var amongEvents = seen.Controls.Exists(control => control.Path.Contains(nameof(EventBannerList)));
        if (amongEvents && next == null && way[^1].StartsWith(nameof(StageMini)))
            game.Press(isSecondTry ? "Home" : "End");
        else if (next != null)
            game.Click(next);
        else if (TabBackHome(seen) is { } home)
            game.Click(home);
        // A box with a prize refuses Escape.
        else if (
            isSecondTry
            && seen.Controls.Find(control =>
                control.Text is "Claim" or "Collect" or "Continue" && control.Path.Contains("/ModalView/")
            )
                is { } claim
        )
            game.Click(claim);
        else
            game.Press("Escape");
    }

    // An Enter that comes too early would only begin the pause anew.
    void PressEnter(Glance seen)
    {
        if (seen.EnterCounts)
            game.Press("Return");
    }

    static string NameOf(Glance.Control control) => control.Path.Split('/')[^1];

    // Neither out of the match, nor to the legal pages, which would open a browser.
    Glance.Control? Choose(List<Glance.Control> controls)
    {
        controls.RemoveAll(control =>
            control.Text is "Leave" or "Quit" or "Play again"
            || NameOf(control) is "back" or "info" or "share"
            || control.Path.Contains(nameof(MatchmakingView))
        );
        var best = controls.FindAll(control =>
            control.Text == "Home" || NameOf(control).StartsWith("Answer") || NameOf(control).StartsWith("Clue")
        );
        if (best.Count == 0)
            best = controls;
        return best.Count == 0 ? null : best[random.Next(best.Count)];
    }
}
