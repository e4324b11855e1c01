namespace Brindlex.Ui;

/// <summary>
/// A small square button with one glyph, 52 or 56 across. It is named after the glyph, for tests: "back", "cross".
/// </summary>
public sealed class IconButton : ZButton
{
    public static readonly ButtonStyle InfoStyle = new(Kit.Plum8, Kit.Plum8, Kit.Night, .22f, Kit.Lilac)
    {
        Radius = 99,
        LipDepth = 3,
        Shadow = default,
        Sound = "showInfoBubble",
    };

    public IconButton(string icon, ButtonStyle? style = null)
        : base(style ?? Kit.Secondary, "", icon)
    {
        Name = icon[(icon.LastIndexOf('/') + 1)..];
        Place = Centre(52, 52);
        LeadsOut = icon is Glyph.Back or Glyph.Cross;
        if (LeadsOut)
            ButtonSound = "buttonBack";
    }

    /// <summary>An arrow back or a cross leaves its screen or box. One that turns a page or refuses something says false.</summary>
    public bool LeadsOut { get; init; }

    // Where a modal or a panel has no button for Enter, the keyboard starts on the way out.
    protected override void Created()
    {
        if (LeadsOut && (FindAbove<IModal>() != null || FindAbove<Panel>() != null))
            AddComponent(new Shortcut(Key.Enter) { Fallback = true, AfterPause = true });
    }

    /// <summary>In the top left corner of a screen.</summary>
    public static IconButton Back() => new(Glyph.Back) { Place = At(16, 14, 56, 56) };

    /// <summary>On the top right corner of a box.</summary>
    public static IconButton Close() => new(Glyph.Cross) { Name = "close", Place = FromRight(4, -14, 56, 56) };

    public static IconButton Info(Place place) => new(Glyph.Info, InfoStyle) { Place = place, IconSize = 27 };
}
