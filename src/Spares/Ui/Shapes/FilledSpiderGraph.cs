namespace Brindlex.Ui;

/// <summary>A filled radar graph of values from 0 to 1, on evenly spread axes that go clockwise. It needs three of them.</summary>
public sealed class FilledSpiderGraph(params float[] values) : MeshGraphic
{
    /// <summary>Of the first axis, in radians from straight up.</summary>
    public float AxisRotation { get; init; }
    public float MinScale { get; init; } = .1f;
    public float MaxScale { get; init; } = 1;

    /// <summary>Shows with the next change that rebuilds the mesh.</summary>
    public void SetValue(int index, float value)
    {
        if (index >= 0 && index < values.Length)
            values[index] = value;
    }

    protected override void Build(Mesh mesh)
    {
        if (values.Length < 3)
            return;
        var middle = Min + Size / 2;
        mesh.Vertices.Add(new(middle, Color));
        for (var i = 0; i < values.Length; i++)
        {
            Vec2 way = MathF.SinCos(AxisRotation + i * MathF.Tau / values.Length);
            var scale = float.Lerp(MinScale, MaxScale, Math.Clamp(values[i], 0, 1));
            mesh.Vertices.Add(new((middle + Size / 2 * way) * scale, Color));
            mesh.AddTriangle(0, i + 1, (i + 1) % values.Length + 1);
        }
    }
}
