using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Brindlex.Engine;

/// <summary>A window and the way its pictures get onto the display.</summary>
abstract unsafe class WindowSurface(SDL_Window* window) : IDisposable
{
    protected const SDL_WindowFlags Flags =
        SDL_WindowFlags.SDL_WINDOW_RESIZABLE
        | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
        | SDL_WindowFlags.SDL_WINDOW_HIDDEN;

    public SDL_Window* Window => window;

    public virtual string GraphicsName => "software";

    /// <summary>Whether <see cref="Show"/> returns in step with the display.</summary>
    public virtual bool WaitsForDisplay => false;

    /// <summary>Null while there is nothing of that size to draw on.</summary>
    public abstract SKCanvas? Begin(Viewport view);

    /// <param name="marks">Of what has been drawn since <see cref="Begin"/>.</param>
    public abstract void Show(List<Painter.Mark> marks);

    /// <summary>The window may have lost what it showed.</summary>
    public virtual void Invalidate() { }

    public virtual void Dispose() => SDL_DestroyWindow(window);
}
