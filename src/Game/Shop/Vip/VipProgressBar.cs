/*
 * Shows VIP progress as a bar with a caption and a points text. The Initialize methods decide on
 * the info sign and place the track, then InitializeVipTier connects tier, curve, card and
 * animator through a LevelProgressBar. UpdateXp later animates that bar, so one of them must have
 * run before it.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The tier that the player has earned, and the way to the next. A strip 90 high.</summary>
public sealed class VipProgressBar : VipDisplay
{
    readonly Node track,
        infoButtonObject = InfoSign();
    readonly ZText caption;
    readonly Bar bar;
    readonly VipProgressBarAnimator animator;
    /// <summary>
    /// Null until InitializeVipTier, which makes a new one on each call with the tier as it is
    /// then.
    /// </summary>
    LevelProgressBar? progressBar;

    /// <param name="bare">Without strip and card, for a panel that has its own.</param>
    public VipProgressBar(bool bare = false)
    {
        var progressText = new ZText("", 18, Kit.Gold)
        {
            Place = FromRight(0, 0, 220, 26),
            Align = TextAlign.Right,
            Wrap = false,
        };
        animator = new(progressText);
        Skin = bare ? null : Strip;
        LevelDisplay.Active = !bare;
        Children =
        [
            track = new Node
            {
                Children =
                [
                    caption = new ZText("", 18)
                    {
                        Place = At(0, 0, 220, 26),
                        Align = TextAlign.Left,
                        Wrap = false,
                    },
                    progressText,
                    bar = new Bar(Bar.Amber) { Place = Across(30, 24) },
                ],
            },
            infoButtonObject,
        ];
    }

    public void Initialize() => Initialize(withInfoButton: true);

    public void InitializeWithoutInfoButton() => Initialize(withInfoButton: false);

    public void InitializeVipTier()
    {
        var vipTier = LevelFactory.GetVipTier();
        var curve = new VipTierBonusLevelCurveInfo();
        // The animator needs tier and curve before the bar's first update, and the card needs its
        // tier before ShowCaption reads DisplayLevel from it.
        animator.Initialize(vipTier, curve);
        LevelDisplay.Initialize(vipTier, showBonusLevel: false);
        progressBar = new(bar, curve, vipTier, LevelDisplay, animator, VipTierBonusStore.HasInviteOnlyTiers);
        progressBar.UpdateXp(tween: false);
        ShowCaption();
    }

    /// <summary>
    /// The caption is renewed when the bar has finished, as the level on display may have changed
    /// by then.
    /// </summary>
    public override void UpdateXp(Action onComplete) =>
        progressBar!.UpdateXp(tween: true, () => Guarded.Run(ShowCaption, onComplete));

    void Initialize(bool withInfoButton)
    {
        infoButtonObject.Active = withInfoButton;
        // On the strip, 118 clears the card, which ends at 16 + 84 = 100, and 70 clears the info
        // sign, which takes 12 + 46 = 58. A bare bar fills its panel.
        track.Place = LevelDisplay.Active ? Fill(118, 11, withInfoButton ? 70 : 24) : Fill();
        InitializeVipTier();
    }

    void ShowCaption() =>
        caption.Text =
            DisplayLevel < VipTierBonusStore.MaxStandardTier
                ? GetTranslation("vip_tier.points_to_next", DisplayLevel + 1)
                : GetTranslation("vip_points");
}
