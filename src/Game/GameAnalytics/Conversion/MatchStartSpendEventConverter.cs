namespace Brindlex.GameAnalytics;

/// <summary>Every kind of entry cost arrives under one name.</summary>
sealed class MatchStartSpendEventConverter : TransactionEventConverter
{
    protected override string EventName(CormetEvent happened) => "match_start_spend";
}
