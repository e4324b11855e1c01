namespace Brindlex.Ui;

/// <summary>The game's text: cream, centred and wrapped unless told otherwise, and it shrinks to fit its rectangle.</summary>
public class ZText : Label
{
    // Small steps, so that a text that barely fails to fit looks no smaller than its neighbours.
    static readonly float[] sizes = [65, 46, 38, 35, 32, 30, 28, 26, 24, 22, 20, 19, 18, 17, 16, 15, 14, 13, 12, 11];

    readonly Font? overrideFont;

    public ZText(string text = "", float size = 23, Color? color = null, Font? font = null)
        : base(text, font ?? Face.Body, size)
    {
        overrideFont = font;
        Color = color ?? Kit.Cream;
        LineHeight = Font == Face.Display ? 1.12f : 1.35f;
        BestFit = true;
    }

    public ZText(string text, TextType type, Color? color = null, Font? font = null)
        : this(text, 1, color, font) => Type = type;

    /// <summary>Display type with its dark copy below, for dark grounds.</summary>
    public static ZText Title(string text, float size, Place place, Color? color = null) =>
        new(text, size, color, Face.Display) { Shadow = Kit.TextDrop, Place = place };

    /// <summary>What a player has typed, such as a name: one line, no tags, cut with dots when even a smaller size is too long.</summary>
    public static ZText Typed(string text, float size, Place place, TextAlign align = TextAlign.Left) =>
        new(text, size)
        {
            Tags = false,
            Wrap = false,
            Ellipsis = true,
            LeastSize = size * .75f,
            Align = align,
            Place = place,
        };

    public TextType Type
    {
        get;
        set
        {
            field = value;
            UpdateTextType();
        }
    } = TextType.H6;

    /// <summary>Keeps its own size whatever its <see cref="Type"/>.</summary>
    public bool OverrideFixedSizes { get; init; }

    public bool BestFit
    {
        get => SmallerSizes.Length > 0;
        set => SmallerSizes = value ? sizes : [];
    }

    public void ToggleBestFit(bool useBestFit) => BestFit = useBestFit;

    public void SetText(string text) => Text = text;

    public void UpdateTextType()
    {
        if (!OverrideFixedSizes)
            TextSize = TextHelper.GetSize(Type);
        Font = overrideFont ?? TextHelper.GetFont(Type);
    }
}
