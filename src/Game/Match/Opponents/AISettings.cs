namespace Brindlex.Match;

/// <summary>The tuning of the opponents that aim at a score. Fractions are of the final goal unless they say otherwise.</summary>
public sealed class AISettings
{
    /// <summary>The last clue of a round, from 1, on which an opponent may play its daily double.</summary>
    public int LastQuestionForDailyDouble { get; set; }

    public int WagerIncrement { get; set; }
    public int MaxPointDoublers { get; set; }

    /// <summary>How fast opponents weaken when the player's return is under its target.</summary>
    public float LoseDynamicScalingBase { get; set; }

    /// <summary>How fast they grow when it is over.</summary>
    public float ScorePower { get; set; }

    public float MaxAIScoreMultiplier { get; set; }
    public float MinAverageScore { get; set; }

    /// <summary>Half the width of the band of goals, as a fraction of the ideal score.</summary>
    public float ScoreFluctuationPercent { get; set; }

    public float FinalBrindlexMax { get; set; }
    public float FinalBrindlexMin { get; set; }
    public float BrindlexRoundMin { get; set; }
    public float BrindlexRoundMax { get; set; }

    /// <summary>The band that a score should stay in, as multiples of the straight line to the round's goal.</summary>
    public float TrendUpperbound { get; set; }

    public float TrendLowerbound { get; set; }
    public int WinStreakThreshold { get; set; }
    public float WinStreakRtp { get; set; }
    public float WinStreakRtpDelta { get; set; }
    public float PassOdds { get; set; }

    public static AISettings Get(GameplaySettings gameplaySettings) =>
        new()
        {
            LastQuestionForDailyDouble =
                gameplaySettings.DoubleBrindlexRoundQuestions != 0
                    ? SettingStore.GetInt("ai_last_question_for_daily_double")
                    : gameplaySettings.BrindlexRoundQuestions,
            WagerIncrement = SettingStore.GetInt("wager_increment"),
            MaxPointDoublers = SettingStore.GetInt("ai_max_point_doublers"),
            LoseDynamicScalingBase = SettingStore.GetFloat("ai_lose_dynamic_scaling_base"),
            ScorePower = SettingStore.GetFloat("ai_v2_score_power"),
            MaxAIScoreMultiplier = SettingStore.GetFloat("ai_v2_max_ai_score_multiplier"),
            MinAverageScore = SettingStore.GetFloat("ai_v2_min_average_score"),
            ScoreFluctuationPercent = SettingStore.GetFloat("ai_score_fluctuation_percent"),
            FinalBrindlexMax = SettingStore.GetFloat("ai_final_brindlex_max"),
            FinalBrindlexMin = SettingStore.GetFloat("ai_final_brindlex_min"),
            BrindlexRoundMin = SettingStore.GetFloat("ai_brindlex_round_min"),
            BrindlexRoundMax = SettingStore.GetFloat("ai_brindlex_round_max"),
            TrendUpperbound = SettingStore.GetFloat("ai_trend_upperbound"),
            TrendLowerbound = SettingStore.GetFloat("ai_trend_lowerbound"),
            WinStreakThreshold = SettingStore.GetInt("ai_win_streak_threshold"),
            WinStreakRtp = SettingStore.GetFloat("ai_win_streak_rtp"),
            WinStreakRtpDelta = SettingStore.GetFloat("ai_win_streak_rtp_delta"),
            PassOdds = SettingStore.GetFloat("ai_pass_chance"),
        };
}
