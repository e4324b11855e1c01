/*
 * Checks item requests, purchases and bank donations against the local copy of the club, hands
 * those that pass to ClubShopStore, and applies the server's reply to that copy. The shop methods
 * return a refusal directly, while a donation reports it through its listener. Before sending,
 * each method keeps the item reference or amount in its own slot of Held, because the success
 * replies carry no data. The reply handler reads the slot, clears it, updates what is known
 * locally and raises the events; if the slot is empty, it does nothing.
 */
namespace Brindlex.Clubs;

// Asking for items, buying them with the club's cash, and filling the bank.
public static partial class ClubManager
{
    static readonly SilentSuccessVocalFailureBnFPair<ClubBankDonateResult> clubDonationEvent = new();

    public static event Action? ClubShopRequestSuccess;
    public static event Action<ClubShopRequestResult>? ClubShopRequestFailed;
    public static event Action? ClubShopPurchaseSuccess;
    public static event Action<ClubShopPurchaseResult>? ClubShopPurchaseFailed;

    public static ISuccessFailureBnFListener<Action, Action<ClubBankDonateResult>> ClubDonationOperator =>
        clubDonationEvent.Operator;

    /// <summary>A member donates once in each reset period.</summary>
    public static bool InDonationCooldown =>
        ActiveClubDetails is { } club
        && MembershipDetails?.LastDonationTime?.AddSeconds(club.SecondsBetweenResets) >= club.NextResetTime;

    /// <summary>
    /// InDonationCooldown holds when the last donation plus one period reaches the next reset, that
    /// is, when the donation fell in the current period. With a period of 86400 seconds and a reset
    /// at midnight tonight, a donation at 09:00 today counts, while one at 23:00 yesterday reaches
    /// only 23:00 today and does not. A missing donation time compares as false. A true result also
    /// implies a club, which is why the ! below holds.
    /// </summary>
    public static TimeSpan DonationCooldownRemaining =>
        InDonationCooldown ? ActiveClubDetails!.NextResetTime - SystemTime.Now : TimeSpan.Zero;

    /// <summary>
    /// NoError means only that the request was sent. The server's verdict comes later through
    /// ClubShopRequestSuccess or ClubShopRequestFailed.
    /// </summary>
    public static ClubShopRequestResult ShopRequest(string itemReference)
    {
        if (!ClubItemStore.Exists(itemReference))
            return ClubShopRequestResult.ItemDoesNotExist;
        // Must be set before the call, since a reply that finds the slot empty is dropped.
        Held.ShopRequestItemReferenceRequest = itemReference;
        ClubShopStore.Request(itemReference);
        return ClubShopRequestResult.NoError;
    }

    /// <summary>
    /// The first check that fails names the reason, so their order matters: an item that is both
    /// too dear and locked gives CannotAffordItem.
    /// </summary>
    public static ClubShopPurchaseResult ShopPurchase(string itemReference)
    {
        if (ClubItemStore.Get(itemReference) is not { } item)
            return ClubShopPurchaseResult.ItemDoesNotExist;
        if (ManagedClub is not { } club)
            return ClubShopPurchaseResult.Unauthorized;
        if (!club.Bank.CanAfford(item.Cost))
            return ClubShopPurchaseResult.CannotAffordItem;
        if (club.GetOrCreatePurchase(itemReference).ExceededMaxPurchases)
            return ClubShopPurchaseResult.ExceededMaxPurchasesForItem;
        if (club.IsItemLocked(item))
            return ClubShopPurchaseResult.ItemLocked;
        Held.ShopPurchaseItemReferenceRequest = itemReference;
        // Prepared while the item is at hand; ClubShopPurchaseSuccessHandler logs it once the
        // server has accepted the purchase.
        Logger.QueueRelevantPurchaseLogs(item);
        ClubShopStore.Purchase(itemReference);
        return ClubShopPurchaseResult.NoError;
    }

    /// <summary>Every outcome, a refusal here too, comes through <see cref="ClubDonationOperator"/>.</summary>
    /// <param name="amount">Soft currency.</param>
    public static void BankDonate(int amount)
    {
        if (WhyNotDonate(amount) is { } refusal)
        {
            clubDonationEvent.BroadcastFailure(refusal);
            return;
        }
        Held.DonateAmountRequest = amount;
        Logger.QueueClubDonate(amount);
        ClubShopStore.BankDonate(amount);
    }

    /// <summary>
    /// Null means that the donation may go ahead. The first broken rule wins, so an amount of 0
    /// gives DonationMustBePositive even for a player without a club.
    /// </summary>
    static ClubBankDonateResult? WhyNotDonate(int amount)
    {
        if (amount < 1)
            return ClubBankDonateResult.DonationMustBePositive;
        if (ActiveClubDetails is not { } club)
            return ClubBankDonateResult.NotInAClub;
        if (!club.Bank.HasCapacity(amount))
            return ClubBankDonateResult.BankFull;
        return InDonationCooldown ? ClubBankDonateResult.ExceededMaxDonations : null;
    }

    // The club may be gone when a reply comes. Whoever waits is told all the same.
    static void HearShopReplies()
    {
        // Called from the static constructor and not undone, so these handlers listen for the rest
        // of the run.
        ClubShopStore.ClubShopRequestSuccessEvent += ClubShopRequestSuccessHandler;
        ClubShopStore.ClubShopRequestFailureEvent += ClubShopRequestFailureHandler;
        ClubShopStore.ClubShopPurchaseSuccessEvent += ClubShopPurchaseSuccessHandler;
        ClubShopStore.ClubShopPurchaseFailureEvent += ClubShopPurchaseFailureHandler;
        ClubShopStore.ClubBankDonateSuccessEvent += ClubBankDonateSuccessHandler;
        ClubShopStore.ClubBankDonateFailureEvent += ClubBankDonateFailureHandler;
    }

    static void ClubShopRequestSuccessHandler()
    {
        if (Held.ShopRequestItemReferenceRequest is not { } reference)
            return;
        MembershipDetails?.RequestedClubItemReference = reference;
        Logger.ClubRequest(reference);
        Held.ShopRequestItemReferenceRequest = null;
        ClubShopRequestSuccess?.Invoke();
        // DestroyItemRequestDictionary listens to this event and drops the request counts, so the
        // membership must already hold the new reference.
        ShopChanged?.Invoke();
    }

    static void ClubShopRequestFailureHandler(ClubShopRequestResult result)
    {
        if (Held.ShopRequestItemReferenceRequest == null)
            return;
        if (result == ClubShopRequestResult.ItemDoesNotExist)
            Log.Exception(
                "ClubShopRequestItemDoesNotExistException",
                "Attempted to request item in the club shop that no longer exists in the server side ReferenceData, but exists in the client ReferenceData."
            );
        Held.ShopRequestItemReferenceRequest = null;
        ClubShopRequestFailed?.Invoke(result);
    }

    static void ClubShopPurchaseSuccessHandler()
    {
        if (Held.ShopPurchaseItemReferenceRequest is not { } reference)
            return;
        // Cleared before the events, so that a listener can start another purchase without having
        // its new reference wiped.
        Held.ShopPurchaseItemReferenceRequest = null;
        ActiveClubDetails?.Purchase(reference);
        Logger.LogRelevantPurchaseLogs();
        ClubShopPurchaseSuccess?.Invoke();
        BankChanged?.Invoke();
        ClubDetailsChanged?.Invoke();
    }

    static void ClubShopPurchaseFailureHandler(ClubShopPurchaseResult result)
    {
        if (Held.ShopPurchaseItemReferenceRequest is not { } reference)
            return;
        Held.ShopPurchaseItemReferenceRequest = null;
        // ShopPurchase has already tested both against the local club, so a refusal by the server
        // means that this copy is out of date.
        if (result is ClubShopPurchaseResult.ItemLocked or ClubShopPurchaseResult.CannotAffordItem)
            RefreshCurrentClub();
        // Raises the local count to the item's maximum, to match what the server has just said.
        if (result == ClubShopPurchaseResult.ExceededMaxPurchasesForItem && ClubItemStore.Get(reference) is { } item)
            ActiveClubDetails?.GetOrCreatePurchase(reference).Purchases = item.MaxPurchases;
        if (result == ClubShopPurchaseResult.ItemDoesNotExist)
            Log.Exception(
                "ClubShopPurchaseItemDoesNotExistException",
                "Attempted to purchase item in the club shop that no longer exists in the server side ReferenceData, but exists in the client ReferenceData."
            );
        ClubShopPurchaseFailed?.Invoke(result);
    }

    static void ClubBankDonateSuccessHandler()
    {
        if (Held.DonateAmountRequest is not { } amount)
            return;
        Held.DonateAmountRequest = null;
        MembershipDetails?.LastDonationTime = SystemTime.Now;
        // The amount was sent as soft currency, so it is converted to club cash before it goes
        // into the bank.
        ActiveClubDetails?.Bank.Donate(ClubShopStore.EquivalentClubCashForSoftCurrency(amount));
        Logger.ClubDonate();
        BankChanged?.Invoke();
        clubDonationEvent.BroadcastSuccess();
    }

    static void ClubBankDonateFailureHandler(ClubBankDonateResult result)
    {
        if (Held.DonateAmountRequest == null)
            return;
        Held.DonateAmountRequest = null;
        // Counting the refusal as a donation made now starts the cooldown, so WhyNotDonate turns
        // down the next try without asking the server.
        if (result == ClubBankDonateResult.ExceededMaxDonations)
            MembershipDetails?.LastDonationTime = SystemTime.Now;
        if (result == ClubBankDonateResult.BankFull)
            ActiveClubDetails?.Bank.SetAsFull();
        clubDonationEvent.BroadcastFailure(result);
    }
}
