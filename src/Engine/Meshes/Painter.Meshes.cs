/*
 * Draws a Mesh with Skia in one DrawVertices call. The shader gives the picture, or plain white
 * without one, and Modulate multiplies it by the vertex colours, while the paint adds the node's
 * alpha and grey.
 */
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Brindlex.Engine;

public sealed partial class Painter
{
    /// <summary>
    /// Goes into each mesh's mark as a new number, so two meshes drawn in turn under the same clip
    /// still leave different marks.
    /// </summary>
    int meshes;

    /// <param name="pivot">Where the mesh's 0, 0 lies in the space that is drawn in.</param>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public void DrawMesh(Mesh mesh, Vec2 pivot, string? picture)
    {
        if (rehearsing || at.Alpha <= 0 || mesh.Corners.Count == 0)
            return;
        // Its corners may be anywhere, and move in most frames.
        Marks.Add(new(SKRectI.Ceiling(at.Clip, outwards: true), ++meshes));
        using var source = picture == null ? null : Pictures.Use(picture);
        var area = source?.Area ?? default;
        using var shader =
            source?.Image?.ToShader(
                SKShaderTileMode.Clamp,
                SKShaderTileMode.Clamp,
                new SKSamplingOptions(SKFilterMode.Linear)
            )
            ?? source?.Strokes?.ToShader()
            ?? SKShader.CreateColor(SKColors.White);
        using var grey = ColorEffects.Filter(Color.White, at.Grey, 0, Color.Black, Color.Black);
        using var fill = new SKPaint
        {
            Shader = shader,
            ColorFilter = grey,
            ColorF = new(1, 1, 1, at.Alpha),
        };
        // The mesh has y up and the canvas y down: with a pivot at y 100, a vertex at y 30 lands
        // at 70. Corners are passed as 16-bit numbers, which reach vertices 0 to 65535.
        using var triangles = SKVertices.CreateCopy(
            SKVertexMode.Triangles,
            [.. mesh.Vertices.Select(vertex => new SKPoint(pivot.X + vertex.Position.X, pivot.Y - vertex.Position.Y))],
            source == null ? null : [.. mesh.Vertices.Select(OnPicture)],
            [.. mesh.Vertices.Select(vertex => (SKColor)vertex.Color.Skia)],
            [.. mesh.Corners.Select(corner => (ushort)corner)]
        );
        Set(at.Space);
        WideRegisters.Clear();
        canvas.DrawVertices(triangles, SKBlendMode.Modulate, fill);

        // Scales the unit square to the picture's size and turns it over: on 200 by 100, the point
        // .25, .25 becomes 50, 75.
        SKPoint OnPicture(Mesh.Vertex vertex) =>
            new(vertex.OnPicture.X * area.Width, (1 - vertex.OnPicture.Y) * area.Height);
    }
}
