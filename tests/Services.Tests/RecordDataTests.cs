/*
 * Pins down the JSON that analytics records write under event_info.data when they are built
 * directly from constructors and chained setters, with no game or logger running. A table pairs
 * records with the type, name and data expected of them, so adding, renaming or reordering a typed
 * field shows up as a changed string. A second test works on one record after construction: it
 * changes the record's Data, checks that both ways of writing it out agree, and confirms that the
 * same JSON cannot be read back.
 */
using System.Text.Json;
using Brindlex.Analytics;

namespace Brindlex.Services.Tests;

/// <summary>The typed fields of every record, as the collector reads them.</summary>
public sealed class RecordDataTests
{
    /// <summary>
    /// Field order belongs to the record and not to the calls: ApplicationOpen is set gamecenter,
    /// googleplay, facebook and is written the other way round. Amounts are split into a sign and a
    /// size, so -250 becomes type:debit, quantity:250, while 0 counts as credit. Null is handled
    /// field by field: a null creative is written as null, yet a setter that was not called, such
    /// as SetMessage, adds no key. For free entries a null key is dropped and a repeated key keeps
    /// its last value, hence a:3 after 1 and 3.
    /// </summary>
    [Fact]
    public void EveryRecordWritesItsTypedFieldsInOrderAndThenItsFreeEntries()
    {
        // The UTC kind belongs with the trailing Z in the expected crash_datatime,
        // 2026-06-10T12:00:00Z.
        var time = new DateTime(2026, 6, 10, 12, 0, 0, DateTimeKind.Utc);
        // The text of Guid.Empty: a match without an id is written out in full and not as null or
        // as a missing key.
        const string NoMatch = "00000000-0000-0000-0000-000000000000";
        (BaseEvent Record, string Expected)[] cases =
        [
            (new ApplicationInstall(), "application install {}"),
            (
                new ApplicationOpen().SetGamecenterId("c").SetGoogleplayservicesId("g").SetFacebookId("f"),
                "application open {facebook_id:f,googleplayservices_id:g,gamecenter_id:c}"
            ),
            (
                new ApplicationTagInstallSource("s", "t", "n", "c", "a", null, "l"),
                "application tag_install_source {source_type:s,tracker_name:t,network:n,campaign:c,adgroup:a,creative:null,click_label:l}"
            ),
            (
                new ApplicationUpdateUserId(true).SetOldUserId("o"),
                "application update_user_id {new_user:true,language:null,old_user_id:o}"
            ),
            (
                new AdRequest(Analytics.AdType.Banner, "p", "i")
                    .SetRewardType("r")
                    .SetRewardQuantity(0)
                    .SetPlacement("w")
                    .SetProviderPlacementId("x"),
                "ad request {type:banner,provider:p,vorn_ad_id:i,reward_type:r,reward_quantity:0,placement:w,provider_placement_id:x}"
            ),
            (
                new AdResponse(Analytics.AdType.Rewarded, "p", AdStatus.Cancel, "i")
                    .SetMessage("m")
                    .SetRewardType("r")
                    .SetPlacement("w")
                    .SetProviderPlacementId("x")
                    .SetEstUsdRevenue(2),
                "ad response {type:rewarded,provider:p,status:cancel,vorn_ad_id:i,reward_quantity:0,message:m,reward_type:r,provider_placement_id:x,placement:w,est_usd_revenue:2}"
            ),
            (
                new IAPRequest("v", "n", "p", 1).SetLocalCurrency("c").SetLocalPrice(0).SetTransactionId("t"),
                "iap request {vorn_transaction_id:v,product_name:n,product_id:p,usd_price:1.0,local_currency:c,local_price:0.0,transaction_id:t}"
            ),
            (
                new IAPResponse("v", "n", "p", 1, IAPResponse.Status.ClientFail)
                    .SetLocalCurrency("c")
                    .SetLocalPrice(2)
                    .SetTransactionId("t"),
                "iap response {vorn_transaction_id:v,product_name:n,product_id:p,usd_price:1.0,status:client_fail,local_currency:c,local_price:2.0,transaction_id:t}"
            ),
            (
                new CurrencyTransaction("buy", -250, Analytics.Currency.SoftCurrency, "a").SetSource("b"),
                "currency_transaction buy {type:debit,quantity:250,currency:soft_currency,source:b}"
            ),
            (
                new ItemTransaction("buy", "i", 0, 4, "a").SetSource("b"),
                "item_transaction buy {item:i,type:credit,quantity:0,amount_before_event:4,source:a,source:b}"
            ),
            (new ABJoin("n", "g"), "ab_test join_experiment {experiment_name:n,experiment_group:g}"),
            (new ABAssignment(), "ab_test assignment {experiment_assignments:[]}"),
            (
                new ABAssignment(new ABAssignment.Assignment("1", "2", "3", "4")),
                "ab_test assignment {experiment_assignments:[{experiment_name:1,assigned_group:2,session_treatment:3,test_state:4}]}"
            ),
            (
                new UIEvent(UIEvent.EventName.ModalAppear, "n", "s", "l", "t", "u")
                    .SetProductName("p")
                    .SetQuantity(0)
                    .SetRank(1)
                    .SetEventClass("c")
                    .SetEventReference("r"),
                "ui modal_appear {subname:n,source:s,location:l,type:t,status:u,product_name:p,quantity:0,rank:1,event_class:c,event_reference:r}"
            ),
            (new UIErrorAppear("n", "s"), "ui error_appear {subname:n,source:s}"),
            (new UINotification("n", "s", 1, "i"), "ui notification {subname:n,status:s,rank:1,item:i}"),
            (new MatchStart(Guid.Empty), $"match start {{match_id:{NoMatch}}}"),
            (new Analytics.MatchAction(Guid.Empty, "a"), $"match action {{match_id:{NoMatch},action_name:a}}"),
            (new MatchEnd(Guid.Empty), $"match end {{match_id:{NoMatch}}}"),
            (new AppCrashSignal(time, "s"), "app_crash signal {crash_datatime:2026-06-10T12:00:00Z,stack_trace:s}"),
            (
                new AppCrashRecovery(time, "s"),
                "app_crash recovery {crash_datatime:2026-06-10T12:00:00Z,last_sceneview:s}"
            ),
            (new EventLoadStart("n"), "event_load start {name:n}"),
            (
                new EventLoadEnd("n").AddEventData("a", 1).AddEventData(null, 2).AddEventData("a", 3),
                "event_load end {name:n,a:3}"
            ),
            (
                new FacebookConnect("f", "l", "n", "g", "i", "o", "a", null, "t"),
                "facebook_connect data {fb_first_name:f,fb_last_name:l,fb_name:n,fb_gender:g,fb_id:i,fb_locale:o,fb_age_range_min:a,fb_email:null,fb_timezone:t}"
            ),
            (new LTOReceiveEvent("n", "p"), "lto lto_receive {name:n,product_name:p}"),
        ];
        foreach (var (record, expected) in cases)
        {
            // At walks a dotted path and gives text, which for an object is its JSON, so the order
            // of the fields survives into the comparison.
            var data = JsonElement.Parse(record.ToJson()).At("event_info.data");
            // Dropping the quotes keeps the table readable, but it makes the text 1 and the number
            // 1 look alike. The next test compares quoted JSON, where the two differ.
            Assert.Equal(expected, $"{record.Type} {record.Name} {data.Replace("\"", "")}");
        }
    }

    [Fact]
    public void ARecordIsReadAndChangedThroughItsDataWhichIsOnlyEverWritten()
    {
        // A quantity of -3 is split on construction into type debit and quantity 3, which is why
        // GetQuantity returns 3. The null source leaves no key in the JSON, unlike a null creative
        // in the table above.
        var record = new ItemTransaction("buy", "hint", -3, 5, null);
        Assert.Equal(("hint", 3, 5), (record.GetItem(), record.GetQuantity(), record.GetAmountBeforeEvent()));
        // Data is the live content of the record, so this shows in later output. The type was
        // settled by the constructor and stays debit although 4 is positive.
        record.Data.Quantity = 4;
        // A free entry follows the typed fields, and a whole float keeps its decimal: 2f is
        // written as 2.0.
        record.Data.Add("price", 2f);

        const string Written = """{"item":"hint","type":"debit","quantity":4,"amount_before_event":5,"price":2.0}""";
        // The type argument selects the contract of EventData, and the item's own fields must
        // still come out under it, in their order.
        Assert.Equal(Written, JsonSerializer.Serialize<Analytics.EventData>(record.Data));
        // The data is the last field of the event info, so the one extra brace closes the object
        // around it.
        Assert.EndsWith(Written + "}", record.EventInfo.ToString());
        // Writing is supported and reading is not: code that needs a record's values has to take
        // them from the object, not from its JSON.
        Assert.Throws<NotImplementedException>(() => JsonSerializer.Deserialize<Analytics.EventData>(Written));
    }
}
