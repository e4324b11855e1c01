/*
 * Sells the packs listed in the data it is given, with the title and description looked up by the
 * kind of token. Initialize must run before OnOpen, which binds the stored close action, logs the
 * token's reference and shows or hides the top bar. ImmediatelyOnClose uses the same showTopBar
 * flag to undo what OnOpen showed.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The packs of one kind of token for the wheel.</summary>
public sealed class SpinnerTokenPurchaseModal : Modal
{
    readonly ZText title,
        description;
    readonly Row packs;
    readonly ZButton closeButton = IconButton.Close();
    IModalCloseAction closeAction = null!;
    string itemReference = "";
    bool showTopBar;

    public SpinnerTokenPurchaseModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Add(
            Kiosk.WithHost(
                title = ZText.Title("", 48, Fill(), Kit.Gold),
                closeButton,
                description = new ZText("", 20) { Place = Across(132, 30, 20) },
                packs = new Row(16) { Place = Across(196, 410), Gravity = Gravity.Middle }
            )
        );
    }

    public void Initialize(SpinnerTokenPurchaseModalData data, IModalCloseAction close)
    {
        closeAction = close;
        itemReference = data.ItemReference;
        title.Text = GetTranslation("spinner.purchase_modal.title." + itemReference);
        description.Text = GetTranslation("spinner.purchase_modal.description." + itemReference);
        // References that yield no purchase drop out here, so the count that picks the tile size
        // is that of the packs really shown.
        var purchases = data.PurchaseReferences.Select(PurchaseStore.Get).OfType<Purchase>().ToList();
        packs.DestroyChildren();
        // Up to two packs get large tiles, 2 * 282 + 16 = 580 wide together. Three small ones take
        // 3 * 188 + 2 * 16 = 596.
        foreach (var purchase in purchases)
            packs
                .Add(purchases.Count > 2 ? new PurchaseRow(188, 292) : new PurchaseRow(282, 410))
                .Set(purchase, request => data.PurchaseAction(new(request)));
        // One pack paid for with an item is enough to show the bar; if they are all in-app
        // purchases it is hidden.
        showTopBar = purchases.Exists(purchase => !purchase.InAppPurchase);
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        if (showTopBar)
            TopBarPro.ShowBar();
        else
            TopBarPro.HideBar();
        BrindlexLogger.SpinnerPurchaseScreenAppear(itemReference);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        // Hides the bar only if OnOpen showed it; in the other case it is hidden already.
        if (showTopBar)
            TopBarPro.HideBar();
    }
}
