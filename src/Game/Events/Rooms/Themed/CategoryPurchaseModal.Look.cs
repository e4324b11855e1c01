/*
 * Lays out the sheet where themed categories are bought: a head with three cards, a well with the
 * number owned, a well with the pot and its clock, and a row for the packs. The constructor builds
 * the whole tree once and keeps the changing nodes in fields as it goes. PotCards makes the small
 * pair of cards beside the pot, and the local Text looks up the captions.
 */
namespace Brindlex.Events;

public sealed partial class CategoryPurchaseModal
{
    /// <summary>
    /// The glow is 400 wide and starts at 108, which centres it on a sheet of 616: (616 - 400) / 2
    /// = 108.
    /// </summary>
    static readonly Skin head = new()
    {
        Fill = new(0x7A1045, 0xC92667),
        Layers = new(new Layer(Kit.Glow(Kit.Amber, .6f), 108, 30, 400, 400)),
    };
    /// <summary>
    /// Shared by the owned and pot boxes, so a change of radius here keeps them alike.
    /// </summary>
    static readonly Skin well = Kit.Well with { Radius = 28 };

    /// <summary>
    /// The title, the owned count, the pot size and the number left to buy start empty, the cards
    /// have no picture and the row of packs has no children. All of them need filling before the
    /// sheet makes sense to a player.
    /// </summary>
    public CategoryPurchaseModal()
    {
        UIEventName = "category_purchase_modal";
        Overlay.Skin = Kit.DeepDim;
        // Places on the sheet are absolute, so a change of one height means moving what lies below
        // by hand. The head ends at 344 and the bulbs, 338 to 350, cover its edge. The wells take
        // 366 to 458 and 472 to 608, the heading 628 to 672 and the packs 696 to 968 of 996. In
        // the wells the texts are inset to clear their neighbours: the pot's cards end at 126 and
        // its column starts at 142. The middle card of the head comes after the side cards, so
        // that it lies in front.
        Content.Children =
        [
            sheet = new Sheet(Centre(616, 996, y: -48), head: 344)
            {
                Head =
                {
                    Skin = head,
                    Children =
                    [
                        new Rays(((Color)0xFFB3D0).Fade(.5f)) { Place = Centre(760, 760, y: -70) },
                        new Row(10)
                        {
                            Place = Across(24, 60, 60),
                            Gravity = Gravity.Middle,
                            Children =
                            [
                                titlePicture = new Picture { Place = Centre(52, 52) },
                                title = ZText.Title("", 50, Centre(400, 60), Kit.Cream),
                            ],
                        },
                        leftCard = new CategoryCard { Place = At(76, 142, 150, 158), Rotation = 12 },
                        rightCard = new CategoryCard { Place = FromRight(76, 142, 150, 158), Rotation = -12 },
                        middleCard = new CategoryCard { Place = TopCentre(106, 180, 194) },
                    ],
                },
                Children =
                [
                    new BulbRow { Place = Across(338, 12, 14) },
                    new Box
                    {
                        Skin = well,
                        Place = Across(366, 92, 16),
                        Children =
                        [
                            ownedCard = new CategoryCard { Place = LeftMiddle(22, 58, 62), Rotation = 6 },
                            new ZText(Text("owned"), 23)
                            {
                                Place = Fill(left: 102, right: 160),
                                Align = TextAlign.Left,
                            },
                            ownedCount = new ZText("", 60, Kit.Amber, Face.Display)
                            {
                                Place = RightMiddle(28, 120, 80),
                                Align = TextAlign.Right,
                            },
                        ],
                    },
                    new Box
                    {
                        Skin = well,
                        Place = Across(472, 136, 16),
                        Children =
                        [
                            potCards = PotCards(null),
                            new Column(4)
                            {
                                Place = Fill(left: 142, right: 204),
                                Gravity = Gravity.Middle,
                                Children =
                                [
                                    potSize = new ZText("", 32, Kit.Gold, Face.Display)
                                    {
                                        Place = Across(0, 40),
                                        Align = TextAlign.Left,
                                        Wrap = false,
                                    },
                                    potIsReady = new ZText(Text("ready"), 18)
                                    {
                                        Place = Across(0, 30),
                                        Align = TextAlign.Left,
                                    },
                                    nextPotClock = new CaptionClock
                                    {
                                        Place = Across(0, 34),
                                        Align = TextAlign.Left,
                                        Style = CategoryPotClock.Style,
                                    },
                                ],
                            },
                            collectButton = new ZButton(Kit.Primary)
                            {
                                Place = RightMiddle(20, 176, 84),
                                ButtonSound = "buttonClick",
                            },
                        ],
                    },
                    new ZText(Text("packs"), 34, Kit.Gold, Face.Display)
                    {
                        Place = At(24, 628, 300, 44),
                        Align = TextAlign.Left,
                    },
                    leftToBuy = new ZText("", 20) { Place = FromRight(24, 628, 260, 44), Align = TextAlign.Right },
                    purchaseRows = new Row(spacing: 12) { Place = Across(696, 272), Gravity = Gravity.Middle },
                ],
            },
        ];

        // Takes the short end of a key, such as "owned", and puts TranslationPrefix before it.
        static string Text(string key) => TranslationStore.GetTranslation(TranslationPrefix + key);
    }

    /// <summary>
    /// Both cards get the same picture, or none while the category is still unknown, as in the
    /// constructor. They span 2 to 62 and 34 to 100 across, so they overlap by 28 before turning,
    /// and the node's 106 leaves a little room for the tilted corners.
    /// </summary>
    static Node PotCards(string? picture) =>
        new()
        {
            Place = LeftMiddle(20, 106, 80),
            Children =
            [
                new CategoryCard(picture) { Place = At(2, 10, 60, 64), Rotation = 14 },
                new CategoryCard(picture) { Place = At(34, 6, 66, 70), Rotation = -8 },
            ],
        };
}
