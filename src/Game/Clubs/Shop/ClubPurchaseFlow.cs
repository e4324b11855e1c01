/*
 * Carries one purchase or request from the click to the message about its outcome. Buy and Request
 * first take ClubManager's immediate answer, and only when that is NoError do they show the
 * processing modal and subscribe to its static events. Success and failure handlers both go
 * through Close before they open a message. The owner must call Cleanup when it drops a flow, or
 * the events would go on calling it.
 */
namespace Brindlex.Clubs;

/// <summary>Sends a purchase or a request. Every outcome closes the purchase modal, and then is told.</summary>
public sealed class ClubPurchaseFlow(IModalCloseAction closeAction, ICommonModalOwner modals)
{
    public void Buy(string itemReference)
    {
        var result = ClubManager.ShopPurchase(itemReference);
        if (result != ClubShopPurchaseResult.NoError)
        {
            // An immediate refusal takes the same path as a later failure, so the player is told
            // in the same way.
            HandlePurchaseFailure(result);
            return;
        }
        modals.ShowProcessingModal("clubs.purchase_processing");
        ClubManager.ClubShopPurchaseSuccess += HandlePurchaseSuccess;
        ClubManager.ClubShopPurchaseFailed += HandlePurchaseFailure;
    }

    public void Request(string itemReference)
    {
        var result = ClubManager.ShopRequest(itemReference);
        if (result != ClubShopRequestResult.NoError)
        {
            HandleRequestFailure(result);
            return;
        }
        modals.ShowProcessingModal("clubs.shop_request_processing");
        ClubManager.ClubShopRequestSuccess += HandleRequestSuccess;
        ClubManager.ClubShopRequestFailed += HandleRequestFailure;
    }

    /// <summary>
    /// Removes all four handlers whichever were added; in C#, removing one that is not subscribed
    /// does nothing.
    /// </summary>
    public void Cleanup()
    {
        ClubManager.ClubShopPurchaseSuccess -= HandlePurchaseSuccess;
        ClubManager.ClubShopPurchaseFailed -= HandlePurchaseFailure;
        ClubManager.ClubShopRequestSuccess -= HandleRequestSuccess;
        ClubManager.ClubShopRequestFailed -= HandleRequestFailure;
    }

    void HandlePurchaseSuccess()
    {
        Close();
        Audio.Play("purchaseSuccess");
        modals.ShowClubSuccess("clubs.purchase_success");
    }

    void HandlePurchaseFailure(ClubShopPurchaseResult error)
    {
        Close();
        var messageKey = error switch
        {
            ClubShopPurchaseResult.Unauthorized => "clubs.purchase_unauthorized",
            ClubShopPurchaseResult.ItemLocked => "clubs.item_locked",
            ClubShopPurchaseResult.CannotAffordItem => "clubs.cannot_afford_item",
            ClubShopPurchaseResult.ExceededMaxPurchasesForItem => "clubs.already_purchased",
            ClubShopPurchaseResult.ItemDoesNotExist => "clubs.item_does_not_exist",
            _ => null,
        };
        // Results without a message of their own, including any added later, are reported as
        // connection errors.
        if (messageKey == null)
            modals.ShowClubConnectionError();
        else
            modals.ShowClubFailure(messageKey);
    }

    void HandleRequestSuccess()
    {
        Close();
        modals.ShowClubSuccess("clubs.request_success");
    }

    void HandleRequestFailure(ClubShopRequestResult error)
    {
        Close();
        if (error == ClubShopRequestResult.ItemDoesNotExist)
            modals.ShowClubFailure("clubs.item_does_not_exist");
        else
            modals.ShowClubConnectionError();
    }

    /// <summary>
    /// Unsubscribes first, so this flow hears no later outcome, then takes down the processing
    /// modal and the purchase modal. Handlers open their message only after this, so that it is not
    /// opened while those two are still being closed.
    /// </summary>
    void Close()
    {
        Cleanup();
        modals.CloseProcessingModal();
        closeAction.Invoke();
    }
}
