namespace Brindlex.Ui;

/// <summary>For a modal that fills the screen: the panels and the top bar go, and a bar that it shows lies above it.</summary>
public sealed class TopBarUsingFullScreenModal(IModal modal, Node modalObject, PanelView panelView)
    : ModalWrapper(new ObjectShowingModal(modalObject, new PanelTogglingModal(modal, panelView), TopBarPro.Instance))
{
    public override void OnOpen()
    {
        TopBarPro.HideBar(new() { SkipAnimation = true });
        base.OnOpen();
    }

    public override void OnClose()
    {
        TopBarPro.ShowBar();
        base.OnClose();
    }
}
