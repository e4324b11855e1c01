namespace Brindlex.Data;

/// <summary>The kind of screen on which a purchase was started.</summary>
public enum PurchaseSource
{
    Store,
    Modal,
    SetLto,
    ImpulseStore,
    Mailbox,
}
