/*
 * Builds the tab's controls in the constructor and stores those that change later in readonly
 * fields. The count and the name start out empty, as they depend on the event and are filled by
 * Initialize and UpdateCollectingState. The upper node holds the cards and texts, and the box
 * along the bottom holds the clock and the button.
 */
namespace Brindlex.Events;

public sealed partial class CategoryPurchaseTab
{
    /// <summary>
    /// The with expression copies the kit's skin and changes its radius, leaving the shared one as
    /// it is.
    /// </summary>
    static readonly Skin panel = Kit.Panel with { Radius = 28 };
    static readonly Skin well = Kit.Well with { Radius = 24 };

    public CategoryPurchaseTab()
    {
        Skin = panel;
        // Stays hidden until Show, so nothing appears before the tab has been picked.
        Active = false;
        // The fields are assigned inside the tree itself, which readonly allows only because this
        // is the constructor.
        Children =
        [
            new Node
            {
                Place = Centre(600, 160, y: 46),
                Children =
                [
                    cards = new CategoryCards { Place = At(26, 14, 264, 140) },
                    categoriesCount = ZText.Title("", 65, At(304, 10, 72, 70), Kit.Gold),
                    categoriesName = new ZText("", 20)
                    {
                        Place = At(384, 14, 200, 60),
                        Align = TextAlign.Left,
                        LineHeight = 1.2f,
                    },
                    moreEventPointsPrompt = new ZText(
                        TranslationStore.GetTranslation(TranslationPrefix + "more_points"),
                        18,
                        Kit.Lilac
                    )
                    {
                        Place = At(320, 86, 264, 56),
                        Align = TextAlign.Left,
                    },
                ],
            },
            new Box
            {
                Skin = well,
                Place = AcrossBottom(16, 82, 16),
                Children =
                [
                    collectCategoriesClock = new CaptionClock
                    {
                        Place = LeftMiddle(8, 46, 46),
                        Align = TextAlign.Left,
                        Style = CategoryPotClock.Style,
                    },
                    collectButton = new ZButton(
                        Kit.Premium,
                        TranslationStore.GetTranslation(TranslationPrefix + "get_more")
                    )
                    {
                        Place = RightMiddle(10, 200, 64),
                    },
                ],
            },
        ];
    }
}
