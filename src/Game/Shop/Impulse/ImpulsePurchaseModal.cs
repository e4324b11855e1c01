namespace Brindlex.Shop;

/// <summary>The store that opens over a match or the lobby: the packs of the one thing that the player is short of.</summary>
public sealed class ImpulsePurchaseModal : Modal
{
    const float PanelMargins = 196;
    const int Columns = 3,
        MostPacks = 6;

    readonly Box panel;
    readonly ZText title,
        advice;
    readonly Node packs;
    readonly ZButton closeButton;
    readonly List<(PurchaseCard Card, Purchase Purchase)> cards = [];
    ImpulsePurchaseModalData data = new();
    Action<Purchase> buyProduct = null!;
    IModalCloseAction closeAction = null!;
    bool hidesTopBarAgain;

    public ImpulsePurchaseModal() =>
        Content.Children = [
            panel = new Box
            {
                Skin = Kit.Panel,
                Touchable = true,
                Children =
                [
                    title = ZText.Title("", 44, Across(24, 56, 64), Kit.Gold),
                    packs = new Node { Place = Fill(20, 100, 20, 96) },
                    advice = new ZText("", 20) { Place = AcrossBottom(20, 68, 40) },
                    closeButton = IconButton.Close(),
                ],
            },
        ];

    public void Initialize(ImpulsePurchaseModalData data, Action<Purchase> buyProduct, IModalCloseAction closeAction)
    {
        this.data = data;
        this.buyProduct = buyProduct;
        this.closeAction = closeAction;
        title.Text = TranslationStore.GetTranslation($"impulse_store.{data.InputItemReference}.title");
        advice.Text = TranslationStore.GetTranslation($"impulse_store.{data.InputItemReference}.advice");
        packs.DestroyChildren();
        cards.Clear();
        foreach (var purchase in PurchaseStore.GetAllForItem(data.InputItemReference))
        {
            var index = cards.Count;
            if (purchase.IsPurchaseDrip || index == MostPacks)
                continue;
            var place = At(index % Columns * 192, index / Columns * 252, 176, 236);
            var card = packs.Add(new PurchaseCard(purchase, index) { Place = place });
            // It still takes a tap, to say why it is not for sale.
            if (purchase.InAppPurchase)
                card.Buy.Style = Kit.Disabled;
            cards.Add((card, purchase));
        }
        panel.Place = Centre(600, PanelMargins + (cards.Count + Columns - 1) / Columns * 252 - 12);
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        foreach (var (card, purchase) in cards)
            Bind(card.Buy, () => buyProduct(purchase));
        hidesTopBarAgain |= !TopBarPro.IsVisible;
        TopBarPro.UpdateContents();
        TopBarPro.ShowBar();
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        if (hidesTopBarAgain)
            TopBarPro.HideBar();
        hidesTopBarAgain = false;
        data.OnClose?.Invoke();
    }
}
