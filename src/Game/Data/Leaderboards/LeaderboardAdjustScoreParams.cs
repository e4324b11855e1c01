/*
 * Carries one score change per board to the server, with a subclass for each kind of board that
 * adds the fields which narrow it. LeaderboardStore.AdjustScores sends a batch of them together.
 * Once the reply succeeds, it uses each Key to expire the cached board that the score has
 * outdated.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>A score to add on one board. The server answers with the player's neighbours before and after.</summary>
public abstract class LeaderboardAdjustScoreParams(string leaderboardType, string? otherReference, long score)
{
    [JsonPropertyName("leaderboard_type")]
    public string LeaderboardType => leaderboardType;

    /// <summary>
    /// Stays null unless the caller fills it in, which it can do from the callback of AdjustScores
    /// once the friends' ids are fetched.
    /// </summary>
    [JsonPropertyName("facebook_ids")]
    public string[]? FacebookIds { get; set; }

    /// <summary>
    /// Read from the settings once, when the object is built; a later change of the setting does
    /// not reach it.
    /// </summary>
    [JsonPropertyName("num_players_above")]
    public int NumPlayersAbove { get; } = SettingStore.GetInt("num_above_lb_rank_change");

    [JsonPropertyName("num_players_below")]
    public int NumPlayersBelow { get; } = SettingStore.GetInt("num_below_lb_rank_change");

    [JsonPropertyName("score")]
    public long Score => score;

    /// <summary>
    /// Marked active because a score counts towards the current board. It must equal the key that
    /// the board was loaded under, or the expiry misses it.
    /// </summary>
    [JsonIgnore]
    public Leaderboard.Key Key => new(leaderboardType, otherReference, true);
}

/// <summary>
/// Data. is needed in front of LeaderboardType, since the bare name would mean the inherited
/// property here.
/// </summary>
public sealed class AllTimeLeaderboardAdjustScoreParams(long score)
    : LeaderboardAdjustScoreParams(Data.LeaderboardType.ALL_TIME, null, score);

public sealed class StageCumulativeLeaderboardAdjustScoreParams(string stageReference, long score)
    : LeaderboardAdjustScoreParams(Data.LeaderboardType.STAGE_CUMULATIVE_EARNED, stageReference, score)
{
    /// <summary>
    /// Taken from the key, so that the stage sent and the stage expired are the same.
    /// </summary>
    [JsonPropertyName("stage_reference")]
    public string? StageReference => Key.OtherReference;
}

/// <summary>
/// Tournament boards are split into buckets, so the server needs the bucket's reference and number
/// besides the tournament. The key holds the tournament only, so the buckets of one tournament
/// share a cache entry.
/// </summary>
public abstract class BucketAdjustScoreParams(
    string leaderboardType,
    string tournamentReference,
    string bucketReference,
    long score,
    int bucketNumber
) : LeaderboardAdjustScoreParams(leaderboardType, tournamentReference, score)
{
    [JsonPropertyName("tournament_bucket_reference")]
    public string BucketReference => bucketReference;

    [JsonPropertyName("tournament_bucket_number")]
    public int BucketNumber => bucketNumber;

    [JsonPropertyName("tournament_reference")]
    public string? TournamentReference => Key.OtherReference;
}

public sealed class TournamentLeaderboardAdjustScoreParams(
    string tournamentReference,
    string bucketReference,
    long score,
    int bucketNumber
)
    : BucketAdjustScoreParams(
        Data.LeaderboardType.TOURNAMENT_HIGHEST_SCORE,
        tournamentReference,
        bucketReference,
        score,
        bucketNumber
    );

public sealed class DailyLeaderboardAdjustScoreParams(
    string tournamentReference,
    string bucketReference,
    long score,
    int bucketNumber
)
    : BucketAdjustScoreParams(
        Data.LeaderboardType.DAILY_CUMULATIVE_EARNED,
        tournamentReference,
        bucketReference,
        score,
        bucketNumber
    );
