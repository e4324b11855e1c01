/*
 * Carries the fields of a leaderboard request, with one subclass for each kind of board. The base
 * class holds what they share: the type, the friends' ids and the number of entries. The methods
 * of LeaderboardStore build them and hand them to a load request, which picks the message to send
 * by whether FacebookIds holds anything.
 */
using System.Globalization;
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>What a request for a board sends. A friends' board is asked for under the plain type, with the friends' ids.</summary>
public abstract class LeaderboardLoadParams(string leaderboardType, int? numEntries = null)
{
    [JsonPropertyName("leaderboard_type")]
    public string LeaderboardType => leaderboardType;

    /// <summary>
    /// Set after construction, once the friends have been fetched. While it is null or empty, the
    /// request goes out as an ordinary load.
    /// </summary>
    [JsonPropertyName("facebook_ids")]
    public string[]? FacebookIds { get; set; }

    /// <summary>
    /// Falls back to the setting when the subclass gives no number. An explicit 0 is kept, since
    /// only null triggers the fallback.
    /// </summary>
    [JsonPropertyName("num_entries")]
    public int NumEntries { get; } = numEntries ?? SettingStore.GetInt("number_of_top_leaderboard_entries");
}

public sealed class AllTimeLeaderboardLoadParams() : LeaderboardLoadParams(Data.LeaderboardType.ALL_TIME);

public sealed class StageCumulativeLoadParams(string? stageReference)
    : LeaderboardLoadParams(Data.LeaderboardType.STAGE_CUMULATIVE_EARNED)
{
    [JsonPropertyName("stage_reference")]
    public string? StageReference => stageReference;
}

/// <summary>
/// The bucket fields are read from the participation when they are asked for, not copied at
/// construction.
/// </summary>
public abstract class BucketLoadParams(string leaderboardType, PlayerTournamentParticipation participation)
    : LeaderboardLoadParams(leaderboardType)
{
    [JsonPropertyName("tournament_bucket_reference")]
    public string BucketReference => participation.TournamentBucketReference;

    [JsonPropertyName("tournament_bucket_number")]
    public int BucketNumber => participation.TournamentBucketNumber;

    [JsonPropertyName("tournament_reference")]
    public string TournamentReference => participation.TournamentReference;
}

public sealed class DailyLeaderboardLoadParams(PlayerTournamentParticipation participation)
    : BucketLoadParams(Data.LeaderboardType.DAILY_CUMULATIVE_EARNED, participation);

/// <summary>
/// Sends the active flag as well, because a tournament's past board can be requested under the same
/// reference.
/// </summary>
public sealed class TournamentLeaderboardLoadParams(PlayerTournamentParticipation participation, bool active)
    : BucketLoadParams(Data.LeaderboardType.TOURNAMENT_HIGHEST_SCORE, participation)
{
    [JsonPropertyName("active")]
    public bool Active => active;
}

/// <summary>
/// Asks for as many entries as there are clubs expected, so 20 clubs give a request for 20 rows
/// rather than the number in the settings.
/// </summary>
public sealed class ClubActivityLeaderboardLoadParams(int clubId, int expectedNumClubs)
    : LeaderboardLoadParams(Data.LeaderboardType.CLUB_ACTIVITY_LEADERBOARD, expectedNumClubs)
{
    [JsonPropertyName("club_id")]
    public int ClubId => clubId;
}

/// <summary>
/// Here the expected number of members sets the number of entries, so that the whole club fits on
/// the board.
/// </summary>
public sealed class ClubGoalLeaderboardLoadParams(string? goalReference, int clubId, int expectedClubMembers)
    : LeaderboardLoadParams(Data.LeaderboardType.CLUB_GOAL_LEADERBOARD, expectedClubMembers)
{
    [JsonPropertyName("reference")]
    public string? GoalReference => goalReference;

    /// <summary>
    /// The club id travels as text under "group_name". The invariant culture keeps that text the
    /// same whatever the device's language.
    /// </summary>
    [JsonPropertyName("group_name")]
    public string ClubIdString => clubId.ToString(CultureInfo.InvariantCulture);
}

public sealed class ClubBonusGameLeaderboardLoadParams(int bonusGameId, int expectedClubMembers)
    : LeaderboardLoadParams(Data.LeaderboardType.CLUB_BONUS_GAME_LEADERBOARD, expectedClubMembers)
{
    /// <summary>
    /// Shares the JSON name "reference" with the club goal, but is written as a number and not as
    /// text.
    /// </summary>
    [JsonPropertyName("reference")]
    public int BonusGameId => bonusGameId;
}
