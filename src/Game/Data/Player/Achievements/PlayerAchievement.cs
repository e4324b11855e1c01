/*
 * Keeps one player's completion, progress and claim state for an achievement, and saves changes
 * through PlayerAchievementStore. Completion is worked out on reading, from the mark or from
 * progress against the achievement's requirement. MarkComplete and AddProgress change a field
 * first and then go through ClaimOrSave, which either pays the reward or only saves.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The player's side of one achievement. Many are only flags: "has seen this", "has done that once".</summary>
[SQLiteTableName("player_achievements")]
public sealed class PlayerAchievement : RemoteData
{
    [SQLiteColumnName("achievement_reference"), JsonPropertyName("achievement_reference")]
    public string Reference { get; init; } = "";

    /// <summary>Completed by a mark rather than by progress.</summary>
    [SQLiteColumnName("complete"), JsonPropertyName("complete")]
    public bool MarkedComplete { get; set; }

    [SQLiteColumnName("progress"), JsonPropertyName("progress")]
    public int Progress { get; set; }

    [SQLiteColumnName("claimed"), JsonPropertyName("claimed")]
    public bool Claimed { get; set; }

    [JsonIgnore]
    public Achievement? Achievement => AchievementStore.Get(Reference);

    /// <summary>
    /// Either route is enough: 5 of 5 completes without a mark. For an unknown reference the
    /// comparison with null is false, so only the mark counts.
    /// </summary>
    [JsonIgnore]
    public bool Completed => MarkedComplete || Progress >= Achievement?.ProgressRequired;

    [JsonIgnore]
    public bool Claimable => !Claimed && Completed;

    public PlayerAchievement() { }

    /// <summary>
    /// Nothing is saved here; the caller has to add the record to the store and write it.
    /// </summary>
    public PlayerAchievement(string reference, bool completed)
    {
        Reference = reference;
        MarkedComplete = completed;
        if (Completed)
            NativeAchievementsManager.CompleteAchievement(Reference);
    }

    public void MarkComplete(bool claimIfApplicable = true)
    {
        // A record already completed by progress gets no mark, no native report and no claim from
        // this call.
        if (Completed)
            return;
        MarkedComplete = true;
        NativeAchievementsManager.CompleteAchievement(Reference);
        ClaimOrSave(claimIfApplicable);
    }

    /// <summary>An achievement that was completed by progress stays completed.</summary>
    public void MarkIncomplete()
    {
        // Claimed is left alone, so completing the achievement again pays nothing until
        // MarkUnclaimed is called.
        if (!Completed)
            return;
        MarkedComplete = false;
        Save();
    }

    public void SetComplete(bool complete)
    {
        if (complete)
            MarkComplete(claimIfApplicable: true);
        else
            MarkIncomplete();
    }

    public void AddProgress(int progress, bool claimIfApplicable)
    {
        if (progress == 0)
            return;
        Progress += progress;
        ClaimOrSave(claimIfApplicable);
    }

    public bool Claim()
    {
        if (!Claimable)
            return false;
        BrindlexLogger.AchievementReward(new AchievementReward(Reference, Achievement?.AchievementRewardOutput));
        GrantAndMarkClaimed();
        return true;
    }

    /// <summary>The mark and the reward are stored together or not at all.</summary>
    internal void GrantAndMarkClaimed()
    {
        try
        {
            using var transaction = new Transaction();
            MarkClaimed();
            Achievement?.GrantReward();
            transaction.Commit();
        }
        catch
        {
            // The transaction covers only what is stored, so the flag in memory is put back by
            // hand; otherwise Claimable would stay false for a reward that was not paid.
            Claimed = false;
            throw;
        }
    }

    public void MarkClaimed()
    {
        Claimed = true;
        Save();
    }

    public void MarkUnclaimed()
    {
        Claimed = false;
        Save();
    }

    public void ResetProgress()
    {
        Progress = 0;
        Save();
    }

    void ClaimOrSave(bool claimIfApplicable)
    {
        // Claim saves the whole record through MarkClaimed, new progress included, so that branch
        // needs no Save of its own.
        if (claimIfApplicable && Claimable)
            Claim();
        else
            Save();
    }

    void Save() => PlayerAchievementStore.Write(this);
}
