/*
 * Records which bucket the player was put in for one iteration of a tournament, and how many
 * matches were played there. PlayerTournamentParticipationStore makes and indexes these records by
 * TournamentKey; TournamentHelper can also make one that is not stored.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The player's place in one iteration of a tournament.</summary>
[SQLiteTableName("player_tournament_participations")]
public sealed class PlayerTournamentParticipation : RemoteData
{
    [SQLiteColumnName("tournament_reference"), JsonPropertyName("tournament_reference")]
    public string TournamentReference { get; set; } = "";

    [SQLiteColumnName("tournament_bucket_reference"), JsonPropertyName("tournament_bucket_reference")]
    public string TournamentBucketReference { get; set; } = "";

    [SQLiteColumnName("tournament_bucket_number"), JsonPropertyName("tournament_bucket_number")]
    public int TournamentBucketNumber { get; set; } = 1;

    [SQLiteColumnName("tournament_iteration"), JsonPropertyName("tournament_iteration")]
    public int TournamentIteration { get; set; }

    [SQLiteColumnName("last_unlocked_stage_reference"), JsonPropertyName("last_unlocked_stage_reference")]
    public string LastUnlockedStageReference { get; set; } = "";

    [SQLiteColumnName("num_matches_played"), JsonPropertyName("num_matches_played")]
    public int NumMatchesPlayed { get; set; }

    /// <summary>
    /// Built afresh from the reference and the iteration. The store files the record under this
    /// key, so changing either of them afterwards would leave it under the old one.
    /// </summary>
    [JsonIgnore]
    public Tournament.Key TournamentKey => new(TournamentReference, TournamentIteration);

    /// <summary>
    /// Null when the store has no such tournament.
    /// </summary>
    [JsonIgnore]
    public Tournament? Tournament => TournamentStore.Get(TournamentReference);

    public PlayerTournamentParticipation() { }

    public PlayerTournamentParticipation(
        string tournamentReference,
        string bucketReference,
        int bucketNumber,
        string lastUnlockedStageReference,
        int tournamentIteration
    )
    {
        TournamentReference = tournamentReference;
        TournamentBucketReference = bucketReference;
        TournamentBucketNumber = bucketNumber;
        LastUnlockedStageReference = lastUnlockedStageReference;
        TournamentIteration = tournamentIteration;
    }

    /// <summary>
    /// Writes at once. On an unsaved participation made by TournamentHelper this would store it, so
    /// call it only for one that the store holds.
    /// </summary>
    public void AddMatchPlayed()
    {
        NumMatchesPlayed++;
        PlayerTournamentParticipationStore.Write(this);
    }
}
