/*
 * Builds one reel from top to bottom: the drum with its window, the shutter with the padlock, the
 * name, the description and the respin button. The constructor fills the fields that the slot's
 * methods change later. The multiplier and the respin button start inactive, and are brought in
 * once a reel has stopped.
 */
namespace Brindlex.MatchViews;

public sealed partial class PowerUpSlot
{
    static readonly Skin frame = new() { Radius = 20, Stroke = new(5, Kit.Rose) };
    /// <summary>
    /// Covers the drum of a locked slot until Unlock slides it away.
    /// </summary>
    static readonly Skin shutter = new() { Fill = new(Kit.Plum6, Kit.Plum8), Radius = 26 };

    /// <summary>
    /// The rows end at 380 + 76 = 456, which is the height the machine leaves for its reels: 540
    /// less 60 and 24. A taller row here needs a taller machine. The shutter lies in a clipping
    /// node with the drum's own place, so that it vanishes at the drum's edge when it slides off
    /// instead of crossing the text. The drum must therefore be made before that node.
    /// </summary>
    public PowerUpSlot(int index)
    {
        SlotIndex = index;
        Children =
        [
            drum = new ReelDrum { Place = Across(0, 262) },
            window = new Box
            {
                Skin = frame,
                Place = Across(61, 140, 6),
                Children = [multiplier = new Tag("") { Place = FromBottomRight(14, 12, 44, 38), Active = false }],
            },
            infoButton = IconButton.Info(FromRight(8, 8, 40, 40)),
            new Node
            {
                Place = drum.Place,
                Clips = true,
                Children =
                [
                    lockPanel = new Box
                    {
                        Skin = shutter,
                        Children = [padlock = new Token(Glyph.Lock) { Place = Centre(92, 92) }],
                    },
                ],
            },
            name = new ZText("", 20) { Place = Across(268, 32), Wrap = false },
            description = new ZText("", 18, Kit.Lilac)
            {
                Place = Across(300, 72, 2),
                Vertical = TextVertical.Top,
                LineHeight = 1.25f,
            },
            respinButton = new ZButton(Kit.Secondary)
            {
                Name = $"Respin{index + 1}",
                Place = Across(380, 76),
                UIEventName = "respin_powerup",
                Active = false,
                Content =
                [
                    sign = new Glyph(Glyph.Spin) { Place = Centre(32, 32, -42) },
                    cost = new Price("gem", "", Amount.Bare) { Place = Centre(38, 38, 2), Align = TextAlign.Left },
                ],
                Children =
                [
                    freeFlag = new Badge(TranslationStore.GetTranslation("free"), Badge.Mint)
                    {
                        Place = BottomCentre(-16, 70, 34),
                    },
                ],
            },
            sparks = new Particles(Sparks.Burst) { Place = Across(96, 70, 50) },
        ];
    }
}
