namespace Brindlex.Ui;

/// <summary>
/// All of an event's room above its body, which begins at <see cref="BodyTop"/>: the wall, the set between its curtains,
/// the valance for the top bar, back and info, the sign and the clock.
/// </summary>
public class RoomFrame : Node
{
    public const float BodyTop = 403;

    readonly Backdrop wall;

    /// <param name="studio">The set shows the host and the podiums too, and is higher for them: the body begins at 562.</param>
    public RoomFrame(string set, string title = "", SignStyle? style = null, bool studio = false)
    {
        var (top, foot) = studio ? (84f, 462f) : (93f, 336f);
        var signTop = foot - (studio ? 26 : 52);
        Children =
        [
            wall = new Backdrop
            {
                Glow = (foot + 260, 440),
                BeamStrength = .3f,
                Touchable = true,
            },
            new Wings { Place = Across(top, foot - top) },
            Art = new StageArt(set)
            {
                Place = Across(top, foot - top),
                Studio = studio,
                Radius = 0,
                Keep = 0,
            },
            OnSet = new Node { Place = Across(0, foot) },
            new Box
            {
                Skin = Kit.GoldRim,
                Place = Across(foot, 7),
                Bleed = true,
            },
            new Valance(),
            Back = new IconButton(Glyph.Back) { Place = At(20, 120, 52, 52) },
            Info = new IconButton(Glyph.Info) { Place = FromRight(20, 120, 52, 52) },
            Sign = new Sign(title) { Place = TopCentre(signTop, 400, 88), FitsText = true },
            Clock = new CaptionClock
            {
                Place = TopCentre(signTop + 76, 36, 36),
                Style = CaptionClock.Ringed,
                FlagPlace = RightMiddle(-92, 80, 26),
            },
        ];
        Style = style ?? SignStyle.Violet;
    }

    public StageArt Art { get; }

    /// <summary>For what stands on the set, behind rim and sign. Places in it count from the top of the screen.</summary>
    public Node OnSet { get; }
    public IconButton Back { get; }
    public IconButton Info { get; }
    public Sign Sign { get; }
    public CaptionClock Clock { get; }

    public SignStyle Style
    {
        get => Sign.Style;
        set
        {
            Sign.Style = value;
            wall.GlowColor = value.Glow;
        }
    }
}
