using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>The places of a leaderboard that earn a reward: a range of ranks, or the top share of all entries.</summary>
public sealed class RewardTier : ReferenceRecord
{
    public enum TierRangeType
    {
        None,
        Rank,
        Percent,
    }

    [JsonPropertyName("range_type"), JsonConverter(typeof(JsonStringEnumConverter<TierRangeType>))]
    public TierRangeType RangeType { get; init; }

    [JsonPropertyName("min")]
    public float Min { get; init; }

    /// <summary>The last rank, or the share as a fraction.</summary>
    [JsonPropertyName("max")]
    public float Max { get; init; }

    public string Description =>
        RangeType switch
        {
            TierRangeType.Percent => TranslationStore.GetTranslation(
                "leaderboard.percent_tier",
                (int)MathF.Round(Max * 100)
            ),
            TierRangeType.Rank when Min == Max => TranslationStore.GetTranslation("leaderboard.rank_tier", Min),
            TierRangeType.Rank => TranslationStore.GetTranslation("leaderboard.rank_range_tier", Min, Max),
            _ => "",
        };

    public bool Fits(int rank, long totalEntries) =>
        RangeType switch
        {
            TierRangeType.Rank => Min <= rank && rank <= Max,
            TierRangeType.Percent => (long)(Max * totalEntries) >= rank,
            _ => false,
        };
}
