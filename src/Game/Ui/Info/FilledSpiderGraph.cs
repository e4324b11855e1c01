using System.Globalization;

namespace Brindlex.Ui;

/// <summary>A radar graph: one axis for each value, the first pointing up, the others following clockwise.</summary>
public sealed class FilledSpiderGraph(int axes, Color color) : Box
{
    readonly float[] values = new float[axes];

    /// <summary>How far out a value of 0 lies, and one of 1.</summary>
    public float MinScale { get; init; } = .1f;
    public float MaxScale { get; init; } = 1;

    /// <summary>An axis that it does not have is ignored. With fewer than three it draws nothing.</summary>
    public void SetValue(int index, float value)
    {
        if (index < 0 || index >= values.Length || values.Length < 3) return;
        values[index] = Math.Clamp(value, 0, 1);
        Skin = new() { Fill = color, Outline = $"M{string.Join('L', Make(values.Length, Corner))}Z", Grid = (2, 2) };
    }

    string Corner(int axis)
    {
        var (sin, cos) = float.SinCosPi(2f * axis / values.Length);
        var reach = float.Lerp(MinScale, MaxScale, values[axis]);
        return string.Create(CultureInfo.InvariantCulture, $"{1 + reach * sin:0.####} {1 - reach * cos:0.####}");
    }
}
