namespace Brindlex.Engine;

/// <summary>Triangles in a node's own space: from its pivot, y up.</summary>
public sealed class Mesh
{
    /// <param name="OnPicture">In the picture's unit square, where 0, 0 is bottom left.</param>
    public readonly record struct Vertex(Vec2 Position, Color Color, Vec2 OnPicture = default);

    public List<Vertex> Vertices { get; } = [];

    /// <summary>Three places in <see cref="Vertices"/> for each triangle.</summary>
    public List<int> Corners { get; } = [];

    public void AddTriangle(int a, int b, int c) => Corners.AddRange(a, b, c);
}
