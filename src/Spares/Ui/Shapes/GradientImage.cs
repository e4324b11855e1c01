namespace Brindlex.Ui;

/// <summary>A rectangle of a gradient that may change in every frame. It runs upwards, or to the right.</summary>
public sealed class GradientImage(Gradient gradient) : MeshGraphic
{
    /// <summary>The gradient runs from the far edge.</summary>
    public bool OrientationTop { get; init; }
    public bool Horizontal { get; init; }

    public Gradient Gradient
    {
        get => gradient;
        set => Change(ref gradient, value);
    }

    public void LerpGradient(Gradient start, Gradient end, float lerp) => Gradient = Gradient.Lerp(start, end, lerp);

    public (Vec2 Min, Vec2 Max) GetDrawingDimensions() => (Min, Max);

    protected override void Build(Mesh mesh)
    {
        for (var i = 0; i < gradient.ColorKeys.Length; i++)
        {
            var key = gradient.ColorKeys[i];
            var time = OrientationTop ? 1 - key.Time : key.Time;
            // An opacity belongs to the colour of its place in the list, whatever its own time.
            var alpha = gradient.AlphaKeys[Math.Min(i, gradient.AlphaKeys.Length - 1)].Alpha;
            var color = key.Color with { A = Color.A * alpha };
            mesh.Vertices.Add(new(Min + Size * (Horizontal ? (time, 0f) : (0f, time)), color));
            mesh.Vertices.Add(new(Min + Size * (Horizontal ? (time, 1f) : (1f, time)), color));
            if (i == 0)
                continue;
            var first = 2 * (i - 1);
            mesh.AddTriangle(first, first + 1, first + 3);
            mesh.AddTriangle(first, first + 2, first + 3);
        }
    }
}
