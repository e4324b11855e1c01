/*
 * Lays out a title's plaque from a template drawn at a fixed height and scaled to the height of
 * the place. Both Initialize methods reach Show, which takes the template's skin and emblem, sets
 * the words, applies the disabled state and then calls Resized to measure and place it all. The
 * template is kept so that SetDisabled can bring back its ink and sparkles later.
 */
namespace Brindlex.Ui;

/// <summary>The plaque of a title: as high as its place, as wide as its words need and no wider than the place. Hidden without a title.</summary>
public class TitleHolder : Node
{
    const float DISABLED_ALPHA = .2f;
    const float UsualWidth = 264;

    readonly Box backing = new(Kit.Night.Fade(.85f), radius: 10) { Place = Inset(2), Active = false };
    readonly Box body = new();
    readonly Picture emblem = new();
    readonly Sparkle effect = new() { Active = false };
    readonly ZText words = new("", 15, Kit.Ink, Face.Display)
    {
        Wrap = false,
        Ellipsis = true,
        LeastSize = 11,
    };
    PlaqueTemplate? template;
    float? textSize;

    public TitleHolder()
    {
        Place = Centre(180, 30);
        Plaque = Add(new Node { Children = [backing, body, emblem, words, effect] });
    }

    public Node Plaque { get; }

    /// <summary>
    /// A reference that names no item hides the holder, and a later call with a known one shows it
    /// again.
    /// </summary>
    public void Initialize(string? titleReference, bool disabled = false)
    {
        if (ItemStore.Get(titleReference) is { } title)
            Show(title.Reference, TitleHelper.GetNameOfTitle(title.Reference), disabled);
        else
            Active = false;
    }

    public void Initialize(TitleData titleData, bool disabled = false) =>
        Show(titleData.TitleReference, titleData.TitleName, disabled);

    /// <summary>In place of the size that suits its height.</summary>
    public void SetTitleFontSize(TextType textType)
    {
        textSize = TextHelper.GetSize(textType);
        Resized();
    }

    /// <summary>The plaque fades and its words stay readable.</summary>
    public void SetDisabled(bool disabled)
    {
        // The dark backing appears only when disabled, behind the faded body, and the words turn
        // lilac to stand out on it.
        backing.Active = disabled;
        body.Alpha = emblem.Alpha = disabled ? DISABLED_ALPHA : 1;
        words.Color = disabled ? Kit.Lilac : template?.Ink ?? Kit.Ink;
        effect.Active = !disabled && template is { Sparkles: true };
    }

    protected override void Created() => Resized();

    protected override void Resized()
    {
        // The floor of 1 keeps the scale above zero, as widths are divided by it below.
        var scale = Math.Max(1, Height) / PlaqueTemplate.Height;
        var hasEmblem = emblem.Path != null;
        var left = (hasEmblem ? 58 : 42) * scale;
        var right = (hasEmblem ? 18 : 42) * scale;
        // Unless a size was set, text is 40% of the height but is held up to 16 on low plaques: a
        // height of 20 gives 12, 32 gives 16 and 60 gives 24.
        words.TextSize = textSize ?? MathF.Round(Math.Max(Height * .4f, Math.Min(16, Height * .6f)));
        // At a height of 32 the scale is .5, so without an emblem the margins are 21 each and the
        // usual width is 132. Words of 100 need 144, which is used if the place is that wide.
        var width = Math.Min(Width, MathF.Ceiling(Math.Max(UsualWidth * scale, words.Measure().X + left + right + 2)));
        Plaque.Place = Centre(width, Height);
        // The body is sized in the template's units and then scaled, so its slices and corners
        // keep their proportions: 144 at scale .5 is laid out as 288.
        body.Place = hasEmblem ? Centre(width / scale - 16, 52) : Centre(width / scale, PlaqueTemplate.Height);
        body.Scale = scale;
        emblem.Place = At(0, -2 * scale, 58 * scale, 58 * scale);
        words.Place = Fill(left, 0, right, 5 * scale);
        effect.Place = FromRight(10 * scale, -4 * scale, 26 * scale, 26 * scale);
    }

    void Show(string reference, string name, bool disabled)
    {
        Active = true;
        // Template, emblem and words must be set before the last two calls, which read them. The
        // disabled state is set anew each time, so it does not carry over from the former title.
        template = TitleHelper.GetTitleTemplate(reference);
        body.Skin = template.Body;
        emblem.Path = template.Emblem;
        words.Text = name;
        SetDisabled(disabled);
        Resized();
    }
}
