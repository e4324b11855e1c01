/*
 * Builds both opponents from goals in the settings, so stage, streak, user level and score bounds
 * have no effect. The two differ only in the prefix of their setting keys.
 */
namespace Brindlex.Match;

/// <summary>The gentle opponents of a player's first match, with fixed goals.</summary>
public sealed class FTUERobotCreator : IRobotCreator
{
    public IRobot CreateAIForStage(Stage stage, GameplaySettings gameplaySettings, int winStreak, int userLevel) =>
        Create("ftue.ai", gameplaySettings);

    public IRobot CreateControlAI(GameplaySettings gameplaySettings, int minScore, int maxScore, int pointDoublers) =>
        Create("ftue.control_ai", gameplaySettings);

    /// <summary>
    /// The prefix completes each key, as in "ftue.ai_overall_goal". With a maximum of 0, the round
    /// planners never play a point doubler.
    /// </summary>
    static GoalBasedAI Create(string prefix, GameplaySettings settings) =>
        new(
            SettingStore.GetInt($"{prefix}_overall_goal"),
            SettingStore.GetInt($"{prefix}_brindlex_round_goal"),
            SettingStore.GetInt($"{prefix}_double_brindlex_round_goal"),
            settings,
            AISettings.Get(settings),
            maxPointDoublers: 0,
            pointDoublersGiven: 0
        );
}
