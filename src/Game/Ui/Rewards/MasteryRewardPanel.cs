/*
 * Shows one tier of a stage's mastery at a time: its decoration, its stars, and either what it
 * pays or that it is complete. Initialize gives the stage and its name, and ShowTier fills in the
 * rest, so it has to be called after each change of stage. It may be called again for another tier
 * of the same stage.
 */
namespace Brindlex.Ui;

/// <summary>The decoration that a tier of a stage's mastery pays, and whether it is won. 520 x 150.</summary>
public sealed class MasteryRewardPanel : Box
{
    /// <summary>
    /// Shared by infoText and completeText, which would overlap if both were active.
    /// </summary>
    static readonly Place lastLine = new((0, .06f), (1, .42f), (162, 0), (-20, 0));

    readonly ZText stageText,
        tierText,
        infoText,
        completeText;
    readonly DecorationIcon tierRewardView;
    readonly StageMasteryStarsView stars;
    readonly Node checkmark;
    Stage? stage;

    public MasteryRewardPanel()
    {
        Skin = Kit.Panel with { Radius = 28 };
        Place = Centre(520, 150);
        Children =
        [
            tierRewardView = new DecorationIcon { Place = LeftMiddle(28, 104, 104) },
            checkmark = new Mark { Place = At(108, 14, 40, 40) },
            stageText = ZText.Title("", 30, new((0, .62f), (1, .92f), (162, 0), (-20, 0)), Kit.Gold),
            tierText = new ZText("", 20, Kit.Lilac)
            {
                Place = new((0, .42f), (0, .62f), (162, 0), (240, 0)),
                Wrap = false,
            },
            stars = new StageMasteryStarsView
            {
                Place = new((0, .42f), (0, .62f), (240, 0), (340, 0)),
                Gravity = Gravity.Start,
            },
            infoText = new ZText("", 18) { Place = lastLine },
            completeText = new ZText(
                TranslationStore.GetTranslation("mastery_reward_panel.complete"),
                23,
                Kit.MintLight
            )
            {
                Place = lastLine,
            },
        ];
        stageText.Align = tierText.Align = infoText.Align = completeText.Align = TextAlign.Left;
    }

    public void Initialize(Stage masteredStage)
    {
        stage = masteredStage;
        stageText.Text = masteredStage.Name;
    }

    public void ShowTier(int tier)
    {
        // Before Initialize there is no stage to look up, so the panel stays as it is.
        if (stage == null)
            return;
        // Tiers count from 1 here but from 0 in the stars: tier 2 gives index 1, which shows two
        // stars.
        stars.ShowStar(tier - 1);
        var decoration = tierRewardView.Item = PlayerDecorationHelper.GetMasteryDecorationForStageTier(
            stage.Reference,
            tier
        );
        tierText.Text = TranslationStore.GetTranslation("mastery_reward_panel.tier", tier);
        infoText.Text = TranslationStore.GetTranslation(
            "mastery_reward_panel.reward_info.title",
            stage.Name,
            decoration.ItemTypeName()
        );
        // A higher tier includes those below it: with a MasteryTier of 2, tiers 1 and 2 are marked
        // complete and tier 3 shows the info line.
        completeText.Active = checkmark.Active = stage.MasteryTier >= tier;
        infoText.Active = !completeText.Active;
    }
}
