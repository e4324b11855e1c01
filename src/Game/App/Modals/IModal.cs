namespace Brindlex.App;

/// <summary>Whether a close button, the back key or a tap beside it may close a modal.</summary>
public enum ModalDismissability
{
    Dismissable,
    NotDismissable,
}

/// <summary>What of the lobby is taken away while a modal is open.</summary>
public enum ModalCover
{
    None,
    Panels,
    FullScreen,
}

/// <summary>What stands on a <see cref="ModalView"/>'s stack.</summary>
public interface IModal
{
    ModalDismissability Dismissability { get; }

    /// <summary>It is closed while another lies above it, and opened again when it is back on top.</summary>
    bool HideWhenOtherModalShowsOnTop { get; }

    /// <summary>With one, its appearing and going are analytics events of that name.</summary>
    string? UIEventName => null;

    /// <summary>Empty for none.</summary>
    string OpeningSound => "";

    ModalCover Cover => ModalCover.None;

    /// <summary>It becomes visible and binds its buttons.</summary>
    void OnOpen();

    /// <summary>It stops being visible, also when it is only covered.</summary>
    void OnClose();

    /// <summary>The player closed it, rather than the game.</summary>
    void OnDismiss();
}
