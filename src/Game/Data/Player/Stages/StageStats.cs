/*
 * Keeps the running figures of one stage and writes itself to StageStatsStore after a change.
 * Update takes a finished match: the streak moves first, then the averages, once the player has
 * enough games behind them. The completed mastery tier is worked out from the clue count and the
 * stage's thresholds, while the stored tier serves to show whether migration has been done.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>How the player has fared on one stage. Opponents, the choice of clues and mastery are tuned by it.</summary>
[SQLiteTableName("stage_stats")]
public sealed class StageStats : RemoteData
{
    public const string AI_MOVING_AVG_DELAYED_STAT_COLLECTION = "ai_moving_avg_delayed_stat_collection";

    [SQLiteColumnName("stage_reference"), JsonPropertyName("stage_reference")]
    public string StageReference { get; init; } = "";

    /// <summary>Return to player: currency won for each unit paid.</summary>
    [SQLiteColumnName("average_rtp"), JsonPropertyName("average_rtp")]
    public float AverageRtp { get; set; }

    /// <summary>Of the matches that were won.</summary>
    [SQLiteColumnName("average_score"), JsonPropertyName("average_score")]
    public float AverageScore { get; set; }

    /// <summary>Positive for wins in a row, negative for losses.</summary>
    [SQLiteColumnName("win_loss_streak"), JsonPropertyName("win_loss_streak")]
    public int WinLossStreak { get; set; }

    /// <summary>
    /// A null is kept as an empty string, which UpdateWinStreakEventInfoIfRequired reads as no
    /// event so far.
    /// </summary>
    [SQLiteColumnName("last_played_event_reference"), JsonPropertyName("last_played_event_reference")]
    public string LastPlayedEventReference
    {
        get;
        set => field = value ?? "";
    } = "";

    [SQLiteColumnName("games_played"), JsonPropertyName("games_played")]
    public int GamesPlayed { get; set; }

    [SQLiteColumnName("played_stage"), JsonPropertyName("played_stage")]
    public bool PlayedStage { get; set; }

    [SQLiteColumnName("win_rate"), JsonPropertyName("win_rate")]
    public float WinRate { get; set; }

    [SQLiteColumnName("correct_answers"), JsonPropertyName("correct_answers")]
    public int CorrectlyAnsweredClues { get; set; }

    /// <summary>Negative for a record from before there was mastery.</summary>
    [SQLiteColumnName("mastery_tier"), JsonPropertyName("mastery_tier")]
    public int MasteryTier { get; set; }

    [JsonIgnore]
    public Stage? Stage => StageStore.Get(StageReference);

    /// <summary>
    /// A new record has tier 0 and so counts as migrated.
    /// </summary>
    [JsonIgnore]
    public bool MigratedMasteryTier => MasteryTier >= 0;

    /// <summary>
    /// The check on Stage matters: an unknown stage has no thresholds, and 0 &gt;= 0 would call it
    /// finished.
    /// </summary>
    [JsonIgnore]
    public bool FinishedMastery =>
        Stage is { IsEligibleForStageMastery: true } && MasteryTierCompleted >= Thresholds.Count;

    /// <summary>
    /// The index of the first threshold above the count equals the number reached, provided they
    /// ascend. With 10, 25, 50 and 25 correct answers, 50 is the first above, so 2; with 50 answers
    /// none is, so 3.
    /// </summary>
    [JsonIgnore]
    public int MasteryTierCompleted =>
        Thresholds.FindIndex(threshold => threshold > CorrectlyAnsweredClues) is >= 0 and var next
            ? next
            : Thresholds.Count;

    /// <summary>
    /// Both figures must pass their limits: a low win rate with a high return gives Medium.
    /// </summary>
    [JsonIgnore]
    public ContentDifficultyFilter CuratedContentDifficulty =>
        WinRate < SettingStore.GetFloat("curated_content_low_win_rate_threshold")
        && AverageRtp < SettingStore.GetFloat("curated_content_low_rtp_threshold")
            ? ContentDifficultyFilter.Easy
        : WinRate > SettingStore.GetFloat("curated_content_high_win_rate_threshold")
        && AverageRtp > SettingStore.GetFloat("curated_content_high_rtp_threshold")
            ? ContentDifficultyFilter.Hard
        : ContentDifficultyFilter.Medium;

    List<int> Thresholds => [.. Stage?.MasteryTiers ?? []];

    public StageStats() { }

    /// <summary>
    /// The win rate comes from the settings, not from the caller, and nothing is saved here.
    /// </summary>
    public StageStats(string reference, float averageRtp, float averageScore, int winLossStreak, int gamesPlayed)
    {
        StageReference = reference;
        AverageRtp = averageRtp;
        AverageScore = averageScore;
        WinLossStreak = winLossStreak;
        GamesPlayed = gamesPlayed;
        WinRate = SettingStore.GetFloat("initial_stage_win_rate");
    }

    /// <summary>Records a finished match. The player's very first matches count only for the streak.</summary>
    public void Update(bool won, float rtp, float score)
    {
        PlayedStage = true;
        UpdateWinLossStreak(won);
        if (
            !Vesker.HasUser
            || Vesker.User.NumberOfGamesCompleted >= SettingStore.GetInt(AI_MOVING_AVG_DELAYED_STAT_COLLECTION)
        )
        {
            // Wins are rebuilt from the rate before the count goes up: 0.5 over 4 games plus a win
            // makes 3, and 3 / 5 gives 0.6.
            var wins = WinRate * GamesPlayed + (won ? 1 : 0);
            // Averaged relies on the count including this match, which also keeps its divisor
            // above zero.
            GamesPlayed++;
            if (won)
                AverageScore = Averaged(AverageScore, score);
            // A free match has no finite return, which would spoil the average for good.
            if (float.IsFinite(rtp))
                AverageRtp = Averaged(AverageRtp, rtp);
            WinRate = wins / GamesPlayed;
        }
        Save();
    }

    public void UpdateCorrectlyAnsweredClues(int amount)
    {
        CorrectlyAnsweredClues += amount;
        Save();
    }

    public void UpdateMasteryTier(int newTier)
    {
        MasteryTier = newTier;
        Save();
    }

    public void UpdateWinLossStreakAndSave(bool won)
    {
        // Comes before the match is counted, so a streak of 5 under a new event drops to -1, and a
        // win then makes it 1.
        UpdateWinStreakEventInfoIfRequired(false);
        UpdateWinLossStreak(won);
        Save();
    }

    /// <summary>Tells whether a new event has taken over the stage, which ends the streak.</summary>
    public bool UpdateWinStreakEventInfoIfRequired(bool writeData)
    {
        if (Stage?.Event is not { } current || current.Reference == LastPlayedEventReference)
            return false;
        // Read before the reference is overwritten; a first event leaves the streak alone.
        var first = LastPlayedEventReference.IsEmpty();
        LastPlayedEventReference = current.Reference;
        if (!first)
            WinLossStreak = -1;
        // After a takeover with writeData false, the change stays in memory until the caller
        // saves.
        if (first || writeData)
            Save();
        return !first;
    }

    public void RestorePlayerWinLossStreak(int winStreak)
    {
        WinLossStreak = winStreak;
        Save();
    }

    /// <summary>
    /// A turn of luck restarts at 1 or -1: a loss after 3 gives -1, a loss after -2 gives -3.
    /// </summary>
    void UpdateWinLossStreak(bool won) =>
        WinLossStreak = won ? Math.Max(1, WinLossStreak + 1) : Math.Min(-1, WinLossStreak - 1);

    /// <summary>
    /// A plain mean for the first games, then a weighted one. In game 3, average 100 and value 40
    /// give (200 + 40) / 3 = 80; later, at weight 0.1, they give 94.
    /// </summary>
    float Averaged(float average, float value)
    {
        if (GamesPlayed <= SettingStore.GetInt("ai_moving_avg_initialization"))
            return (average * (GamesPlayed - 1) + value) / GamesPlayed;
        var weight = SettingStore.GetFloat("ai_moving_avg_coefficient");
        return weight * value + (1 - weight) * average;
    }

    void Save() => StageStatsStore.Write(this);
}
