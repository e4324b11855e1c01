/*
 * Draws the window's picture in memory and has SDL put it on the display. Begin fetches the
 * window's surface and sets up a RasterFrames over its pixels, or over a bitmap of the same size
 * if their format differs, and keeps it from picture to picture. Show ends the picture, converts
 * the bitmap if there is one, and updates the areas that changed. Show needs a Begin before it
 * that gave a canvas.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Brindlex.Engine;

/// <summary>Draws with the processor, straight into the window's own pixels where their order allows it.</summary>
sealed unsafe class RasterSurface(SDL_Window* window) : WindowSurface(window)
{
    SKBitmap? own;
    RasterFrames? frames;
    (nint Pixels, Viewport View) madeFor;

    public static RasterSurface? Open(string title, int width, int height)
    {
        // Otherwise SDL shows the pixels through GL, which by software takes thirty times as long.
        if (OperatingSystem.IsLinux() && SDL_GetCurrentVideoDriver() == "x11")
            SDL_SetHint("SDL_FRAMEBUFFER_ACCELERATION"u8, "0"u8);
        var window = SDL_CreateWindow(title, width, height, Flags);
        return window == null ? null : new(window);
    }

    public override SKCanvas? Begin(Viewport view)
    {
        var target = SDL_GetWindowSurface(Window);
        if (target == null || target->w != view.PixelWidth || target->h != view.PixelHeight)
            return null;
        // The address counts as well as the size: drawing on through an old pointer would write to
        // memory that the window no longer shows.
        if (frames == null || madeFor != (target->pixels, view))
        {
            Invalidate();
            own?.Dispose();
            madeFor = (target->pixels, view);
            var info = new SKImageInfo(target->w, target->h, SKColorType.Bgra8888, SKAlphaType.Premul);
            // Both SDL formats name a packed 32-bit value, which a little-endian processor stores
            // as blue, green, red, alpha: the byte order of Bgra8888.
            var direct =
                target->format is SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888;
            own = direct ? null : new(info);
            using var pixels = own?.PeekPixels() ?? new SKPixmap(info, target->pixels, target->pitch);
            frames = new(pixels);
        }
        return frames.Begin();
    }

    public override void Show(List<Painter.Mark> marks)
    {
        var changed = frames!.End(marks);
        if (own != null)
        {
            // The whole bitmap is converted, though only the changed areas are updated below.
            var target = SDL_GetWindowSurface(Window);
            SDL_ConvertPixels(
                own.Width,
                own.Height,
                SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888,
                own.GetPixels(),
                own.RowBytes,
                target->format,
                target->pixels,
                target->pitch
            );
        }
        Span<SDL_Rect> areas = stackalloc SDL_Rect[changed.Length];
        for (var i = 0; i < areas.Length; i++)
            areas[i] = new()
            {
                x = changed[i].Left,
                y = changed[i].Top,
                w = changed[i].Width,
                h = changed[i].Height,
            };
        fixed (SDL_Rect* first = areas)
            SDL_UpdateWindowSurfaceRects(Window, first, areas.Length);
    }

    public override void Invalidate()
    {
        frames?.Dispose();
        frames = null;
    }

    public override void Dispose()
    {
        // The frames go before the bitmap and the window, whose pixels they draw on.
        Invalidate();
        own?.Dispose();
        base.Dispose();
    }
}
