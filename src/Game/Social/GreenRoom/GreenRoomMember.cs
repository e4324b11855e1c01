using System.Text.Json.Serialization;

namespace Brindlex.Social;

/// <param name="Name">The first name and, of those who have one, the last name's first letter.</param>
/// <param name="Portrait">The name of a shipped picture.</param>
public sealed record GreenRoomMember(
    [property: JsonPropertyName("id")] string Id,
    [property: JsonPropertyName("name")] string Name,
    [property: JsonPropertyName("first_name")] string FirstName,
    [property: JsonPropertyName("last_name")] string LastName,
    string Portrait
)
{
    /// <summary>Anything with an ending would be opened as a file of this device, which no server may ask for.</summary>
    [JsonPropertyName("portrait")]
    public string Portrait { get; } = Photos.IsPhoto(Portrait) ? User.DefaultAvatar : Portrait;
}
