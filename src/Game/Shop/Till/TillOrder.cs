using System.Text.Json.Serialization;

namespace Brindlex.Shop;

/// <summary>The server's price for an order and the player's studio credit, in cents.</summary>
public sealed record TillQuote(
    [property: JsonPropertyName("price")] int Price,
    [property: JsonPropertyName("credit")] int Credit,
    [property: JsonPropertyName("free_trial")] bool FreeTrial
)
{
    public int Missing => Math.Max(0, Price - Credit);
}

public enum TillOutcome
{
    Paid,
    TooLittleCredit,
    Refused,
    NoAnswer,
}

/// <summary>
/// One purchase at the till. It names only what is bought: price and goods are the server's. However often it is paid,
/// as after an answer that was lost, the server charges it once.
/// </summary>
public sealed class TillOrder(PurchaseFlowData data)
{
    readonly string id = Guid.NewGuid().ToString();
    TillOutcome? outcome;
    bool paying,
        left;

    public PurchaseFlowData Data => data;

    /// <summary>None while it has not been asked for, or is not for sale.</summary>
    public TillQuote? Quote { get; set; }

    public IapData Logged =>
        new(data.Purchase.Reference, data.OfferChoiceReference)
        {
            TransactionId = id,
            LocalPrice = Quote?.Price / 100.0,
        };

    object Payload =>
        new
        {
            order = id,
            iap_reference = data.Purchase.Reference,
            offer_choice_reference = data.OfferChoiceReference,
        };

    /// <param name="done">Takes whether the server answered.</param>
    public void AskPrice(Behaviour owner, Action<bool> done) =>
        new ServerRequest("TillQuote", Payload) { Owner = owner }.Ask<TillQuote>(
            "TillQuoted",
            answer =>
            {
                Quote = answer.Reply;
                if (!answer.Replied)
                    BrindlexLogger.IapFailure(Logged, "server_fail");
                done(answer.Outcome is ServerOutcome.Replied or ServerOutcome.Refused);
            }
        );

    /// <summary>The goods ride on the reply as a command, and have been mailed by the time that this calls back.</summary>
    public void Pay(Action<TillOutcome> done)
    {
        // The refusal has ended the first request.
        if (outcome is TillOutcome.Refused or TillOutcome.TooLittleCredit)
            BrindlexLogger.IapRequest(Logged);
        paying = true;
        new ServerRequest("TillPay", Payload).Ask(
            "TillPaid",
            answer =>
            {
                paying = false;
                outcome = answer switch
                {
                    { Replied: true } => TillOutcome.Paid,
                    { Refusal: "TillTooLittleCredit" } => TillOutcome.TooLittleCredit,
                    { Outcome: ServerOutcome.Refused } => TillOutcome.Refused,
                    _ => TillOutcome.NoAnswer,
                };
                if (outcome == TillOutcome.Paid)
                    ReportPaid();
                else if (outcome != TillOutcome.NoAnswer)
                    BrindlexLogger.IapFailure(Logged, "server_fail");
                else if (left)
                    FindOut();
                Quote = answer.Event("TillTooLittleCredit")?.ToObject<TillQuote>() ?? Quote;
                done(outcome.Value);
            }
        );
    }

    /// <summary>The player has left the till.</summary>
    public void Leave()
    {
        left = true;
        if (paying)
            return;
        if (outcome == null)
            BrindlexLogger.IapFailure(Logged, "cancel");
        else if (outcome == TillOutcome.NoAnswer)
            FindOut();
    }

    // It may have been paid all the same. Its goods then ride on this reply, too.
    void FindOut() =>
        new ServerRequest("TillQuote", Payload) { Retried = true }.Ask(
            "TillPaid",
            answer =>
            {
                if (answer.Replied)
                    ReportPaid();
                else
                    BrindlexLogger.IapFailure(Logged, "cancel");
            }
        );

    void ReportPaid()
    {
        BrindlexLogger.Iap(Logged);
        InstallAttribution.TrackRevenue(Logged.LocalPrice ?? data.Purchase.DollarCost, "USD", id);
    }
}
