/*
 * Lets the player claim an event's free pot of categories or buy packs of them. Initialize has to
 * run before OnOpen, as the bindings use closeAction and each refresh reads pot and timed.
 * UpdateCategoryState is the common refresh: it rewrites both counts, rebuilds the pack rows and
 * ends in UpdateClaimButton, which also repeats every second while the modal is open. A claim runs
 * through Collect and an animation that finishes with that refresh. A purchase leaves through
 * purchaseAction and comes back through GrantPack, which credits the pot and closes the modal.
 */
using System.Collections;

namespace Brindlex.Events;

/// <summary>Where the player collects an event's free themed categories, and buys more.</summary>
public sealed partial class CategoryPurchaseModal : Modal
{
    const string TranslationPrefix = "categories_purchase.";
    const float TweenTime = .5f;
    const float CollectScale = 1.5f;

    readonly Sheet sheet;
    readonly CategoryCard leftCard,
        middleCard,
        rightCard,
        ownedCard;
    readonly Picture titlePicture;
    readonly ZText title;
    readonly ZText ownedCount;
    readonly ZText leftToBuy;
    readonly Node potCards;
    readonly ZText potSize,
        potIsReady;
    readonly CaptionClock nextPotClock;
    readonly ZButton collectButton;
    readonly Row purchaseRows;

    IModalCloseAction closeAction = null!;
    Action<PurchaseFlowData> purchaseAction = null!;
    Action? immediatelyOnClose;
    Action? unlockTopBar;
    Event timed = null!;
    CategoryPurchaseHelper pot = null!;
    /// <summary>
    /// Held in a field so that OnClose can remove the flying copy when AnimateCollect has not
    /// reached its own Destroy.
    /// </summary>
    Node? collectedCategoriesClone;
    /// <summary>
    /// Where the next count-up starts; -1 only stands until Initialize reads the pot.
    /// </summary>
    int oldCategoriesCount = -1;
    bool collecting;

    /// <summary>
    /// Closing is barred while AnimateCollect runs, as that coroutine still has to refresh the
    /// counts and give the rows back their touches.
    /// </summary>
    public override ModalDismissability Dismissability =>
        collecting ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    public void Initialize(
        IModalCloseAction closeAction,
        Action<PurchaseFlowData> purchaseAction,
        string eventReference,
        Action? immediatelyOnClose
    )
    {
        this.closeAction = closeAction;
        this.purchaseAction = purchaseAction;
        this.immediatelyOnClose = immediatelyOnClose;
        pot = new(eventReference, avoidInitialClaim: false);
        timed = EventStore.Get(eventReference)!;
        title.Text = timed.Stage?.Name ?? TranslationStore.GetTranslation(TranslationPrefix + "title");
        // The width follows the text with 4 to spare and stops at 400: a measured 250 gives 254, a
        // measured 398 gives 400.
        title.Width = Math.Min(400, title.Measure().X + 4);
        potSize.Text = TranslationStore.GetTranslation(TranslationPrefix + "free", pot.SinglePotAmount);
        ShowPictures();
        UpdateCategoryState();
        oldCategoriesCount = pot.CategoriesAvailable;
    }

    public override void OnOpen()
    {
        // AnimateCollect clears these two only at its very end, so each opening starts by clearing
        // them itself.
        collecting = purchaseRows.IgnoresTouches = false;
        Bind(sheet.Close, closeAction);
        Bind(collectButton, Collect);
        // The call hands back its own undo, which ImmediatelyOnClose runs.
        unlockTopBar = TopBarPro.ActivateAndLockNormalMode();
        TopBarPro.PutOnModalsLayer();
        Repeat(1, UpdateClaimButton);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        ActionExtensions.InvokeOnce(ref unlockTopBar);
        immediatelyOnClose?.Invoke();
    }

    public override void OnClose()
    {
        TopBarPro.PutOnDefaultLayer();
        collectedCategoriesClone?.Destroy();
    }

    void ShowPictures()
    {
        var icon = timed.Icon();
        // Without a stage this is a pair of nulls, and both side cards take the event's icon. Each
        // side falls back by itself, so a stage with one picture still shows it.
        var (left, right) = timed.Stage?.Look.CornerPictures ?? default;
        titlePicture.Path = middleCard.Icon = ownedCard.Icon = icon;
        leftCard.Icon = left ?? icon;
        rightCard.Icon = right ?? icon;
        // Clears the pot drawn by an earlier Initialize, which would otherwise stay underneath the
        // new one.
        potCards.DestroyChildren();
        potCards.Add(PotCards(icon)).Place = Fill();
    }

    void UpdateCategoryState()
    {
        ownedCount.Text = $"{pot.CategoriesAvailable}";
        leftToBuy.Text = TranslationStore.GetTranslation(
            TranslationPrefix + "available_to_purchase",
            Math.Max(0, pot.UnownedCategoriesRemaining)
        );
        FillRows();
        UpdateClaimButton();
    }

    void FillRows()
    {
        purchaseRows.DestroyChildren();
        var packs = PurchaseHelper.RetrievePurchasesWithItemReference(timed.Reference, Vesker.User);
        // Packs tied to this event come first; the general category packs are looked up only when
        // it has none.
        if (packs.Count == 0)
            packs = PurchaseHelper.RetrievePurchasesWithItemReference(
                CategoryPurchaseHelper.REWARD_REFERENCE,
                Vesker.User
            );
        var scaled = pot.ScalePurchases(packs);
        foreach (var pack in packs)
        {
            // Matches the scaled offers to the packs by reference. A pack with no scaled match
            // keeps its row, with its own data and drained of colour: of three packs with two
            // scaled, the third is shown grey.
            var onSale = scaled.Find(other => other.Reference == pack.Reference);
            var row = purchaseRows.Add(new PurchaseRow(186, 272));
            row.Set(onSale ?? pack, Buy, dynamicImage: timed.Icon());
            row.ToggleDesaturate(onSale == null);
        }
    }

    /// <summary>
    /// Adds nothing to the pot itself: GrantPack travels with the request as CustomGrant and does
    /// the crediting.
    /// </summary>
    void Buy(PurchaseRequestData request) =>
        purchaseAction(
            new(request)
            {
                DynamicSprite = timed.Icon(),
                CustomItemIcon = timed.Icon(),
                OverridePurchaseIconSprite = timed.Icon(),
                CustomGrant = GrantPack,
                OnlyDuring = timed,
            }
        );

    void GrantPack(Purchase pack)
    {
        var quantity = pack.HighestRewardQuantity;
        // Comes before the refresh and the receipt, since both read the pot's new count.
        pot.Grant(quantity, resetTime: false);
        UpdateCategoryState();
        closeAction.Invoke();
        BrindlexLogger.ConvertToThemedCategories(timed, pack.Cost, pack.Reference);
        LogReceipt(pack.RewardReference!.RewardReference, pack.Reference, quantity);
    }

    void UpdateClaimButton()
    {
        // With server time and categories still to own, a claimable pot enables the button and a
        // waiting one runs the clock. Offline, or with everything owned, the button is disabled
        // and the clock gets no pot.
        var canGetMore = Vesker.HasServerTime && !pot.AllCategoriesAreOwned;
        collectButton.Text = TranslationStore.GetTranslation(
            Vesker.HasServerTime ? TranslationPrefix + "collect" : "offline"
        );
        collectButton.Usable = canGetMore && pot.IsClaimable;
        potIsReady.Active = collectButton.Usable;
        // The clock's callback is the full refresh, which comes back through this method and so
        // sets button and clock afresh.
        nextPotClock.CountDownToNextPot(canGetMore && !pot.IsClaimable ? pot : null, UpdateCategoryState);
    }

    void Collect()
    {
        var amount = pot.Claim();
        // Switched off at once, not at the next repeat, so that a second tap cannot start another
        // claim and animation.
        collectButton.Usable = false;
        Run(AnimateCollect());
        LogReceipt(CategoryPurchaseHelper.REWARD_REFERENCE, CategoryPurchaseHelper.COLLECT_ACTION, amount);
    }

    /// <summary>
    /// Plays four steps one after the other, each TweenTime long: grow, pause, fly to the count,
    /// count up. That makes about two seconds with closing and purchases blocked.
    /// </summary>
    IEnumerator AnimateCollect()
    {
        collecting = true;
        purchaseRows.IgnoresTouches = true;
        Audio.Play("moneyPot");
        var clone = collectedCategoriesClone = potCards.Parent!.Add(PotCards(timed.Icon()));
        yield return clone.ScaleTo(CollectScale, TweenTime, Ease.OutBack);
        yield return Wait.Seconds(TweenTime);
        yield return clone.FlyTo(ownedCount, TweenTime);
        clone.Destroy();
        Audio.Play("collectibleToPanel");
        // The pot already holds the new total, so the start has to come from the remembered count:
        // with 3 held and 5 claimed, this runs from 3 to 8.
        yield return this.Count(
            oldCategoriesCount,
            pot.CategoriesAvailable,
            TweenTime,
            shown => ownedCount.Text = $"{shown}"
        );
        oldCategoriesCount = pot.CategoriesAvailable;
        UpdateCategoryState();
        purchaseRows.IgnoresTouches = false;
        collecting = false;
    }

    /// <summary>
    /// Called after the pot has changed, so the logged counts are those that follow the claim or
    /// purchase.
    /// </summary>
    void LogReceipt(string reward, string purchase, int amount) =>
        BrindlexLogger.ThemedCategoryPurchaseReceive(
            timed,
            reward,
            purchase,
            pot.CategoriesAvailable,
            pot.UnownedCategoriesRemaining,
            amount
        );
}
