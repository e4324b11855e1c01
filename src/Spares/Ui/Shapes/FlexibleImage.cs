namespace Brindlex.Ui;

/// <summary>A rounded shape in one colour or a gradient: downwards, across, from the middle, or between four corners.</summary>
public sealed class FlexibleImage : RoundedGraphic
{
    Color colorOne = Color.White,
        colorTwo = Color.White;

    public bool ClampRadius { get; init; } = true;
    public bool UseGradient { get; init; }
    public bool UseFourPointGradient { get; init; }
    public bool HorizontalGradient { get; init; }
    public bool RadialGradient { get; init; }
    public float GradientOffset { get; init; }
    public float GradientSpread { get; init; } = 1;

    /// <summary>When set, the gradient runs through these colours in place of its own two.</summary>
    public Gradient? Ramp { get; init; }

    public Color ColorOne
    {
        get => colorOne;
        set => Change(ref colorOne, value);
    }
    public Color ColorTwo
    {
        get => colorTwo;
        set => Change(ref colorTwo, value);
    }
    public Color ColorThree { get; init; } = Color.White;
    public Color ColorFour { get; init; } = Color.White;

    // The height is shared by the corners that lie diagonally opposite.
    public override Corners DrawnRadii =>
        ClampRadius
            ? Clamped(BorderRadii.TopLeft + BorderRadii.BottomRight, BorderRadii.BottomLeft + BorderRadii.TopRight)
            : BorderRadii;

    public void UpdateTarget() => SetVerticesDirty();

    protected override Color ColorAt(Vec2 part)
    {
        if (!UseGradient)
            return Color.White;
        if (UseFourPointGradient)
            return Blend([colorOne, colorTwo, ColorThree, ColorFour], part);
        var straight = HorizontalGradient ? part.X : 1 - part.Y;
        var way = RadialGradient ? (part * 2 - 1).Length : straight;
        var time = Math.Clamp((way - GradientOffset) / Math.Max(GradientSpread, .001f), 0, 1);
        return Ramp?.Evaluate(time) ?? Color.Mix(colorOne, colorTwo, time);
    }
}
