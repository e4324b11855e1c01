namespace Brindlex.Ui;

/// <summary>The colours, shadows and skins of the show: the one place that knows their numbers.</summary>
public static class Kit
{
    public static readonly Color White = Color.White;
    public static readonly Color Night = 0x1A0A27,
        Aubergine = 0x261038;
    public static readonly Color Plum8 = 0x321549,
        Plum7 = 0x3F1C5B,
        Plum6 = 0x4F2670,
        Plum5 = 0x67358A,
        Plum4 = 0x7F4BA3;

    /// <summary>Text on dark: plain, quiet, and the titles of the show.</summary>
    public static readonly Color Cream = 0xFFF4E2,
        Lilac = 0xDCC4EE,
        Gold = 0xFFD98A;

    /// <summary>Text on light: plain, quiet, and the line that asks for a tap.</summary>
    public static readonly Color Ink = 0x2B0F3A,
        SoftInk = 0x6B3F7E,
        RoseInk = 0xA3145A;

    /// <summary>You and the show; value; go and right; wrong.</summary>
    public static readonly Color Rose = 0xDB2B6E,
        Amber = 0xFFB02E,
        Mint = 0x2BD3A0,
        Red = 0xD23C10;
    public static readonly Color RoseLight = 0xFF6FA3,
        RoseLip = 0x7D0E46,
        AmberLight = 0xFFDC78,
        AmberLip = 0xB8620C;
    public static readonly Color MintLight = 0x7DF5D0,
        MintLip = 0x0C7F62,
        MintInk = 0x06382E,
        RedLight = 0xFF9C78,
        RedInk = 0x9E2408;
    public static readonly Color Dark = 0x10041A;

    public static readonly Brush RoseFill = new(0xDB2B6E, 0xBC1A5D),
        AmberFill = new(0xFFDC78, 0xFFAE2B);
    public static readonly Brush CreamFill = new(0xFFFAF1, 0xFFE6C6),
        PaperFill = new(0xFFFAF1, 0xFFEBD0),
        RedFill = new(0xD53E11, 0xC4340B);

    public static readonly Shade SmallShadow = Shadow(6, 12, .35f),
        PanelShadow = Shadow(12, 24, .42f);

    /// <summary>Under display type on dark.</summary>
    public static readonly Shade TextDrop = new(0, 4, 0, Night.Fade(.55f));

    public static Shade Shadow(float down, float blur, float strength) => new(0, down, blur, Dark.Fade(strength));

    /// <summary>The light line inside a top edge.</summary>
    public static Shade Shine(float strength, float thickness = 3) => new(0, thickness, 0, White.Fade(strength));

    public static Stroke Ring(Color color, float width = 5) => new(width, color, Out: width);

    public static readonly ButtonStyle Primary = new(0x74F2CB, 0x2BD3A0, MintLip, .6f, MintInk)
    {
        Sound = "buttonPlay",
    };
    public static readonly ButtonStyle Secondary = new(0x8855AD, 0x6B388E, 0x2A0E3E, .26f, Cream);
    public static readonly ButtonStyle Premium = new(0xFFDC78, 0xFFAE2B, AmberLip, .7f, Ink);
    public static readonly ButtonStyle Accent = new(0xDB2B6E, 0xBC1A5D, RoseLip, .32f, White);
    public static readonly ButtonStyle Answer = new(0xFFFAF1, 0xFFE6C6, 0xC99A72, .95f, Ink);
    public static readonly ButtonStyle Wrong = new(0xD53E11, 0xC4340B, 0x85220A, .32f, White);
    public static readonly ButtonStyle Disabled = new(0x523368, 0x452858, 0x2C1440, .08f, 0xC3ABD3)
    {
        Shadow = default,
    };
    public static readonly ButtonStyle Quiet = Secondary with { Top = Plum6, Bottom = Plum8 };
    public static readonly ButtonStyle LockedTile = Tile(0x4A2A60, 0x38204C, 0x23112F) with { Text = Lilac };

    public static ButtonStyle Tile(Color top, Color bottom, Color lip) =>
        new(top, bottom, lip, .26f, Cream) { Shadow = SmallShadow };

    public static readonly Skin Panel = new()
    {
        Fill = new(0x53287A, 0x3D1B59),
        Radius = 40,
        Highlight = Shine(.16f, 2),
        Shadow = PanelShadow,
    };
    public static readonly Skin Well = new()
    {
        Fill = Night.Fade(.55f),
        Radius = 20,
        Inner = Shadow(3, 5, .45f),
    };
    public static readonly Skin Speech = new()
    {
        Fill = PaperFill,
        Radius = 32,
        Shadow = PanelShadow,
    };

    /// <summary>The body of a box that asks or tells.</summary>
    public static readonly Skin Paper = Speech with { Radius = 44 };

    /// <summary>The dark window in such a box that holds a picture.</summary>
    public static readonly Skin Treat = new()
    {
        Fill = new(0x6A398F, 0x42205F),
        Radius = 32,
        Inner = new(0, 4, 8, Night.Fade(.4f)),
    };
    public static readonly Skin Dim = new() { Fill = ((Color)0x14061F).Fade(.76f) };

    public static readonly Skin Frame = new()
    {
        Fill = new(0x7A48A0, 0x54297A),
        Radius = 40,
        Lip = new(10, 0x2A1040),
        Highlight = Shine(.3f),
        Shadow = PanelShadow,
    };
    public static readonly Skin GreyFrame = Frame with { Fill = new(0x6E5F80, 0x463A56), Lip = new(10, 0x2A2136) };

    /// <summary>Behind a player's name, and a row of a list.</summary>
    public static readonly Skin Plate = new()
    {
        Fill = new(0x5B2E80, 0x42205F),
        Radius = 26,
        Highlight = Shine(.2f, 2),
        Shadow = SmallShadow,
    };
    public static readonly Skin YourPlate = Plate with { Fill = new(0x80265F, 0x521A52) };

    /// <summary>The cream disc under a power-up or a find.</summary>
    public static readonly Skin Token = new()
    {
        Fill = CreamFill,
        Radius = Corners.Oval,
        Inner = new(0, -5, 0, 0xE9C59C),
        Shadow = SmallShadow,
    };
    public static readonly Skin LockDisc = new()
    {
        Fill = new(0x8855AD, Plum6),
        Radius = Corners.Oval,
        Highlight = Shine(.3f),
        Shadow = SmallShadow,
    };
    public static readonly Skin Knob = new()
    {
        Fill = CreamFill,
        Radius = Corners.Oval,
        Lip = new(5, 0xC99A72),
        Highlight = Shine(1),
        Shadow = Shadow(6, 10, .4f),
    };

    /// <summary>Under a price, and under what a clue is worth.</summary>
    public static readonly Skin AmberPill = new()
    {
        Fill = AmberFill,
        Radius = Corners.Pill,
        Highlight = Shine(.65f),
        Shadow = SmallShadow,
    };

    /// <summary>The rose pill that names a category or a chosen tab.</summary>
    public static readonly Skin RosePlate = new()
    {
        Fill = RoseFill,
        Radius = 32,
        Highlight = Shine(.3f),
        Shadow = SmallShadow,
    };
    public static readonly Skin TabBar = new()
    {
        Fill = new(0x47205F, 0x2D1243),
        Radius = Corners.Top(36),
        Highlight = Shine(.16f, 2),
        Shadow = Shadow(-10, 24, .4f),
    };
    public static readonly Skin ChosenTab = RosePlate with
    {
        Radius = 28,
        Lip = new(8, RoseLip),
        Shadow = Shadow(6, 20, .4f),
    };

    /// <summary>Behind a sheet or a show box, which leave little of the screen below to be seen.</summary>
    public static readonly Skin DeepDim = new() { Fill = ((Color)0x14061F).Fade(.94f) };
    public static readonly Skin Sheet = new()
    {
        Fill = new(Plum7, 0x2D1243),
        Radius = 44,
        Stroke = new(2, White.Fade(.1f)),
        Shadow = Shadow(24, 48, .55f),
    };
    public static readonly Skin GoldRim = new() { Fill = new(AmberLight, 0xD9801A), Shadow = Shadow(6, 12, .5f) };

    /// <summary>The player's own line in a ranking or a table of prizes.</summary>
    public static readonly Skin YourRow = new()
    {
        Fill = new(0x9A2468, 0x66195A),
        Radius = 22,
        Stroke = new(3, RoseLight),
        Shadow = SmallShadow,
    };

    /// <summary>A row that has something to claim; its text is ink.</summary>
    public static readonly Skin ReadyPlate = Plate with
    {
        Fill = new(0xFFE49B, 0xFFB93E),
        Highlight = Shine(.7f),
        Shadow = new(0, 0, 22, Amber.Fade(.55f)),
    };

    /// <summary>A cell of a grid to choose from: on offer, in use, not owned, and picked out.</summary>
    public static readonly Skin Slot = Plate with { Radius = 24, Lip = new(5, 0x230C35), Shadow = default };
    public static readonly Skin ChosenSlot = new()
    {
        Fill = new(0x3E5C7C, 0x2C4060),
        Radius = 24,
        Stroke = Ring(Mint, 4),
        Glow = new(0, 0, 20, Mint.Fade(.55f), Spread: 2),
    };
    public static readonly Skin EmptySlot = Well with { Fill = Night.Fade(.42f), Radius = 24 };
    public static readonly Skin LitSlot = Lit(new() { Fill = new(0x8855AD, 0x5B2E80), Radius = 24 });

    /// <summary>Letters, calendar leaves and passes.</summary>
    public static readonly Skin Letter = new()
    {
        Fill = new(0xFFFAF1, 0xFFE9CC),
        Radius = 22,
        Lip = new(6, 0xC99A72),
        Shadow = Shadow(6, 16, .4f),
    };

    public static readonly Skin ScrollThumb = new() { Fill = Lilac, Radius = 5 };

    /// <summary>The cream ring and amber glow of what is picked or on sale.</summary>
    public static Skin Lit(Skin skin) =>
        skin with
        {
            Stroke = Ring(Cream),
            Glow = new(0, 0, 30, Amber.Fade(.72f), Spread: 6),
        };

    /// <summary>A soft round light.</summary>
    public static Skin Glow(Color color, float strength = .5f) =>
        new()
        {
            Fill = Brush.Radial(
                1,
                new(0, color.Fade(strength)),
                new(.55f, color.Fade(strength * .32f)),
                new(1, color.Fade(0))
            ),
            Soft = true,
        };
}
