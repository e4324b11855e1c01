namespace Brindlex.MatchScene;

/// <summary>The modal host of a match. The modals of the board, the clue and the results are in the files beside this one.</summary>
public sealed partial class GameModals : ModalHost
{
    readonly ImpulsePurchaseFlow purchaseFlow;

    public GameModals() => purchaseFlow = new(modalView, this);

    protected override bool HasStore => true;

    public void BeginImpulsePurchaseFlow(ImpulsePurchaseModalData data) => purchaseFlow.Begin(data);

    public void SetStoreLogger(ImpulseStoreLogger storeLogger) => purchaseFlow.Logger = storeLogger;

    protected override void Created() => HouseAdPanel.AddTo(modalView);

    protected override void OpenStore(string currencyItemReference)
    {
        CloseAll();
        BeginImpulsePurchaseFlow(new() { InputItemReference = currencyItemReference });
    }
}
