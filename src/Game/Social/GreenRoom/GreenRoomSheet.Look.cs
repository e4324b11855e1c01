/*
 * Builds the sheet's whole node tree and marks which portrait is chosen. The constructor lays the
 * join form and the pass form over each other in the same area, and the sheet's page logic turns
 * one of them on at a time. Portrait buttons are made from the list of portraits, and ShowChosen
 * must place the tick on the same grid that PortraitButton uses. Button actions are not attached
 * here but when the sheet opens.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Social;

public sealed partial class GreenRoomSheet
{
    /// <summary>
    /// Worn by the portraits that are not chosen; ShowChosen lays it over the ring they were just
    /// given.
    /// </summary>
    static readonly Skin greenRim = new() { Fill = new(0x7CC496, 0x2E8254), Radius = Corners.Oval };

    /// <summary>
    /// The readonly fields are assigned inside the tree as it is built, so moving a node must keep
    /// its assignment. The portraits list is already there, since field initializers run before
    /// this body, and the spread both stores the buttons and adds them to the join form. The wait
    /// ring lies over the main button, whose text is blanked while the ring shows.
    /// </summary>
    public GreenRoomSheet()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            sheet = new Sheet(Fill(12, 32, 12, 20), head: 385)
            {
                Skin = GreenRoomLook.Wall,
                Close = { Style = GreenRoomLook.Button },
                Head =
                {
                    Children =
                    [
                        new Picture("people/green-room", Fit.Cover),
                        host = new HostFigure(HostMood.Happy) { Place = HostFigure.Standing(392, 160, 208) },
                        new Box(GreenRoomLook.Brass) { Place = AcrossBottom(0, 5) },
                        new Picture(GreenRoomLook.Mark) { Place = At(72, 22, 96, 96) },
                        ZText.Title(GetTranslation("green_room.title"), 50, At(170, 26, 372, 58), Kit.Gold),
                        new ZText(GetTranslation("green_room.motto"), 20, GreenRoomLook.SoftText)
                        {
                            Place = At(170, 82, 372, 28),
                        },
                        new Box
                        {
                            Skin = GreenRoomLook.Well,
                            Place = FromBottom(14, 16, 372, 54),
                            Children =
                            [
                                new ZText(GetTranslation("green_room.who_is_here"), 15, GreenRoomLook.SoftText)
                                {
                                    Place = Inset(6),
                                },
                            ],
                        },
                    ],
                },
                Children =
                [
                    new Node
                    {
                        // The top matches the sheet's head of 385. At the bottom, 182 clears the
                        // main button, which starts at 90 and is 88 high, so it ends at 178. Both
                        // forms are 616 x 517 and centred here, so that switching pages does not
                        // shift the layout.
                        Place = Fill(top: 385, bottom: 182),
                        Children =
                        [
                            joinForm = new Node
                            {
                                Place = Centre(616, 517),
                                Children =
                                [
                                    Heading("green_room.your_name", 12),
                                    nameField = new TextField(well: GreenRoomLook.Well)
                                    {
                                        Name = "name",
                                        Place = At(24, 56, 568, 64),
                                        Limit = LongestName,
                                    },
                                    Heading("green_room.your_portrait", 142),
                                    .. portraitButtons = Make(portraits.Length, PortraitButton),
                                    tick = new Mark { Place = Centre(40, 40) },
                                ],
                            },
                            passForm = new Node
                            {
                                Place = Centre(616, 517),
                                Children =
                                [
                                    passLead = new ZText { Place = Across(9, 66, 60) },
                                    pass = new GreenRoomPass { Place = At(44, 105, 528, 372) },
                                ],
                            },
                        ],
                    },
                    mainButton = new ZButton(Kit.Primary)
                    {
                        Place = AcrossBottom(90, 88, 24),
                        Components = [new Shortcut(Key.Enter)],
                    },
                    waitRing = new WaitRing { Place = BottomCentre(110, 52, 52), Active = false },
                    otherWayButton = new ZButton(GreenRoomLook.Button) { Place = BottomCentre(22, 300, 56) },
                ],
            },
        ];
    }

    static ZText Heading(string textKey, float top) =>
        new(GetTranslation(textKey), 28, Kit.Gold, Face.Display)
        {
            Place = At(28, top, 400, 40),
            Align = TextAlign.Left,
        };

    /// <summary>
    /// Four to a row: index 5 is column 1 of row 1, at 42 + 144 = 186 and 189 + 108 = 297. The disc
    /// child is needed by ShowChosen, which looks it up without a null check.
    /// </summary>
    ZButton PortraitButton(int index) =>
        new()
        {
            Name = portraits[index],
            Place = At(42 + index % 4 * 144, 189 + index / 4 * 108, 100, 100),
            Children = [new AvatarDisc(portraits[index])],
        };

    /// <summary>
    /// The index must lie within portraitButtons. Every disc is restyled on each call, so the
    /// portrait chosen before loses its mark without being remembered.
    /// </summary>
    void ShowChosen(int chosen)
    {
        for (var i = 0; i < portraitButtons.Length; i++)
        {
            // The ring goes on before the skin. A newly chosen disc still wears greenRim from the
            // last call, and setting Ring is the only step here that can replace it; the other
            // discs get greenRim again afterwards.
            var disc = portraitButtons[i].Find<AvatarDisc>()!;
            disc.Ring = AvatarRing.Leader;
            if (i != chosen)
                disc.Skin = greenRim;
        }
        // The same grid as PortraitButton, moved 72 right and 6 up to reach the button's upper
        // right corner: for index 5 that is 258 and 291. A change to the spacing there has to be
        // repeated here.
        tick.Place = At(114 + chosen % 4 * 144, 183 + chosen / 4 * 108, 40, 40);
        tick.Appear();
    }
}
