/*
 * Carries a club's league standing: level, tier, bucket number and the last bucket time, which may
 * be missing.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed record ClubLeagueInfo(
    [property: JsonPropertyName("league_level")] int Level,
    [property: JsonPropertyName("league_tier")] int Tier,
    [property: JsonPropertyName("league_bucket_number")] int BucketNumber,
    [property: JsonPropertyName("league_last_bucket_time")] DateTime? LastBucketTime
);
