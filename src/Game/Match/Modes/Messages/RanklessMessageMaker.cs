/*
 * Chooses the text keys by score and ignores the rank throughout, so callers may pass any rank.
 * Only some moments depend on the score: the summary before the final and the message before
 * rewards without a final have one fixed key each.
 */
namespace Brindlex.Match;

/// <summary>For matches where only the score counts: the host speaks of a high or low one.</summary>
public sealed class RanklessMessageMaker : IResultsMessageMaker
{
    /// <summary>
    /// The threshold itself counts as low: 1 is a high score, while 0 and -200 are low ones.
    /// </summary>
    const int HIGH_SCORE_THRESHOLD = 0;

    /// <summary>
    /// The parentheses are needed: + binds tighter than the conditional, so without them only the
    /// speed key would get the suffix.
    /// </summary>
    public string AfterBrindlexRound(int playerRank, int playerScore, bool doubleBrindlexIsNext) =>
        (
            doubleBrindlexIsNext
                ? "vesker.brindlex.round_summary.rank_agnostic"
                : "vesker.speed_brindlex.round_summary.rank_agnostic"
        ) + SwitchOnScore(playerScore, ".high_score", ".low_score");

    public string AfterDoubleBrindlexGoingToFinal(int playerRank, int playerScore) =>
        "vesker.double_brindlex.round_summary.rank_agnostic";

    public string BeforeRewardsAfterDoubleBrindlex(int playerRank, int playerScore) =>
        "vesker.double_brindlex.low_score.rank_agnostic.before_results";

    public string BeforeRewardsAfterFinalBrindlex(int playerRank, int playerScore) =>
        SwitchOnScore(
            playerScore,
            "vesker.final_brindlex.high_score.rank_agnostic.before_results",
            "vesker.final_brindlex.low_score.rank_agnostic.before_results"
        );

    /// <summary>
    /// Uses the same pair of keys as the ending after the final, since the score alone decides
    /// both.
    /// </summary>
    public string VeryEndOfGameAfterDoubleBrindlex(int playerRank, int playerScore) => VeryEndOfGame(playerScore);

    public string VeryEndOfGameAfterFinalBrindlex(int playerRank, int playerScore) => VeryEndOfGame(playerScore);

    static string VeryEndOfGame(int score) =>
        SwitchOnScore(
            score,
            "vesker.final_brindlex.rank_agnostic.high_score.after_results",
            "vesker.final_brindlex.rank_agnostic.low_score.after_results"
        );

    static string SwitchOnScore(int score, string high, string low) => score > HIGH_SCORE_THRESHOLD ? high : low;
}
