using System.Numerics;
using SkiaSharp;

namespace Brindlex.Engine;

/// <summary>
/// A square picture that nodes are drawn into. Its name is a picture's path, for what is drawn anew in each frame, such
/// as a <see cref="MeshGraphic"/>: a <see cref="Skin"/> would keep the first that it saw.
/// </summary>
public sealed class RenderTexture : IDisposable
{
    static int made;

    readonly Painter painter = new() { Background = SKColors.Transparent };
    readonly SKSurface surface;
    SKImage? shown;

    public RenderTexture(int size, string name)
    {
        Size = size;
        Name = $"{name}{Interlocked.Increment(ref made)}";
        surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Bgra8888, SKAlphaType.Premul));
        Publish();
    }

    public int Size { get; }
    public string Name { get; }

    /// <summary>Draws what lies in a node, whose width fills the picture. The node itself may be faded out.</summary>
    public void Render(Node stage)
    {
        var view = new Viewport(Size, (int)MathF.Ceiling(Size * Viewport.LeastHeight / Viewport.Width));
        painter.Frame(surface.Canvas, view, Walk, sharp: true);
        Publish();

        void Walk(Painter into)
        {
            into.Enter(Matrix3x2.CreateScale(Viewport.Width / stage.Width));
            foreach (var child in stage.Children.Where(child => child.Active))
                child.Paint(into, clipped: false);
            into.Leave();
        }
    }

    public void Dispose()
    {
        Pictures.Forget(Name);
        shown?.Dispose();
        surface.Dispose();
    }

    void Publish()
    {
        shown?.Dispose();
        shown = surface.Snapshot();
        Pictures.Add(Name, shown);
    }
}
