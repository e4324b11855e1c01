/*
 * Fills one dialog for either of two uses and runs the caller's actions. One of the two
 * initializers must run before the modal opens: each stores the submit, close and dismiss actions,
 * sets the footer and calls Arrange. OnOpen binds the buttons and shows the top bar, and
 * ImmediatelyOnClose hides the bar again if it was hidden before. In the advertisement mode Update
 * also watches for the offer to expire.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>Asks before a purchase is paid. Its other mode presents the offer that removes advertisements.</summary>
public sealed partial class PurchaseConfirmationModal : Modal
{
    const string DRIP_TEXT_BEFORE_ICON_KEY = "zd_gb_drip.purchase_confirmation.text_before_icon";
    const string DRIP_TEXT_AFTER_ICON_KEY = "zd_gb_drip.purchase_confirmation.text_after_icon";

    readonly Box paper,
        window,
        footer;
    readonly Node art,
        dripRow;
    readonly PurchaseConfirmationModalIconAnimator iconAnimator;
    readonly ZText itemName,
        removeAdsText,
        bonusText,
        dripBefore,
        plainFooter;
    readonly Chip itemDescription,
        dripAfter;
    readonly ZButton submitButton,
        closeButton;
    readonly PurchaseVIPInfo vipFooter;
    readonly PurchaseBonusDisplay bonusDisplay;
    Action submit = null!,
        onDismiss = null!;
    IModalCloseAction closeAction = null!;
    /// <summary>
    /// Set, like offer, only by the advertisement mode. It stays null in the other, which keeps
    /// Update idle there.
    /// </summary>
    IModalCloseAction? onTimeout;
    PlayerOffer? offer;
    bool isTopBarInitiallyVisible;

    public void InitializePurchaseConfirmation(
        PurchaseConfirmationModalData data,
        StorePurchaseContext context,
        IStoreLogger? logger,
        IModalCloseAction submitAction,
        IModalCloseAction close,
        IClickAnywhereModalOwner owner
    )
    {
        var purchase = data.Purchase;
        submit = submitAction.Invoke;
        closeAction = close;
        // The logger may be null, and then a dismissal is simply not logged.
        onDismiss = () => logger?.StoreProductPurchaseCancelButtonClick(purchase.Reference, context);

        art.Add(new PurchaseIcon()).Set(data.IconReference, data.DynamicSprite);
        var gift = RewardGeneratorPurchaseBonusViewDataFactory.GetRewardGeneratorPurchaseBonusViewData(
            purchase,
            Vesker.User.Level
        );
        bonusDisplay.Initialize(gift);
        bonusText.Active = gift.IsAvailable;
        // The purchase's bonus is taken as present once the gift is available; a missing event,
        // collection or name becomes empty text.
        if (gift.IsAvailable)
            bonusText.Text = GetTranslation(
                "store.comes_with_gift_box",
                gift.Name,
                purchase.RewardGeneratorPurchaseBonus!.Event?.JourneyCollection?.Name ?? ""
            );
        itemName.Text = data.ItemName;
        itemDescription.Icon = data.ItemIcon;
        itemDescription.Text = data.ItemDescription;
        // The icon is left empty for an in-app purchase; otherwise it pictures the item that is
        // paid with.
        submitButton.Cost = (purchase.InAppPurchase ? "" : ShopArt.Of(purchase.InputItemReference), data.Cost);
        dripRow.Active = purchase.IsPurchaseDrip;
        if (purchase.IsPurchaseDrip)
        {
            dripBefore.Text = GetTranslation(DRIP_TEXT_BEFORE_ICON_KEY);
            // The text starts with width 0 and does not wrap, so its width must be taken after the
            // text is set, for the row to place the chip beside it.
            dripBefore.FitWidth();
            dripAfter.Icon = data.ItemIcon;
            dripAfter.Text = GetTranslation(
                DRIP_TEXT_AFTER_ICON_KEY,
                TextFormatter.Cash(PurchaseDripHelper.GetDripQuantityFromPurchase(purchase)),
                purchase.DripCount
            );
        }
        // Must come before Arrange, which reads the footer flags set here.
        SetFooter(owner, purchase.VipPoints, purchase.BonusHardCurrencyFromVIP, purchase.InAppPurchase);
        Arrange(ShopTint.Of(purchase.PurchaseReward?.RewardReference));
    }

    public void InitializeRemoveAdsPromotion(
        PlayerOffer playerOffer,
        Action<OfferChoice> buyAction,
        Action? dismissed,
        IModalCloseAction timeoutAction,
        IModalCloseAction close,
        IClickAnywhereModalOwner owner
    )
    {
        // Needs an offer with at least one choice, and that choice needs a purchase. Further
        // choices are not presented.
        var choice = playerOffer.Offer!.OfferChoices[0];
        offer = playerOffer;
        onTimeout = timeoutAction;
        closeAction = close;
        // The two delegates are joined: the caller's action runs first, then the logging. A null
        // dismissed leaves just the logging.
        onDismiss = dismissed + (() => BrindlexLogger.OfferModalDismiss(playerOffer.Offer));
        submit = () =>
        {
            buyAction(choice);
            BrindlexLogger.OfferModalButtonClickChoice(choice);
        };

        art.Add(new NoAdsPicture { Place = At(80, 66, 256, 256) });
        itemName.Text = GetTranslation("lto.remove_ads.title");
        removeAdsText.Text = GetTranslation("lto.remove_ads.description", VipPoints.VipAdFreeLevel);
        submitButton.Cost = ("", choice.Purchase!.PriceString());
        SetFooter(owner, choice.VipPointsOverride, 0, choice.Purchase.InAppPurchase);
        Arrange(ShopTint.Gems);
    }

    public override void OnOpen()
    {
        iconAnimator.Reset();
        // Timed at a quarter of the opening animation's total. The cast makes that kind of
        // animator a requirement for this modal.
        iconAnimator.PopIn(((StateMachineModalContentAnimator)Animator).TotalTime() / 4);
        if (offer != null)
            BrindlexLogger.OfferModalShown(offer.Offer!);
        // Must be read before ShowBar; afterwards it would no longer tell whether the bar was
        // hidden, and closing would leave it up.
        isTopBarInitiallyVisible = TopBarPro.IsVisible;
        TopBarPro.ShowBar(new() { SkipAnimation = true });
        Bind(submitButton, submit);
        Bind(closeButton, closeAction);
    }

    // Here rather than in OnClose: by then the claim, or a store, may have shown the top bar itself.
    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        if (!isTopBarInitiallyVisible)
            TopBarPro.HideBar(new() { SkipAnimation = true });
    }

    public override void OnDismiss() => onDismiss();

    protected override void Update()
    {
        if (onTimeout is not { } timeout || offer is not { Expired: true })
            return;
        // Cleared before the call, so that later updates cannot fire the timeout again while the
        // offer remains expired.
        onTimeout = null;
        timeout.Invoke();
    }

    void SetFooter(IClickAnywhereModalOwner owner, int vipPoints, int bonusHardCurrency, bool isInAppPurchase)
    {
        // VIP details win over the plain line. With 0 points and a bonus of 50 the VIP footer
        // shows; with 0 and 0 an in-app purchase gets the plain line, and one paid with an item
        // gets no footer.
        vipFooter.Active = vipPoints > 0 || bonusHardCurrency > 0;
        plainFooter.Active = !vipFooter.Active && isInAppPurchase;
        if (vipFooter.Active)
            vipFooter.InitializeVIP(owner, vipPoints, bonusHardCurrency, LevelFactory.GetVipTier());
    }
}
