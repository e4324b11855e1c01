/*
 * Reports the steps of end-of-game and rewarded advertisements, the ad theatre's buttons and the
 * revenue data of single impressions. A fresh id is put in Held.AdId when an end-of-game load
 * starts or a rewarded ad is requested, and later events read it back so that the steps of one ad
 * can be joined. Both kinds of ad share that one slot, so the latest start or request decides
 * which id is sent. A failed end-of-game load and a disappearance clear it.
 */
namespace Brindlex.GameAnalytics;

// Advertisements, from their load to their reward.
public static partial class BrindlexLogger
{
    const string AdIdKey = "vorn_ad_id";

    /// <summary>
    /// The assignment inside the tuple both stores the new id and sends it, so this has to run
    /// before the other end-of-game events for them to carry the same id.
    /// </summary>
    public static void EndGameAdLoadStart() =>
        SendApplication("end_game_ad_load", (AdIdKey, Held.AdId = Guid.NewGuid().ToString()));

    public static void EndGameAdLoadComplete() => SendApplication("end_game_ad_load_complete", (AdIdKey, Held.AdId));

    public static void EndGameAdLoadFailed(string location)
    {
        // The id is sent before it is cleared; the other way round the failure would go out with a
        // null id and could not be tied to its load.
        SendApplication("end_game_ad_load_failed", (AdIdKey, Held.AdId), ("location", location));
        Held.AdId = null;
    }

    public static void EndGameAdAppear(string location) =>
        SendUi("end_game_ad_appear", (AdIdKey, Held.AdId), ("game_id", Held.GameId), ("location", location));

    public static void EndGameAdOpeningCallback(string location) => SendEndGameAd("opening_callback", location);

    public static void EndGameAdFailsafeScreenShow(string location) => SendEndGameAd("failsafe_screen_show", location);

    public static void EndGameAdContinueButtonClick(string location) =>
        SendEndGameAd("continue_button_click", location);

    public static void EndGameAdAppearFailed(string location) => SendEndGameAd("appear_failed", location);

    /// <summary>
    /// The step is appended to a fixed prefix, so "appear_failed" goes out as
    /// "end_game_ad_appear_failed". These events carry the game id but not the ad id.
    /// </summary>
    static void SendEndGameAd(string step, string location) =>
        SendUi("end_game_ad_" + step, ("game_id", Held.GameId), ("location", location));

    public static void EndGameAdDisappear(string location)
    {
        SendUi("end_game_ad_disappear", (AdIdKey, Held.AdId), ("game_id", Held.GameId), ("location", location));
        Held.AdId = null;
    }

    /// <summary>
    /// Mints the id that the completion, close and button click events read back. It goes to the
    /// "ad" category, while those go to "ui".
    /// </summary>
    public static void RewardedAdRequest(string location) =>
        Send("ad", "rewarded_ad_request", (AdIdKey, Held.AdId = Guid.NewGuid().ToString()), ("location", location));

    public static void RewardedAdAppear(string location) => SendUi("rewarded_ad_appear", ("location", location));

    public static void RewardedAdComplete(string location) =>
        SendUi("rewarded_ads_complete", (AdIdKey, Held.AdId), ("location", location));

    public static void RewardedAdClosed(string location) =>
        SendUi("rewarded_ads_closed", (AdIdKey, Held.AdId), ("location", location));

    /// <summary>
    /// The game id and the source may both be null, so they go through WhenSet instead of the fixed
    /// field list.
    /// </summary>
    public static void RewardedAdButtonClick(string location, string? source = null) =>
        Event("ui", "rewarded_ads_button_click", (AdIdKey, Held.AdId), ("location", location))
            .WhenSet("game_id", Held.GameId)
            .WhenSet("source_sink", source)
            .Dispatch();

    public static void RewardedAdCurrencyCollect(
        string item,
        long quantity,
        string location,
        string? eventReference = null,
        int? tier = null
    ) =>
        Credit("ads_rewarded_currency_collect", item, quantity, location)
            .WhenSet("event_reference", eventReference)
            .WhenSet("tier", tier)
            .Dispatch();

    /// <summary>
    /// The ad id key holds the impression's own ad unit id here, not the generated one in
    /// Held.AdId. Missing texts are sent as empty strings and a missing price as 0, so a price of 0
    /// can also mean that none was given.
    /// </summary>
    public static void ImpressionResponse(CormetImpressionData impression) =>
        Send(
            "ad",
            "response_ilrd",
            (AdIdKey, impression.AdUnitId ?? ""),
            ("source", impression.AdUnitGroupType ?? ""),
            ("name", impression.AdUnitName ?? ""),
            ("provider", impression.AdProviderName ?? ""),
            ("type", impression.AdType ?? ""),
            ("product_name", impression.AdGroupName ?? ""),
            ("stock", impression.ImpressionId ?? ""),
            ("subject", impression.Precision ?? ""),
            ("usd_price", impression.UsdPrice ?? 0),
            ("placement", impression.GameAdPlacement ?? "")
        );

    public static void AdTheatreEnter() => SendUi("ad_theatre_enter");

    /// <summary>
    /// Progress is the count before this ad is watched: a player at 2 of 5 sends 2 as
    /// "amount_before_event" and 5 as "quantity".
    /// </summary>
    public static void AdTheatreWatchButtonClick(string goal, int progress, int requirement) =>
        SendUi(
            "ad_theatre_watch_button_click",
            ("source", goal),
            ("amount_before_event", progress),
            ("quantity", requirement)
        );

    public static void AdTheatreClaimButtonClick(string goal, int requirement) =>
        SendUi("ad_theatre_claim_button_click", ("source", goal), ("quantity", requirement));
}
