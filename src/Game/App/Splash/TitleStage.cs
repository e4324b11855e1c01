/*
 * Draws the backdrop of the title screen and fits it to windows of any width. The constructor
 * places the fixed pieces, while Resized rebuilds the skins of the drapes, valance and desk from
 * the current size. Activated calls Resized first and then plays the entrance, so the stage is
 * dressed before anything moves.
 */
namespace Brindlex.App;

/// <summary>The show's name over the host at his desk. The desk's front, the lowest 370, is free for a scene's words and buttons.</summary>
public sealed class TitleStage : Node
{
    const float DrapeWidth = 124,
        SwagWidth = 128,
        LeastDeskWidth = 1320;

    static readonly Brush cloth = new(
        90,
        new(0, 0x4A0C3C),
        new(.2f, 0x8C1C57),
        new(.36f, 0x560E42),
        new(.58f, 0x9A2160),
        new(.76f, 0x5A0F44),
        new(.92f, 0x861A54),
        new(1, 0x3E0A34)
    );
    static readonly Skin straightDrape = new() { Fill = cloth };
    /// <summary>
    /// The outline is narrowest, 44 wide, at 560 of its 800 units, which is 0.7 of the height.
    /// Resized puts the tie at that same fraction, so the two must change together.
    /// </summary>
    static readonly Skin tiedDrape = straightDrape with
    {
        Outline = "M0 0H118C124 240 104 430 44 560C74 640 88 700 90 800H0Z",
        Grid = (DrapeWidth, 800),
    };
    static readonly Skin tie = new() { Fill = Kit.Amber, Radius = 10 };
    static readonly Skin swag = new()
    {
        Fill = new(0x5A0F44, 0xA32363),
        Outline = "M0 0H132V42C124 98 8 98 0 42Z",
        Grid = (132, 86),
    };
    /// <summary>
    /// The same shape in amber, laid slightly larger and lower behind each swag, so that its rim
    /// shows as a hem.
    /// </summary>
    static readonly Skin swagHem = swag with { Fill = Kit.Amber };
    static readonly Skin deskTop = new()
    {
        Fill = new(0xC97BC9, 0x8B469F),
        Outline = "M0 60C280 12 1040 12 1320 60V110H0Z",
        Grid = (LeastDeskWidth, 110),
    };
    static readonly Skin deskFront = new()
    {
        Fill = new(0x5E2B7E, 0x2A1040),
        Outline = "M0 84C280 40 1040 40 1320 84V460H0Z",
        Grid = (LeastDeskWidth, 460),
        Stroke = new(6, Kit.Amber, Out: 3),
    };

    readonly Box leftDrapes,
        rightDrapes,
        valance,
        desk;
    readonly Picture logo;
    readonly HostPaws paws;
    readonly ZText tagline;
    readonly HostFigure host;

    public TitleStage(HostMood mood)
    {
        Bleed = true;
        // The order is the order of drawing: the desk comes after the host and hides his lower
        // part, and the paws come after the desk to rest on it.
        Children =
        [
            new Backdrop
            {
                Bleed = false,
                Glow = (500, 400),
                GlowColor = 0xF0479A,
            },
            leftDrapes = new Box(),
            rightDrapes = new Box(),
            // A taller window moves these two down by a fifth of what it adds.
            logo = new Picture("logo") { Place = Anchored((.5f, .8f), 596, 234, y: 54) },
            tagline = ZText.Title(
                TranslationStore.GetTranslation("splash.tagline"),
                27,
                Anchored((.5f, .8f), 520, 36, y: -71),
                Kit.Gold
            ),
            valance = new Box { Place = Across(0, 72) },
            host = new HostFigure(mood) { Place = BottomCentre(395, 392, 425) },
            desk = new Box { Place = AcrossBottom(0, 430) },
            paws = new HostPaws
            {
                Place = BottomCentre(358, 260, 80),
                Active = mood is not (HostMood.Surprised or HostMood.Thinking),
            },
            new Picture("microphone") { Place = Anchored((.5f, 0), 116, 116, -210, 446) },
            new Picture("coffee") { Place = Anchored((.5f, 0), 88, 88, 208, 432) },
        ];
    }

    protected override void Activated()
    {
        Resized();
        logo.Offset = (0, 320);
        host.Offset = (0, -420);
        tagline.Alpha = 0;
        paws.Alpha = 0;
        // The entrances overlap. The host lands at .45 + .4 = .85 seconds, just as the paws, which
        // start at .75, become fully visible.
        logo.ShiftTo(0, .45f, Ease.OutBack).After(.25f);
        host.ShiftTo(0, .4f, Ease.OutCubic).After(.45f);
        tagline.FadeTo(1, .26f).After(.6f);
        paws.FadeTo(1, .1f).After(.75f);
    }

    // In a wide window the drapes, the valance and the desk run on to its edges.
    protected override void Resized()
    {
        // What the window adds on each side of the viewport, rounded up: 300 extra units give 150.
        var side = MathF.Ceiling((Width - Viewport.Width) / 2);
        var depth = Height - 336;
        List<Layer> drapes = [new(tiedDrape, side, 0, DrapeWidth, depth)];
        // Fills outwards from the tied drape until the edge is covered. With side at 150 the
        // strips start at 26 and -98; with side at 0 there are none. The extra unit of width
        // closes the seams.
        for (var x = side - DrapeWidth; x > -DrapeWidth; x -= DrapeWidth)
            drapes.Add(new(straightDrape, x, 0, DrapeWidth + 1, depth));
        // Where more cloth hangs beside it, a tie would hold nothing.
        if (side < DrapeWidth)
            drapes.Add(new(tie, side - 6, depth * .7f - 12, 58, 20));
        leftDrapes.Place = At(0, 0, side + DrapeWidth, depth);
        rightDrapes.Place = FromRight(0, 0, side + DrapeWidth, depth);
        leftDrapes.Skin = new() { Layers = new([.. drapes]) };
        rightDrapes.Skin = leftDrapes.Skin with { Mirror = true };

        List<Layer> hems = [],
            swags = [];
        // Starts left of the edge and in step with side, so that a swag always begins 2 units
        // before the viewport's own edge. With side at 150 they start at -108, 20 and 148. Each is
        // 132 wide at steps of 128, so neighbours overlap by 4.
        for (var x = side % SwagWidth - SwagWidth - 2; x < Width; x += SwagWidth)
        {
            hems.Add(new(swagHem, x - 3, -17, 138, 86));
            swags.Add(new(swag, x, -22, 132, 86));
        }
        // All hems come before all swags, or a hem would lie over the swag beside it.
        valance.Skin = new() { Layers = new([.. hems, .. swags]) };

        // From a width of 1280 the desk grows with the window and overhangs it by 20 on each side.
        // Below that it keeps 1320 and is centred, so left is negative either way.
        var deskWidth = Math.Max(LeastDeskWidth, Width + 40);
        var left = (Width - deskWidth) / 2;
        desk.Skin = new()
        {
            Layers = new(new Layer(deskTop, left, 0, deskWidth, 110), new Layer(deskFront, left, 0, deskWidth, 460)),
        };
    }
}
