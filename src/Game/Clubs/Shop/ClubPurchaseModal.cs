/*
 * Shows one shop item and offers either to buy it or to request it, depending on the player's role
 * and the requests so far. Initialize stores the item and counts its requests, and must run before
 * OnOpen, which fills the view from them. OnOpen also makes a new ClubPurchaseFlow, which does the
 * sending and reports the outcome. Deactivated releases that flow again.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>One item of the club's shop. Members who may buy it can; all others can request it.</summary>
public sealed partial class ClubPurchaseModal : Modal
{
    readonly ClubPurchaseDecorator decorator;
    readonly ZText purchaseName,
        purchaseDescriptionLine1,
        purchaseDescriptionLine2,
        requestMessage;
    readonly Amount requestCount,
        cost;
    readonly ZButton buyButton,
        requestButton,
        closeButton;
    ClubItem item = null!;
    ICommonModalOwner modals = null!;
    IModalCloseAction closeAction = null!;
    ClubPurchaseFlow? flow;
    int itemRequestCount;

    bool RequestedByPlayer => ClubManager.MembershipDetails?.RequestedClubItemReference == item.Reference;

    /// <summary>A co-leader needs enough requests, of which their own counts as made.</summary>
    bool MayBuy =>
        ClubManager.IsLeader
        || (
            ClubManager.IsUpperManagement
            && itemRequestCount
                >= SettingStore.GetInt("clubs.minimum_requests_for_coleader_to_purchase_item")
                    - (RequestedByPlayer ? 0 : 1)
        );

    public void Initialize(ClubItem item, ICommonModalOwner modals, IModalCloseAction closeAction)
    {
        this.item = item;
        this.modals = modals;
        this.closeAction = closeAction;
        // Counted once here, so the figure shown and the right to buy rest on the same number
        // while the modal is open.
        itemRequestCount = ClubManager.ActiveClubDetails?.GetItemRequestCount(item.Reference) ?? 0;
    }

    public override void OnOpen()
    {
        HookUpButtons();
        DisplayRequestInformation();
        DisplayPurchaseInformation();
        // A flow left from an earlier opening is unsubscribed before it is replaced, or its
        // handlers would stay on ClubManager's static events.
        flow?.Cleanup();
        flow = new ClubPurchaseFlow(closeAction, modals);
    }

    protected override void Deactivated()
    {
        flow?.Cleanup();
        flow = null;
    }

    void HookUpButtons()
    {
        Bind(closeButton, closeAction);
        // The flow is looked up at the click, not at binding, since OnOpen creates it only after
        // the buttons are hooked up.
        Bind(buyButton, () => flow?.Buy(item.Reference));
        Bind(requestButton, Request);
        // With a minimum of 3, a co-leader who has requested the item needs a count of 3, their
        // own included; one who has not needs only 2. The leader needs none.
        buyButton.Active = MayBuy;
        requestButton.Active = !MayBuy;
        requestButton.Usable = !RequestedByPlayer;
        requestButton.Text = GetTranslation(
            RequestedByPlayer ? "clubs.request_button.already_requested" : "clubs.request_button"
        );
    }

    void DisplayRequestInformation()
    {
        requestCount.Text = $"{itemRequestCount}";
        requestMessage.Text = GetTranslation(
            itemRequestCount == 1 ? "clubs.request_message" : "clubs.request_message.plural"
        );
    }

    void DisplayPurchaseInformation()
    {
        cost.Text = TextFormatter.Commas(item.Cost);
        // Perks, and items without a value, get a single name; the rest get a description with the
        // value in large type below.
        purchaseName.Active = item.IsPerk || !item.HasValue;
        purchaseDescriptionLine1.Active = !purchaseName.Active;
        purchaseDescriptionLine2.Active = !purchaseName.Active;
        purchaseName.Text = item.IsPerk
            ? GetTranslation(item.DescriptionTranslationKey, ClubPurchaseDecorator.Measure(item))
            : GetTranslation(item.NameTranslationKey);
        purchaseDescriptionLine1.Text = GetTranslation(item.DescriptionTranslationKey, "");
        purchaseDescriptionLine2.Text = item.IsBoost
            ? TextFormatter.Percent(item.Value)
            : TextFormatter.Cash((long)item.Value);
        decorator.Decorate(item, isLocked: false);
        // Starts at nothing and pops to full size, finishing .4 seconds after opening.
        decorator.Scale = 0;
        decorator.ScaleTo(1, .3f, Ease.OutBack).After(.1f);
    }

    void Request()
    {
        flow?.Request(item.Reference);
        // Logs the attempt, whatever its outcome, as the flow reports that only to the player.
        BrindlexLogger.ClubRequest(item.Reference);
    }
}
