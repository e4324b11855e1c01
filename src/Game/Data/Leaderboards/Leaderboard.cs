/*
 * Describes which board a set of entries belongs to: its type, its period and what narrows it. The
 * same object is read from the server's JSON and built on the device. LeaderboardStore turns its
 * type, Reference and Active into a Key, under which the loaded board is cached.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class Leaderboard
{
    /// <summary>The identity of a leaderboard on this device.</summary>
    /// <param name="OtherReference">The stage, goal, tournament, bonus game, club or user that narrows the type.</param>
    /// <param name="Active">The current board rather than the past one.</param>
    public readonly record struct Key(string LeaderboardType, string? OtherReference, bool Active)
    {
        /// <summary>
        /// A board of type T without a reference that is no longer active gives "T|null|PAST".
        /// </summary>
        public override string ToString() =>
            $"{LeaderboardType}|{OtherReference ?? "null"}|{(Active ? "CURRENT" : "PAST")}";
    }

    [JsonPropertyName("id")]
    public int Id { get; set; }

    [JsonPropertyName("leaderboard_type")]
    public string LeaderboardType { get; set; } = "";

    [JsonPropertyName("stage_reference")]
    public string? StageReference { get; set; }

    [JsonPropertyName("tournament_reference")]
    public string? TournamentReference { get; set; }

    [JsonPropertyName("reference")]
    public string? GroupReference { get; set; }

    [JsonPropertyName("start_date")]
    public DateTime? StartDate { get; set; }

    [JsonPropertyName("end_date")]
    public DateTime? EndDate { get; set; }

    [JsonPropertyName("active")]
    public bool Active { get; set; }

    [JsonPropertyName("type_specific_info")]
    public LeaderboardTypeSpecificInfo? TypeSpecificInfo { get; set; }

    /// <summary>
    /// Looked up in StageStore at each read and kept out of the JSON, where the reference alone
    /// stands for the stage.
    /// </summary>
    [JsonIgnore]
    public Stage? Stage => StageStore.Get(StageReference);

    /// <summary>
    /// The first reference that is not null wins, in the order stage, tournament, group. It becomes
    /// the key's OtherReference, so a change of order would file boards under other keys.
    /// </summary>
    [JsonIgnore]
    public string? Reference => StageReference ?? TournamentReference ?? GroupReference;

    public Leaderboard() { }

    public Leaderboard(
        string leaderboardType,
        DateTime? startDate,
        DateTime? endDate,
        bool active,
        string? stageReference
    )
    {
        LeaderboardType = leaderboardType;
        StartDate = startDate;
        EndDate = endDate;
        Active = active;
        StageReference = stageReference;
    }
}
