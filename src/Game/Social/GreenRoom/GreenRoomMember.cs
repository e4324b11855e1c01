using System.Text.Json.Serialization;

namespace Brindlex.Social;

/// <param name="Name">The first name and, of those who have one, the last name's first letter.</param>
/// <param name="Portrait">The name of a shipped picture.</param>
public sealed record GreenRoomMember(
    [property: JsonPropertyName("id")] string Id,
    [property: JsonPropertyName("name")] string Name,
    [property: JsonPropertyName("first_name")] string FirstName,
    [property: JsonPropertyName("last_name")] string LastName,
    [property: JsonPropertyName("portrait")] string Portrait
);
