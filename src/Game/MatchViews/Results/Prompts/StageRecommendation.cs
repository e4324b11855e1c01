/*
 * Shows a stage's picture, name, highest payout and entry cost above a play button. Initialize
 * works out the amounts for the given user and fills the card, and SlideIn, a separate call,
 * brings it on screen. Call Initialize first, since the texts start empty and the pictures are
 * loaded there.
 */
namespace Brindlex.MatchViews;

/// <summary>The card that invites a winner to the next stage.</summary>
public sealed class StageRecommendation : Box
{
    readonly BrindlexSet brindlexSet;
    readonly ZText headerText;
    readonly Tag winAmount;
    readonly ZButton playButton;

    public StageRecommendation()
    {
        Skin = Kit.Frame;
        Place = Centre(600, 460);
        Children =
        [
            brindlexSet = new BrindlexSet(radius: 32) { Place = Fill(8, 8, 8, 122) },
            winAmount = new Tag("", "coin") { Place = FromRight(24, 24, 0, 48), Align = TextAlign.Right },
            headerText = new ZText("", 40, font: Face.Display)
            {
                Place = FromBottom(28, 20, 300, 92),
                Align = TextAlign.Left,
                Shadow = Kit.TextDrop,
            },
            playButton = new ZButton(Kit.Premium, TranslationStore.GetTranslation("results.play"))
            {
                Place = FromBottomRight(20, 24, 240, 84),
                UIEventName = "recommended_stage",
            },
        ];
    }

    public void Initialize(Action playButtonAction, Stage stage, GameplaySettings gameplaySettings, User user)
    {
        var defaultTier = new BetScaleHelper(user, stage).GetDefaultTier(stage.Reference);
        // Decides whether the payout depends on a bet tier: when scaling is inactive for this
        // level and stage, null is passed in place of the default tier. The cost below takes the
        // default tier in both cases.
        var scaled = BetScaleHelper.IsBetScaleActiveForStage(user.Level, stage);
        // The jackpot room pays from its pot and not by the score.
        var most = stage.IsJackpotStage
            ? JackpotHelper.GetJackpotCurrentAmount()
            : stage.MaxCurrencyRewarded(user, gameplaySettings, scaled ? defaultTier : null);
        var cost = stage.Cost(user.Level, defaultTier);
        headerText.Text = TranslationStore.GetTranslation("recommend_stage.initiate_panel_title", stage.Name);
        winAmount.Text = TranslationStore.GetTranslation(
            "results.win_up_to",
            TextFormatter.Commas(most.RemoveRemainderAfterDigits(2))
        );
        // The icon follows the currency of the cost, so a stage paid for with another item shows
        // that item.
        playButton.Cost = (ItemIcons.Currency(cost.ItemReference), TextFormatter.Cash(cost.Amount));
        playButton.SetAction(playButtonAction);
        brindlexSet.LoadAssetsForStage(stage);
        BrindlexLogger.RecommendedStageAppear(stage.Reference);
    }

    public void SlideIn()
    {
        // The pictures are switched off while the card travels and pop up once the .35 second
        // slide has ended.
        brindlexSet.SetImagesEnabled(false);
        this.SlideFrom((700, 0), .35f).Then(() => brindlexSet.PopUp());
    }
}
