using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Brindlex.Engine;

public sealed partial class Painter
{
    /// <summary>What follows is put together first and then laid down with one opacity, until the next <see cref="Leave"/>.</summary>
    public void EnterGroup(float alpha, float x, float y, float width, float height)
    {
        Push();
        alpha *= at.Alpha;
        at.Alpha = 1;
        at.Confined = true;
        at.Fading |= alpha < 1;
        at.Within = HashCode.Combine(at.Within, alpha);
        if (rehearsing)
            return;
        at.Saves++;
        SaveLayer(alpha, Bounds(x, y, width, height));
    }

    /// <summary>Until the next <see cref="Leave"/>, whatever is more opaque than the cutoff takes away from the group that is being drawn.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public void EnterEraser(float alphaCutoff)
    {
        const float steepness = 64;
        Push();
        at.Alpha = 1;
        at.Confined = true;
        at.Within = HashCode.Combine(at.Within, alphaCutoff);
        if (rehearsing)
            return;
        at.Saves++;
        var matrix = new float[20];
        matrix[18] = steepness;
        matrix[19] = -steepness * alphaCutoff;
        using var threshold = SKColorFilter.CreateColorMatrix(matrix);
        using var eraser = new SKPaint { BlendMode = SKBlendMode.DstOut, ColorFilter = threshold };
        WideRegisters.Clear();
        canvas.SaveLayer(eraser);
    }
}
