using System.Diagnostics;
using SkiaSharp;

namespace Brindlex.Engine;

/// <summary>
/// A new world on this thread, without a window: its clock is stepped by the caller, it is drawn only when a picture is
/// asked for, and a finger taps what it finds by name or by the text shown.
/// </summary>
public sealed class HeadlessHost : IDisposable
{
    const double FrameLength = 1 / 60.0;

    readonly NoHost machine = new();
    readonly Painter painter = new();
    readonly Action count;
    SKBitmap? pixels;
    RasterFrames? frames;

    public HeadlessHost(int pixelWidth = 640, int pixelHeight = 1136)
    {
        World.Begin();
        World.Loop.Host = machine;
        count = () =>
        {
            FramesDrawn++;
            if (FrameTimed != null)
                Draw(atRest: false);
        };
        Resize(pixelWidth, pixelHeight);
    }

    /// <summary>The frames that a window would have drawn.</summary>
    public int FramesDrawn { get; private set; }
    public IReadOnlyList<string> OpenedLinks => machine.OpenedLinks;
    public IReadOnlyList<(string Text, Action Open)> Notifications => machine.Notifications;
    public bool QuitAsked => machine.QuitAsked;
    public long KeptBytes => painter.KeptBytes;

    /// <inheritdoc cref="Painter.Incomplete"/>
    public bool Incomplete => painter.Incomplete;

    /// <summary>While it is set, frames are really drawn, as in a window, and it hears how long each of those took in all.</summary>
    public Action<TimeSpan>? FrameTimed { get; set; }

    /// <summary>Hears how long each of the other frames took, in which nothing had changed.</summary>
    public Action<TimeSpan>? UndrawnFrameTimed { get; set; }

    public void Resize(int pixelWidth, int pixelHeight)
    {
        DisposePixels();
        World.Loop.Resize(new(pixelWidth, pixelHeight));
    }

    /// <summary>Lets time pass in frames of a sixtieth of a second; at least one.</summary>
    public void Step(double seconds = 0)
    {
        for (var frames = Math.Max(1, (int)Math.Ceiling(seconds / FrameLength - .001)); frames > 0; frames--)
        {
            var began = Stopwatch.GetTimestamp();
            var drawn = FramesDrawn;
            World.Frame(FrameLength, count);
            (FramesDrawn > drawn ? FrameTimed : UndrawnFrameTimed)?.Invoke(Stopwatch.GetElapsedTime(began));
        }
    }

    /// <summary>Steps until the condition holds, and fails if it does not within so many seconds of the world's time.</summary>
    public void StepUntil(Func<bool> condition, double limit = 60)
    {
        for (var passed = 0.0; !condition(); passed += FrameLength)
        {
            if (passed > limit)
                throw new TimeoutException($"Still waiting after {limit} s. Shown: {string.Join(" | ", ShownTexts())}");
            Step();
        }
    }

    /// <summary>As minimising the window and bringing it back.</summary>
    public void Pause(bool paused) => World.Loop.Pause(paused);

    /// <summary>As closing the window, up to the moment in which the game shuts down.</summary>
    public void Close()
    {
        World.Loop.Pause(true);
        World.Loop.Finish();
    }

    /// <summary>Draws the world as it is now.</summary>
    /// <param name="atRest">False draws what is changing as a window does while it changes: faster, and a little softer.</param>
    public void Draw(bool atRest = true)
    {
        if (frames == null)
        {
            pixels = new(World.View.PixelWidth, World.View.PixelHeight, SKColorType.Bgra8888, SKAlphaType.Opaque);
            using var shared = pixels.PeekPixels();
            frames = new(shared);
        }
        DrawOn(frames.Begin(), atRest);
        frames.End(painter.Marks);
    }

    /// <summary>The same on a canvas of the caller's, such as one that records.</summary>
    /// <param name="other">In place of the host's own, with the pictures that it keeps.</param>
    public void DrawOn(SKCanvas canvas, bool atRest = false, Painter? other = null)
    {
        World.Loop.Settle();
        (other ?? painter).Frame(canvas, World.View, World.Loop.Paint, atRest);
    }

    public void Screenshot(string pngFile)
    {
        Draw();
        using var png = pixels!.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(pngFile))!);
        File.WriteAllBytes(pngFile, png.ToArray());
    }

    /// <summary>The colour of a pixel, counted from the top left.</summary>
    public Color Pixel(int x, int y)
    {
        Draw();
        return (int)((uint)pixels!.GetPixel(x, y) & 0xFFFFFF);
    }

    /// <summary>All that is active and not faded out and has this name or shows this text.</summary>
    public List<Node> FindAll(string nameOrText) =>
        Sight.Shown().FindAll(node => node.Name == nameOrText || node.ShownText == nameOrText);

    public bool Shows(string nameOrText) => FindAll(nameOrText).Count > 0;

    public List<string> ShownTexts() =>
        [.. Sight.Shown().Select(node => node.ShownText).OfType<string>().Where(text => text != "")];

    public bool CanTap(string nameOrText) => FindAll(nameOrText).Exists(CanTap);

    public bool CanTap(Node node) => Sight.Obstacle(node) == null;

    /// <summary>Taps the first of that name or text that can be tapped; fails, naming what is in the way, if none can.</summary>
    public void Tap(string nameOrText)
    {
        var found = FindAll(nameOrText);
        if (found.Count == 0)
            throw new InvalidOperationException(
                $"There is no \"{nameOrText}\". Shown: {string.Join(" | ", ShownTexts())}"
            );
        Tap(found.Find(CanTap) ?? found[^1]);
    }

    public void Tap(Node node)
    {
        if (Sight.Obstacle(node) is { } obstacle)
            throw new InvalidOperationException($"{node} cannot be tapped: {obstacle}.");
        TapAt(node.CanvasCentre);
    }

    /// <param name="point">From the middle of the canvas, y up.</param>
    public void TapAt(Vec2 point)
    {
        Send(new(InputQueue.Kind.Down, point));
        Send(new(InputQueue.Kind.Up, point));
    }

    /// <summary>Puts the finger down and leaves it there.</summary>
    public void Press(Vec2 point) => Send(new(InputQueue.Kind.Down, point));

    public void Release(Vec2 point) => Send(new(InputQueue.Kind.Up, point));

    /// <summary>From the middle of a node so far right and up.</summary>
    public void Drag(Node node, Vec2 by, double seconds = .2)
    {
        var from = node.CanvasCentre;
        var frames = Math.Max(1, (int)(seconds / FrameLength));
        Press(from);
        for (var i = 1; i <= frames; i++)
            Send(new(InputQueue.Kind.Move, from + by * (i / (float)frames)));
        Release(from + by);
    }

    public void Wheel(Node node, float notches)
    {
        Send(new(InputQueue.Kind.Move, node.CanvasCentre));
        Send(new(InputQueue.Kind.Wheel, (0, notches)));
    }

    public void Press(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        Send(new(InputQueue.Kind.KeyDown, Key: key, Modifiers: modifiers));
        Send(new(InputQueue.Kind.KeyUp, Key: key));
    }

    public void Type(string text) => Send(new(InputQueue.Kind.Text, Text: text));

    public void Dispose()
    {
        // A picture that is still being made would miss the art that goes with the world, and complain in the next one.
        painter.WaitForBackground();
        World.End();
        DisposePixels();
    }

    void Send(InputQueue.Event happened)
    {
        World.Loop.Input.Add(happened);
        Step();
    }

    void DisposePixels()
    {
        frames?.Dispose();
        frames = null;
        pixels?.Dispose();
    }
}
