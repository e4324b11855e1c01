/*
 * Builds the fixed frame of the modal and supplies the parts that Initialize adds for each grant.
 * The holders start empty, and the close button stays hidden because the modal closes by its own
 * routine or a tap on the overlay.
 */
namespace Brindlex.Progression;

public sealed partial class RewardGeneratorGrantModal
{
    public RewardGeneratorGrantModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Add(
            box = new ShowBox(560, above: giftBoxHolder = new Node())
            {
                Close = { Active = false },
                Children =
                [
                    generatorViews = new Node(),
                    flyUpPoint = new Node { Place = TopCentre(-230, 0, 0) },
                    flyingIcons = new Node { Place = TopCentre(-140, 0, 0) },
                ],
            }
        );
    }

    /// <summary>
    /// Three to a row, 182 apart across and 240 down: index 4 is column 1 of row 1, at (190, 290).
    /// </summary>
    static FinalResultsRewardGeneratorView GeneratorView(int index) =>
        new() { Place = At(8 + index % 3 * 182, 50 + index / 3 * 240, 200, 260), Scale = .86f };

    static Node[] GiftBoxes(string templateReference)
    {
        var size = GiftBoxTemplates.SizeOf(templateReference);
        return
        [
            .. Make(size, i => new GenericGiftBoxView { Place = At(i == 0 ? 90 : 350, 120, 140, 140) }),
            new GenericGiftBoxView { Place = TopCentre(60, 200, 200) },
        ];
    }
}
