namespace Brindlex.Lobby;

/// <summary>The lobby's modals: each is made when it is first needed, filled and opened here. When one opens is the caller's affair.</summary>
public sealed partial class LobbyModals : ShopModalHost
{
    ShopPanel? shopPanel;

    public LobbyModals() => PurchaseFlow.Logger = new LobbyStoreLogger();

    /// <summary>What a modal that covers the screen hides.</summary>
    public PanelView? Panels
    {
        init => modalView.Panels = value;
    }

    public void Initialize(ShopPanel panel) => shopPanel = panel;

    public override void GoToStore(string itemReference)
    {
        if (itemReference == ChallengeEnergyStore.ITEM_REFERENCE)
        {
            BeginHeartPurchaseFlow();
            return;
        }
        CloseAll();
        modalView.Panels?.SelectPanelByName(LobbyPanelName.Store);
        shopPanel?.ScrollTo(itemReference);
    }

    public void ShowFeatureLockedModal(UnlockableFeature feature, int level)
    {
        var name = feature.ToString().Underscore();
        ShowFeatureLockModal(
            new FeatureLockModalData(
                new("lobby.feature_locked_title." + name),
                new("lobby.feature_locked_description_first." + name, level),
                new("lobby.feature_locked_description_second." + name, level),
                level,
                feature
            )
        );
    }

    protected override void Created() => HouseAdPanel.AddTo(modalView);
}
