using System.Text.Json;
using Brindlex.App;
using Brindlex.Clubs;
using Brindlex.Core;
using Brindlex.Engine;
using Brindlex.Ui;

namespace Brindlex.Bench;

/// <summary>Hears every frame, and writes an <see cref="Opening"/> to the output for each kind that opens for the first time.</summary>
sealed class OpeningWatch
{
    const double FrameLength = 1000 / 60.0;

    // While something comes in, frames keep a screen's pace, which is the time that work in the background has.
    const int PacedFrames = 24;

    // What comes later than this after a tap was opened by the game.
    const int FramesToAnswerATap = 30;

    sealed class Watched(Node node, string way, double waited)
    {
        public Node Node { get; } = node;
        public string Way { get; } = way;
        public double Waited { get; set; } = waited;
        public double? FirstPicture { get; set; }
        public List<double> Frames { get; } = [];
    }

    readonly HashSet<string> known;
    readonly List<Watched> watched = [];
    readonly List<WebTransfer> transfers = [];
    HashSet<Node> open = [];
    (double Waited, int Frames)? tap;

    /// <param name="known">The kinds that need not be measured.</param>
    public OpeningWatch(IEnumerable<string> known)
    {
        this.known = [.. known];
        WebTransfer.Started += transfers.Add;
    }

    public static List<Type> Kinds { get; } =
    [.. typeof(Modal).Assembly.GetTypes().Where(type => !type.IsAbstract && IsKind(type))];

    /// <summary>How an opening that follows no tap is described.</summary>
    public string Way { get; set; } = "by the game";

    public bool IsMeasuring => watched.Count > 0;
    public bool AwaitsServer => transfers.Exists(transfer => !transfer.IsDone);

    // A request to wait lets some time pass before it shows itself.
    public static bool IsKind(Type type) =>
        type != typeof(ProcessingModal)
        && type.IsAssignableTo(typeof(Node))
        && (
            type.IsAssignableTo(typeof(IModal))
            || type.IsAssignableTo(typeof(Panel))
            || type.IsAssignableTo(typeof(ClubRoom))
            || type.IsAssignableTo(typeof(NavigationPanel))
        );

    public static List<Node> OpenNow() =>
        World
            .Root.FindAll<Node>()
            .FindAll(node => node.ActiveInScene && IsKind(node.GetType()) && HasContent(node, seen: false));

    public bool IsNew(Node node) => !known.Contains(node.GetType().Name);

    public void Hear(HeadlessHost host) =>
        host.FrameTimed = host.UndrawnFrameTimed = time => Frame(time.TotalMilliseconds, host.Incomplete);

    /// <summary>The finger is about to be lifted.</summary>
    public void Tapping() => tap = (0, 0);

    /// <param name="incomplete">Some art was missing from it, so it does not count as a first picture.</param>
    public void Frame(double time, bool incomplete)
    {
        var now = OpenNow();
        foreach (var node in now.Where(node => known.Add(node.GetType().Name)))
            watched.Add(new(node, tap == null ? Way : "tap", tap?.Waited ?? 0));
        var answered = now.Exists(node => !open.Contains(node));
        open = [.. now];
        tap =
            tap is { Frames: < FramesToAnswerATap } last && !answered
                ? (last.Waited + Math.Max(time, FrameLength), last.Frames + 1)
                : null;

        watched.RemoveAll(one => Follow(one, time, incomplete));
        transfers.RemoveAll(transfer => transfer.IsDone);
        if (AwaitsServer || watched.Exists(one => one.Frames.Count < PacedFrames))
            Thread.Sleep(TimeSpan.FromMilliseconds(Math.Max(0, FrameLength - time)));
    }

    /// <returns>It has been watched to its end.</returns>
    bool Follow(Watched one, double time, bool incomplete)
    {
        var name = one.Node.GetType().Name;
        var closed = !open.Contains(one.Node);
        if (one.FirstPicture != null)
            one.Frames.Add(time);
        else if (closed)
            return known.Remove(name);
        else if (!incomplete && HasContent(one.Node, seen: true))
            one.FirstPicture = one.Waited + time;
        else
            one.Waited += Math.Max(time, FrameLength);

        if (!closed && one.Frames.Count < Opening.FramesWatched)
            return false;
        Console.WriteLine(JsonSerializer.Serialize(new Opening(name, one.Way, one.FirstPicture!.Value, one.Frames)));
        return true;
    }

    // The dimming alone is no picture of a modal.
    static bool HasContent(Node node, bool seen) =>
        node.Active
        && (!seen || node is { Alpha: > 0, Scale: { X: not 0, Y: not 0 } })
        && (
            node is Label or Box { Skin: not null, Name: not "Overlay" }
            || node.Children.Any(child => HasContent(child, seen))
        );
}
