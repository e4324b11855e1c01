/*
 * Build lays a grid of vertices over the shape, and PointAt places them by the four edge curves.
 * An edge is worked out on demand from the two corners it joins, so moving a corner reshapes both
 * its edges. Offsets count from the rectangle's corners, so the shape follows the rectangle's
 * size. With both section counts at 1 only the four corners are drawn, and no bend shows.
 */
using System.Numerics;

namespace Brindlex.Ui;

/// <summary>A picture whose four edges are Bezier curves between corners that can be moved.</summary>
public sealed class CurvedImage : MeshGraphic
{
    /// <param name="Offset">From the rectangle's corner. The tangents are measured from where that leads.</param>
    public readonly record struct Corner(Vec2 Offset, Vec2 InTangent, Vec2 OutTangent);

    const float TANGENT_SCALE = 50;
    const int TopLeft = 0,
        TopRight = 1,
        BottomRight = 2,
        BottomLeft = 3;

    static readonly Vec2[] UnitCorners = [(0, 1), (1, 1), (1, 0), (0, 0)];

    readonly Corner[] corners =
    [
        new(0, (TANGENT_SCALE, 0), (0, TANGENT_SCALE)),
        new(0, (0, -TANGENT_SCALE), (TANGENT_SCALE, 0)),
        new(0, (-TANGENT_SCALE, 0), (0, -TANGENT_SCALE)),
        new(0, (0, TANGENT_SCALE), (-TANGENT_SCALE, 0)),
    ];

    public int VerticalSections { get; init; } = 1;
    public int HorizontalSections { get; init; } = 1;

    /// <param name="i">Corners are counted clockwise from the top left.</param>
    public Vec2 GetPosition(int i) => RestingPosition(i) + corners[i].Offset;

    public Vec2 GetInTangent(int i) => GetPosition(i) - corners[i].InTangent;

    public Vec2 GetOutTangent(int i) => GetPosition(i) + corners[i].OutTangent;

    public void SetPosition(int i, Vec2 point) =>
        Change(ref corners[i], corners[i] with { Offset = point - RestingPosition(i) });

    public void SetInTangent(int i, Vec2 point) =>
        Change(ref corners[i], corners[i] with { InTangent = GetPosition(i) - point });

    public void SetOutTangent(int i, Vec2 point) =>
        Change(ref corners[i], corners[i] with { OutTangent = point - GetPosition(i) });

    public IReadOnlyList<Corner> GetCornerInfo() => corners;

    /// <summary>Shows with the next change that rebuilds the mesh.</summary>
    public void SetCornerInfo(IReadOnlyList<Corner> cornerInfo)
    {
        // Fewer than four entries leave the remaining corners as they are; a fifth would be out of
        // range.
        for (var i = 0; i < cornerInfo.Count; i++)
            corners[i] = cornerInfo[i];
    }

    public Vec2 TopCurve(float t) => Curve(TopLeft, TopRight, t);

    public Vec2 RightCurve(float t) => Curve(TopRight, BottomRight, t);

    /// <summary>
    /// The curve itself runs clockwise, from right to left, so 1 - t makes 0 the left end, as in
    /// TopCurve.
    /// </summary>
    public Vec2 BottomCurve(float t) => Curve(BottomRight, BottomLeft, 1 - t);

    public Vec2 LeftCurve(float t) => Curve(BottomLeft, TopLeft, 1 - t);

    protected override void Build(Mesh mesh)
    {
        if (VerticalSections < 1 || HorizontalSections < 1)
            return;
        var rowLength = HorizontalSections + 1;
        for (var row = 0; row <= VerticalSections; row++)
        for (var column = 0; column <= HorizontalSections; column++)
        {
            var across = (float)column / HorizontalSections;
            var down = (float)row / VerticalSections;
            var here = mesh.Vertices.Count;
            mesh.Vertices.Add(new(PointAt(across, down), Color, (across, 1 - down)));
            if (row == VerticalSections || column == HorizontalSections)
                continue;
            // The row below is added later, but its indices are known: with two sections across, a
            // row has three vertices, and the first cell joins 0, 1, 4 and 0, 4, 3.
            mesh.AddTriangle(here, here + 1, here + rowLength + 1);
            mesh.AddTriangle(here, here + rowLength + 1, here + rowLength);
        }
    }

    /// <summary>
    /// The rim is taken from the curves themselves, since the average used inside would halve its
    /// bend: at across 0 the first blend is just the straight line between the left corners.
    /// </summary>
    Vec2 PointAt(float across, float down) =>
        (across, down) switch
        {
            (0, _) => LeftCurve(down),
            (_, 0) => TopCurve(across),
            (1, _) => RightCurve(down),
            (_, 1) => BottomCurve(across),
            _ => (
                Vec2.Mix(TopCurve(across), BottomCurve(across), down)
                + Vec2.Mix(LeftCurve(down), RightCurve(down), across)
            ) / 2,
        };

    Vec2 RestingPosition(int i) => Min + Size * UnitCorners[i];

    Vec2 Curve(int from, int to, float t)
    {
        var start = GetPosition(from);
        var end = GetPosition(to);
        // In a resting rectangle 200 wide, the top edge's two control points lie 50 and 150 from
        // its left end, which keeps it straight.
        var point = Tollver.Calculate2DBezierPoint(
            t,
            Plain(start),
            Plain(start + corners[from].InTangent),
            Plain(end - corners[to].OutTangent),
            Plain(end)
        );
        return (point.X, point.Y);
    }

    static Vector2 Plain(Vec2 point) => new(point.X, point.Y);
}
