/*
 * Holds three accounts of the same play against each other: what the logger dispatched, what the
 * analytics client queued and what the collector stored. It also checks that the logged currency
 * transactions add up to the change in the player's balances. The constructor notes the balances
 * and starts listening, so it must run before the play to be audited. Close lets the last upload
 * finish and returns the faults.
 */
using System.Text.Json;
using Brindlex.Analytics;

namespace Brindlex.Services.Tests;

/// <summary>Hears what the game logs from now on, to hold it against what the collector has got.</summary>
public sealed class AnalyticsAudit : IDisposable
{
    /// <summary>
    /// In seconds. A batch that isn't full leaves after fifteen.
    /// </summary>
    const double LongerThanAnUploadWaits = 16;

    readonly PlayedGame game;
    readonly Collector collector;
    readonly List<string> queued = [];
    readonly long coinsAtFirst;
    readonly long gemsAtFirst;
    /// <summary>
    /// The event that was dispatched last and has not been queued yet, or null. One slot is enough,
    /// since Hear checks it before writing the next.
    /// </summary>
    string? unqueued;

    public AnalyticsAudit(PlayedGame game, Collector collector)
    {
        this.game = game;
        this.collector = collector;
        coinsAtFirst = game.User.SoftCurrency;
        gemsAtFirst = game.User.HardCurrency;
        BrindlexLogger.Dispatched += Hear;
        CallbackManager.RegisterCallback(nameof(AnalyticsAudit), jsonEventAction: Queued);
    }

    public int Count => queued.Count;

    List<string> Faults { get; } = [];

    /// <summary>
    /// Close calls this as well, which does no harm: removing a handler that is gone has no effect.
    /// </summary>
    public void Dispose() => BrindlexLogger.Dispatched -= Hear;

    /// <summary>Waits for the last upload.</summary>
    /// <returns>All that is wrong.</returns>
    public List<string> Close()
    {
        // Time passes first so that late events are still heard and queued. Only then does
        // listening stop and are the balances read, and the second wait lets the last queued
        // events reach the collector.
        game.Step(LongerThanAnUploadWaits);
        Dispose();
        NoteIfLost();
        CallbackManager.UnregisterCallback(nameof(AnalyticsAudit));
        var coins = game.User.SoftCurrency - coinsAtFirst;
        var gems = game.User.HardCurrency - gemsAtFirst;
        game.Step(LongerThanAnUploadWaits);

        // The collector may also hold events from before the audit, so only the ids heard here are
        // compared. The sequence must match exactly, which catches lost, doubled and reordered
        // events.
        var ids = queued.ToHashSet();
        var arrived = collector.Events().FindAll(record => ids.Contains(record.At("event_id")));
        if (!arrived.Select(record => record.At("event_id")).SequenceEqual(queued))
            Faults.Add($"{queued.Count} were queued, and {arrived.Count} arrived or not in order");
        foreach (var record in arrived.Where(record => record.At("log_validation.valid_on_client") != "True"))
            Faults.Add($"not valid: {record.At("event_info")}");
        CheckBalance(arrived, Item.SOFT_CURRENCY, coins);
        CheckBalance(arrived, Item.HARD_CURRENCY, gems);
        return Faults;
    }

    void CheckBalance(List<JsonElement> records, string currency, long change)
    {
        // Debits count as negative: a credit of 500 and a debit of 200 must match a balance that
        // rose by 300.
        var logged = records
            .Where(record => record.At("event_info.type") == "currency_transaction")
            .Select(record => record.GetProperty("event_info").GetProperty("data"))
            .Where(data => data.At("currency") == currency)
            .Sum(data => long.Parse(data.At("quantity")) * (data.At("type") == "debit" ? -1 : 1));
        if (logged != change)
            Faults.Add($"{currency} changed by {change}, its transactions by {logged}");
    }

    void Hear(CormetEvent happened, IReadOnlyDictionary<string, object?> context)
    {
        // If the previous event is still waiting when the next is dispatched, it was never queued.
        NoteIfLost();
        unqueued = $"{happened.Category}/{happened.Type}";
    }

    void Queued(BaseEvent record)
    {
        unqueued = null;
        queued.Add($"{record.EventId}");
    }

    void NoteIfLost()
    {
        if (unqueued != null)
            Faults.Add($"never queued: {unqueued}");
    }
}
