namespace Brindlex.App;

/// <summary>Whether a close button, the back key or a tap beside it may close a modal.</summary>
public enum ModalDismissability
{
    Dismissable,
    NotDismissable,
}

/// <summary>What stands on a <see cref="ModalView"/>'s stack.</summary>
public interface IModal
{
    ModalDismissability Dismissability { get; }

    /// <summary>It is closed while another lies above it, and opened again when it is back on top.</summary>
    bool HideWhenOtherModalShowsOnTop { get; }

    /// <summary>It becomes visible and binds its buttons.</summary>
    void OnOpen();

    /// <summary>It stops being visible, also when it is only covered.</summary>
    void OnClose();

    /// <summary>It was the player who closed it.</summary>
    void OnDismiss();
}
