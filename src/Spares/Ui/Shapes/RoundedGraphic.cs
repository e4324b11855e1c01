namespace Brindlex.Ui;

/// <summary>A rounded rectangle or frame whose colours may change in every frame, built as rings from its edge inwards.</summary>
public abstract class RoundedGraphic : MeshGraphic
{
    // Of each corner, of each side, and from the edge to the middle.
    const int Steps = 8;
    const int RingLength = 4 * 2 * Steps;

    float borderWidth;
    Corners borderRadii;

    /// <summary>0 fills the shape.</summary>
    public float BorderWidth
    {
        get => borderWidth;
        set => Change(ref borderWidth, value);
    }
    public Corners BorderRadii
    {
        get => borderRadii;
        set => Change(ref borderRadii, value);
    }

    /// <summary>The width over which an edge fades out.</summary>
    public float AntiAliasingEdge { get; init; }

    public abstract Corners DrawnRadii { get; }

    /// <summary>About the middle of its rectangle.</summary>
    protected virtual Vec2 DrawnSize => Size;

    /// <param name="part">In the shape's unit square, where 0, 0 is bottom left.</param>
    protected abstract Color ColorAt(Vec2 part);

    protected virtual Vec2 OnPicture(Vec2 part) => part;

    protected static Color Blend(ReadOnlySpan<Color> topThenBottom, Vec2 part) =>
        Color.Mix(
            Color.Mix(topThenBottom[2], topThenBottom[0], part.Y),
            Color.Mix(topThenBottom[3], topThenBottom[1], part.Y),
            part.X
        );

    /// <summary>The radii, made so much smaller that two sums of them fit its height, and those of top and bottom its width.</summary>
    protected Corners Clamped(float oneHeight, float otherHeight)
    {
        var (topLeft, topRight, bottomRight, bottomLeft) = borderRadii;
        var across = Math.Max(topLeft + topRight, bottomLeft + bottomRight) / DrawnSize.X;
        var excess = Math.Max(1, Math.Max(across, Math.Max(oneHeight, otherHeight) / DrawnSize.Y));
        return new(topLeft / excess, topRight / excess, bottomRight / excess, bottomLeft / excess);
    }

    protected override void Build(Mesh mesh)
    {
        if (Width <= 0 || Height <= 0)
            return;
        var deepest = Math.Min(DrawnSize.X, DrawnSize.Y) / 2;
        var depth = borderWidth > 0 ? Math.Min(borderWidth, deepest) : deepest;
        var soft = Math.Min(AntiAliasingEdge, depth / 2);
        AddRing(mesh, Outline(0), alpha: 0);
        if (borderWidth > 0)
        {
            AddRing(mesh, Outline(soft), alpha: 1);
            AddRing(mesh, Outline(depth - soft), alpha: 1);
            AddRing(mesh, Outline(depth), alpha: 0);
            return;
        }
        var edge = Outline(soft);
        for (var step = Steps; step >= 0; step--)
            AddRing(mesh, edge.Select(point => point * ((float)step / Steps)), alpha: 1);
    }

    /// <summary>Clockwise from the left end of the top left corner, measured from the middle.</summary>
    List<Vec2> Outline(float inset)
    {
        var drawn = DrawnRadii;
        var half = DrawnSize / 2;
        float[] radii = [drawn.TopLeft, drawn.TopRight, drawn.BottomRight, drawn.BottomLeft];
        Vec2[] ways = [(-1, 1), (1, 1), (1, -1), (-1, -1)];
        List<Vec2> points = [];
        for (var corner = 0; corner < 4; corner++)
        {
            for (var step = 0f; step < Steps; step++)
                points.Add(OnCorner(corner, step / Steps));
            for (var step = 0f; step < Steps; step++)
                points.Add(Vec2.Mix(OnCorner(corner, 1), OnCorner((corner + 1) % 4, 0), step / Steps));
        }
        return points;

        Vec2 OnCorner(int corner, float part)
        {
            var radius = Math.Max(0, radii[corner] - inset);
            var (sin, cos) = float.SinCosPi((corner + part) / 2);
            return ways[corner] * (half - inset - radius) + new Vec2(-cos, sin) * radius;
        }
    }

    void AddRing(Mesh mesh, IEnumerable<Vec2> points, float alpha)
    {
        var inner = mesh.Vertices.Count;
        foreach (var point in points)
        {
            var part = point / DrawnSize + .5f;
            mesh.Vertices.Add(new(Min + Size / 2 + point, (ColorAt(part) * Color).Fade(alpha), OnPicture(part)));
        }
        if (inner == 0)
            return;
        var outer = inner - RingLength;
        for (var i = 0; i < RingLength; i++)
        {
            var next = (i + 1) % RingLength;
            mesh.AddTriangle(outer + i, outer + next, inner + next);
            mesh.AddTriangle(outer + i, inner + next, inner + i);
        }
    }
}
