/*
 * Turns one game event into the typed record that the analytics client sends, with no state kept
 * between calls. Each public method reads the fields that its record needs, and most then pass the
 * record through AddAllEventData, which copies the remaining fields. Rename adds a field under
 * another name, so its old key has to be among the exceptions of the copy. The readers Exactly and
 * Named throw a FormatException on a value that does not fit, which is the exception that
 * CormetEvent.Dispatch logs as a dropped event.
 */
using Brindlex.Analytics;
using Currency = Brindlex.Analytics.Currency;

namespace Brindlex.GameAnalytics;

/// <summary>Each builds one kind of record from a game event. Most copy the fields that they have not used into its free entries.</summary>
static class EventConverters
{
    const string GameId = "game_id";
    const string AdProvider = "admob";

    /// <summary>
    /// Both purchase records read these fields themselves, so the copy leaves them out. A key added
    /// here disappears from the records unless IAPRequest and IAPResponse also read it.
    /// </summary>
    static readonly string[] purchaseKeys =
    [
        "local_currency",
        "local_price",
        "product_id",
        "product_name",
        "vorn_transaction_id",
        "usd_price",
    ];

    /// <summary>
    /// The id is held back from the copy and then added as match_id, so it goes out once. An event
    /// without game_id gets no match_id and is still converted.
    /// </summary>
    public static BaseEvent Generic(CormetEvent happened) =>
        new GenericEvent(happened.Category == "ui_ftue" ? "ftue" : happened.Category, happened.Type)
            .AddAllEventData(happened, GameId)
            .Rename(happened, GameId, "match_id");

    public static BaseEvent MatchAction(CormetEvent happened) =>
        new MatchAction(MatchId(happened), happened.Type).AddAllEventData(happened, GameId);

    public static BaseEvent MatchStart(CormetEvent happened) => Match(new MatchStart(MatchId(happened)), happened);

    public static BaseEvent MatchEnd(CormetEvent happened) => Match(new MatchEnd(MatchId(happened)), happened);

    /// <summary>
    /// The replacement is case-sensitive and touches each occurrence: "game_end" becomes
    /// "match_end".
    /// </summary>
    public static BaseEvent Transaction(CormetEvent happened) =>
        Transaction(happened, happened.Exactly<string>("event_name").Replace("game", "match"));

    public static BaseEvent MatchStartSpend(CormetEvent happened) => Transaction(happened, "match_start_spend");

    public static BaseEvent ABTest(CormetEvent happened)
    {
        // Only a join has a record of its own. Any other type that arrives here is reported as
        // leaving the experiment.
        if (happened.Type == "ab_test_join")
            return new ABJoin(happened.Text("test_name"), happened.Text("choice_name")).AddAllEventData(
                happened,
                "choice_name",
                "test_name"
            );
        // A generic record has no constructor arguments for the two names, so they travel as
        // renamed entries.
        return new GenericEvent("ab_test", "exit_experiment")
            .AddAllEventData(happened, "choice_name", "test_name")
            .Rename(happened, "test_name", "experiment_name")
            .Rename(happened, "choice_name", "experiment_group");
    }

    public static BaseEvent AdRequest(CormetEvent happened)
    {
        // Any type but rewarded_ad_request counts as interstitial. Beyond the ad id and the
        // location, no field of the event is passed on.
        var type = happened.Type == "rewarded_ad_request" ? AdType.Rewarded : AdType.Interstitial;
        return new AdRequest(type, AdProvider, happened.Text("vorn_ad_id")) { Placement = happened.Text("location") };
    }

    public static BaseEvent AdResponse(CormetEvent happened)
    {
        // The two tests are independent, and rewarded_ads_closed meets both: it gives Rewarded
        // with Fail, rewarded_ads_complete gives Rewarded with Success, and replay_ad_load_failed
        // gives Interstitial with Fail. A type in neither list gives Interstitial with Success.
        var rewarded = happened.Type is "rewarded_ads_complete" or "rewarded_ads_closed";
        var failed = happened.Type is "end_game_ad_load_failed" or "replay_ad_load_failed" or "rewarded_ads_closed";
        return new AdResponse(
            rewarded ? AdType.Rewarded : AdType.Interstitial,
            AdProvider,
            failed ? AdStatus.Fail : AdStatus.Success,
            happened.Text("vorn_ad_id")
        )
        {
            Placement = happened.Text("location"),
        };
    }

    public static BaseEvent AppCrash(CormetEvent happened) =>
        new GenericEvent("app_crash", happened.Type).AddAllEventData(happened);

    /// <summary>
    /// The presence of the key decides, not its value: an old_user_id of null still means that the
    /// user is not new.
    /// </summary>
    public static BaseEvent ApplicationUpdateUserId(CormetEvent happened) =>
        new ApplicationUpdateUserId(newUser: !happened.ContainsKey("old_user_id")).AddAllEventData(happened);

    public static BaseEvent EventLoadStart(CormetEvent happened) =>
        new EventLoadStart(happened.Text("name")).AddAllEventData(happened, "name");

    public static BaseEvent EventLoadEnd(CormetEvent happened) =>
        new EventLoadEnd(happened.Text("name")).AddAllEventData(happened, "name");

    public static BaseEvent FacebookConnect(CormetEvent happened) =>
        new FacebookConnect(
            happened.Text("first_name"),
            happened.Text("last_initial"),
            happened.Text("name"),
            fbGender: "",
            happened.Text("facebook_id"),
            fbLocale: "",
            fbAgeRangeMin: "",
            fbEmail: "",
            fbTimezone: ""
        );

    public static BaseEvent Social(CormetEvent happened)
    {
        // The part before the first underscore is the provider, so "fb_friends" gives "fb" and is
        // sent as facebook_connect/facebook_friends. A type without an underscore is its own
        // provider.
        var provider = happened.Type.Split('_')[0];
        return new GenericEvent(
            provider is "facebook" or "fb" ? "facebook_connect" : provider,
            happened.Type == "fb_friends" ? "facebook_friends" : happened.Type
        ).AddAllEventData(happened);
    }

    public static BaseEvent IAPRequest(CormetEvent happened) =>
        new IAPRequest(
            happened.Text("vorn_transaction_id"),
            happened.Text("product_name"),
            happened.Text("product_id"),
            happened.Exactly<double>("usd_price")
        )
        {
            LocalCurrency = happened.Text("local_currency"),
            LocalPrice = happened.Exactly<double>("local_price"),
        }.AddAllEventData(happened, purchaseKeys);

    public static BaseEvent IAPResponse(CormetEvent happened) =>
        new IAPResponse(
            happened.Text("vorn_transaction_id"),
            happened.Text("product_name"),
            happened.Text("product_id"),
            happened.Exactly<double>("usd_price"),
            happened.Named<IAPResponse.Status>("status")
        )
        {
            LocalCurrency = happened.Text("local_currency"),
            LocalPrice = happened.Exactly<double>("local_price"),
        }.AddAllEventData(happened, [.. purchaseKeys, "status"]);

    /// <summary>
    /// The record already holds the id as a Guid, so game_id is left out without being renamed.
    /// </summary>
    static BaseEvent Match(BaseEvent record, CormetEvent happened) =>
        record.AddAllEventData(happened, GameId, "games_played").Rename(happened, "games_played", "matches_played");

    static BaseEvent Transaction(CormetEvent happened, string eventName)
    {
        const string Before = "amount_before_event";
        var item = happened.Text("item");
        var source = happened.Text("source_sink");
        var amount = happened.Exactly<long>("amount");
        // The sign carries the direction: an amount of 50 becomes -50 for a debit and stays 50
        // otherwise.
        var quantity = happened.Named<TransactionType>("type") == TransactionType.Debit ? -amount : amount;
        // An item that is neither currency, or is missing, becomes an item record. Only that
        // record takes the amount before the event, which counts as 0 when absent but must be a
        // long when present.
        BaseEvent record = item switch
        {
            Item.SOFT_CURRENCY => new CurrencyTransaction(eventName, quantity, Currency.SoftCurrency, source),
            Item.HARD_CURRENCY => new CurrencyTransaction(eventName, quantity, Currency.HardCurrency, source),
            _ => new ItemTransaction(
                eventName,
                item,
                quantity,
                happened.ContainsKey(Before) ? happened.Exactly<long>(Before) : 0,
                source
            ),
        };
        return record
            .AddAllEventData(happened, "amount", Before, "event_name", GameId, "item", "source_sink", "type")
            .Rename(happened, GameId, "match_id");
    }

    /// <summary>
    /// Guid.Parse also throws a FormatException on malformed text, so a bad id fails in the same
    /// way as a missing one.
    /// </summary>
    static Guid MatchId(CormetEvent happened) => Guid.Parse(happened.Exactly<string>(GameId));

    /// <summary>Category and type are never copied.</summary>
    static BaseEvent AddAllEventData(
        this BaseEvent record,
        CormetEvent happened,
        params ReadOnlySpan<string> exceptions
    )
    {
        foreach (var (key, value) in happened)
            if (key is not ("event_category" or "event_type") && !exceptions.Contains(key))
                record.AddEventData(key, value);
        return record;
    }

    static BaseEvent Rename(this BaseEvent record, CormetEvent happened, string key, string newKey) =>
        happened.TryGetValue(key, out var value) ? record.AddEventData(newKey, value) : record;

    static string? Text(this CormetEvent happened, string key) =>
        happened.GetValueOrDefault(key) == null ? null : happened.Exactly<string>(key);

    /// <summary>
    /// The type test does not convert: an int 5 is no long, and a null matches no type, so both
    /// throw.
    /// </summary>
    static T Exactly<T>(this CormetEvent happened, string key) =>
        happened.GetValueOrDefault(key) is T value
            ? value
            : throw new FormatException($"{key} is no {typeof(T).Name}.");

    /// <summary>
    /// Dropping underscores and ignoring case lets "some_name" match a member SomeName. TryParse
    /// also accepts digits, so IsDefined is needed to refuse a number that has no member.
    /// </summary>
    static T Named<T>(this CormetEvent happened, string key)
        where T : struct, Enum =>
        Enum.TryParse<T>(happened.Text(key)?.Replace("_", ""), ignoreCase: true, out var value) && Enum.IsDefined(value)
            ? value
            : throw new FormatException($"{key} names no {typeof(T).Name}.");
}
