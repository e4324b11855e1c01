/*
 * Builds the whole clubhouse in its constructor: a landing view with the house, and beside it the
 * six rooms that the six windows stand for. Nodes that are needed later are put into fields in
 * passing, while the tree is being made. Each window gets its room's name, from which its label is
 * taken, and its colours. The windows form a grid of three columns and two rows, placed by Window.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

public sealed partial class ClubHomeView
{
    /// <summary>
    /// The texts are looked up here, while the tree is built, and not again by this code.
    /// </summary>
    public ClubHomeView() =>
        Children = [
            clubHomeLandingView = new Node
            {
                Children =
                [
                    new ClubHouse(
                        moonLeft: 484,
                        clubBadge = new ClubBadge { Place = At(244, 16, 152, 167) },
                        ClubHouse.Marquee(
                            clubName = ClubLook.ClubName(48, At(44, 25, 500, 56), Kit.Ink),
                            clubLevelBar = new ClubLevelBar(Kit.RoseInk, Kit.SoftInk) { Place = At(44, 80, 500, 30) }
                        ),
                        new PeekingHost(22, 160, 146),
                        clubGoalsLauncher = new(ClubSubPanelName.Goals, ClubLook.Goals, InWindow("target"))
                        {
                            Place = Window(0, 0),
                        },
                        clubGamesLauncher = new(ClubSubPanelName.Games, ClubLook.Games, InWindow("joystick"))
                        {
                            Place = Window(1, 0),
                        },
                        clubLeaderboardLauncher = new(ClubSubPanelName.Leaderboards, ClubLook.Ranks, InWindow("trophy"))
                        {
                            Place = Window(2, 0),
                            Children =
                            [
                                newLeaderboardIcon = new Badge(GetTranslation("clubs.home.new"), Badge.Mint)
                                {
                                    Place = At(126, 2, 34, 34),
                                },
                            ],
                        },
                        clubMembersLauncher = new(
                            ClubSubPanelName.Members,
                            ClubLook.Members,
                            new Picture("man") { Place = At(22, 58, 74, 74) },
                            new Picture("grandma") { Place = At(84, 58, 74, 74) },
                            new Picture("woman") { Place = At(46, 62, 88, 88) }
                        )
                        {
                            // The three portraits overlap: the outer two cover 22 to 96 and 84 to
                            // 158, and the last, larger one covers 46 to 134. All are centred on
                            // 90, the middle of a window 180 wide.
                            Place = Window(0, 1),
                        },
                        clubShopLauncher = new(ClubSubPanelName.Shop, ClubLook.Shop, InWindow("bags"))
                        {
                            Place = Window(1, 1),
                        },
                        clubChatViewLauncher = new(
                            ClubSubPanelName.Chat,
                            ClubLook.Chat,
                            [
                                InWindow("speech"),
                                .. Make(3, i => new Box(0xB23BB4, radius: 6) { Place = At(65 + 19 * i, 77, 12, 12) }),
                            ]
                        )
                        {
                            // The dots on the speech bubble start at 65, 84 and 103, each 12 wide,
                            // so together they run from 65 to 115, again around the middle at 90.
                            Place = Window(2, 1),
                        },
                        ClubHouse.Street(896),
                        previewChatCell = new ChatPreview { Place = At(204, 824, 400, 56) },
                        pig = new Picture(ClubLook.Bank) { Place = At(8, 846, 186, 163) },
                        clubDonationLauncher = new ZButton(Kit.Primary, GetTranslation("clubs.donate"), ClubLook.Cash)
                        {
                            Place = At(204, 910, 400, 84),
                            ButtonSound = "buttonClick",
                        }
                    ),
                    clubInfoLauncher = IconButton.Info(FromRight(16, 16, 52, 52)),
                    clubDescriptionEditView = new ClubsDescriptionEditView(FromBottom(36, 728, 568, 72)),
                ],
            },
            clubGoalsView = new ClubGoalsView(),
            clubMembersView = new ClubMembersView(),
            clubGamesView = new ClubGamesView(),
            clubLeaderboardView = new ClubLeaderboardView(),
            clubShopView = new ClubShopView(),
            ChatView = new ChatView(),
        ];

    /// <summary>
    /// Columns count from 0 to 2 and rows from 0 to 1. A step of 194 leaves 14 between windows 180
    /// wide, and a step of 200 leaves 10 between rows 190 high. Window(2, 1) therefore starts at
    /// 424, 620 and ends at 604, 810, just above the chat preview at 824; more rows or taller
    /// windows would run into it.
    /// </summary>
    static Place Window(int column, int row) => At(36 + 194 * column, 420 + 200 * row, 180, 190);

    /// <summary>
    /// For a window with a single main picture: 38 on either side of 104 makes up the width of 180,
    /// so a change to the window's width needs a change here too.
    /// </summary>
    static Picture InWindow(string picture) => new(picture) { Place = At(38, 36, 104, 104) };
}
