/*
 * Carries the count of today's participations between JSON and code.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

public sealed record ClubBonusGameParticipation(
    [property: JsonPropertyName("participations_today")] int ParticipationsToday
);
