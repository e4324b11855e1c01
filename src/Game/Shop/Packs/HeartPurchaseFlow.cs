/*
 * Opens the heart packs unless they are open already, and hides the top bar again on closing if it
 * was hidden before.
 */
namespace Brindlex.Shop;

/// <summary>Sells hearts, in the lobby and in a match.</summary>
public sealed class HeartPurchaseFlow(ShopModalHost modals)
{
    public void Begin()
    {
        // Must be read before the modal opens, because opening it changes the bar.
        Action? hideTopBarAgain = TopBarPro.IsVisible ? null : () => TopBarPro.HideBar();
        if (!modals.IsOpen<HeartPackModal>())
            modals.Show<HeartPackModal>(
                (modal, close) => modal.Initialize(close(), modals.BeginPurchaseFlow, hideTopBarAgain),
                [new(TopBarPro.Instance, Interactable: false)]
            );
    }
}
