/*
 * Wraps the result sent after an accepted answer, possibly null.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class ChallengeRespondPayload
{
    [JsonPropertyName("challenge_result")]
    public ChallengeResult? ChallengeResult { get; set; }
}
