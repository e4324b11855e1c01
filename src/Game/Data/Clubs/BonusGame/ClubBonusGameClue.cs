/*
 * Carries one taken clue of a club's bonus board: its position and who took it.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed record ClubBonusGameClue(
    [property: JsonPropertyName("position")] int Position,
    [property: JsonPropertyName("facebook_id")] string? FacebookId,
    [property: JsonPropertyName("user_id")] int UserId
);
