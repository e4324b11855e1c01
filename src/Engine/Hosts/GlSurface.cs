/*
 * Opens a window with an OpenGL 3.3 core context and lets Skia draw straight into its framebuffer.
 * Open either returns a surface with context and Skia ready or cleans up and returns null. After
 * that each frame is a Begin, which hands out the canvas, and a Show, which presents it. The GL
 * calls rely on the context that Open made current.
 */
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Brindlex.Engine;

/// <summary>Draws with the graphics card.</summary>
sealed unsafe class GlSurface(SDL_Window* window) : WindowSurface(window)
{
    const uint Renderer = 0x1F01,
        Rgba8 = 0x8058;
    const int StencilBits = 8;

    /// <summary>
    /// Parts of renderer names, matched in any case: "llvmpipe (LLVM 15)" counts as software.
    /// </summary>
    static readonly string[] softwareRenderers =
    [
        "llvmpipe",
        "softpipe",
        "swiftshader",
        "software",
        "basic render",
        "gdi generic",
    ];

    // One of these is there for any card that Linux can draw with.
    static readonly string[] linuxCards = ["/dev/dri", "/dev/nvidia0", "/dev/dxg"];

    SDL_GLContextState* context;
    GRContext? skia;
    GRBackendRenderTarget? target;
    SKSurface? surface;
    bool inStep;

    public override string GraphicsName => RendererName() ?? "unknown";
    public override bool WaitsForDisplay => inStep;

    /// <summary>Null without GL, and unless <paramref name="evenBySoftware"/> where raster would be faster.</summary>
    public static GlSurface? Open(string title, int width, int height, bool evenBySoftware)
    {
        // GL would take a tenth of a second, and 50 MB for good, to say that it draws by software.
        if (!evenBySoftware && OperatingSystem.IsLinux() && !linuxCards.Any(Path.Exists))
            return null;
        // SDL reads these attributes when it creates the window and the context, so they must be
        // set before both.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        var window = SDL_CreateWindow(title, width, height, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window == null)
            return null;
        var opened = new GlSurface(window) { context = SDL_GL_CreateContext(window) };
        // The renderer can be asked only now, since its name comes from the current context.
        if (opened.context != null && (evenBySoftware || !IsSoftware()) && GRGlInterface.Create() is { } functions)
            opened.skia = GRContext.CreateGl(functions);
        if (opened.skia == null)
        {
            // Also reached when the context itself failed, so Dispose must cope with fields that
            // are still null.
            opened.Dispose();
            return null;
        }
        // Asks for swaps in step with the display and remembers whether the driver agreed.
        opened.inStep = SDL_GL_SetSwapInterval(1);
        return opened;
    }

    public override SKCanvas? Begin(Viewport view)
    {
        // The target is fixed in size, so it is rebuilt when the pixel size changes and otherwise
        // kept from frame to frame.
        if (target == null || target.Width != view.PixelWidth || target.Height != view.PixelHeight)
        {
            surface?.Dispose();
            target?.Dispose();
            // Framebuffer 0 is the window's own. GL counts its rows from the bottom, hence the
            // origin given to the surface.
            target = new(view.PixelWidth, view.PixelHeight, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
            surface = SKSurface.Create(skia, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        }
        return surface?.Canvas;
    }

    public override void Show(List<Painter.Mark> marks)
    {
        // Skia gathers its drawing, so it has to be handed to GL before the buffers are swapped.
        skia!.Flush();
        SDL_GL_SwapWindow(Window);
    }

    public override void Dispose()
    {
        // Goes from user to used: the surface before its target, and Skia before the GL context,
        // which it still needs to release its resources.
        surface?.Dispose();
        target?.Dispose();
        skia?.AbandonContext(releaseResources: true);
        skia?.Dispose();
        if (context != null)
            SDL_GL_DestroyContext(context);
        base.Dispose();
    }

    static string? RendererName()
    {
        // Looked up at run time; null if the function is not found or GL returns no name.
        var getString = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString"u8);
        return getString == null ? null : Marshal.PtrToStringUTF8(getString(Renderer));
    }

    /// <summary>
    /// A renderer without a name counts as software too.
    /// </summary>
    static bool IsSoftware() =>
        RendererName() is not { } name
        || softwareRenderers.Any(known => name.Contains(known, StringComparison.OrdinalIgnoreCase));
}
