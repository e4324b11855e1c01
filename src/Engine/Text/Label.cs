using SkiaSharp;

namespace Brindlex.Engine;

/// <summary>A text in a rectangle. It is laid out when first needed after a change, and never catches touches.</summary>
public class Label(string text, Font font, float textSize) : Node
{
    string text = text;
    Typesetting format = new(font, textSize) { Wrap = true };
    TextVertical vertical;
    Color color = Color.White;
    Shade shadow;
    Brush? gradient;
    float[] smallerSizes = [];
    float leastSize;
    TextLayout? layout;
    Vec2 laidOutIn;
    SKPaint? gradientPaint;

    public string Text
    {
        get => text;
        set => Change(ref text, value ?? "");
    }
    public Font Font
    {
        get => format.Font;
        set => Change(ref format, format with { Font = value });
    }
    public float TextSize
    {
        get => format.Size;
        set => Change(ref format, format with { Size = value });
    }
    public TextAlign Align
    {
        get => format.Align;
        set => Change(ref format, format with { Align = value });
    }
    public TextVertical Vertical
    {
        get => vertical;
        set => Set(ref vertical, value);
    }

    /// <inheritdoc cref="Typesetting.LineHeight"/>
    public float LineHeight
    {
        get => format.LineHeight;
        set => Change(ref format, format with { LineHeight = value });
    }

    /// <inheritdoc cref="Typesetting.Wrap"/>
    public bool Wrap
    {
        get => format.Wrap;
        set => Change(ref format, format with { Wrap = value });
    }

    /// <inheritdoc cref="Typesetting.Ellipsis"/>
    public bool Ellipsis
    {
        get => format.Ellipsis;
        set => Change(ref format, format with { Ellipsis = value });
    }

    /// <inheritdoc cref="Typesetting.Tags"/>
    public bool Tags
    {
        get => format.Tags;
        set => Change(ref format, format with { Tags = value });
    }

    /// <inheritdoc cref="Typesetting.Arch"/>
    public float Arch
    {
        get => format.Arch;
        set => Change(ref format, format with { Arch = value });
    }

    /// <inheritdoc cref="Typesetting.MeasuresGlyphs"/>
    public bool MeasuresGlyphs
    {
        get => format.MeasuresGlyphs;
        set => Change(ref format, format with { MeasuresGlyphs = value });
    }

    public Color Color
    {
        get => color;
        set => Set(ref color, value);
    }
    public Shade Shadow
    {
        get => shadow;
        set => Set(ref shadow, value);
    }

    /// <summary>Across the whole text, in place of <see cref="Color"/>.</summary>
    public Brush? Gradient
    {
        get => gradient;
        set => Change(ref gradient, value);
    }

    /// <summary>The sizes tried, largest first and down to <see cref="LeastSize"/>, when the text does not fit in its own.</summary>
    public float[] SmallerSizes
    {
        get => smallerSizes;
        set => Change(ref smallerSizes, value);
    }
    public float LeastSize
    {
        get => leastSize;
        set => Change(ref leastSize, value);
    }

    /// <summary>The text as it stands in the rectangle now: its size, extent and letters.</summary>
    public TextLayout Lines
    {
        get
        {
            if (laidOutIn != Size)
                Forget();
            laidOutIn = Size;
            if (layout == null)
            {
                layout = TextLayout.BestFit(text, format, Width, Height, leastSize, smallerSizes);
                layout.Search?.ContinueWith(_ => World.Post(LayOutAgain), TaskScheduler.Default);
            }
            return layout;
        }
    }

    public override string ShownText => format.Tags ? TextMarkup.Plain(text) : text;

    /// <summary>The room that the text needs in its own size, with lines no longer than this.</summary>
    public Vec2 Measure(float width = float.PositiveInfinity)
    {
        using var free = new TextLayout(text, format, width);
        return (MathF.Ceiling(free.Width), MathF.Ceiling(free.Height));
    }

    /// <summary>Takes the width of its text, about its pivot.</summary>
    public void FitWidth() => Width = Measure().X;

    protected override void Draw(Painter painter)
    {
        if (text == "")
            return;
        var lines = Lines;
        var top =
            (Height - lines.Height)
            * (
                vertical switch
                {
                    TextVertical.Top => 0,
                    TextVertical.Bottom => 1,
                    _ => .5f,
                }
            );
        if (gradient != null && gradientPaint == null)
            gradient.Apply(gradientPaint = new() { IsAntialias = true }, SKRect.Create(Width, lines.Height));
        painter.Write(lines, 0, MathF.Round(top), color, shadow, gradientPaint);
    }

    void Change<T>(ref T stored, T value)
    {
        if (Set(ref stored, value))
            Forget();
    }

    void LayOutAgain()
    {
        if (!this.Exists())
            return;
        Forget();
        Redraw();
    }

    void Forget()
    {
        layout?.Dispose();
        gradientPaint?.Dispose();
        layout = null;
        gradientPaint = null;
    }
}
