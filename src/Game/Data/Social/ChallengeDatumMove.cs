/*
 * Carries one move of a challenge as JSON: the change in points and two flags.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed record ChallengeDatumMove(
    [property: JsonPropertyName("point_delta")] int PointDelta,
    [property: JsonPropertyName("daily_double")] bool DailyDouble,
    [property: JsonPropertyName("point_doubler")] bool PointDoubler
);
