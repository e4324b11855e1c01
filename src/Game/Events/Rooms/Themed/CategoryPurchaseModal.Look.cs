namespace Brindlex.Events;

public sealed partial class CategoryPurchaseModal
{
    static readonly Skin head = new()
    {
        Fill = new(0x7A1045, 0xC92667),
        Layers = new(new Layer(Kit.Glow(Kit.Amber, .6f), 108, 30, 400, 400)),
    };
    static readonly Skin well = Kit.Well with { Radius = 28 };

    public CategoryPurchaseModal()
    {
        UIEventName = "category_purchase_modal";
        Overlay.Skin = Kit.DeepDim;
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
                        title = ZText.Title("", 50, Across(24, 60, 60), Kit.Cream),
                        cards = new CategoryCards { Place = TopCentre(146, 264, 140), Scale = 1.55f },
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
                            new ZText(Text("owned"), 23) { Place = Fill(left: 28, right: 160), Align = TextAlign.Left },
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
                            potSize = new Amount(null, "") { Place = Anchored((0, .5f), 60, 60, x: 88) },
                            new Column
                            {
                                Place = Fill(left: 172, right: 204),
                                Gravity = Gravity.Middle,
                                Children =
                                [
                                    new ZText(Text("free"), 32, Kit.Gold, Face.Display)
                                    {
                                        Place = Across(0, 42),
                                        Wrap = false,
                                    },
                                    nextPotClock = new CaptionClock
                                    {
                                        Place = Centre(36, 36),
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

        static string Text(string key) => TranslationStore.GetTranslation(TranslationPrefix + key);
    }
}
