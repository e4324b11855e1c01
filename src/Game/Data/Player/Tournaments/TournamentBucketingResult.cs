/*
 * Carries the server's answer to a bucket request, matched by JSON name;
 * PlayerTournamentParticipationStore turns it into a participation.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class TournamentBucketingResult
{
    [JsonPropertyName("tournament_bucket_number")]
    public int TournamentBucketNumber { get; set; }

    [JsonPropertyName("tournament_iteration")]
    public int TournamentIteration { get; set; }

    [JsonPropertyName("tournament_reference")]
    public string TournamentReference { get; set; } = "";

    [JsonPropertyName("tournament_bucket_reference")]
    public string TournamentBucketReference { get; set; } = "";
}
