/*
 * Holds the row's skins and chip styles and builds its tree of nodes once. The nodes start empty:
 * ApplyLook fills them when the row is activated, and again when a property changes while it is in
 * the scene.
 */
namespace Brindlex.Ui;

public partial class RankRow
{
    /// <summary>
    /// The avatar ends at 64 + 56 = 120, and 16 more are left free. RoomForWords counts from here
    /// too.
    /// </summary>
    const float NameLeft = 136;

    /// <summary>
    /// Plate picks by (index + 1) &amp; 1, so rank 1, index 0, gets the second, lighter skin and
    /// rank 2 the first.
    /// </summary>
    static readonly Skin[] plates =
    [
        Kit.Plate with
        {
            Radius = 22,
            Fill = new(0x4F2672, 0x3A1B55),
        },
        Kit.Plate with
        {
            Radius = 22,
        },
    ];
    /// <summary>
    /// Static fields are set in the order they are written, so this must stay below plates, as fell
    /// must below rose.
    /// </summary>
    static readonly Skin past = plates[0] with { Fill = new(0x52456A, 0x40345A) };
    static readonly Skin yours = Kit.YourRow;
    static readonly Skin stuck = yours with { Shadow = new(0, 0, 20, Kit.Dark.Fade(.7f), Spread: 6) };
    static readonly Skin well = Kit.Well with { Radius = 14 };
    static readonly ChipStyle amount = Amount.Bare with { Text = .86f, Gap = .17f };
    static readonly ChipStyle small = Amount.Bare with { Font = Face.Body, Text = .75f, Gap = .2f };
    static readonly ChipStyle rose = new(new() { Fill = Kit.Mint, Radius = Corners.Pill }, Face.Body, Kit.MintInk)
    {
        Text = .62f,
        Icon = 1,
        Gap = .04f,
        Margin = .25f,
    };
    static readonly ChipStyle fell = rose with { Skin = rose.Skin! with { Fill = (Color)0xC4340B }, Color = Kit.White };

    public RankRow(AvatarDisc? avatar = null)
    {
        Place = Centre(600, 68);
        // Medal and number share the space left of the avatar, as ApplyLook shows only one of
        // them. The name's width of 100 is provisional; ShowName fits it to the room left.
        Children =
        [
            medal = new Picture { Place = LeftMiddle(12, 42, 42) },
            number = new ZText("", 28, font: Face.Display) { Place = LeftMiddle(6, 54, 40), Wrap = false },
            Avatar = avatar ?? new AvatarDisc(),
            league = new Picture { Place = At(96, 33, 36, 36) },
            firstLine = new Row(spacing: 8)
            {
                Children = [playerName = ZText.Typed("", 20, Centre(100, 28)), change = new Chip(rose, 24, "")],
            },
            SecondLine = new Row(spacing: 12)
            {
                Place = At(NameLeft, 36, 300, 22),
                Children = [level = new Chip(small, 20, ""), club = new Chip(small, 20, "")],
            },
            score = new Chip(amount, 32, "") { Align = TextAlign.Right },
            prizeWell = new Box
            {
                Skin = well,
                Place = RightMiddle(10, 102, 46),
                Children = [prize = new Chip(amount with { Text = .82f }, 28, "")],
            },
        ];
        Avatar.Place = LeftMiddle(64, 56, 56);
        club.Label.Tags = false;
    }
}
