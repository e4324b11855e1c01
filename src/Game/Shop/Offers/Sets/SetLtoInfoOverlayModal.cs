/*
 * Shows a notice about set offers, which the button or a tap on the overlay closes through the
 * action given to Initialize. That must therefore be called before the modal opens.
 */
namespace Brindlex.Shop;

/// <summary>Explains a set offer. It opens by itself until it has been seen once.</summary>
public sealed class SetLtoInfoOverlayModal : Modal
{
    readonly ZButton closeButton = NoticeBox.MainButton("ok");
    IModalCloseAction closeAction = null!;

    public SetLtoInfoOverlayModal() =>
        Content.Add(
            new NoticeBox(HostMood.Happy, "set_lto.info.title", "set_lto.info.body") { Children = [closeButton] }
        );

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(IModalCloseAction close) => closeAction = close;

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        Bind(Overlay, closeAction);
        // Recorded on opening, so it counts however the modal is closed.
        PlayerAchievementStore.Add(AchievementType.SetLtoSeen, completed: true);
    }
}
