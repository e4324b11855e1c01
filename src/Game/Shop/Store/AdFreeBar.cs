/*
 * Shows or hides a bar under the VIP strip and words it for the player's present state. The
 * constructor only builds the look; Refresh sets both visibility and text, so it has to run again
 * whenever ad eligibility or VIP standing changes.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The line under the VIP strip that says which tier does away with advertisement breaks.</summary>
public sealed class AdFreeBar : Box
{
    const string STORE_AD_FREE_VIP = "store.vip_remove_ads";
    const string STORE_MAINTAIN_AD_FREE_VIP = "store.maintain_vip_remove_ads";

    readonly Chip text = new(Amount.Bare with { Font = Face.Body, Text = .63f, Gap = .33f }, 24, "", "television")
    {
        Place = BottomCentre(5, 0, 24),
    };

    public AdFreeBar()
    {
        Skin = new() { Fill = new(Kit.RoseLip, 0xBC1A5D), Radius = new(0, 0, 20, 20) };
        Add(text);
    }

    public void Refresh()
    {
        var canGetAds = AdManager.UserIsEligibleForInterstitialAds(Vesker.User);
        // Needs all three conditions at once. When canGetAds holds too, its wording wins below.
        var mustBeKept =
            new VipExpiry().ExpirationDate != null
            && AdManager.VipTierAloneIsRemovingAds(Vesker.User)
            && VipPoints.ShouldBeAdFreeBasedOnBonusGrantingLevelOnly;
        Active = canGetAds || mustBeKept;
        text.Text = GetTranslation(
            canGetAds ? STORE_AD_FREE_VIP : STORE_MAINTAIN_AD_FREE_VIP,
            VipPoints.VipAdFreeLevel
        );
    }
}
