/*
 * Builds the parts of the level-up modal and holds the two layouts of its reward wells. Decorate
 * later fills in the texts and calls ShowNextLevel, which must run because currentReward gets no
 * place in the constructor. The footer and the next level's caption overlap in height, so Decorate
 * leaves the footer empty when the caption is shown.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Events;

public sealed partial class RewardGeneratorLevelUpModal
{
    public RewardGeneratorLevelUpModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            box = new ShowBox(490, above: icon = new ArtView { Place = TopCentre(0, 280, 280) })
            {
                Children =
                [
                    headerDescription = new ZText("", 23) { Place = Across(70, 40, 30) },
                    currentReward = new PrizeWell(150)
                    {
                        Lit = true,
                        Children = [level = new LevelBadge { Place = At(-18, -16, 54, 54) }],
                    },
                    nextLevelDecorations = new Node
                    {
                        Children =
                        [
                            new Glyph(Glyph.Back, Kit.Lilac) { Place = TopCentre(196, 44, 44), Scale = (-1, 1) },
                            nextReward = new PrizeWell { Place = At(350, 154, 124, 126) },
                            new ZText(GetTranslation("reward_generator_level_up.next_level"), 18, Kit.Lilac)
                            {
                                Place = At(332, 286, 160, 28),
                            },
                        ],
                    },
                    footerDescription = new ZText("", 20, Kit.Lilac) { Place = Across(294, 72, 40) },
                    continueButton = new ZButton(Kit.Primary, GetTranslation("reward_generator_level_up.continue"))
                    {
                        Place = AcrossBottom(28, 80, 24),
                        Components = [new Shortcut(Key.Enter)],
                    },
                ],
            },
            firstTimeDecorations = new Confetti(),
        ];
    }

    void ShowNextLevel(bool shown)
    {
        nextLevelDecorations.Active = shown;
        // With a next level, the well moves left to make room for the arrow and for nextReward at
        // x 350. Alone, it is centred and stands 10 higher.
        currentReward.Place = shown ? At(90, 140, 150, 152) : TopCentre(130, 150, 152);
    }
}
