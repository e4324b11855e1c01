/*
 * Builds the node tree of the club info modal: a sheet with the level bar, activity points and
 * boosters, and below them the leader's controls for badge and join type. The constructor only
 * creates and places the nodes and keeps those that change later in fields; Initialize fills them
 * from the club and OnOpen binds the buttons. The leader's controls share one parent node, so a
 * single switch hides them all.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

public sealed partial class ClubInfoModal
{
    /// <summary>
    /// Heights follow the lowest content. The save button ends at 862 + 86 = 948 of the leader's
    /// 976, while the boosters end at 386 + 176 = 562 of the member's 592. Moving either row means
    /// changing the matching height.
    /// </summary>
    static readonly Place LeadersPlace = ClubLook.Centred(128, 580, 976),
        MembersPlace = ClubLook.Centred(300, 580, 592);

    /// <summary>
    /// The boosters row and the box saying there are none take the same place, so Initialize must
    /// show that box only when the row is empty.
    /// </summary>
    public ClubInfoModal()
    {
        Overlay.Skin = Kit.DeepDim;
        // The sheet is built at the leader's size; Initialize then sets the place that suits the
        // player's role.
        Content.Children =
        [
            sheet = new ClubSheet(128, 976)
            {
                Children =
                [
                    clubLevelBar = new ClubLevelBar(Kit.Cream, Kit.Cream) { Place = At(32, 195, 518, 34) },
                    new Box
                    {
                        Skin = Kit.Well,
                        Place = At(28, 246, 524, 84),
                        Children =
                        [
                            new Picture(ClubLook.ActivityPoints) { Place = LeftMiddle(14, 60, 60) },
                            ClubLook.Left(GetTranslation("clubs.info.activity"), 18, LeftMiddle(88, 190, 60)),
                            activityPoints = new ZText("", 38, Kit.Amber, Face.Display)
                            {
                                Place = RightMiddle(22, 222, 60),
                                Align = TextAlign.Right,
                            },
                        ],
                    },
                    ClubLook.Heading("clubs.info.boosters", 32, 346),
                    boosters = new Row(spacing: 10) { Place = At(28, 386, 524, 176), Gravity = Gravity.Middle },
                    noBoostersDecorator = new Box
                    {
                        Skin = Kit.Well,
                        Place = At(28, 386, 524, 176),
                        Children = [new ZText(GetTranslation("clubs.info.no_boosters"), 20, Kit.Lilac)],
                    },
                    leaderControls = new Node
                    {
                        Children =
                        [
                            ClubLook.Heading("clubs.badge", 32, 578),
                            badgeStrip = new ScrollArea(
                                badges = new Row(spacing: BadgeStep - 80)
                                {
                                    FitContent = true,
                                    Padding = new(8, 0, 10, 0),
                                },
                                horizontal: true
                            )
                            {
                                // The strip fills the space between the arrows, from 64 to 516.
                                // Badges are 80 wide with gaps of BadgeStep - 80 = 9, so five take
                                // 436 of the 452 and a sixth would need 525.
                                Place = At(64, 600, 452, 136),
                            },
                            badgesLeftArrow = new IconButton(Glyph.Back)
                            {
                                Name = "earlier badges",
                                LeadsOut = false,
                                Place = At(18, 642, 44, 52),
                                ButtonSound = "toggle",
                            },
                            badgesRightArrow = new IconButton(Glyph.Next)
                            {
                                Name = "later badges",
                                Place = At(518, 642, 44, 52),
                                ButtonSound = "toggle",
                            },
                            ClubLook.Heading("clubs.join_type.title", 32, 734),
                            joinTypeControls = new ClubJoinTypeControls { Place = At(28, 774, 524, 64) },
                            saveButton = new GoldZButton(GetTranslation("clubs.info.save"))
                            {
                                Place = At(28, 862, 524, 86),
                            },
                        ],
                    },
                ],
            },
        ];
    }
}
