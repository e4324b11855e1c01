/*
 * Carries one taken clue of a club's bonus board between JSON and code.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

public sealed record ClubBonusGameClue(
    [property: JsonPropertyName("position")] int Position,
    [property: JsonPropertyName("facebook_id")] string? FacebookId,
    [property: JsonPropertyName("user_id")] int UserId
);
