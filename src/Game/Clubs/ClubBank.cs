/*
 * Reads a club's bank and derives its free room: 1000 less 300 leaves 700.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

public sealed class ClubBank
{
    [JsonPropertyName("cash")]
    public long Cash { get; init; }

    [JsonPropertyName("capacity")]
    public long Capacity { get; init; }

    [JsonIgnore]
    public long RemainingCapacity => Capacity - Cash;
}
