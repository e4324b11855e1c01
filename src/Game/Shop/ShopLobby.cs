namespace Brindlex.Shop;

/// <summary>The store's share of the lobby.</summary>
public sealed class ShopLobby : LobbyFeature
{
    public override void QueueEntryPopUps() => new VipExpiry().CheckForEndOfPeriod();

    public void GoToStoreToBuySoftCurrency()
    {
        Modals.ShowCoinStore();
        BrindlexLogger.SoftCurrencyPlusButtonClicked();
    }

    public void GoToStoreToBuyHardCurrency()
    {
        ShowStoreLocked();
        BrindlexLogger.HardCurrencyPlusButtonClicked();
    }

    public void GoToStoreToBuyChallengeEnergy()
    {
        ShowStoreLocked();
        BrindlexLogger.ChallengeEnergyPlusButtonClicked();
    }

    void ShowStoreLocked() =>
        Lobby.ShowFeatureLockedModal(UnlockableFeature.Store, NavBar.UnlockLevelOf(LobbyPanelName.Store));
}
