/*
 * Walks the lobby like a curious player while an OpeningWatch measures what opens. Each step of
 * TapEverything taps an untried control inside an open panel or window; failing that it scrolls
 * on, then goes back, and only then turns to controls that belong to none. The keys in tried keep
 * it from repeating itself, and entrances lets it reopen what closed too early.
 */
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Events;
using Brindlex.Ui;

namespace Brindlex.Bench;

/// <summary>Taps one of every kind of control in the lobby and in all that opens from it, the deepest first.</summary>
sealed class Explorer(PlayedGame game, OpeningWatch watch)
{
    const int MostSteps = 900;
    const double SecondsAfterATap = .35;

    static readonly string[] waysBack = ["close", "back", "Overlay", "Anywhere"];

    // They begin a match, or end the player's club, account or game.
    static readonly string[] avoided = ["play", "leave", "quit", "delete", "sign out", "log out", "reset", "erase"];

    /// <summary>
    /// Holds scroll positions as well as controls. Keys lose their digits, so "Buy 5" and "Buy 10"
    /// are tried as one.
    /// </summary>
    readonly HashSet<string> tried = [];
    /// <summary>
    /// From the type name of what opened to the key of the control that first opened it.
    /// </summary>
    readonly Dictionary<string, string> entrances = [];

    public void TapEverything()
    {
        var idle = 0;
        for (var step = 0; step < MostSteps && idle < 4; step++)
        {
            if (game.Scene != SceneName.Lobby)
                ReturnToLobby();
            var controls = Contestant.Controls().FindAll(IsWanted);
            // The lobby's bars lead away from a panel, so they wait until it has been seen to its end.
            var next = controls.Find(control => OwnerOf(control) != null);
            if (next == null && ScrollOn() || next == null && GoBack())
                continue;
            next ??= controls.FirstOrDefault();
            // Four steps in a row with nothing to tap end the walk; one tap starts the count
            // again.
            idle = next == null ? idle + 1 : 0;
            if (next != null)
                Tap(next);
            Wait();
        }
    }

    void Tap(Pressable control)
    {
        var key = KeyOf(control);
        var owner = OwnerOf(control);
        // Asked before the tap, which may remove the owner. If a window with A and B closes on A,
        // its entrance becomes untried and is tapped again; A stays tried, so B has its turn.
        var unfinished = Contestant
            .Controls()
            .Exists(other => other != control && OwnerOf(other) == owner && IsWanted(other));
        var before = OpeningWatch.OpenNow();
        tried.Add(key);
        game.Host.Press(control.CanvasCentre);
        watch.Tapping();
        game.Host.Release(control.CanvasCentre);
        Wait();

        var after = OpeningWatch.OpenNow();
        foreach (var opened in after.Except(before))
            entrances.TryAdd(opened.GetType().Name, key);
        // The tap has closed what had more to try: its way in is taken again.
        if (
            unfinished
            && owner != null
            && !after.Contains(owner)
            && entrances.TryGetValue(owner.GetType().Name, out var entrance)
        )
            tried.Remove(entrance);
    }

    bool ScrollOn()
    {
        // Only areas whose owner has a control within reach now are scrolled, not those covered by
        // a window.
        var top = Contestant.Controls().Select(OwnerOf).ToHashSet();
        var area = Sight
            .Shown()
            .OfType<ScrollArea>()
            .FirstOrDefault(area =>
                top.Contains(OwnerOf(area))
                && area.Scrolled < area.Range - 1
                && area.FindAll<Pressable>()
                    .Exists(control => control.ActiveInScene && control.Usable && IsWanted(control))
                && tried.Add($"{KeyOf(area)} from {area.Scrolled:0}")
            );
        if (area == null)
            return false;
        // A fifth of the view stays in sight: an area 500 high moves by 400, or less at its end.
        // The key added above holds the old position, so each position is left only once.
        area.Scrolled = Math.Min(area.Range, area.Scrolled + area.Height * .8f);
        game.Step();
        return true;
    }

    bool GoBack()
    {
        var back = Contestant.Controls().Find(control => waysBack.Contains(control.Name));
        // Neither a window nor a way back means that the lobby itself is showing.
        if (!PlayedGame.ModalIsOpen && back == null)
            return false;
        if (!World.Find<ModalView>()!.TryToDismissTopModal() && (back ?? new Contestant().NextTap()) is { } way)
            game.Host.Tap(way);
        Wait();
        return true;
    }

    void ReturnToLobby()
    {
        game.Until(() => !LevelManager.Instance.IsTransitioning);
        BaseController.TransitionToScene(SceneName.Lobby);
        game.WaitForScene(SceneName.Lobby);
    }

    void Wait()
    {
        game.Step(SecondsAfterATap);
        // Whatever the tap opened must be there and measured before the controls are listed again.
        game.Until(() => !watch.IsMeasuring && !watch.AwaitsServer && !LevelManager.Instance.IsTransitioning);
    }

    /// <summary>
    /// Avoided words count only at the start of a button's text and in any case: "Play now" is
    /// skipped, "Replay" is not.
    /// </summary>
    bool IsWanted(Pressable control) =>
        !tried.Contains(KeyOf(control))
        && !waysBack.Contains(control.Name)
        && control is not RoomPlayButton
        && !Array.Exists(
            avoided,
            word => (control as ZButton)?.Text?.StartsWith(word, StringComparison.OrdinalIgnoreCase) == true
        );

    // Rows of a list count as one.
    static string KeyOf(Node control) =>
        $"{OwnerOf(control)?.GetType().Name}/{control.Parent?.GetType().Name}/{control.GetType().Name}/"
        + string.Concat(
            $"{control.Name}/{(control as ZButton)?.UIEventName}/{(control as ZButton)?.Text}".Where(c =>
                !char.IsDigit(c)
            )
        );

    /// <summary>
    /// The nearest of the node itself and its ancestors that is of a watched kind, or null when
    /// there is none.
    /// </summary>
    static Node? OwnerOf(Node? node) =>
        node == null || OpeningWatch.IsKind(node.GetType()) ? node : OwnerOf(node.Parent);
}
