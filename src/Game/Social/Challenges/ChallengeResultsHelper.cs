/*
 * Reduces lists of challenge results to what matters per opponent. ResultsCollapsedByOpponent is
 * the base for the others that need the latest result. GetRematchableFbIds collapses before it
 * filters, so an opponent who won this morning but lost a later challenge is left out.
 */
namespace Brindlex.Social;

public static class ChallengeResultsHelper
{
    /// <summary>The newest result against each opponent, in the order in which the opponents first occur.</summary>
    public static List<ChallengeResult> ResultsCollapsedByOpponent(
        IEnumerable<ChallengeResult> results,
        string? playerFbId
    )
    {
        var newest = new OrderedDictionary<string, ChallengeResult>();
        foreach (var result in results)
        {
            var opponent = result.GetOpponentFbId(playerFbId);
            // Replacing a value keeps its key's place. Results against A at 1:00, B at 2:00 and A
            // at 3:00 give A's 3:00 result, then B's. On equal times the earlier entry stays.
            if (!newest.TryGetValue(opponent, out var known) || result.CreatedAt > known.CreatedAt)
                newest[opponent] = result;
        }
        return [.. newest.Values];
    }

    /// <summary>
    /// Null when there is no result with this opponent.
    /// </summary>
    public static ChallengeResult? MostRecentResultByOpponent(
        IEnumerable<ChallengeResult> results,
        string? playerFbId,
        string opponentFbId
    ) =>
        ResultsCollapsedByOpponent(results, playerFbId)
            .Find(result => result.LoserFbId == opponentFbId || result.WinnerFbId == opponentFbId);

    public static List<ChallengeResult> ResultsExcludingFbIds(
        IEnumerable<ChallengeResult> results,
        List<string> fbIdsToExclude,
        string? playerFbId
    ) => [.. results.Where(result => !fbIdsToExclude.Contains(result.GetOpponentFbId(playerFbId)))];

    /// <summary>Those who won their latest challenge against the player today and have none pending.</summary>
    public static List<string> GetRematchableFbIds(
        IEnumerable<ChallengeResult> results,
        List<string> pendingFbIds,
        string? playerFbId
    ) =>
        [
            .. ResultsExcludingFbIds(ResultsCollapsedByOpponent(results, playerFbId), pendingFbIds, playerFbId)
                .Where(result => result.CreatedAt >= SystemTime.LastMidnight && result.WinnerFbId != playerFbId)
                .Select(result => result.WinnerFbId),
        ];
}
