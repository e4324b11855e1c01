/*
 * Carries the count of today's participations in a club's bonus game.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed record ClubBonusGameParticipation(
    [property: JsonPropertyName("participations_today")] int ParticipationsToday
);
