namespace Brindlex.App;

/// <summary>Hides the lobby's panels while a modal is open.</summary>
public sealed class PanelTogglingModal(IModal modal, PanelView panelView) : ModalWrapper(modal)
{
    public override void OnOpen()
    {
        base.OnOpen();
        panelView.HideAllPanels();
    }

    public override void OnClose()
    {
        base.OnClose();
        panelView.UpdatePanelVisibility();
    }
}
