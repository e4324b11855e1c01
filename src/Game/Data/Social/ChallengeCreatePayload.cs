/*
 * Carries the recipients' ids as JSON; the list is null when left out.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class ChallengeCreatePayload
{
    [JsonPropertyName("recipient_ids")]
    public List<string>? RecipientFbIds { get; set; }
}
