namespace Brindlex.Engine;

public static partial class World
{
    /// <summary>Above all scenes and kept nodes; as large as the canvas.</summary>
    public static Node Root => Loop.Root;

    public static Viewport View => Home.View;

    /// <summary>640 wide and at least 1136 high.</summary>
    public static Vec2 CanvasSize => new(Viewport.Width, View.Height);

    /// <summary>What draws the pictures: the graphics card's name, as a rule.</summary>
    public static string GraphicsName => Home.Host.GraphicsName;

    public static bool WaitsForDisplay => Home.Host.WaitsForDisplay;

    /// <summary>Canvas units in one world unit.</summary>
    public static float Unit => View.Height / 10;

    /// <summary>True on minimising and before quitting, false on coming back; strictly in turns. No frame runs in between.</summary>
    public static event Action<bool>? PauseChanged
    {
        add => Loop.PauseChanged += value;
        remove => Loop.PauseChanged -= value;
    }

    /// <summary>In place of a frame, a few times a second, while the program is paused.</summary>
    public static event Action? StillPaused
    {
        add => Loop.StillPaused += value;
        remove => Loop.StillPaused -= value;
    }

    public static event Action<bool>? FocusChanged
    {
        add => Loop.FocusChanged += value;
        remove => Loop.FocusChanged -= value;
    }

    /// <summary>Asked after the last pause. While it says yes, and for a second at most, replies that are on their way are still heard.</summary>
    public static Func<bool>? Unfinished
    {
        set => Loop.Unfinished = value;
    }

    /// <summary>After the last pause, before everything is destroyed.</summary>
    public static event Action? Quitting
    {
        add => Loop.Quitting += value;
        remove => Loop.Quitting -= value;
    }

    /// <summary>Puts a node into the active scene, with which it goes.</summary>
    public static T Add<T>(T node)
        where T : Node => Loop.Scenes.Active.Add(node);

    /// <summary>Puts a node beside the scenes, where it outlives them.</summary>
    public static T Keep<T>(T node)
        where T : Node => Root.Add(node);

    /// <summary>The first node or component of a type anywhere, also an inactive one.</summary>
    public static T? Find<T>()
        where T : class => Root.Find<T>();

    /// <summary>Hands a web or mail address to the user's own program for it. Other kinds, which could start programs, are refused.</summary>
    public static void OpenLink(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var link) && link.Scheme is "http" or "https" or "mailto")
            Home.Host.OpenLink(address);
        else
            Log.Warning($"\"{address}\" is not a link that can be opened.");
    }

    /// <summary>
    /// For a paused program: the desktop shows this until the window is back, or else the window flashes.
    /// </summary>
    /// <param name="opened">The user has clicked it, and the window is about to come back.</param>
    public static void Notify(string title, string text, Action opened) => Home.Host.Notify(title, text, opened);

    /// <summary>Gives the window a square picture as its icon.</summary>
    public static void SetIcon(string picture) => Home.Host.SetIcon(picture);

    /// <summary>Closes the window after this frame.</summary>
    public static void Quit() => Home.Host.Quit();
}
