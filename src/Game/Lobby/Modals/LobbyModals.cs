namespace Brindlex.Lobby;

/// <summary>The lobby's modals: each is made when it is first needed, filled and opened here. When one opens is the caller's affair.</summary>
public sealed partial class LobbyModals : ModalHost
{
    ImpulsePurchaseFlow PurchaseFlow => field ??= new(modalView, this);

    /// <summary>What a modal that covers the screen hides.</summary>
    public PanelView? Panels
    {
        init => modalView.Panels = value;
    }

    protected override bool HasStore => true;

    public void ShowCoinStore() => OpenStore(Item.SOFT_CURRENCY);

    public void ShowFeatureLockedModal(UnlockableFeature feature, int level)
    {
        var name = feature.ToString().Underscore();
        Translateable when = LockLevel.IsReachable(level)
            ? new("lobby.feature_locked_description_first." + name, level)
            : new("lock.soon_notice");
        ShowFeatureLockModal(
            new FeatureLockModalData(
                new("lobby.feature_locked_title." + name),
                when,
                new("lobby.feature_locked_description_second." + name, level),
                level,
                feature
            )
        );
    }

    protected override void Created() => HouseAdPanel.AddTo(modalView);

    protected override void OpenStore(string currencyItemReference) =>
        PurchaseFlow.Begin(new() { InputItemReference = currencyItemReference });
}
