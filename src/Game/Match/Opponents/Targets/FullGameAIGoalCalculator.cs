/*
 * Turns a stage's statistics into a score range for an opponent and draws scores from such ranges.
 * ScoreRangeForStage returns a fixed range for a win streak event if one is configured. Otherwise
 * it compares the player's return with the target, lets CalculateIdealAIScore scale the average
 * score, and spreads the result by the fluctuation percentage. The speed-round calculator uses the
 * same range and drawing methods, so a change here affects both kinds of match.
 */
namespace Brindlex.Match;

/// <summary>
/// How strong the main opponent should be: its score follows the player's average, raised when the player wins back more than the
/// stage means to pay (its return, "RTP") and lowered when less.
/// </summary>
public static partial class FullGameAIGoalCalculator
{
    public const int MAX_WIN_STREAK_FOR_EVENT_AI = 25;
    const int LowestIdealScore = 100;

    public static int MaxPointDoublers => SettingStore.GetInt("ai_max_point_doublers");

    public static int RandomScoreForStage(
        Stage stage,
        GameplaySettings gameplaySettings,
        int winStreak,
        int playerLevel
    )
    {
        var (low, _, high) = ScoreRangeForStage(
            GameMaxCalculatorFactory.Get(gameplaySettings),
            stage,
            gameplaySettings,
            winStreak,
            playerLevel
        );
        return RandomScoreInRange(low, high);
    }

    public static int RandomScoreInRange(int low, int high) =>
        RandomScoreInRange(low, high, SettingStore.GetInt("wager_increment"));

    public static (int Low, int Ideal, int High) ScoreRangeForStage(
        IGameMaxCalculator calculator,
        Stage stage,
        GameplaySettings gameplaySettings,
        int winStreak,
        int playerLevel
    )
    {
        var stats = stage.Stats;
        if (stage.IsWinStreakEventStage && WinStreakEventRange(stats.WinLossStreak) is { } fixedRange)
            return fixedRange;

        var ai = AISettings.Get(gameplaySettings);
        // The streak's return acts as a floor under the measured one, so a long streak can raise
        // the opponent before the average does.
        var playerRtp = Math.Max(WinStreakRTP(ai, winStreak), stats.AverageRtp);
        // A level without data of its own falls back to the stage's return.
        var targetRtp = Feature.Enabled(Feature.RtpByLevel)
            ? LevelDataStore.Get(playerLevel.ToString())?.Rtp ?? stage.Rtp
            : stage.Rtp;
        var ideal = CalculateIdealAIScore(playerRtp, targetRtp, stats.AverageScore, gameplaySettings, calculator);
        // The low end is rounded up and the high end down, which can cross them. An ideal of 130
        // with 10% fluctuation and an increment of 100 gives 200 and 100, so the high end is
        // lifted to 200.
        var low = ((1 - ai.ScoreFluctuationPercent) * ideal).Ceiling(ai.WagerIncrement);
        var high = (int)((1 + ai.ScoreFluctuationPercent) * ideal).RemoveRemainder(ai.WagerIncrement);
        return (low, ideal, Math.Max(low, high));
    }

    public static int CalculateIdealAIScore(
        float playerRtp,
        float targetRtp,
        float averageScore,
        GameplaySettings gameplaySettings,
        IGameMaxCalculator? calculator = null
    )
    {
        var ai = AISettings.Get(gameplaySettings);
        var gameMax = (calculator ?? GameMaxCalculatorFactory.Get(gameplaySettings)).GameMax;
        // The exponent below is the gap between the returns. At or under the target it is not
        // positive, so a base above 1 lowers the score. Over the target, the base grows with the
        // room above the average: a maximum of 20000, an average of 5000 and a power of 1 give 4,
        // and a gap of 0.5 then doubles the score to 10000.
        var scalingBase =
            playerRtp <= targetRtp
                ? ai.LoseDynamicScalingBase
                : MathF.Pow(gameMax / Math.Max(averageScore, 1f), ai.ScorePower);
        var ideal = (int)(MathF.Pow(scalingBase, playerRtp - targetRtp) * averageScore);
        var cap = (int)(ai.MaxAIScoreMultiplier * Math.Max(averageScore, ai.MinAverageScore));
        // The lower limit is applied last and so wins over the cap; an average of 0 yields 100.
        return Math.Max(Math.Min(ideal, cap), LowestIdealScore);
    }

    /// <summary>
    /// With a threshold of 3, a return of 1.0 and a delta of 0.1, a streak of 5 gives 1.2.
    /// </summary>
    public static float WinStreakRTP(AISettings aiSettings, int winStreak) =>
        winStreak < aiSettings.WinStreakThreshold
            ? 0
            : aiSettings.WinStreakRtp + aiSettings.WinStreakRtpDelta * (winStreak - aiSettings.WinStreakThreshold);

    /// <summary>
    /// A high end below the low one is raised to it, so crossed limits give the low end, rounded.
    /// </summary>
    internal static int RandomScoreInRange(int low, int high, int increment) =>
        Tollver.Rand.Next(low, Math.Max(low, high)).RoundTo(increment);

    /// <summary>A streak beyond the settings takes their last range; without any, the stage is steered like the others.</summary>
    static (int Low, int Ideal, int High)? WinStreakEventRange(int streak)
    {
        (int, int, int)? range = null;
        // Walks up from streak 0 and keeps the last range found, stopping at the first gap. With
        // settings for 0 to 4, a streak of 7 takes the range of 4; a negative streak takes that of
        // 0.
        for (var i = 0; i <= Math.Clamp(streak, 0, MAX_WIN_STREAK_FOR_EVENT_AI - 1); i++)
        {
            var minKey = $"win_streak_event.streak_{i}.ai_min_score";
            var maxKey = $"win_streak_event.streak_{i}.ai_max_score";
            if (!SettingStore.ContainsKey(minKey) || !SettingStore.ContainsKey(maxKey))
                break;
            var (min, max) = (SettingStore.GetInt(minKey), SettingStore.GetInt(maxKey));
            range = (min, (min + max) / 2, max);
        }
        return range;
    }
}
