/*
 * Describes a player who asks to join a club. On approval, ClubMember's constructor copies all of
 * it but the last online time.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed record ClubJoinRequest(
    [property: JsonPropertyName("user_id")] int UserId,
    [property: JsonPropertyName("level")] int Level,
    [property: JsonPropertyName("equipped_decorations")] PlayerDecoration? EquippedDecorations,
    [property: JsonPropertyName("facebook_id")] string? FacebookId,
    [property: JsonPropertyName("name")] string? Name,
    [property: JsonPropertyName("last_online_time")] DateTime? LastOnlineTime
);
