/*
 * Builds the modal's node tree once, in the constructor, and keeps the nodes that later methods
 * fill, fade or bind. The host box holds two layers in the same spot, one with the pot's old and
 * new amounts and one with the tutorial, which the modal crossfades. The collect button lies
 * outside both layers, so it has to be hidden by itself, while the tutorial's own button comes and
 * goes with its layer.
 */
namespace Brindlex.Progression;

public sealed partial class CollectibleTierUnlockedModal
{
    /// <summary>
    /// The named nodes are readonly fields, so each has to be assigned within this expression; a
    /// node taken out of the tree would leave its field null for Initialize and OnOpen.
    /// </summary>
    public CollectibleTierUnlockedModal() =>
        Content.Children = [
            new Rays(Rays.Amber) { Place = Centre(1100, 1100, y: 160) },
            new HostBox(580, HostMood.Happy, TranslationStore.GetTranslation("collectible_tier.title"))
            {
                Children =
                [
                    bankCollectionContent = new Node
                    {
                        Children =
                        [
                            new Box
                            {
                                // The two amounts and the bonus start as empty text, because they
                                // depend on the tier given to Initialize. The old amount is
                                // smaller and lilac on the left of the arrow, the new one larger
                                // and gold on the right.
                                Skin = Kit.Treat,
                                Place = At(40, 118, 480, 244),
                                Children =
                                [
                                    softCurrencyIcon = new Picture("pot") { Place = TopCentre(16, 140, 140) },
                                    bonus = new Chip(Ui.Tag.Boost, 44, "") { Place = Centre(44, 44, 104, 72) },
                                    oldBankAmount = new Amount("coin", "")
                                    {
                                        Place = Centre(40, 40, -128, -76),
                                        Color = Kit.Lilac,
                                    },
                                    new Glyph(Glyph.Next, Kit.Lilac) { Place = Centre(32, 32, -14, -76) },
                                    newBankAmount = new Amount("coin", "")
                                    {
                                        Place = Centre(52, 52, 116, -76),
                                        Color = Kit.Gold,
                                    },
                                ],
                            },
                            bonusDescription = new ZText("", 23, Kit.SoftInk) { Place = At(44, 376, 472, 82) },
                        ],
                    },
                    tutorialContent = new Node
                    {
                        Children =
                        [
                            new Box
                            {
                                // Shares its skin and place with the plate of the amounts, and the
                                // text below it also sits where the bonus description does. Change
                                // both layers together, or the picture will jump during the
                                // crossfade.
                                Skin = Kit.Treat,
                                Place = At(40, 118, 480, 244),
                                Children =
                                [
                                    new Picture("puzzle") { Place = Centre(130, 130, -120) },
                                    new Glyph(Glyph.Next, Kit.Lilac) { Place = Centre(44, 44) },
                                    new Picture("pot") { Place = Centre(150, 150, 120) },
                                ],
                            },
                            new ZText(TranslationStore.GetTranslation("collectible_tier.tutorial"), 23, Kit.SoftInk)
                            {
                                Place = At(44, 376, 472, 82),
                            },
                            doneButton = NoticeBox.MainButton("ok"),
                        ],
                    },
                    actionButton = NoticeBox.MainButton("level_up.collect"),
                ],
            },
        ];
}
