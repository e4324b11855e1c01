/*
 * Builds the fixed layout of the bonus board: banner, shelves of subject columns, reward plate,
 * tries and the panel for a cleared board. The constructor assigns the readonly fields of the
 * class while it nests the nodes, so the other methods can fill them later. Texts that depend on
 * the game start empty and get their values from SetRewardInfo and RefreshBoard.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

public sealed partial class MegaBoardView
{
    /// <summary>
    /// Sets how many rows the columns are split into; the chunk size below follows from it.
    /// </summary>
    const int Shelves = 2;

    public MegaBoardView()
    {
        // One column per subject of the board and one row per clue, with both sizes taken from the
        // factory. They must exist before the shelves, which only group them.
        subjectViews = Make(
            MegaBrindlexGameFactory.Width,
            _ => new MegaBoardSubjectView(MegaBrindlexGameFactory.Height) { Place = Fill(), Flex = 1 }
        );
        // Rounds up, so that no more than two shelves arise: 6 columns give (6 + 1) / 2 = 3 and 3,
        // while 5 give 3 and 2. The query is lazy and makes its rows when it is spread into the
        // column below, so it should be enumerated once; a second pass would put the same columns
        // into new rows.
        var shelves = subjectViews
            .Chunk((subjectViews.Length + Shelves - 1) / Shelves)
            .Select(columns => new Row(spacing: 7)
            {
                Place = Fill(),
                Flex = 1,
                Children = columns,
            });
        // The shelves' insets exceed those of the border by 15, 16, 15 and 18, which keeps the
        // clues within the frame; change the two together.
        Children =
        [
            new Backdrop { Floor = 1028, Glow = (982, 380) },
            BackButton = IconButton.Back(),
            leaderboardButton = new ZButton(Kit.Secondary, "", "medal")
            {
                Name = "leaderboard",
                Place = FromRight(16, 14, 56, 56),
                IconSize = 42,
            },
            banner = new HangingBanner
            {
                Children = [cluesToGo = new ZText("", 20, Kit.White) { Place = Across(58, 28, 30) }],
            },
            new BoardBorder(0xFFE68C, 0xEE8F1F, null, null) { Place = Fill(6, 128, 6, 182) },
            new Column(spacing: 12) { Place = Fill(21, 144, 21, 200), Children = [.. shelves] },
            new HostFigure(HostMood.Happy) { Place = FromBottom(18, -8, 166, 180) },
            ParticipationView = new ParticipationView { Place = FromBottom(192, 30, 152, 124) },
            new Box
            {
                Skin = Kit.Plate,
                Place = FromBottom(356, 30, 264, 124),
                Children =
                [
                    new ZText(GetTranslation("clubs.mega_brindlex.prize"), 20, Kit.Lilac)
                    {
                        Place = At(98, 16, 156, 28),
                    },
                    rewardInfo = new ClubRewardInfo(At(10, 18, 86, 86), At(153, 55, 46, 46)),
                ],
            },
            completedInfoPanel = new Node
            {
                Active = false,
                Children =
                [
                    new Box
                    {
                        // Belongs to the panel that stays inactive until ShowCompletedPanel fades
                        // it in.
                        Skin = Kit.Dim,
                        Bleed = true,
                        Touchable = true,
                    },
                    new Confetti(),
                    new HostBox(440, HostMood.Happy, GetTranslation("clubs.mega_brindlex.cleared"))
                    {
                        Children =
                        [
                            new Box
                            {
                                Skin = Kit.Treat,
                                Place = At(40, 118, 480, 132),
                                Children = [completedReward = new Amount(ClubLook.Cash, "") { Place = Centre(88, 88) }],
                            },
                            new ZText(GetTranslation("clubs.mega_brindlex.cleared_line"), 23, Kit.SoftInk)
                            {
                                Place = At(40, 264, 480, 50),
                            },
                            completedInfoPanelOkButton = NoticeBox.MainButton("ok"),
                        ],
                    },
                ],
            },
        ];
    }
}
