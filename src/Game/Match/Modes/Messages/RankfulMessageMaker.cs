/*
 * Chooses the text keys by rank and ignores the score throughout: rank 1 wins and any other rank
 * loses. AfterBrindlexRound joins a prefix for the round to a suffix for the rank, so its full
 * keys cannot be found by searching the code; the other methods return whole keys.
 */
namespace Brindlex.Match;

/// <summary>For matches against opponents: the host speaks of winning or losing.</summary>
public sealed class RankfulMessageMaker : IResultsMessageMaker
{
    /// <summary>
    /// Rank 2 with a double round to come gives "vesker.brindlex.round_summary.losing"; rank 1
    /// without one gives "vesker.speed_brindlex.round_summary.winning".
    /// </summary>
    public string AfterBrindlexRound(int playerRank, int playerScore, bool doubleBrindlexIsNext) =>
        (doubleBrindlexIsNext ? "vesker.brindlex.round_summary" : "vesker.speed_brindlex.round_summary")
        + SwitchOnRank(playerRank, ".winning", ".losing");

    public string AfterDoubleBrindlexGoingToFinal(int playerRank, int playerScore) =>
        SwitchOnRank(
            playerRank,
            "vesker.double_brindlex.round_summary.winning",
            "vesker.double_brindlex.round_summary.losing"
        );

    /// <summary>
    /// Gives the defeat key whatever the rank, so a match that ends here is never announced as won.
    /// </summary>
    public string BeforeRewardsAfterDoubleBrindlex(int playerRank, int playerScore) =>
        "vesker.double_brindlex.defeat.before_results";

    public string BeforeRewardsAfterFinalBrindlex(int playerRank, int playerScore) =>
        SwitchOnRank(
            playerRank,
            "vesker.final_brindlex.victory.before_results",
            "vesker.final_brindlex.defeat.before_results"
        );

    public string VeryEndOfGameAfterDoubleBrindlex(int playerRank, int playerScore) =>
        "vesker.double_brindlex.defeat.before_results";

    public string VeryEndOfGameAfterFinalBrindlex(int playerRank, int playerScore) =>
        SwitchOnRank(
            playerRank,
            "vesker.final_brindlex.victory.after_results",
            "vesker.final_brindlex.defeat.after_results"
        );

    static string SwitchOnRank(int rank, string win, string lose) => rank == 1 ? win : lose;
}
