namespace Brindlex.Ui;

/// <summary>An amber track with a knob as large as the slider is high, 52 or 72.</summary>
public sealed class ZSlider : Node, IPressTarget, IDragTarget, IArrowTarget
{
    const float EndRoom = 24,
        KeySteps = 20;

    static readonly Skin dot = new() { Fill = Kit.Plum4, Radius = Corners.Oval };

    readonly Node rail = new() { Place = Fill(left: EndRoom, right: EndRoom) };
    readonly Box knob = new() { Skin = Kit.Knob };
    readonly Node dots = new();
    float value,
        min,
        max = 1;

    Tween? gliding;
    float lag;

    public ZSlider()
    {
        Touchable = true;
        Children = [Track, rail];
        rail.Children = [dots, knob];
    }

    /// <summary>At once, for every change, whoever made it.</summary>
    public event Action<float>? ValueChanged;

    public Bar Track { get; } = new(Bar.Amber) { Place = new((0, .5f), (1, .5f), (0, -15), (0, 15)) };
    public bool Usable { get; set; } = true;

    /// <summary>The knob rests on whole numbers only; a few of them are shown as dots.</summary>
    public bool WholeNumbers { get; init; }

    public float MaxValue
    {
        get => max;
        set => SetRange(min, value);
    }

    public float Value
    {
        get => value;
        set
        {
            var before = this.value;
            SetQuietly(value);
            if (this.value != before)
                ValueChanged?.Invoke(this.value);
        }
    }

    /// <summary>From 0 to 1; 0 when the range is a single value.</summary>
    public float Part
    {
        get => max > min ? (value - min) / (max - min) : 0;
        set => Value = float.Lerp(min, max, value);
    }

    /// <summary>How far along the track, from 0 to 1, the knob stands at a value.</summary>
    public float TrackPartAt(float at) => (EndRoom + rail.Width * (max > min ? (at - min) / (max - min) : 0)) / Width;

    public void SetRange(float least, float most)
    {
        (min, max) = (least, most);
        dots.DestroyChildren();
        if (WholeNumbers && max - min is >= 1 and <= 10)
            dots.Children = Make(
                (int)(max - min) + 1,
                i => new Box { Skin = dot, Place = Anchored((i / (max - min), .5f), 10, 10) }
            );
        Value = value;
    }

    public void SetQuietly(float newValue)
    {
        value = Math.Clamp(WholeNumbers ? MathF.Round(newValue) : newValue, min, Math.Max(min, max));
        Resized();
    }

    /// <summary>Takes the value quietly and at once, while its knob glides there from where it is.</summary>
    public Tween GlideTo(float newValue, float seconds)
    {
        var from = Part + lag;
        gliding?.Cancel();
        SetQuietly(newValue);
        ShowLag(from - Part);
        return gliding = this.Animate(lag, 0, seconds, ShowLag, Ease.OutCubic);
    }

    void ShowLag(float part)
    {
        lag = part;
        Resized();
    }

    protected override void Created() => SetRange(min, max);

    protected override void Resized()
    {
        knob.Place = Anchored((Part + lag, .5f), Height, Height);
        Track.Value = TrackPartAt(value + lag * (max - min));
        for (var i = 0; i < dots.Children.Count; i++)
            dots.Children[i].Active = min + i > value;
    }

    void IPressTarget.Hold(bool down)
    {
        if (down)
            Follow(Input.PointerPosition);
    }

    void IPressTarget.Click() { }

    bool IArrowTarget.TakesArrows => Usable;

    bool IArrowTarget.Arrow(Vec2 way)
    {
        var step = (max - min) / KeySteps;
        Value += way.X * (WholeNumbers ? MathF.Ceiling(step) : step);
        return way.X != 0;
    }

    bool IDragTarget.Takes(Drag drag) => Usable;

    void IDragTarget.Dragged(Drag drag) => Follow(drag.Position);

    void Follow(Vec2 pointer)
    {
        if (Usable)
            Part = Math.Clamp(rail.FromCanvas(pointer).X / rail.Width + .5f, 0, 1);
    }
}
