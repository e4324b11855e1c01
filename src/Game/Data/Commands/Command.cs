using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>A change to the player's data that the server has queued.</summary>
public sealed class Command
{
    /// <summary>Rises in the order in which commands are to be applied.</summary>
    [JsonPropertyName("id")]
    public int Id { get; set; }

    [JsonPropertyName("name")]
    public string Name { get; set; } = "";

    [JsonPropertyName("data")]
    public JsonElement Data { get; set; } = Json.Parse("null");

    [JsonPropertyName("updated_at")]
    public DateTime UpdatedAt { get; set; }

    public T DataAs<T>() =>
        Json.Read<T>(Data.GetRawText()) ?? throw new InvalidValueException($"The command {Id} has no data");
}
