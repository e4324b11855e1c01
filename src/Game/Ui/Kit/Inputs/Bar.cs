namespace Brindlex.Ui;

/// <summary>A track, 16 to 34 high, filled from the left: rose for levels, mint for goals, amber for time and wagers.</summary>
public class Bar : Box
{
    const float Margin = 3;

    public static readonly Skin Rose = Filling(Kit.RoseLight, Kit.Rose),
        Mint = Filling(Kit.MintLight, Kit.Mint),
        Amber = Filling(0xFFDC78, 0xFFA726);

    /// <summary>A timer's last seven seconds, and its last three.</summary>
    public static readonly Skin Low = Filling(0xFF9A5C, 0xE8501F),
        Out = Filling(0xFF6A3D, 0xC4340B);

    static readonly Skin track = new()
    {
        Fill = Kit.Night.Fade(.62f),
        Radius = Corners.Pill,
        Inner = Kit.Shadow(3, 4, .5f),
    };
    static readonly Skin alarm = track with { Glow = new(0, 0, 16, ((Color)0xE8501F).Fade(.8f), Spread: 5) };

    Skin paint = Rose;
    float value;
    Tween? moving;

    public Bar(Skin? paint = null, float value = 0)
    {
        Paint = paint ?? Rose;
        Value = value;
    }

    public Skin Paint
    {
        get => paint;
        set
        {
            Set(ref paint, value);
            Skin = ReferenceEquals(value, Out) ? alarm : track;
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => value;
        set => Set(ref this.value, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1));
    }

    public Tween MoveValueTo(float target, float seconds = .6f, Ease ease = Ease.OutCubic)
    {
        moving?.Cancel();
        return moving = this.Animate(Value, target, seconds, part => Value = part, ease);
    }

    /// <summary>As a timer: the part that is left, in the colour that the seconds call for.</summary>
    public void ShowTime(float secondsLeft, float secondsInAll)
    {
        Value = secondsLeft / secondsInAll;
        Paint =
            secondsLeft <= 3 ? Out
            : secondsLeft <= 7 ? Low
            : Amber;
    }

    // The two ends of one full-length picture, pushed together: a bar that moves needs no new pictures.
    protected override void Draw(Painter painter)
    {
        base.Draw(painter);
        if (value <= 0)
            return;
        var full = Width - Margin * 2;
        var height = Height - Margin * 2;
        var width = Math.Max(full * value, Math.Min(height, full));
        var middle = Margin + width / 2;
        painter.EnterClip(0, 0, middle, Height);
        painter.Draw(paint, Margin, Margin, full, height);
        painter.Leave();
        painter.EnterClip(middle, 0, Width - middle, Height);
        painter.Draw(paint, Margin + width - full, Margin, full, height);
        painter.Leave();
    }

    static Skin Filling(Color top, Color bottom) =>
        new()
        {
            Fill = new(top, bottom),
            Radius = Corners.Pill,
            Highlight = Kit.Shine(.4f),
        };
}
