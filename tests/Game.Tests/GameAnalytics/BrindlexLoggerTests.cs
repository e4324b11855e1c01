/*
 * Tests the analytics events that BrindlexLogger builds. Each test has its own instance, whose
 * constructor subscribes Hear to the static Dispatched event; logging calls then fill the list of
 * sent events, and the assertions read their fields and context. Because the event is static,
 * Dispose has to unsubscribe, or the instance would go on collecting events from other tests.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Brindlex.App;
using Brindlex.Data;
using Brindlex.GameAnalytics;
using Brindlex.RefData;
using Brindlex.Ui;

namespace Brindlex.Game.Tests;

public sealed class BrindlexLoggerTests : IDisposable
{
    readonly TestGame game = new();
    readonly List<(CormetEvent Event, IReadOnlyDictionary<string, object?> Context)> sent = [];

    /// <summary>
    /// The game is created by its field initialiser before this runs, so events from its start are
    /// not in the list.
    /// </summary>
    public BrindlexLoggerTests() => BrindlexLogger.Dispatched += Hear;

    public void Dispose()
    {
        BrindlexLogger.Dispatched -= Hear;
        game.Dispose();
    }

    void Hear(CormetEvent happened, IReadOnlyDictionary<string, object?> context) => sent.Add((happened, context));

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, true)]
    [InlineData(true, false)]
    public void NoOperationInterruptsTheGame(bool odd, bool running)
    {
        if (!running)
            Vesker.Shutdown();
        // Finds the operations by reflection, so a new public one is covered at once. Special
        // names are left out because they are accessors, such as those of the Dispatched event.
        var operations = typeof(BrindlexLogger)
            .GetMethods(BindingFlags.Public | BindingFlags.Static)
            .Where(method => !method.IsSpecialName);
        // The query is lazy: the operations run when Assert.Empty walks through it, so the count
        // of events can only be checked afterwards. Invoke turns a null for a value type into its
        // default.
        var thrown = operations
            .Where(method =>
                Record.Exception(() =>
                    method.Invoke(null, [.. method.GetParameters().Select(p => odd ? Odd(p.ParameterType) : null)])
                ) != null
            )
            .Select(method => method.Name);
        Assert.Empty(thrown);
        // Guards against operations that avoid exceptions by sending nothing, also after the
        // shutdown.
        Assert.True(sent.Count > 150);
    }

    /// <summary>The extremes of numbers, enumerations without a name, and objects whose constructor never ran.</summary>
    static object? Odd(Type type) =>
        type == typeof(string) ? "{0}\n\ud800"
        : type.IsEnum ? Enum.ToObject(type, -7)
        : type.IsValueType ? type.GetField("MinValue")?.GetValue(null)
        : type.IsAbstract || type.IsArray || type.IsSubclassOf(typeof(Delegate)) ? null
        : RuntimeHelpers.GetUninitializedObject(type);

    [Fact]
    public void ATransactionTakesItsDirectionFromTheFlagAndExtraFieldsWin()
    {
        // The negative amount does not make this a debit: the flag decides, and the amount is sent
        // as 250. The source_sink in the extra fields replaces the one the operation sets.
        BrindlexLogger.Transaction(
            "gift",
            "soft_currency",
            -250,
            "host",
            isCredit: true,
            new() { ["source_sink"] = "audience" }
        );
        var happened = Assert.Single(sent).Event;
        Assert.Equal(("transaction", "gift"), (happened.Category, happened.Type));
        Assert.Equal<object?>(
            ["credit", 250L, "audience"],
            [happened["type"], happened["amount"], happened["source_sink"]]
        );
    }

    [Fact]
    public void EveryEventCarriesTheWholeContextOfItsMoment()
    {
        // The override applies to the first event only, since it is reset before the second. The
        // coins read 0 and then 40, which shows that an event keeps the values of its moment.
        BrindlexLogger.SetContextDataOverrides(new() { ["win_streak"] = 7 });
        BrindlexLogger.StoreScreenEnter();
        BrindlexLogger.ResetContextDataOverrides();
        game.User.GrantSoftCurrency(40);
        BrindlexLogger.StoreScreenEnter();

        Assert.Equal<object?>([7, 0], sent.Select(entry => entry.Context["win_streak"]));
        Assert.Equal<object?>([0L, 40L], sent.Select(entry => entry.Context["soft_currency"]));
        Assert.Equal("league_tier", sent[0].Context.Keys.Last());
    }

    /// <summary>
    /// The base amount leaves 200 of 1000, or 900 of 5400, to the other parts. Whatever the number
    /// of events, their sum must equal the payout.
    /// </summary>
    [Theory]
    [InlineData(false, 1000, 800, 900)]
    [InlineData(true, 1000, 800, 900)]
    [InlineData(true, 5400, 4500, 1800)]
    public void ThePartsOfAPotAddUpToWhatItPaid(bool continuous, long paid, long baseAmount, long onePot)
    {
        Flags.Set(Feature.ContinuousBankClaiming, continuous);
        BrindlexLogger.CollectZDPot(paid, baseAmount, onePot, TimeSpan.Zero, fullPots: 1);
        Assert.Equal(paid, sent.Sum(entry => (long)entry.Event["amount"]!));
    }

    [Fact]
    public void APurchaseAndItsVipBonusAddUpToWhatItGrants()
    {
        // The 290 already include the bonus of 15, so the events carry 275 and 15. Sending 290 and
        // 15 would count the bonus twice.
        var goods = new PurchaseMailboxData("Item", Item.HARD_CURRENCY, "p_002", 290, VipBonusQuantity: 15, null, null);
        BrindlexLogger.LogMailboxMessageRewardClaimed(
            MailboxMessageStore.Create(MailboxMessage.MessageTypes.Iap, goods, SystemTime.Now)
        );
        Assert.Equal<object?>([275L, 15L], sent.Select(entry => entry.Event["amount"]));
    }

    [Fact]
    public void OnlyAButtonWithANameReportsItsClick()
    {
        // The event's type is the button's name with "_click" added; the unnamed button below must
        // add no event.
        new ZButton { UIEventName = "pass" }.LogClick();
        new ZButton().LogClick();
        Assert.Equal("pass_click", Assert.Single(sent).Event.Type);
    }

    [Fact]
    public void ChangedTestGroupsAreLeftBeforeTheyAreJoined()
    {
        // The old choices come first, then the new. Test a changed, so it is left and joined; b is
        // only left, c only joined, and the unchanged d sends nothing.
        BrindlexLogger.ABTestChoices(
            new()
            {
                ["a"] = "x",
                ["b"] = "y",
                ["d"] = "v",
            },
            new()
            {
                ["a"] = "z",
                ["c"] = "w",
                ["d"] = "v",
            }
        );
        Assert.Equal(
            ["ab_test_exit a x", "ab_test_join a z", "ab_test_exit b y", "ab_test_join c w"],
            sent.Select(entry => $"{entry.Event.Type} {entry.Event["test_name"]} {entry.Event["choice_name"]}")
        );
    }
}
