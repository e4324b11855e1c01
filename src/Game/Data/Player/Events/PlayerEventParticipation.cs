/*
 * Holds what the player has earned, seen and claimed in one event, as a row that is stored and
 * sent as JSON. The update methods go through Change, which alters the record and then writes it
 * with PlayerEventParticipationStore; setting a property directly changes memory only. Points
 * earned, points seen and the last claimed threshold are separate counters, and the questions
 * about rewards and unseen points compare them.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The player's standing in one timed event.</summary>
[SQLiteTableName("player_event_participations")]
public sealed class PlayerEventParticipation : RemoteData
{
    [SQLiteColumnName("event_reference"), JsonPropertyName("event_reference")]
    public string EventReference { get; set; } = "";

    [SQLiteColumnName("points_earned"), JsonPropertyName("points_earned")]
    public int PointsEarned { get; set; }

    [SQLiteColumnName("last_points_seen"), JsonPropertyName("last_points_seen")]
    public int LastPointsSeen { get; set; }

    /// <summary>The point threshold of that tier, not its index.</summary>
    [SQLiteColumnName("last_tier_claimed"), JsonPropertyName("last_tier_claimed")]
    public int LastTierClaimed { get; set; }

    [SQLiteColumnName("remaining_categories"), JsonPropertyName("remaining_categories")]
    public int RemainingCategories { get; set; }

    [SQLiteColumnName("last_category_claim_time"), JsonPropertyName("last_category_claim_time")]
    public string LastCategoryClaimTimeString { get; set; } = "";

    [SQLiteColumnName("premium_unlocked"), JsonPropertyName("premium_unlocked")]
    public bool PremiumUnlocked { get; set; }

    [SQLiteColumnName("user_level_at_event_start"), JsonPropertyName("user_level_at_event_start")]
    public int UserLevelAtEventStart { get; set; }

    [SQLiteColumnName("highest_complete_collectible_tier"), JsonPropertyName("highest_complete_collectible_tier")]
    public int HighestCompleteCollectibleTier { get; set; }

    /// <summary>
    /// A typed view of LastCategoryClaimTimeString, which is the value that gets serialized. Text
    /// that is no date, such as the initial "", reads as DateTime.MinValue.
    /// </summary>
    [JsonIgnore]
    public DateTime LastCategoryClaimTime
    {
        get =>
            Tollver.IsDateParseable(LastCategoryClaimTimeString)
                ? Tollver.DateFromString(LastCategoryClaimTimeString)
                : DateTime.MinValue;
        // DateTime.MinValue has no kind, and would be shifted by the device's time zone.
        set =>
            LastCategoryClaimTimeString = Tollver.StringFromDate(
                value == DateTime.MinValue ? value.SetKind(DateTimeKind.Utc) : value
            );
    }

    /// <summary>Among the rewards that are not premium, the next one to claim; 0 again when all are claimed.</summary>
    [JsonIgnore]
    public int LastTierIndexClaimed =>
        EventStore.Get(EventReference) is { } timed
            ? Math.Max(
                0,
                timed
                    .GetRewards()
                    .Filter(reward => !reward.IsPremium)
                    .FindIndex(reward => reward.PointThreshold > LastTierClaimed)
            )
            : 0;

    /// <summary>
    /// Leaves the defaults in place and, unlike the other constructor, takes no snapshot of the
    /// player's level.
    /// </summary>
    public PlayerEventParticipation() { }

    public PlayerEventParticipation(
        string eventReference,
        int pointsEarned,
        int lastPointsSeen,
        int lastTierClaimed,
        DateTime lastCategoryClaimTime,
        int remainingCategories,
        bool premiumUnlocked
    )
    {
        EventReference = eventReference;
        PointsEarned = pointsEarned;
        LastPointsSeen = lastPointsSeen;
        LastTierClaimed = lastTierClaimed;
        // Goes through the property, so the date ends up in the stored string.
        LastCategoryClaimTime = lastCategoryClaimTime;
        RemainingCategories = remainingCategories;
        PremiumUnlocked = premiumUnlocked;
        // The level and the collectible tier are read at this moment, not passed in, so they
        // reflect when the record was made. Nothing is saved yet; that is up to the store's Add.
        UserLevelAtEventStart = UserDataStore.Level;
        HighestCompleteCollectibleTier = PlayerCollectibleStore.HighestCompleteTier;
    }

    public void UpdateCategoryClaimTime(DateTime claimTime) => Change(() => LastCategoryClaimTime = claimTime);

    /// <param name="clampValues">Keeps the count between 0 and the categories that the event's pack still has.</param>
    public void UpdateRemainingCategories(int newCategoryCount, bool clampValues)
    {
        if (clampValues)
        {
            // With 5 categories left, 7 becomes 5 and -1 becomes 0. An event without a stage or
            // pack has an upper bound of 0, so the count becomes 0.
            var pack = EventStore.Get(EventReference)?.Stage?.PackReference;
            newCategoryCount = newCategoryCount.Clamp(
                0,
                pack == null ? 0 : CategoryAndQuestionStore.UseableCategoriesLeft(pack)
            );
        }
        Change(() => RemainingCategories = newCategoryCount);
    }

    /// <summary>
    /// Only the three point counters go back to 0; premium, the categories and the values noted at
    /// the start stay.
    /// </summary>
    public void ResetEventProgress() => Change(() => PointsEarned = LastTierClaimed = LastPointsSeen = 0);

    public void AddPointsEarned(int points) => Change(() => PointsEarned += points);

    /// <summary>
    /// Takes a point threshold, not an index. With non-premium thresholds 10, 20 and 30, passing 20
    /// makes LastTierIndexClaimed 2; passing 30 leaves nothing higher, FindIndex gives -1 and
    /// Math.Max turns that into 0.
    /// </summary>
    public void SetLastTierClaimed(int tier) => Change(() => LastTierClaimed = tier);

    public void SetLastPointsSeen(int points) => Change(() => LastPointsSeen = points);

    public void AddPointsSeen(int points) => Change(() => LastPointsSeen += points);

    public void UnlockPremium() => Change(() => PremiumUnlocked = true);

    public void LockPremium() => Change(() => PremiumUnlocked = false);

    public bool LockedReward(EventReward reward) => reward.IsPremium && !PremiumUnlocked;

    /// <summary>
    /// A locked premium reward is unclaimed even when LastTierClaimed has reached its threshold.
    /// </summary>
    public bool ClaimedReward(EventReward reward) => !LockedReward(reward) && MetPointThreshold(reward);

    /// <summary>
    /// Compares what was claimed, while EnoughPointsForReward compares what was earned. With 120
    /// points earned and 50 claimed, a reward at 100 has enough points but has not met this
    /// threshold.
    /// </summary>
    public bool MetPointThreshold(EventReward reward) => LastTierClaimed >= reward.PointThreshold;

    public bool EnoughPointsForReward(EventReward reward) => PointsEarned >= reward.PointThreshold;

    public bool HasUnseenPoints() => UnseenPoints() > 0;

    /// <summary>
    /// Negative if more points were marked as seen than earned; HasUnseenPoints is then false.
    /// </summary>
    public int UnseenPoints() => PointsEarned - LastPointsSeen;

    /// <summary>
    /// The change must run before the write, which stores the record as it is by then. New update
    /// methods should go through here, or their change is not saved.
    /// </summary>
    void Change(Action change)
    {
        change();
        PlayerEventParticipationStore.Write(this);
    }
}
