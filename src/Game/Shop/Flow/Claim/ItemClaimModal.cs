/*
 * Turns mailbox messages into rows, and on the button's tap opens the messages and plays the
 * rewards' flight. Initialize must come before OnOpen, which binds the button of the sheet it
 * builds. Claim opens the messages at once, then starts FlyHome, a routine that runs the caller's
 * steps, the top bar flights, the VIP points and the closing callbacks in turn. Counters lifted on
 * the way stay in the object shower until the modal closes.
 */
using System.Collections;
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>Lists the goods of a purchase. Its button grants them and flies them home; nothing else closes it.</summary>
public sealed class ItemClaimModal : Modal
{
    const string REGULAR_MESSAGE = "store.purchase_successful";
    const string PURCHASE_DRIP_MESSAGE = "zd_gb_drip.item_claim_modal_text";
    const double DelayBeforeShowingVipModal = .4;

    readonly ObjectShower objectShower;
    ItemClaimModalData data = null!;
    List<ItemClaimModalItem> claimableItems = [];
    ClaimSheet sheet = null!;

    public ItemClaimModal()
    {
        Overlay.Skin = Kit.DeepDim;
        objectShower = new(this);
    }

    public override ModalDismissability Dismissability => ModalDismissability.NotDismissable;

    /// <summary>
    /// Needs at least one message: the first alone decides the purchase, the offer choice and the
    /// title.
    /// </summary>
    public void Initialize(ItemClaimModalData claim)
    {
        data = claim;
        var first = data.MailboxMessages[0].CastData<PurchaseMailboxData>();
        var purchase = PurchaseStore.Get(first.IapReference);
        var choice = OfferGroupStore.GetOffer(first.OfferReference)?.GetChoice(first.OfferChoiceReference);
        // An offer choice that is found wins, even with 0 points. Without one the purchase's
        // points count, and without either the result is 0.
        var vipPoints = choice?.VipPointsOverride ?? purchase?.VipPoints ?? 0;

        // Insertion order becomes row order, so the VIP points head the list. They get a row only
        // if there is a display for them to fly to.
        var quantities = new OrderedDictionary<string, int>();
        if (vipPoints >= 1 && data.VipDisplay != null)
            quantities[ItemClaimModalItem.VIP_POINTS] = vipPoints;
        foreach (var goods in data.MailboxMessages.Select(message => message.CastData<MailboxReward>()))
            if (!string.IsNullOrEmpty(goods.Reference))
                quantities[goods.Reference] = goods.Quantity;

        claimableItems = [.. quantities.Select(entry => new ItemClaimModalItem(entry.Key, entry.Value))];
        // Appended last and outside the dictionary, as the gift follows from the purchase and the
        // user's level, not from a message.
        if (
            purchase != null
            && RewardGeneratorPurchaseBonusViewDataFactory.GetRewardGeneratorPurchaseBonusViewData(
                purchase,
                Vesker.User.Level
            )
                is { IsAvailable: true } gift
        )
            claimableItems.Add(ItemClaimModalItem.GiftBox(gift));
        var title = GetTranslation(purchase is { IsPurchaseDrip: true } ? PURCHASE_DRIP_MESSAGE : REGULAR_MESSAGE);
        sheet = Content.Add(new ClaimSheet(title, GetTranslation("store.claim"), claimableItems));
    }

    public override void OnOpen()
    {
        Bind(sheet.Button, Claim);
        TopBarPro.UpdateContents();
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        objectShower.Reset();
    }

    void Claim()
    {
        // Works on the mailbox's current records, not the ones handed in. A message no longer
        // waiting gives null, which OfType drops, so it is not opened again.
        foreach (var message in data.MailboxMessages.Select(ItemClaimModalData.Waiting).OfType<MailboxMessage>())
        {
            message.Open();
            if (message.AwardsItem())
                BrindlexLogger.PurchaseClaim(message, data.Source);
        }
        // Done before the flight, so that a second tap or the Enter shortcut cannot start another
        // claim.
        sheet.Button.RemoveActions();
        sheet.Button.Usable = false;
        Run(FlyHome());
    }

    IEnumerator FlyHome()
    {
        var points = claimableItems.Find(row => row.ItemReference == ItemClaimModalItem.VIP_POINTS);
        // Null unless there is a points row and the display still exists; the VIP steps below
        // depend on it.
        var display = points != null && data.VipDisplay.Exists() ? data.VipDisplay : null;
        // Read before UpdateXp runs, to be compared with the tier reached at the end.
        var oldTier = display?.DisplayLevel ?? 0;

        yield return Step(data.BeforeClaimItems);
        if (claimableItems.Exists(row => row.ItemReference is Item.SOFT_CURRENCY or Item.HARD_CURRENCY))
            objectShower.Add(new(TopBarPro.Instance, Interactable: false));
        if (display != null)
            objectShower.Add(new(display, Interactable: false));
        yield return new ItemClaimFlow(claimableItems, objectShower).Fly();

        if (display != null)
        {
            yield return Step(data.BeforeVipClaim);
            yield return Step(done => points!.SendUp(display.TweenTarget, done));
            yield return Step(display.UpdateXp);
        }
        data.OnComplete?.Invoke();

        var tier = LevelFactory.GetVipTier();
        var newTier = tier.GetLevel();
        // The tier modal needs a display, a changed tier at or above the bonus-granting level, and
        // a callback to show it. Going from 2 to 3 with bonuses from 4 runs OnFlowComplete
        // directly; otherwise the tier modal is handed that callback.
        if (
            display == null
            || newTier == oldTier
            || newTier < tier.GetBonusGrantingLevel()
            || data.ShowVipTierModal == null
        )
            data.OnFlowComplete?.Invoke();
        else
            ShowAfterAMoment(Parent!, () => data.ShowVipTierModal(oldTier, newTier, data.OnFlowComplete));
    }

    /// <summary>Input stays blocked meanwhile, so that neither a tap nor the lobby's next pop-up comes first.</summary>
    static void ShowAfterAMoment(Node stack, Action show)
    {
        InputManager.Disable(nameof(ItemClaimModal));
        World.Schedule(
            DelayBeforeShowingVipModal,
            () =>
            {
                InputManager.Enable(nameof(ItemClaimModal));
                if (stack.Exists())
                    show();
            }
        );
    }

    /// <summary>
    /// A missing step yields null, so the routine goes on without waiting for a callback.
    /// </summary>
    static object? Step(Action<Action>? step) => step == null ? null : Wait.ForCallback(step);
}
