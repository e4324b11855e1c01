namespace Brindlex.Events;

public sealed partial class CategoryPurchaseModal
{
    public CategoryPurchaseModal()
    {
        UIEventName = "category_purchase_modal";
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            sheet = new Sheet(Centre(616, 840, y: -30), head: 110)
            {
                Head =
                {
                    Skin = new() { Fill = new(0xB8175A, 0x5C1450) },
                    Children = [ZText.Title(Text("title"), 46, Fill(40, 0, 40, 0), Kit.Gold)],
                },
                Children =
                [
                    new BulbRow { Place = Across(104, 12, 14) },
                    cards = new CategoryCards { Place = At(40, 142, 264, 140) },
                    ownedCount = ZText.Title("", 84, At(330, 138, 240, 96), Kit.Gold),
                    new ZText(Text("owned"), 20) { Place = At(330, 234, 240, 34) },
                    new Box
                    {
                        Skin = Kit.Well with { Radius = 24 },
                        Place = Across(308, 150, 24),
                        Children =
                        [
                            new ZText(Text("free"), 20, Kit.Lilac) { Place = At(16, 12, 220, 30) },
                            potSize = new Amount(null, "") { Place = Anchored((0, 1), 60, 60, x: 126, y: -86) },
                            collectButton = new ZButton(Kit.Primary)
                            {
                                Place = FromRight(24, 16, 280, 76),
                                ButtonSound = "buttonClick",
                            },
                            nextPotClock = new CaptionClock
                            {
                                Place = Anchored((1, 0), 40, 40, x: -164, y: 30),
                                Style = CategoryPotClock.Style,
                            },
                        ],
                    },
                    leftToBuy = new ZText("", 20, Kit.Lilac) { Place = Across(478, 34, 24) },
                    purchaseRows = new Row(spacing: 11) { Place = Across(536, 272), Gravity = Gravity.Middle },
                ],
            },
        ];

        static string Text(string key) => TranslationStore.GetTranslation(TranslationPrefix + key);
    }
}
