/*
 * Picks the decoration and the sentence from the stage's tier, the number of stars it has.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Lobby;

/// <summary>The prize of a stage's next star, or of its last once it is mastered.</summary>
public sealed class StageMasteryInfoFooter : Node
{
    readonly MasteryItemTierReward tierReward = new() { Place = LeftMiddle(16, 104, 104) };
    readonly ZText text = new("", 23) { Place = Fill(left: 148, right: 8), Align = TextAlign.Left };

    public StageMasteryInfoFooter() => Children = [tierReward, text];

    public void Initialize(Stage stage)
    {
        var tier = stage.MasteryTier;
        // The next star, capped at the last: of three tiers, 1 gives 2, and 3 stays 3.
        tierReward.Refresh(
            PlayerDecorationHelper.GetMasteryDecorationForStageTier(
                stage.Reference,
                Math.Min(tier + 1, stage.MasteryTiers.Length)
            )
        );
        // Mastery is tested first, as tier + 1 would then name a star beyond the last. Tier 0
        // takes the singular text.
        text.Text =
            stage.IsMastered ? GetTranslation("stage_mastery.info_footer_complete")
            : tier < 1 ? GetTranslation("stage_mastery.info_footer_incomplete")
            : GetTranslation("stage_mastery.info_footer_incomplete_plural", tier + 1);
    }
}
