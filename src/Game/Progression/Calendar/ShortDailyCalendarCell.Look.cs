/*
 * Builds one day's leaf of the calendar and gives it its look. The constructor lays out every part
 * once, for an ordinary day or for the wide last one. ApplyLook then switches skins, texts and
 * positions between coming, ready and claimed, and ShowDecoration adapts the prize area to the
 * kind of item.
 */
namespace Brindlex.Progression;

public sealed partial class ShortDailyCalendarCell
{
    /// <summary>
    /// Width kept free on the left of the last leaf for the host, which leaves 572 - 184 = 388 for
    /// the prize and the button.
    /// </summary>
    const float HostRoom = 184;

    /// <summary>
    /// The radius of 22 recurs in the papers, the band's top corners and the clip around the host;
    /// they must change together or the corners no longer meet.
    /// </summary>
    static readonly Skin readyPaper = Kit.Lit(new() { Fill = new(0xFFE998, Kit.Amber), Radius = 22 });
    static readonly Skin claimedPaper = new()
    {
        Fill = Kit.Plum7,
        Radius = 22,
        Stroke = new(2, Kit.Plum6),
    };
    static readonly Skin comingBand = new()
    {
        Fill = Kit.RoseFill,
        Radius = Corners.Top(22),
        Highlight = Kit.Shine(.3f, 2),
    };
    /// <summary>
    /// A copy of the coming band with another fill, so that shape and highlight stay the same.
    /// </summary>
    static readonly Skin claimedBand = comingBand with { Fill = new(Kit.Plum5, Kit.Plum6) };
    static readonly Skin ring = new()
    {
        Fill = new(0xFFFAF1, 0xC6B4E2),
        Radius = 6,
        Shadow = Kit.Shadow(2, 3, .5f),
    };

    /// <param name="isFinale">The last day's leaf is as wide as the calendar, and the host stands on it.</param>
    public ShortDailyCalendarCell(bool isFinale = false)
    {
        // The last leaf equals three ordinary ones plus 32 (3 * 180 + 32 = 572); both kinds are
        // 186 high.
        Place = Centre(isFinale ? 572 : 180, 186);
        var left = isFinale ? HostRoom : 0;
        // Paper and band come first, so the rest lies on top of them. The host is spread in only
        // for the last leaf; for the others an empty array adds nothing.
        Children =
        [
            paper = new Box(),
            band = new Box { Place = Across(0, 44) },
            .. isFinale ? [Finale()] : Array.Empty<Node>(),
            new Node
            {
                Place = Fill(left),
                Children =
                [
                    title = new ZText("", 25, Kit.White, Face.Display) { Place = Across(2, 42) },
                    prize = new Node
                    {
                        Children =
                        [
                            rewardItem = new GenericRewardItemPro(34, RewardAmountSide.Below)
                            {
                                Place = TopCentre(54, 70, 70),
                                ShowsCheckmark = false,
                            },
                            kind = new ZText("", 18) { Place = Across(140, 26) },
                        ],
                    },
                    new Box { Skin = ring, Place = At(24, -10, 12, 26) },
                    new Box { Skin = ring, Place = FromRight(24, -10, 12, 26) },
                    glitter = new Particles(Sparks.Glitter),
                    claimButton = new ZButton(
                        Kit.Primary,
                        ShortDailyCalendarHelper.GetCalendarTranslationString("claim")
                    )
                    {
                        Place = BottomCentre(10, 156, 52),
                        Components = [new Shortcut(Key.Enter)],
                    },
                ],
            },
            checkmark = new Mark { Place = FromBottomRight(-12, -10, 48, 48) },
        ];
    }

    /// <summary>
    /// Clipped to the paper's rounded corners, so the standing figure does not stick out of the
    /// leaf.
    /// </summary>
    static Node Finale() =>
        new()
        {
            Place = Fill(0, -4, 0, 6),
            Clips = true,
            ClipRadius = 22,
            Children = [new HostFigure(HostMood.Happy) { Place = HostFigure.Standing(12, 0, 176) }],
        };

    /// <summary>
    /// Names the kind of item and fits the prize to it. Boards get 156 square, other items 92, and
    /// a title replaces the reward picture with a holder of its own.
    /// </summary>
    void ShowDecoration(Item item)
    {
        // A title uses the key "kind.title"; other items append their type to "kind.".
        kind.Text = ShortDailyCalendarHelper.GetCalendarTranslationString(
            "kind." + (item.IsTitle ? "title" : item.Type)
        );
        rewardItem.Place = item.IsBoard ? TopCentre(20, 156, 156) : TopCentre(50, 92, 92);
        if (!item.IsTitle)
            return;
        // Made transparent instead of inactive, so the reward item keeps its place in the tree
        // while the title is shown over it.
        rewardItem.Alpha = 0;
        // Created on first need and reused afterwards, so a repeated call does not stack a second
        // holder on the leaf.
        titlePrize ??= prize.Add(new TitleHolder { Place = TopCentre(60, 330, 80) });
        titlePrize.Initialize(item.Reference);
    }

    /// <summary>
    /// Neither flag means a day still to come. Ready is tested first for the paper, while the band
    /// and the text colour follow claimed alone.
    /// </summary>
    void ApplyLook(bool ready, bool claimed)
    {
        paper.Skin =
            ready ? readyPaper
            : claimed ? claimedPaper
            : Kit.Letter;
        band.Skin = claimed ? claimedBand : comingBand;
        // On a ready leaf the claim button covers 124 to 176 of the 186, where the kind line (140
        // to 166) would lie, so that line gives way along with the band and the title.
        band.Active = title.Active = kind.Active = !ready;
        // The prize moves up into the room left by the hidden band, from 54 to 8 for an ordinary
        // reward, and so clears the claim button.
        prize.Offset = (0, ready ? 46 : 0);
        kind.Color = claimed ? Kit.Lilac : Kit.Ink;
        // Taken from the kind line's colour, which therefore has to be set first.
        rewardItem.ColorAmount(kind.Color);
    }
}
