using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Brindlex.Engine;

/// <summary>Draws with the processor, straight into the window's own pixels where their order allows it.</summary>
sealed unsafe class RasterSurface(SDL_Window* window) : WindowSurface(window)
{
    SKSurface? surface;
    (nint Pixels, Viewport View) madeFor;
    bool direct;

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
        if (madeFor != (target->pixels, view))
        {
            madeFor = (target->pixels, view);
            direct =
                target->format is SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888;
            var info = new SKImageInfo(target->w, target->h, SKColorType.Bgra8888, SKAlphaType.Premul);
            surface?.Dispose();
            surface = direct ? SKSurface.Create(info, target->pixels, target->pitch) : SKSurface.Create(info);
        }
        return surface?.Canvas;
    }

    public override void Show()
    {
        if (!direct)
        {
            var target = SDL_GetWindowSurface(Window);
            using var own = surface!.PeekPixels();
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
        SDL_UpdateWindowSurface(Window);
    }

    public override void Dispose()
    {
        surface?.Dispose();
        base.Dispose();
    }
}
