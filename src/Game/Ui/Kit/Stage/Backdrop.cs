/*
 * Paints the studio in two parts, so that the twinkling bulbs don't force the rest to be built
 * again. Resized composes wall, folds, beams, glow, scenery and floor into one layered Skin, on
 * activation, on a new size and when a look property changes while active. Draw lets the base
 * paint that Skin, then sets the bulbs along the floor's edge from the running twinkle phase.
 * Without a Floor there are neither boards nor bulbs, and the phase stands still.
 */
namespace Brindlex.Ui;

/// <summary>The studio behind a screen: drapes, beams, a glow behind the subject and, if asked for, the floor with its bulbs.</summary>
public sealed class Backdrop : Box
{
    const float FoldWidth = 80,
        BulbStep = 75,
        LeastFloorWidth = 1320;

    public static readonly Color HouseGlow = 0xE83E96,
        HouseFloorFar = 0x8E3F98,
        HouseFloorNear = 0x341450;

    static readonly Brush wall = new(0, new(0, 0x220D33), new(.46f, 0x3B1857), new(.78f, 0x54246F), new(1, 0x3A1752));
    static readonly Color crease = 0x160622,
        sheen = 0xFFB0E2;
    /// <summary>
    /// Colours change only where both are transparent, at .425 and .7, so the dark crease never
    /// tints the sheen.
    /// </summary>
    static readonly Skin fold = new()
    {
        Fill = new(
            90,
            new(0, crease.Fade(.42f)),
            new(.425f, crease.Fade(0)),
            new(.425f, sheen.Fade(0)),
            new(.575f, sheen.Fade(.09f)),
            new(.7f, sheen.Fade(0)),
            new(.7f, crease.Fade(0)),
            new(1, crease.Fade(.42f))
        ),
    };
    static readonly Skin beams = new() { Fill = Brush.Picture("kit/beams", Fit.Stretch) };
    static readonly Skin pool = new()
    {
        Fill = Brush.Radial(1, new(0, ((Color)0xFF9AC4).Fade(.5f)), new(1, ((Color)0xFF7BB0).Fade(0))),
        Soft = true,
    };
    static readonly Skin bulb = new()
    {
        Fill = Brush.Radial(
            1,
            new(0, 0xFFF6D0),
            new(.3f, 0xFFC64E),
            new(.42f, Kit.Amber.Fade(.42f)),
            new(1, Kit.Amber.Fade(0))
        ),
    };

    Tween? twinkling;
    float twinkle;

    public Backdrop() => Bleed = true;

    /// <summary>Where the floor begins, from the top of a canvas 1136 high; it keeps its distance from the bottom. None: no floor.</summary>
    public float? Floor
    {
        get;
        set => Rebuild(ref field, value);
    }

    /// <summary>The glow's middle, from the top of a canvas 1136 high, and its radius; none at radius 0.</summary>
    public (float Y, float Radius) Glow
    {
        get;
        set => Rebuild(ref field, value);
    } = (480, 460);

    public Color GlowColor
    {
        get;
        set => Rebuild(ref field, value);
    } = HouseGlow;
    public Brush FloorPaint
    {
        get;
        set => Rebuild(ref field, value);
    } = new(HouseFloorFar, HouseFloorNear);

    /// <summary>A picture that shows faintly on the wall.</summary>
    public string? Scenery
    {
        get;
        set => Rebuild(ref field, value);
    }

    public float BeamStrength { get; init; } = .9f;

    /// <summary>
    /// Moves one for one with Height: on a canvas 100 taller than Viewport.LeastHeight, a Floor of
    /// 900 begins at 1000.
    /// </summary>
    float FloorTop => Floor.GetValueOrDefault() + Height - Viewport.LeastHeight;
    float FloorWidth => Math.Max(LeastFloorWidth, Width + 40);

    protected override void Activated()
    {
        Resized();
        // The phase runs from 0 to 2, one full period of CosPi, so the loop closes without a jump.
        twinkling = this.Animate(0, 2, 3, Twinkle).Loop().Idle();
    }

    protected override void Deactivated() => twinkling?.Cancel();

    protected override void Resized()
    {
        var middle = Width / 2;
        var drapes = new List<Layer>();
        // Starts at or left of the edge, with a fold boundary on the left side of the central
        // canvas: when that side is at 100, x runs -60, 20, 100.
        for (var x = (middle - Viewport.Width / 2) % FoldWidth - FoldWidth; x < Width; x += FoldWidth)
            drapes.Add(new(fold, x, 0, FoldWidth, Height));
        drapes.Add(new(beams, middle - 480, 0, 960, Height, BeamStrength));
        // Scales with the height, unlike the floor, which keeps its distance from the bottom.
        var glowY = Glow.Y * Height / Viewport.LeastHeight;
        var radius = Glow.Radius;
        var glow = new Layer(Kit.Glow(GlowColor), middle - radius, glowY - radius, radius * 2, radius * 2);
        // Soft layers that lie on each other are stretched together, which is most of their cost.
        if (radius > 0 && Scenery == null)
            drapes.Add(glow with { Skin = glow.Skin with { Soft = false } });
        var back = new Skin
        {
            Fill = wall,
            Layers = new([.. drapes]),
            Soft = true,
        };
        List<Layer> layers = [new(back, 0, 0, Width, Height)];
        if (Scenery != null)
            layers.Add(
                new(
                    new() { Fill = Brush.Picture(Scenery, Fit.Cover) },
                    0,
                    0,
                    Width,
                    Floor == null ? Height : FloorTop + 44,
                    .22f
                )
            );
        // Scenery would cover a glow inside the back skin, so here the glow goes on top of it.
        if (radius > 0 && Scenery != null)
            layers.Add(glow);
        if (Floor != null)
        {
            // Reaches 30 past the bottom, which keeps the lower stroke out of view. Height cancels
            // out, so only Floor changes the depth.
            var depth = MathF.Round(Height - FloorTop + 30);
            var boards = new Skin
            {
                Fill = FloorPaint,
                Outline = FormattableString.Invariant($"M0 44C280 4 1040 4 1320 44V{depth}H0Z"),
                Grid = (LeastFloorWidth, depth),
                Stroke = new(4, 0xFFB3D0, Out: 2),
            };
            layers.Add(new(boards, middle - FloorWidth / 2, FloorTop, FloorWidth, depth));
            layers.Add(new(pool, middle - 360, FloorTop + 40, 720, 160));
        }
        Skin = new() { Fill = Kit.Aubergine, Layers = new([.. layers]) };
    }

    protected override void Draw(Painter painter)
    {
        base.Draw(painter);
        if (Floor == null)
            return;
        // One more than fits in each half, so the row runs past both edges: a Width of 640 gives 5
        // a side, 11 in all.
        var eachSide = (int)(Width / 2 / BulbStep) + 1;
        for (var i = -eachSide; i <= eachSide; i++)
        {
            // Runs from -1 to 1 across the floor. With half a bulb's 48 added, centres lie 14
            // below FloorTop in the middle and 44 at the ends, as the boards' curved outline does.
            var along = i * BulbStep / (FloorWidth / 2);
            painter.Enter(
                Width / 2 + i * BulbStep - 24,
                FloorTop - 10 + along * along * 30,
                .84f + .16f * float.CosPi(twinkle + i * .7f)
            );
            painter.Draw(bulb, 48, 48);
            painter.Leave();
        }
    }

    void Twinkle(float phase)
    {
        if (Floor != null)
            Set(ref twinkle, phase);
    }

    void Rebuild<T>(ref T stored, T value)
    {
        // While inactive, storing is enough, since Activated builds the skin from the current
        // values.
        if (Set(ref stored, value) && ActiveInScene)
            Resized();
    }
}
