/*
 * Carries a finished season's standing, tier change and rewards as the JSON body of a mailbox
 * message. The rollover check fills it through the long constructor, and the serializer uses the
 * empty one. The tier reward is written both nested and flat, and TierReward reads either form, so
 * messages of both kinds can be shown. The JSON names must stay as they are, or stored messages
 * would lose those values when read.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The content of the message that reports a finished league season.</summary>
public sealed class LeagueMailboxData
{
    /// <summary>The season's end, in seconds since 1970.</summary>
    [JsonPropertyName("season")]
    public long Season { get; init; }

    [JsonPropertyName("final_rank")]
    public int FinalRank { get; init; }

    [JsonPropertyName("final_score")]
    public long FinalScore { get; init; }

    [JsonPropertyName("bucket_id")]
    public int BucketId { get; init; }

    [JsonPropertyName("previous_tier")]
    public int PreviousTier { get; init; }

    [JsonPropertyName("new_tier")]
    public int NewTier { get; init; }

    /// <summary>
    /// Null when the score was too low for a reward, or when the message has only the flat form.
    /// </summary>
    [JsonPropertyName("league_rewards")]
    public LeagueRewards? LeagueRewards { get; init; }

    // The tier reward once more, in the form that older messages have alone.
    [JsonPropertyName("reward_quantity")]
    public int RewardQuantity { get; init; }

    [JsonPropertyName("reward_reference")]
    public string? RewardReference { get; init; }

    /// <summary>
    /// Derived from Season, so it is kept out of the JSON, as are the two rewards below.
    /// </summary>
    [JsonIgnore]
    public DateTime SeasonEndTime => Tollver.DateTimeUtcFromSecondsSinceEpoch(Season);

    [JsonIgnore]
    public Reward? RankReward => LeagueRewards?.RankReward;

    /// <summary>
    /// The flat form wins when it has a reference and a positive quantity; otherwise the nested
    /// reward is used, which may be null.
    /// </summary>
    [JsonIgnore]
    public Reward? TierReward =>
        !string.IsNullOrEmpty(RewardReference) && RewardQuantity > 0
            ? new Reward("", Reward.Model.Item, RewardReference, RewardQuantity)
            : LeagueRewards?.TierReward;

    /// <summary>
    /// Needed for reading: the serializer creates the object here and then sets the properties. The
    /// other constructor could not serve, as its parameter rewards matches no property name.
    /// </summary>
    public LeagueMailboxData() { }

    public LeagueMailboxData(
        long season,
        int finalRank,
        long finalScore,
        int bucketId,
        int previousTier,
        int newTier,
        LeagueRewards? rewards
    )
    {
        Season = season;
        FinalRank = finalRank;
        FinalScore = finalScore;
        BucketId = bucketId;
        PreviousTier = previousTier;
        NewTier = newTier;
        LeagueRewards = rewards;
        // Without a tier reward these become null and 0, which TierReward treats as no flat form.
        RewardReference = rewards?.TierReward?.RewardReference;
        RewardQuantity = rewards?.TierReward?.Quantity ?? 0;
    }
}
