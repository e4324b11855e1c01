namespace Brindlex.App;

/// <summary>Lays an unseen sheet over the scene that the next tap takes away: how info bubbles are closed.</summary>
public interface IClickAnywhereModalOwner
{
    void ShowClickAnywhereModal(Action? onDismiss);
    void HideClickAnywhereModal();
}
