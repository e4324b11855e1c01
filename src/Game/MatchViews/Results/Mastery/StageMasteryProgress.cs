using System.Collections;

namespace Brindlex.MatchViews;

/// <summary>A new mastery star: the count of right answers flies into it, and the tier's decoration takes the stars' place.</summary>
public sealed class StageMasteryProgress : Node
{
    const float SlideTime = .35f,
        PopInTime = .25f,
        PopInScale = 1.25f,
        TweenTime = .6f,
        TweenEndScale = .5f,
        AlphaFadeTime = .3f;
    const float DelayBeforeTween = .2f,
        DelayAfterStarAnimation = 1,
        DelayAfterAestheticAnimation = 1.25f;

    readonly BrindlexSet brindlexSet;
    readonly StageMasteryHeader header;
    readonly AnimatableStars stars;
    readonly ZText textToTween;
    readonly Node aestheticRewardContainer,
        godRays;
    readonly MasteryItemTierReward aestheticReward;
    readonly StageMasteryStarsView tierStars;
    readonly Pressable hurryButton;
    AnimatableStar? starToAnimate;
    bool hurried;

    public StageMasteryProgress()
    {
        Place = Centre(600, 860, y: -30);
        Active = false;
        Children =
        [
            ZText.Title(TranslationStore.GetTranslation("results.new_star"), 65, Across(0, 84), Kit.Gold),
            new Box { Skin = Kit.Frame, Place = Fill(top: 96) },
            brindlexSet = new BrindlexSet(radius: 32) { Place = Across(104, 350, 8) },
            header = new StageMasteryHeader { Place = TopCentre(470, 480, 110) },
            godRays = new Rays(Rays.Amber) { Place = Centre(420, 420, y: -270), Active = false },
            stars = new AnimatableStars { Place = TopCentre(640, 440, 130) },
            aestheticRewardContainer = new Node
            {
                Place = TopCentre(596, 300, 230),
                Active = false,
                Children =
                [
                    aestheticReward = new MasteryItemTierReward { Place = TopCentre(0, 170, 170) },
                    tierStars = new StageMasteryStarsView { Place = AcrossBottom(0, 52) },
                ],
            },
            textToTween = ZText.Title("", 84, TopCentre(466, 300, 110), Kit.Gold),
            hurryButton = new Pressable
            {
                Name = "Hurry",
                Place = Inset(-400),
                Bleed = true,
                Components = [new Shortcut(Key.Enter)],
            },
        ];
    }

    public void Initialize(int tier, Stage stage)
    {
        brindlexSet.LoadAssetsForStage(stage);
        textToTween.Text = header.Initialize(stage);
        textToTween.Alpha = 0;
        starToAnimate = stars.Initialize(tier - 1, sparkle: true);
        tierStars.ShowStar(tier - 1);
        aestheticReward.Refresh(PlayerDecorationHelper.GetMasteryDecorationForStageTier(stage.Reference, tier));
    }

    public void Animate(Action onComplete)
    {
        Active = true;
        hurryButton.SetAction(() => hurried = true);
        Run(Play(onComplete));
    }

    IEnumerator Play(Action onComplete)
    {
        yield return this.SlideFrom((World.CanvasSize.X, 0), SlideTime);
        yield return Wait.Seconds(DelayBeforeTween);
        textToTween.FadeTo(1, AlphaFadeTime);
        yield return TweenHelper.PopIn(textToTween, PopInScale, PopInTime);
        textToTween.ScaleTo(TweenEndScale, TweenTime);
        yield return textToTween.FlyTo(starToAnimate ?? (Node)stars, TweenTime);
        textToTween.FadeTo(0, AlphaFadeTime);
        starToAnimate?.Animate();
        Audio.Play("dailyDoubleCorrect");
        yield return Linger(DelayAfterStarAnimation);
        yield return TweenHelper.PopOut(stars, PopInScale, PopInTime);
        foreach (var part in (Node[])[aestheticRewardContainer, godRays])
        {
            part.Active = true;
            part.Scale = 0;
            TweenHelper.PopIn(part, PopInScale, PopInTime);
        }
        Audio.Play("finalResultsAwarded");
        yield return Linger(DelayAfterAestheticAnimation);
        hurryButton.Active = false;
        this.ShiftTo((-World.CanvasSize.X, 0), SlideTime, Ease.InCubic);
        this.FadeOut(SlideTime);
        onComplete();
    }

    Routine Linger(float seconds) => this.WaitUntil(() => hurried, null, seconds);
}
