using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>What the server knows of a friend who might be invited.</summary>
public sealed record ClubInviteInfo(
    [property: JsonPropertyName("facebook_id")] string? FacebookId,
    [property: JsonPropertyName("user_id")] int UserId,
    [property: JsonPropertyName("name")] string? Name,
    [property: JsonPropertyName("level")] int Level,
    [property: JsonPropertyName("equipped_decorations")] PlayerDecoration? EquippedDecorations,
    [property: JsonPropertyName("invited")] bool AlreadyInvited
);
