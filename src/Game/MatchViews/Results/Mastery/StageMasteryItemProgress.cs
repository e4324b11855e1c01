using System.Collections;

namespace Brindlex.MatchViews;

/// <summary>The mastery items that a match added and, when they complete a tier, its star, its reward and the next tier.</summary>
public sealed partial class StageMasteryItemProgress : Node
{
    const float DelayBeforeAnimation = .5f,
        DelayBeforeFadeout = 2,
        DelayBeforeNextPanel = 2,
        DelayBeforeTierRewardPopIn = .7f;
    const float SlideTime = .35f,
        ItemsTime = 1.4f,
        NewStarTime = .8f,
        FadeOutTime = .4f,
        StarTweenTime = .3f,
        PopInTime = .4f,
        PopInScale = 1.2f;
    const int LastTier = 3;

    readonly MasteryRewardPanel rewardPanel;
    readonly MasteryItemPanel itemPanel,
        nextItemPanel;
    readonly MasteryItemTierReward tierReward;
    readonly Node newStarOverlay,
        starToTween;
    readonly Picture bank;
    readonly Chip bankBonus;
    readonly ZText congratulationsText;
    int newTier;

    public void Initialize(
        Stage stage,
        int newTier,
        Dictionary<MasteryItem, StageMasteryHelper.RewardedMasteryItemInfo> rewardedItems
    )
    {
        this.newTier = newTier;
        var shownTier = newTier < 1 ? stage.MasteryTier : newTier - 1;
        itemPanel.InitializeForResults(stage, shownTier, rewardedItems, false);
        rewardPanel.Initialize(stage);
        rewardPanel.ShowTier(shownTier + 1);
        if (newTier == 0)
            return;

        bankBonus.Text = StageMasteryHelper.GetMasteryCurrencyPotBonusDescription();
        if (newTier < LastTier)
            nextItemPanel.InitializeForResults(stage, newTier, null, true);
        congratulationsText.Text = (
            newTier < LastTier
                ? TranslationStore.GetTranslation("congratulations", stage.Name)
                : TranslationStore.GetTranslation("stage_mastery.completed", stage.Name)
        ).Capitalize();
        tierReward.Refresh(PlayerDecorationHelper.GetMasteryDecorationForStageTier(stage.Reference, newTier));
    }

    public void Animate(Action onComplete)
    {
        BrindlexLogger.StageMasteryCollectionBoardShown();
        TopBarPro.HideBar();
        Active = true;
        Alpha = 0;
        Run(Play(onComplete));
    }

    IEnumerator Play(Action onComplete)
    {
        yield return Wait.Seconds(DelayBeforeAnimation);
        this.FadeTo(1, SlideTime);
        rewardPanel.SlideFrom((World.CanvasSize.X, 0), SlideTime);
        yield return itemPanel.SlideFrom((World.CanvasSize.X, 0), SlideTime);
        itemPanel.AnimateItemProgress();
        if (newTier > 0)
            yield return AwardStar();
        yield return Wait.Seconds(DelayBeforeFadeout);
        TopBarPro.ShowBar();
        this.FadeOut(FadeOutTime).Then(onComplete);
    }

    IEnumerator AwardStar()
    {
        var withBank = bank.Active = StageMasteryHelper.BankBonusIsEnabled();
        yield return Wait.Seconds(ItemsTime);
        itemPanel.StarToAnimate?.Animate();
        Audio.Play("dailyDoubleCorrect");
        yield return Wait.Seconds(NewStarTime);
        yield return newStarOverlay.FadeIn();
        if (!withBank)
        {
            tierReward.LocalPosition = bank.LocalPosition = (0, bank.LocalPosition.Y);
            yield return PopIn(tierReward);
        }

        if (itemPanel.StarToAnimate is { } star)
            starToTween.LocalPosition = starToTween.LocalPositionOf(star);
        starToTween.Active = true;
        TweenHelper.PopIn(starToTween, PopInScale, StarTweenTime);
        yield return starToTween.FlyTo(bank, StarTweenTime);
        TweenHelper.PopOut(starToTween, PopInScale, PopInTime);
        if (withBank)
        {
            PopIn(bankBonus);
            bank.Animate(0, 1, PopInTime / 2, strength => bank.Silhouette = strength).PingPong(1);
            yield return PopIn(bank);
            yield return Wait.Seconds(DelayBeforeTierRewardPopIn);
            yield return PopIn(tierReward);
        }
        if (newTier >= LastTier)
            yield break;

        yield return Wait.Seconds(DelayBeforeNextPanel);
        rewardPanel.ShowTier(newTier + 1);
        newStarOverlay.FadeOut();
        itemPanel.ShiftTo((-World.CanvasSize.X, 0), SlideTime, Ease.OutCubic);
        itemPanel.FadeOut(SlideTime);
        yield return nextItemPanel.SlideFrom((World.CanvasSize.X, 0), SlideTime);
    }

    static TweenCollection PopIn(Node part)
    {
        part.Active = true;
        return TweenHelper.PopIn(part, PopInScale, PopInTime);
    }
}
