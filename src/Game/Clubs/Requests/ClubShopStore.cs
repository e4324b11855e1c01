/*
 * Sends shop requests, shop purchases and bank donations, and reports how they end through static
 * events instead of return values. The static constructor builds one ClubExchange per request and
 * ties each reply event to a success or failure event; the public methods then only fill a payload
 * and send it. Coins and club cash are converted by a ratio taken from the settings.
 */
namespace Brindlex.Clubs;

/// <summary>The requests of the club's shop and bank.</summary>
public static class ClubShopStore
{
    static readonly ClubExchange request,
        purchase,
        donation;

    static ClubShopStore()
    {
        // ClubsErrorItemDoesNotExist is registered here and for purchases, so one such reply
        // raises both failure events.
        request = new ClubExchange(Fails(ClubShopRequestResult.ConnectionError))
            .On("ClubsShopRequestSuccess", () => ClubShopRequestSuccessEvent?.Invoke())
            .On("ClubsErrorItemDoesNotExist", Fails(ClubShopRequestResult.ItemDoesNotExist));

        purchase = new ClubExchange(Fails(ClubShopPurchaseResult.ConnectionError))
            .On("ClubsShopPurchaseSuccess", () => ClubShopPurchaseSuccessEvent?.Invoke())
            .On("ClubsErrorItemDoesNotExist", Fails(ClubShopPurchaseResult.ItemDoesNotExist))
            .On("ClubsErrorItemLocked", Fails(ClubShopPurchaseResult.ItemLocked))
            .On("ClubsErrorCannotAffordItem", Fails(ClubShopPurchaseResult.CannotAffordItem))
            .On("ClubsErrorExceededMaxPurchasesForItem", Fails(ClubShopPurchaseResult.ExceededMaxPurchasesForItem));

        donation = new ClubExchange(Fails(ClubBankDonateResult.ConnectionError))
            .On("ClubsBankDonateSuccess", () => ClubBankDonateSuccessEvent?.Invoke())
            .On("ClubsErrorBankFull", Fails(ClubBankDonateResult.BankFull))
            .On("ClubsErrorExceededMaxDonations", Fails(ClubBankDonateResult.ExceededMaxDonations));
    }

    public static event Action? ClubShopRequestSuccessEvent;
    public static event Action<ClubShopRequestResult>? ClubShopRequestFailureEvent;
    public static event Action? ClubShopPurchaseSuccessEvent;
    public static event Action<ClubShopPurchaseResult>? ClubShopPurchaseFailureEvent;
    public static event Action? ClubBankDonateSuccessEvent;
    public static event Action<ClubBankDonateResult>? ClubBankDonateFailureEvent;

    /// <summary>
    /// Read from the settings on each use, so a changed setting applies to the next conversion.
    /// </summary>
    public static float SoftCurrencyToClubCashRatio => SettingStore.GetFloat("clubs.donation_club_cash_per_zd");

    /// <summary>
    /// The cast drops the fraction: at a ratio of 0.5, 101 coins give 50.5, which becomes 50.
    /// </summary>
    public static int EquivalentClubCashForSoftCurrency(long amount) => (int)(SoftCurrencyToClubCashRatio * amount);

    /// <summary>
    /// Rounds up, so that converting back does not fall short: at a ratio of 0.4, 5 club cash need
    /// 12.5 coins, hence 13, and those convert to 5.2, cut to 5.
    /// </summary>
    public static int SoftCurrencyRequiredForClubCash(long amount) =>
        (int)MathF.Ceiling(amount / SoftCurrencyToClubCashRatio);

    public static void Request(string clubItemReference) =>
        request.Send("ClubsShopRequest", new ClubRequestItemRequestParams(clubItemReference));

    public static void Purchase(string clubItemReference) =>
        purchase.Send("ClubsShopPurchase", new ClubPurchaseItemRequestParams(clubItemReference));

    public static void BankDonate(int softCurrencyAmount) =>
        donation.Send(
            "ClubsBankDonate",
            new ClubBankDonateRequestParams(softCurrencyAmount, EquivalentClubCashForSoftCurrency(softCurrencyAmount))
        );

    /// <summary>
    /// The enum type picks the overload. The result is fixed now, but the event is read when the
    /// action runs, so later subscribers are heard.
    /// </summary>
    static Action Fails(ClubShopRequestResult result) => () => ClubShopRequestFailureEvent?.Invoke(result);

    static Action Fails(ClubShopPurchaseResult result) => () => ClubShopPurchaseFailureEvent?.Invoke(result);

    static Action Fails(ClubBankDonateResult result) => () => ClubBankDonateFailureEvent?.Invoke(result);
}
