/*
 * Announces the outcome of a VIP period in one of two moods. Initialize compares the tiers and
 * sets texts, rays and host to match; OnOpen binds the button and marks the announcement as made.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>Tells which tier the player has for the period that begins.</summary>
public sealed class VipPeriodEndModal : Modal
{
    readonly Rays godRays;
    readonly NoticeBox box;
    readonly VipTierCardHolder card;
    readonly ZButton closeButton = NoticeBox.MainButton("ok");
    IModalCloseAction closeAction = null!;

    public VipPeriodEndModal() =>
        Content.Children = [
            godRays = new Rays(Rays.Amber),
            box = new NoticeBox(HostMood.Happy)
            {
                Pictures = [card = new VipTierCardHolder { Place = Centre(160, 112), Rotation = 4 }],
                Children = [closeButton],
            },
        ];

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(int oldTier, int newTier, IModalCloseAction close)
    {
        // Only a lower tier counts as a demotion: 5 to 3 does, while 3 to 3 and 3 to 4 both take
        // the "stayed" texts.
        var demoted = newTier < oldTier;
        var texts = demoted ? "vip_promo_demo_modal.demoted_" : "vip_promo_demo_modal.stayed_at_";
        closeAction = close;
        godRays.Active = !demoted;
        card.Initialize(LevelFactory.GetVipTier(), showBonusLevel: true);
        box.Mood = demoted ? HostMood.Sorry : HostMood.Happy;
        box.Title.Text = GetTranslation(texts + "heading");
        box.Text = $"{GetTranslation(texts + "description_1", newTier)}\n{GetTranslation(texts + "description_2")}";
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        // Marked on opening and not in Initialize, so a modal that was prepared but never shown
        // does not count as announced.
        VipExpiry.MarkPeriodEndAnnounced();
    }
}
