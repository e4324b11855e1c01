using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>An invitation that the club has sent, and that is still open.</summary>
public sealed record ClubInviteRequest(
    [property: JsonPropertyName("facebook_id")] string? FacebookId,
    [property: JsonPropertyName("name")] string? Name = null,
    [property: JsonPropertyName("level")] int? Level = null,
    [property: JsonPropertyName("user_id")] int? UserId = null,
    [property: JsonPropertyName("equipped_decorations")] PlayerDecoration? EquippedDecorations = null
);
