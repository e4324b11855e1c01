/*
 * Holds the dates of one iteration of a tournament and compares them with the current time.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>One iteration of a tournament with its dates.</summary>
public sealed class TournamentLeaderboard
{
    [JsonPropertyName("tournament_reference")]
    public string TournamentReference { get; set; } = "";

    [JsonPropertyName("leaderboard_type")]
    public string LeaderboardType { get; set; } = "";

    [JsonPropertyName("start_date")]
    public DateTime StartDate { get; set; }

    [JsonPropertyName("end_date")]
    public DateTime EndDate { get; set; }

    [JsonPropertyName("iteration")]
    public int Iteration { get; set; }

    /// <summary>
    /// The start belongs to the iteration and the end does not, so two that follow on directly are
    /// not both active at the changeover.
    /// </summary>
    [JsonIgnore]
    public bool Active => SystemTime.Now >= StartDate && SystemTime.Now < EndDate;

    [JsonIgnore]
    public bool Past => EndDate < SystemTime.Now;
}
