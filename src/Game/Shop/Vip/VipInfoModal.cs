/*
 * Explains VIP in a notice with a single button. Initialize writes the text and keeps the close
 * action, and has to come before OnOpen, which binds the button to that action.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>Explains how VIP works.</summary>
public sealed class VipInfoModal : Modal
{
    readonly NoticeBox box;
    readonly ZButton closeButton = NoticeBox.MainButton("ok");
    IModalCloseAction closeAction = null!;

    public VipInfoModal() =>
        box = Content.Add(
            new NoticeBox(HostMood.Happy, "vip_info_modal.title")
            {
                Pictures = [new Picture(ShopArt.VipPoints) { Place = Centre(112, 112) }],
                Children = [closeButton],
            }
        );

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(IModalCloseAction close)
    {
        closeAction = close;
        // The blank line belongs to the expiry text, so that without one the description ends
        // cleanly.
        var expiry = VipExpiry.ShouldExplainExpiry
            ? "\n\n" + GetTranslation("vip_info_modal.expiration", VipExpiry.NumberOfDaysInPeriod)
            : "";
        box.Text = GetTranslation("vip_info_modal.description") + expiry;
    }

    public override void OnOpen() => Bind(closeButton, closeAction);
}
