namespace Brindlex.Ui;

/// <summary>A pill of the top bar: a counter, a button to get more, and an explanation for whoever taps it.</summary>
public class GenericCurrencyBar : Purse
{
    public const float InfoTimeoutDuration = 6;

    readonly GroupSwitch purchaseButtonSwitch = new(true);
    readonly ZButton moreInfoButton;
    readonly Action unlockPurchaseButton;
    Routine? infoTimeout;

    public GenericCurrencyBar(string itemReference)
        : base(ItemIcons.For(itemReference)!)
    {
        ItemReference = itemReference;
        Name = itemReference;
        Plus.Name = "buy_" + itemReference;
        Currency = new(Label);
        Label.Pivot = (.25f, .5f);
        InfoBubble = new()
        {
            Attachment = itemReference == ChallengeEnergyStore.ITEM_REFERENCE ? new NextHeartTime() : null,
        };
        Children = [moreInfoButton = new ZButton { Usable = false, ButtonSound = "showInfoBubble" }, InfoBubble];
        moreInfoButton.ToBack();
        unlockPurchaseButton = HoldPurchaseButtonHidden();
    }

    public string ItemReference { get; }
    public QuantityDisplayText Currency { get; }
    public InfoBubble InfoBubble { get; }

    /// <summary>Until then its purchase button is held hidden.</summary>
    public void Initialize(Action purchaseButtonAction, IClickAnywhereModalOwner modals)
    {
        Plus.SetAction(purchaseButtonAction);
        moreInfoButton.SetAction(() => InfoExpand(modals));
        moreInfoButton.Usable = true;
        unlockPurchaseButton();
    }

    /// <returns>The key that keeps it shown. Outside the lobby it is never shown, and this never completes.</returns>
    public Action ShowAndLockPurchaseButton(Action? onComplete = null) => TogglePurchaseButton(true, onComplete);

    /// <returns>The key that keeps it hidden. It stays so afterwards, until somebody asks to show it.</returns>
    public Action HideAndLockPurchaseButton(Action? onComplete = null) => TogglePurchaseButton(false, onComplete);

    /// <returns>The key with which the button comes back, as soon as no other hold is left.</returns>
    public Action HoldPurchaseButtonHidden() => HideAndLockPurchaseButton() + (() => ShowAndLockPurchaseButton()());

    public virtual void InfoExpand(IClickAnywhereModalOwner modals)
    {
        InfoBubble.SetTexts(TranslationStore.GetTranslation(ItemReference), Explanation());
        InfoBubble.Show();
        infoTimeout = Schedule(InfoTimeoutDuration, Close);
        modals.ShowClickAnywhereModal(Close);

        void Close()
        {
            infoTimeout?.Stop();
            modals.HideClickAnywhereModal();
            InfoCollapse();
        }
    }

    public virtual void InfoCollapse() => InfoBubble.Hide();

    protected override void Destroyed() => purchaseButtonSwitch.Kill();

    string Explanation() =>
        ItemReference switch
        {
            Item.SOFT_CURRENCY => TranslationStore.GetTranslation("soft_currency_info.body_text"),
            Item.HARD_CURRENCY => TranslationStore.GetTranslation("hard_currency_info.body_text"),
            _ when PlayerSubscriptionHelper.Active => TranslationStore.GetTranslation(
                "challenge_energy_info.body_text_with_subscription"
            ),
            _ => TranslationStore.GetTranslation("challenge_energy_info.body_text"),
        };

    Action TogglePurchaseButton(bool shown, Action? onComplete) =>
        purchaseButtonSwitch.ToggleAndLock(
            shown,
            () =>
            {
                HasPlus = shown;
                onComplete?.Invoke();
            }
        );
}
