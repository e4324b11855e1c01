namespace Brindlex.Engine;

/// <summary>A node drawn as triangles, for shapes that change or bend. What a <see cref="Skin"/> can show is cheaper as one.</summary>
public abstract class MeshGraphic : Node
{
    Color color = Color.White;
    string? sprite;
    Mesh? mesh;
    Vec2 builtFor;

    public Color Color
    {
        get => color;
        set => Change(ref color, value);
    }

    /// <summary>The picture that is laid over the triangles; without one they show their colours alone.</summary>
    public string? Sprite
    {
        get => sprite;
        set => Change(ref sprite, value);
    }

    public Mesh Mesh
    {
        get
        {
            if (mesh != null && builtFor == Size)
                return mesh;
            builtFor = Size;
            mesh = new();
            Build(mesh);
            foreach (var modifier in Components.OfType<IMeshModifier>())
                modifier.Modify(mesh);
            return mesh;
        }
    }

    /// <summary>The bottom left corner of its rectangle, from the pivot.</summary>
    protected Vec2 Min => -Pivot * Size;
    protected Vec2 Max => Min + Size;

    public void SetVerticesDirty()
    {
        mesh = null;
        Redraw();
    }

    protected abstract void Build(Mesh mesh);

    protected void Change<T>(ref T stored, T value)
    {
        if (Set(ref stored, value))
            mesh = null;
    }

    /// <summary>Fills its rectangle with a part of the picture's unit square.</summary>
    protected void AddRectangle(Mesh mesh, Vec2 from, Vec2 size)
    {
        foreach (var corner in (Vec2[])[(0, 0), (0, 1), (1, 1), (1, 0)])
            mesh.Vertices.Add(new(Min + corner * Size, color, from + corner * size));
        mesh.AddTriangle(0, 1, 2);
        mesh.AddTriangle(2, 3, 0);
    }

    protected override void Draw(Painter painter) => painter.DrawMesh(Mesh, (-Min.X, Max.Y), sprite);
}
