using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>A list of events as it is downloaded.</summary>
public sealed class EventData
{
    [JsonPropertyName("last_update")]
    public int LastUpdate { get; set; }

    [JsonPropertyName("events")]
    public Event[] Events { get; set; } = [];
}
