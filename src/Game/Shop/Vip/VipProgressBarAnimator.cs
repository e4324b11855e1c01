/*
 * Writes the points text of a VIP bar and fades it around the bar's movement. Initialize must come
 * first, as SetProgressText reads both the tier and the curve.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The points beside the VIP bar, which are out of sight while it fills.</summary>
public sealed class VipProgressBarAnimator(ZText progressText) : ILevelProgressBarAnimator
{
    const float FadeSeconds = .5f;

    IPlayerLevel vipTier = null!;
    ILevelCurveInfo curveInfo = null!;

    public void Initialize(IPlayerLevel tier, ILevelCurveInfo curve)
    {
        vipTier = tier;
        curveInfo = curve;
        SetProgressText();
    }

    public void SetProgressText()
    {
        // Points count from the start of the present tier: with tiers at 100 and 300 and 150
        // earned in all, it shows 50 of 200. Without a further step to fill, words take their
        // place.
        var start = curveInfo.GetXpRequired(vipTier.GetLevel());
        var earned = vipTier.GetCumulativeXp() - start;
        var needed = curveInfo.GetXpRequired(vipTier.GetLevel() + 1) - start;
        progressText.Text =
            earned < needed && needed > 0
                ? TextFormatter.CashFraction(earned, needed)
                : GetTranslation(
                    VipTierBonusStore.HasInviteOnlyTiers ? "vip_tier.next_tier_invite_only" : "vip_tier.max_level"
                );
    }

    public void Begin() => progressText.FadeTo(0, FadeSeconds);

    public void End(Action? onComplete)
    {
        // The text changes before it fades back in, so the new points are never seen to jump.
        SetProgressText();
        progressText.FadeTo(1, FadeSeconds).Then(onComplete);
    }
}
