namespace Brindlex.Ui;

/// <summary>
/// A picture and a short text side by side, as high as its place and as wide as they need. It stays centred on its place;
/// with <c>Align = TextAlign.Left</c> or <c>Right</c> that edge stays instead.
/// </summary>
public class Chip : Box
{
    readonly Picture icon = new();
    ChipStyle style;

    public Chip(ChipStyle style, float height, string text, string? picture = null)
    {
        this.style = style;
        Label = new(text, font: style.Font) { Wrap = false, BestFit = false };
        icon.Path = picture;
        Children = [icon, Label];
        Place = Centre(height, height);
    }

    public ZText Label { get; }

    public TextAlign Align
    {
        init =>
            Pivot = (
                value switch
                {
                    TextAlign.Left => 0,
                    TextAlign.Right => 1,
                    _ => .5f,
                },
                .5f
            );
    }

    public string Text
    {
        get => Label.Text;
        set
        {
            if (Label.Text == value)
                return;
            Label.Text = value;
            Arrange();
        }
    }

    public string? Icon
    {
        get => icon.Path;
        set
        {
            icon.Path = value;
            Arrange();
        }
    }

    public ChipStyle Style
    {
        get => style;
        set
        {
            if (style.Font != value.Font)
                Label.Font = value.Font;
            style = value;
            Arrange();
        }
    }

    public Color Color
    {
        get => style.Color;
        set => Style = style with { Color = value };
    }

    /// <summary>Takes its width now; it does so by itself once it is in a scene.</summary>
    public void Arrange()
    {
        var height = Height;
        Skin = style.Skin;
        Label.Color = style.Color;
        Label.TextSize = MathF.Round(height * style.Text);
        var hasIcon = !string.IsNullOrEmpty(Icon);
        var isGlyph = Glyph.Is(Icon);
        var textWidth = Label.Measure().X;
        var iconSize = hasIcon ? MathF.Round(height * style.Icon * (isGlyph ? .76f : 1)) : 0;
        var before = height * (hasIcon && !isGlyph ? style.IconMargin : style.Margin);
        var between = hasIcon && textWidth > 0 ? height * style.Gap : 0;
        var lead = Lead(height);
        var content = iconSize + between + lead + textWidth;
        var needed = before + content + (textWidth > 0 ? height * style.Margin : before);
        var width = MathF.Round(style.Skin == null ? needed : Math.Max(height, needed));
        before += (width - needed) / 2;
        icon.Tint = isGlyph ? style.Color : Kit.White;
        icon.Place = LeftMiddle(before, iconSize, iconSize);
        Label.Place = LeftMiddle(before + content - textWidth, textWidth, height);
        PlaceLead(before + iconSize + between, height);
        Width = width;
    }

    /// <summary>The width of what a kind of chip puts before its text.</summary>
    protected virtual float Lead(float height) => 0;

    protected virtual void PlaceLead(float left, float height) { }

    protected override void Created() => Arrange();

    protected override void Resized() => Arrange();
}
