/*
 * Opens a window, runs a world in it and takes both down again. Run opens the surface, begins the
 * world and hands over to Play, whose loop reads events, advances the world by the time that has
 * passed, draws if asked to, and waits. The fields closing and drawn carry the outcome of events
 * and drawing back to that loop. As the world's IHost, it also serves the clipboard, links, the
 * icon and quitting.
 */
using System.Diagnostics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Brindlex.Engine;

/// <summary>Runs a world in a window until that is closed. BRINDLEX_DRAWING=gl or raster overrules the choice of how it is drawn.</summary>
public sealed unsafe partial class WindowHost : IHost
{
    const double FrameLength = 1 / 60.0;
    /// <summary>
    /// Five frames of a sixtieth are about 83 ms without a change before the picture is drawn
    /// sharp.
    /// </summary>
    const int QuietFramesBeforeSharpening = 5,
        PausedWaitMilliseconds = 1000;

    readonly WindowSurface surface;
    readonly Painter painter = new();
    /// <summary>
    /// Read when the host is constructed, so World.Begin must have run by then.
    /// </summary>
    readonly Loop loop = World.Loop;
    bool closing,
        drawn;

    WindowHost(WindowSurface surface) => this.surface = surface;

    string IHost.GraphicsName => surface.GraphicsName;
    bool IHost.WaitsForDisplay => surface.WaitsForDisplay;

    string IHost.Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <param name="start">Makes the first picture, and should do nothing else.</param>
    /// <param name="shown">Called once that picture is on the display and sound is on its way.</param>
    /// <param name="size">Of the window; without one, the canvas as large as the display allows.</param>
    /// <returns>The program's exit code: 1 if no window could be opened.</returns>
    public static int Run(string title, Action start, Action? shown = null, (int Width, int Height)? size = null)
    {
        if (Open(title, size) is not { } surface)
        {
            Console.Error.WriteLine($"{title} needs a display and could not open a window: {SDL_GetError()}.");
            return 1;
        }
        World.Begin();
        using var trimming = NativeHeap.KeepTrimmed();
        try
        {
            new WindowHost(surface).Play(start, shown);
        }
        finally
        {
            // Runs even if Play throws. The world ends while its window still exists, and SDL
            // quits last because the surface's disposal still calls it.
            World.End();
            Audio.Close();
            surface.Dispose();
            SDL_Quit();
        }
        return 0;
    }

    void IHost.SetIcon(string picture)
    {
        const int size = 256;
        using var source = Pictures.Use(picture);
        var info = new SKImageInfo(size, size, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        using var pixels = new SKBitmap(info);
        using (var canvas = new SKCanvas(pixels))
        {
            canvas.Clear();
            // Each axis has its own factor, so the picture fills the square: one of 512 by 256 is
            // scaled by 0.5 and 1, and so stretched.
            canvas.Scale(size / source.Area.Width, size / source.Area.Height);
            if (source.Strokes != null)
                canvas.DrawPicture(source.Strokes);
            else
                canvas.DrawImage(source.Image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
        }
        // This surface borrows the bitmap's memory, so it has to be destroyed before the bitmap is
        // disposed of at the end of the method.
        var icon = SDL_CreateSurfaceFrom(
            size,
            size,
            SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888,
            pixels.GetPixels(),
            pixels.RowBytes
        );
        SDL_SetWindowIcon(surface.Window, icon);
        SDL_DestroySurface(icon);
    }

    void IHost.OpenLink(string address)
    {
        if (!SDL_OpenURL(address))
            Log.Warning($"The link could not be opened: {SDL_GetError()}");
    }

    void IHost.Quit() => closing = true;

    static WindowSurface? Open(string title, (int Width, int Height)? size)
    {
        SDL_SetHint("SDL_MOUSE_FOCUS_CLICKTHROUGH"u8, "1"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            return null;
        var (width, height) = size ?? FittingSize();
        var wanted = Environment.GetEnvironmentVariable("BRINDLEX_DRAWING");
        // The driver's name is known only after SDL_Init. If GL gives no surface, the raster one
        // is tried, even when gl was asked for.
        var tryGl = wanted != "raster" && SDL_GetCurrentVideoDriver() != "offscreen";
        var surface =
            (tryGl ? GlSurface.Open(title, width, height, wanted == "gl") : null)
            ?? (WindowSurface?)RasterSurface.Open(title, width, height);
        if (surface != null)
            SDL_SetWindowMinimumSize(surface.Window, 240, 426);
        return surface;
    }

    static (int, int) FittingSize()
    {
        var display = SDL_GetPrimaryDisplay();
        // 1 where the system enlarges windows by itself; 0 if it cannot be told.
        var height = Viewport.LeastHeight * Math.Max(1, SDL_GetDisplayContentScale(display));
        SDL_Rect free;
        // Leaves 64 units of the usable height free: with 1080 the height is at most 1016, and the
        // width follows in proportion. If the bounds cannot be read, the height stays uncapped.
        if (SDL_GetDisplayUsableBounds(display, &free))
            height = Math.Min(height, free.h - 64);
        return ((int)MathF.Ceiling(height * Viewport.Width / Viewport.LeastHeight), (int)height);
    }

    void Play(Action start, Action? shown)
    {
        loop.Host = this;
        loop.PauseChanged += Audio.Pause;
        // The canvas has its real size before start builds the first picture, and the window is
        // shown only after that.
        Measure();
        start();
        SDL_ShowWindow(surface.Window);
        Action draw = () => Draw(sharp: false);
        // Adding delegates copes with a null shown: sound is then all that is opened. Otherwise
        // sound comes first.
        Action? afterFirstPicture = Audio.Open + shown;
        var last = Stopwatch.GetTimestamp();
        var quiet = 0;
        while (!closing)
        {
            ReadEvents();
            var now = Stopwatch.GetTimestamp();
            drawn = false;
            // Time runs from the start of one frame to the start of the next, so the wait between
            // them is included.
            loop.Frame(Stopwatch.GetElapsedTime(last, now).TotalSeconds, draw);
            last = now;
            quiet = drawn ? 0 : quiet + 1;
            // Equality makes this happen once in a quiet spell. The sharp drawing sets drawn after
            // quiet was counted, so the count goes on to 6 and does not start again.
            if (quiet == QuietFramesBeforeSharpening && painter.Unsettled)
                Draw(sharp: true);
            if (drawn && afterFirstPicture != null)
            {
                // Posted to the loop and then forgotten, so that it runs once and not in the
                // middle of this frame.
                loop.Posted.Add(afterFirstPicture);
                afterFirstPicture = null;
            }
            FollowWorld();
            WaitForNextFrame(now);
        }
        // The window disappears first, so that the user does not wait for the world to finish.
        SDL_HideWindow(surface.Window);
        loop.Pause(true);
        loop.Finish();
        loop.Quitting?.Invoke();
        WithdrawNotifications();
    }

    void Draw(bool sharp)
    {
        if (surface.Begin(loop.View) is not { } canvas)
        {
            // The surface has no canvas of that size, as after a resize. Measuring again marks the
            // world dirty, and drawn stays false, so this does not count as a picture.
            Measure();
            return;
        }
        painter.Frame(canvas, loop.View, loop.Paint, sharp);
        surface.Show(painter.Marks);
        drawn = true;
    }

    void Measure()
    {
        int width,
            height;
        SDL_GetWindowSizeInPixels(surface.Window, &width, &height);
        loop.Resize(new(width, height));
        loop.Dirty = true;
        surface.Invalidate();
    }

    void WaitForNextFrame(long frameBegan)
    {
        if (loop.Paused)
        {
            // Without a place to put the event, SDL leaves it in the queue for ReadEvents. An
            // event ends the wait at once; otherwise a paused world still gets a frame about once
            // a second.
            SDL_WaitEventTimeout(null, PausedWaitMilliseconds);
            return;
        }
        // A display that claims to set the pace may not, when the window is covered: never run faster than 250 a second.
        var due = drawn && surface.WaitsForDisplay ? .004 : FrameLength;
        // The frame's own work counts towards its length: after 5 ms of it, about 11.7 of the 16.7
        // ms are left to wait.
        var left = due - Stopwatch.GetElapsedTime(frameBegan).TotalSeconds;
        if (left > 0)
            SDL_DelayNS((ulong)(left * 1e9));
    }
}
