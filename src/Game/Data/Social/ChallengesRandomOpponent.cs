/*
 * Carries the id of a suggested opponent, null when missing.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class ChallengesRandomOpponent
{
    [JsonPropertyName("facebook_id")]
    public string? FacebookId { get; set; }
}
