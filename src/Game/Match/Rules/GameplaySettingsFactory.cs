/*
 * Builds the rule sheet of a match from the setting store and the feature switches. Get works out
 * the two score rules from the stage and the challenge flag, then picks the speed or the regular
 * layout. Both layouts end in Make, which fills a new round table on each call, so turning the
 * final round on or off in one match leaves other matches alone.
 */
namespace Brindlex.Match;

public static class GameplaySettingsFactory
{
    public static int RegularQuestionsPerRound => SettingStore.GetInt("questions_per_round");
    public static int SpeedBrindlexQuestionsPerRound => SettingStore.GetInt("speed_brindlex.questions_per_round");

    public static GameplaySettings Get(Stage? stage, bool isSocialChallenge)
    {
        var cantGoNegative = PlayersCantGoNegative(stage, isSocialChallenge);
        var keepScore = KeepScoreIncorrectAnswer(stage, isSocialChallenge);
        return SpeedBrindlexHelper.IsEligibleForSpeedBrindlex(stage, isSocialChallenge)
            ? GetSpeedBrindlex(cantGoNegative, keepScore)
            : GetRegularBrindlex(cantGoNegative, keepScore);
    }

    public static GameplaySettings GetRegularBrindlex(bool playersCantGoNegative, bool keepScoreIncorrectAnswer) =>
        Make(RegularQuestionsPerRound, RegularQuestionsPerRound, playersCantGoNegative, keepScoreIncorrectAnswer);

    /// <summary>
    /// The 0 removes the second round: GetNextRoundType then leads from the first round straight to
    /// the final one.
    /// </summary>
    public static GameplaySettings GetSpeedBrindlex(bool playersCantGoNegative, bool keepScoreIncorrectAnswer) =>
        Make(SpeedBrindlexQuestionsPerRound, 0, playersCantGoNegative, keepScoreIncorrectAnswer);

    /// <summary>
    /// A null stage passes the pattern and counts as no tournament, so the rule still depends on
    /// the switch and the challenge flag.
    /// </summary>
    public static bool PlayersCantGoNegative(Stage? stage, bool isSocialChallenge) =>
        Feature.Enabled(Feature.NoNegativeScore) && !isSocialChallenge && stage is not { IsTournamentStage: true };

    public static bool KeepScoreIncorrectAnswer(Stage? stage, bool isSocialChallenge) =>
        Feature.Enabled(Feature.KeepScoreIncorrectAnswer)
        && !isSocialChallenge
        && stage is not ({ IsTournamentStage: true } or { IsJackpotStage: true });

    static GameplaySettings Make(int firstRound, int secondRound, bool cantGoNegative, bool keepScore)
    {
        // The final round needs its key even when it is off, since the settings index it directly
        // and a missing key would throw.
        var rounds = new Dictionary<Logic.RoundType, int>
        {
            [Logic.RoundType.Brindlex] = firstRound,
            [Logic.RoundType.DoubleBrindlex] = secondRound,
            [Logic.RoundType.FinalBrindlex] = Feature.Enabled(Feature.FinalBrindlex) ? 1 : 0,
        };
        return new GameplaySettings(
            Stage.QUESTION_VALUES,
            Stage.DOUBLE_QUESTION_VALUES,
            rounds,
            cantGoNegative,
            keepScore
        );
    }
}
