/*
 * Follows a game event from BrindlexLog through Dispatch to the analytics record that reaches
 * registered callbacks. Queued listens while an action runs and hands back the records that
 * arrived, and the tests then examine their type, name, JSON and validation result. Between them
 * they cover the conversion of old event names and fields, events that yield no record, the player
 * state stored with a record, and records that fail validation but are sent regardless. The logger
 * and callbacks are static, so the tests rely on a TestGame being alive around them.
 */
using System.Text;
using System.Text.Json;
using Brindlex.Analytics;

namespace Brindlex.Services.Tests;

public sealed class RecordTests : IDisposable
{
    /// <summary>
    /// Written in lower case with hyphens, as a Guid prints itself, so the same text can serve as
    /// input and as expected output.
    /// </summary>
    const string Match = "0f8fad5b-d9cb-469f-a165-70867728950e";

    /// <summary>
    /// xUnit builds the class anew for each test case, so a case starts with its own game and
    /// Dispose ends it; the balance of 70 expected further down depends on that.
    /// </summary>
    readonly TestGame game = new();

    /// <summary>
    /// Rows hold category, type, fields, and the expected type, name and data. Keys are renamed on
    /// the way (game_id to match_id, games_played to matches_played), and a key the target has no
    /// place for, such as more in the advertisement row, vanishes. The item decides the kind of
    /// transaction: soft_currency gives currency_transaction, xp gives item_transaction. DEBIT in
    /// capitals is accepted and written as debit.
    /// </summary>
    public static TheoryData<string, string, (string, object?)[], string> Conversions =>
        new()
        {
            { "ui_ftue", "tip", [("game_id", null), ("step", 2)], """ftue tip {"step":2,"match_id":null}""" },
            {
                "ui",
                "rewarded_ads_closed",
                [("vorn_ad_id", "a"), ("location", "pot"), ("more", 1)],
                """ad response {"type":"rewarded","provider":"admob","status":"fail","vorn_ad_id":"a","reward_quantity":0,"placement":"pot"}"""
            },
            { "application", "guest_login_fail", [], "guest guest_login_fail {}" },
            { "application", "fb_friends", [("amount", 3)], """facebook_connect facebook_friends {"amount":3}""" },
            {
                "application",
                "ab_test_exit",
                [("test_name", "t"), ("choice_name", "b")],
                """ab_test exit_experiment {"experiment_name":"t","experiment_group":"b"}"""
            },
            {
                "core_game",
                "game_start",
                [("game_id", Match), ("games_played", 4)],
                $$"""match start {"match_id":"{{Match}}","matches_played":4}"""
            },
            {
                "transaction",
                "game_end_reward",
                Transaction("xp", "credit", "game_end_reward"),
                """item_transaction match_end_reward {"item":"xp","type":"credit","quantity":30,"amount_before_event":0,"source":"s"}"""
            },
            {
                "transaction",
                "game_start_soft_currency_spend",
                Transaction("soft_currency", "DEBIT", "x"),
                """currency_transaction match_start_spend {"type":"debit","quantity":30,"currency":"soft_currency","source":"s"}"""
            },
            {
                "application",
                "iap_purchase_fail",
                [
                    ("vorn_transaction_id", "t"),
                    ("product_name", "n"),
                    ("product_id", "p"),
                    ("usd_price", 5.0),
                    ("local_price", .1),
                    ("status", "server_fail"),
                ],
                """iap response {"vorn_transaction_id":"t","product_name":"n","product_id":"p","usd_price":5.0,"status":"server_fail","local_price":0.1}"""
            },
        };

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(Conversions))]
    public void AGameEventBecomesTheRecordOfItsTypeOrElseOfItsCategory(
        string category,
        string type,
        (string, object?)[] fields,
        string expected
    )
    {
        // Single also demands that one dispatch queues exactly one record, so a conversion that
        // logs twice fails here.
        var sent = Queued(() => new BrindlexLogger.BrindlexLog(category, type).With(fields).Dispatch()).Single();
        var record = JsonElement.Parse(sent.ToJson());
        Assert.Equal(expected, $"{sent.Type} {sent.Name} {record.At("event_info.data")}");
        // A converted record must pass the client's validation too, not merely look right.
        Assert.True(sent.LogValidation.ValidOnClient);
    }

    /// <summary>
    /// An exception escaping Dispatch would pass through Queued and fail the test, so an empty list
    /// proves both halves of the name. The second event is refused for its null game_id, whereas
    /// the ui_ftue row above accepts one and writes match_id as null.
    /// </summary>
    [Fact]
    public void WhatCannotBeConvertedIsDroppedWithoutInterruptingTheCaller() =>
        Assert.Empty(
            Queued(() =>
            {
                new BrindlexLogger.BrindlexLog("application", "unheard_of").Dispatch();
                new BrindlexLogger.BrindlexLog("core_game", "answer").EventData("game_id", null).Dispatch();
            })
        );

    [Fact]
    public void ARecordKeepsTheContextOfItsMomentAndIsWrittenInAscii()
    {
        // The order is the point. The balance and the override are set before the dispatch and
        // changed after it, while ToJson is first called once all of this is over. Seeing 70 and 7
        // therefore shows that the record captured its state when it was made.
        var first = Queued(() =>
        {
            game.User.GrantSoftCurrency(70);
            BrindlexLogger.SetContextDataOverrides(new() { ["win_streak"] = 7 });
            new BrindlexLogger.BrindlexLog("ui", "search")
                .With(("name", "Café 🦊"), ("share", 2f), ("day", DayOfWeek.Friday))
                .Dispatch();
            BrindlexLogger.ResetContextDataOverrides();
            game.User.GrantSoftCurrency(1);
            BrindlexLogger.CrashPopupShown();
        })[0];

        var record = JsonElement.Parse(first.ToJson());
        Assert.True(Ascii.IsValid(first.ToJson()));
        // Compares the top-level fields in the order written, so a field that is added or moved
        // has to be changed here as well.
        Assert.Equal(
            "event_time schema_version log_validation event_id log_source app third_party device user offline event_info",
            string.Join(' ', record.EnumerateObject().Select(field => field.Name))
        );
        Assert.Equal(("70", "7"), (record.At("user.state.soft_currency"), record.At("user.state.context.win_streak")));
        Assert.Equal("Café 🦊", record.At("event_info.data.name"));
        // An enum is written as its number, so Friday becomes 5, and the float keeps its decimal
        // as 2.0.
        Assert.EndsWith("\"share\":2.0,\"day\":5}", record.At("event_info.data"));
    }

    [Fact]
    public void AnInvalidRecordIsSentWithItsReasons()
    {
        // Reasons list the failed check and then the check that called it; an empty text marks a
        // valid record. Two rows are easy to misread: long.MinValue has no positive counterpart in
        // a long, so taking its size cannot make it positive, and NaN fails every ordered
        // comparison, so it is not positive either.
        using var log = new ErrorLog();
        (BaseEvent Record, string Reasons)[] cases =
        [
            (new GenericEvent("0day", "ab_test"), ""),
            (new GenericEvent("ab_", "x"), "ValidateEventTypeOrName IsBaseValid"),
            (new GenericEvent("ui", "Ab"), "ValidateEventTypeOrName IsBaseValid"),
            (new GenericEvent("", "x"), "ValidateStringNotEmpty IsBaseValid"),
            (new ItemTransaction("buy", "", 1, 0, null), "ValidateStringNotEmpty IsItemTransactionValid"),
            (
                new CurrencyTransaction("buy", long.MinValue, Analytics.Currency.Lives, null),
                "ValidatePositiveNumber IsCurrencyTransactionValid"
            ),
            (new IAPRequest("t", "", "p", 1), ""),
            (new IAPRequest("t", "n", "p", double.NaN), "ValidatePositiveNumber IsIAPRequestValid"),
        ];
        foreach (var (record, reasons) in cases)
        {
            // An invalid record is queued like a valid one. Send also fills in LogValidation, so
            // that is read only afterwards.
            Assert.Equal([record], Queued(() => CormetAnalytics.Instance.Send(record)));
            // Turns "A B" into "A deemed log invalid, B deemed log invalid". A valid record has a
            // null message, not an empty one.
            var expected = reasons == "" ? null : reasons.Replace(" ", " deemed log invalid, ") + " deemed log invalid";
            Assert.Equal(
                (expected == null, expected),
                (record.LogValidation.ValidOnClient, record.LogValidation.ClientErrorMessage)
            );
        }
        // Six of the eight rows are invalid, and each adds one error to the log; a new invalid row
        // raises this number.
        Assert.Equal(6, log.Errors.Count);
    }

    /// <summary>
    /// The amount comes out as quantity and source_sink as source. The event name given here does
    /// not reach the record: the soft currency row passes x and still becomes match_start_spend,
    /// after its event type.
    /// </summary>
    static (string, object?)[] Transaction(string item, string type, string name) =>
        [("item", item), ("type", type), ("amount", 30L), ("source_sink", "s"), ("event_name", name)];

    /// <summary>
    /// Returns records in the order they arrived. The list is handed back as soon as the action
    /// ends, so only records delivered during the action are seen.
    /// </summary>
    static List<BaseEvent> Queued(Action logging)
    {
        var queued = new List<BaseEvent>();
        CallbackManager.RegisterCallback("test", jsonEventAction: queued.Add);
        logging();
        CallbackManager.UnregisterCallback("test");
        return queued;
    }
}
