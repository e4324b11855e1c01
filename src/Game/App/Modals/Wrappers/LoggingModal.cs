namespace Brindlex.App;

/// <summary>Records a modal's appearing and going as analytics events.</summary>
public sealed class LoggingModal(IModal modal, string uiEventName) : ModalWrapper(modal)
{
    public override void OnOpen()
    {
        base.OnOpen();
        BrindlexLogger.ModalShown(uiEventName);
    }

    public override void OnClose()
    {
        base.OnClose();
        BrindlexLogger.ModalHidden(uiEventName);
    }
}
