namespace Brindlex.Ui;

/// <summary>Pinches a mesh as if it were tilted. About a centred pivot, a factor f narrows its edge to 1 - 2f.</summary>
public sealed class PerspectiveDistortEffect : Component, IMeshModifier
{
    public float TopDistortFactor { get; init; }
    public float BottomDistortFactor { get; init; }
    public float RightDistortFactor { get; init; }
    public float LeftDistortFactor { get; init; }

    public void Modify(Mesh mesh)
    {
        var vertices = mesh.Vertices;
        if (!Enabled || vertices.Count == 0)
            return;
        Vec2 min = (vertices.Min(vertex => vertex.Position.X), vertices.Min(vertex => vertex.Position.Y));
        Vec2 max = (vertices.Max(vertex => vertex.Position.X), vertices.Max(vertex => vertex.Position.Y));
        for (var i = 0; i < vertices.Count; i++)
        {
            var (x, y) = vertices[i].Position;
            var across = 1 - BottomDistortFactor * Away(max.Y, y) - TopDistortFactor * Away(min.Y, y);
            var upwards = 1 - RightDistortFactor * Away(max.X, x) - LeftDistortFactor * Away(min.X, x);
            vertices[i] = vertices[i] with { Position = (x * across, y * upwards) };
        }
    }

    protected override void Activated() => Rebuild();

    protected override void Deactivated() => Rebuild();

    // An edge that runs through the pivot gives nothing to measure by, and is left alone.
    static float Away(float edge, float position) => edge == 0 ? 0 : (edge - position) / edge;

    void Rebuild()
    {
        if (Node.Exists())
            ((MeshGraphic)Node).SetVerticesDirty();
    }
}
