namespace Brindlex.Match;

/// <summary>The rule sheet of one match: the clues of each round (a round of none is skipped), their values and the score rules.</summary>
public sealed class GameplaySettings(
    int[] brindlexRoundQuestionValues,
    int[] doubleBrindlexRoundQuestionValues,
    Dictionary<Logic.RoundType, int> rounds,
    bool playersCantGoNegative,
    bool playersCantLosePoints
)
{
    public static int QuestionsPerCategory => SettingStore.GetInt("questions_per_category");

    public int[] BrindlexRoundQuestionValues => brindlexRoundQuestionValues;
    public int[] DoubleBrindlexRoundQuestionValues => doubleBrindlexRoundQuestionValues;
    public bool PlayersCantGoNegative { get; set; } = playersCantGoNegative;

    /// <summary>Holds for regular clues only: a wager is always lost.</summary>
    public bool PlayersCantLosePoints { get; set; } = playersCantLosePoints;

    public int BrindlexRoundQuestions => rounds.GetValueOrDefault(Logic.RoundType.Brindlex);
    public int DoubleBrindlexRoundQuestions => rounds.GetValueOrDefault(Logic.RoundType.DoubleBrindlex);
    public bool HasFinalBrindlex => rounds[Logic.RoundType.FinalBrindlex] > 0;
    public int MaxQuestions => rounds.Values.Sum();
    public int MaxQuestionsOnClueBoard => MaxQuestions - rounds[Logic.RoundType.FinalBrindlex];

    public int GetNumberOfQuestions(Logic.RoundType type) => rounds[type];

    public Logic.RoundType GetNextRoundType(Logic.RoundType current) =>
        current == Logic.RoundType.Brindlex && DoubleBrindlexRoundQuestions != 0
            ? Logic.RoundType.DoubleBrindlex
            : Logic.RoundType.FinalBrindlex;

    // Generic, so that the opponents' search does not box each move it weighs.
    public int GetNewPlayerScore<TResult>(int startingAmount, TResult result)
        where TResult : IGamePlayerMoveResult
    {
        var change = result.PotentialScoreChange;
        if (PlayersCantLosePoints && change < 0 && !result.WasDailyDouble && !result.WasFinalBrindlex)
            return startingAmount;
        return PlayersCantGoNegative ? Math.Max(startingAmount + change, 0) : startingAmount + change;
    }

    public void EnableFinalBrindlex() => rounds[Logic.RoundType.FinalBrindlex] = 1;

    public void DisableFinalBrindlex() => rounds[Logic.RoundType.FinalBrindlex] = 0;
}
