/*
 * Lays out the purchase modal once, in the constructor, and assigns the readonly fields that the
 * rest of the class fills. Texts that depend on the item start empty; OnOpen sets them through its
 * display methods and HookUpButtons. Only texts that are the same for every item, such as the buy
 * label, are translated here.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

public sealed partial class ClubPurchaseModal
{
    /// <summary>
    /// Shared by the boxes for the request count and the cost, so that the two match.
    /// </summary>
    static readonly Skin figure = Kit.Treat with { Radius = 24 };

    /// <summary>
    /// Some parts overlap on purpose. The name and the two description lines both start at 300, and
    /// DisplayPurchaseInformation activates one or the other. The buy and request buttons have the
    /// same place, and HookUpButtons shows one. The two figure boxes are 232 wide with 16 between
    /// them, which spans 40 to 520, just like the buttons below.
    /// </summary>
    public ClubPurchaseModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            new Box
            {
                Skin = Kit.Paper,
                Place = ClubLook.Centred(300, 560, 640),
                Children =
                [
                    ClubLook.Stage(At(24, 24, 512, 260), 256, 130),
                    decorator = new ClubPurchaseDecorator { Place = TopCentre(42, 220, 220) },
                    purchaseName = new ZText("", 35, Kit.Ink, Face.Display) { Place = At(30, 300, 500, 100) },
                    purchaseDescriptionLine1 = new ZText("", 23, Kit.SoftInk) { Place = At(30, 300, 500, 34) },
                    purchaseDescriptionLine2 = new ZText("", 64, Kit.Ink, Face.Display)
                    {
                        Place = At(30, 332, 500, 74),
                    },
                    new Box
                    {
                        Skin = figure,
                        Place = At(40, 414, 232, 92),
                        Children =
                        [
                            requestCount = new Amount("raised-hand", "") { Place = TopCentre(10, 44, 44) },
                            requestMessage = new ZText("", 18, Kit.Lilac) { Place = Across(56, 26) },
                        ],
                    },
                    new Box
                    {
                        Skin = figure,
                        Place = At(288, 414, 232, 92),
                        Children =
                        [
                            cost = new Amount(ClubLook.Cash, "") { Place = TopCentre(9, 46, 46), Color = Kit.Amber },
                            new ZText(GetTranslation("clubs.shop.from_bank"), 18, Kit.Lilac) { Place = Across(56, 26) },
                        ],
                    },
                    buyButton = new ZButton(Kit.Primary, GetTranslation("clubs.shop.buy"))
                    {
                        Place = At(40, 528, 480, 84),
                        ButtonSound = "buttonClick",
                    },
                    requestButton = new ZButton(Kit.Primary)
                    {
                        Place = At(40, 528, 480, 84),
                        ButtonSound = "buttonClick",
                    },
                    closeButton = IconButton.Close(),
                ],
            },
        ];
    }
}
