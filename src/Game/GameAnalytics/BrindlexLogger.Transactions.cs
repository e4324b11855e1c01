/*
 * Builds the "transaction" event for whatever the player gains or spends. Credit and Debit fix the
 * direction and return the log for further fields, while Transaction sends it at once. The amount
 * is made positive, after long.MinValue is raised to -long.MaxValue, because Math.Abs throws on a
 * minimum that has no positive counterpart. So a quantity of -50 is sent as 50, with the type
 * alone telling its direction.
 */
namespace Brindlex.GameAnalytics;

// The form that all gains and spendings share.
public static partial class BrindlexLogger
{
    /// <summary>The flag alone says whether it is a credit; the sign of the quantity is dropped.</summary>
    public static BrindlexLog GetTransaction(
        string eventName,
        string? itemReference,
        long quantity,
        string? sourceOrSink,
        bool isCredit,
        Dictionary<string, object?>? extraData = null
    ) =>
        Event(
                "transaction",
                eventName,
                ("item", itemReference),
                ("type", isCredit ? "credit" : "debit"),
                ("amount", Math.Abs(Math.Max(quantity, -long.MaxValue))),
                ("source_sink", sourceOrSink),
                ("event_name", eventName)
            )
            .With(extraData);

    /// <summary>
    /// For callers with nothing to add; the others take GetTransaction and dispatch it themselves.
    /// </summary>
    public static void Transaction(
        string eventName,
        string? itemReference,
        long quantity,
        string? sourceOrSink,
        bool isCredit,
        Dictionary<string, object?>? extraData = null
    ) => GetTransaction(eventName, itemReference, quantity, sourceOrSink, isCredit, extraData).Dispatch();

    /// <summary>
    /// The extra fields are added after the shared ones; the caller still has to dispatch.
    /// </summary>
    static BrindlexLog Credit(
        string eventName,
        string? item,
        long quantity,
        string? source,
        params ReadOnlySpan<(string, object?)> extra
    ) => GetTransaction(eventName, item, quantity, source, isCredit: true).With(extra);

    static BrindlexLog Debit(
        string eventName,
        string? item,
        long quantity,
        string? sink,
        params ReadOnlySpan<(string, object?)> extra
    ) => GetTransaction(eventName, item, quantity, sink, isCredit: false).With(extra);

    /// <summary>
    /// Writes into the caller's own dictionary, so it must run before that data is passed to a log.
    /// If reading a state fails, the key is left out and the caller goes on.
    /// </summary>
    public static void AddReceiveTypeIfApplicable(string? stageReference, Dictionary<string, object?> data) =>
        Safely(() =>
        {
            // Other stages, and null, leave the data as it was.
            if (stageReference != "jackpot")
                return;
            // The first reason that holds wins: a subscriber is logged as "always_active" while
            // that feature is on, and the unlock time is used only when neither applies.
            data["receive_type"] =
                Feature.Enabled(Feature.AlwaysActiveJackpotStage) ? "always_active"
                : PlayerSubscriptionHelper.Active ? "subscription"
                : LoggedTime(JackpotHelper.LastStageUnlockDateTime);
        });

    /// <summary>
    /// A respin names its own screen even during a match. Otherwise it is the current round, or the
    /// context in snake case when there is no match.
    /// </summary>
    static string GetRoundReferenceForStorePurchase(StorePurchaseContext context, Logic? model) =>
        context == StorePurchaseContext.PowerupRespin
            ? "Powerup_Screen"
            : model?.CurrentRoundType.ToString() ?? Snake(context);

    static string LoggedTime(DateTime time) => Tollver.StringFromDate(time, "yyyy-MM-dd HH:mm:ss");
}
