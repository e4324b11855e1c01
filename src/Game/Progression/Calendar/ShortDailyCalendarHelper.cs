/*
 * Works out where the player stands in the calendar from a stored achievement and the time of the
 * last claim. The achievement's progress is the last claimed day and its required progress is the
 * number of days. States are computed on each call and not cached, so callers must ask again after
 * ClaimRewards. Listeners of the mailbox status are told after a claim, after the message is seen,
 * or on request.
 */
namespace Brindlex.Progression;

/// <summary>A new player's first week: one reward a day, in order. Its progress is an achievement's.</summary>
public static class ShortDailyCalendarHelper
{
    public enum RewardStates
    {
        NotReadyForClaim,
        ReadyForClaim,
        Claimed,
    }

    const string Finished = AchievementType.ShortDailyCalendarFinished;
    const string MailboxSeenKey = "short_daily_calendar_mailbox_message_seen";

    static readonly DateTimeUserData lastClaimedAt = new(
        UserDataStore.LAST_SHORT_DAILY_CALENDAR_REWARD_CLAIMED_AT,
        null
    );
    static readonly BroadcastAndForget messageViewStatusChanged = new();

    /// <summary>
    /// Zero if the achievement is unknown, which makes GetRewards return an empty list.
    /// </summary>
    public static int DAY_END => AchievementStore.Get(Finished)?.ProgressRequired ?? 0;
    public static int LastClaimedDay => PlayerAchievementStore.Get(Finished)?.Progress ?? 0;

    /// <summary>Asked before <see cref="OnlyShowCalendarIfUserIsNew"/>, it ends the run for good.</summary>
    public static bool IsShortDailyCalendarRunning
    {
        get
        {
            // This getter writes: with nothing stored, it adds the achievement as completed, so a
            // player who was never enrolled gets false.
            if (!PlayerAchievementStore.IsAchievementStored(Finished))
                PlayerAchievementStore.Add(Finished, completed: true);
            return Feature.Enabled(Feature.ShortDailyCalendarV2) && !PlayerAchievementStore.HasCompleted(Finished);
        }
    }

    public static bool ShouldShowCalendarOnLobbyOpen => IsShortDailyCalendarRunning && HasUnclaimedReward;
    public static bool ShouldShowCalendarOnFirstGameEnd =>
        ShouldShowCalendarOnLobbyOpen && AchievementHelper.EligibleForShortDailyCalendarAfterGameOne();
    public static bool ShouldShowMailboxNotificationBadge =>
        ShouldShowCalendarOnLobbyOpen && ZPlayerPrefs.GetInt(MailboxSeenKey) == 0;

    /// <summary>
    /// Without server time no reward counts as ready. The wait need not be quite over: less than
    /// SafeEndingTime left is enough.
    /// </summary>
    public static bool HasUnclaimedReward =>
        Vesker.HasServerTime
        && !PlayerAchievementStore.HasCompleted(Finished)
        && TimeLeftToNextReward < TimedFeatureHelper.SafeEndingTime;

    public static TimeSpan TimeLeftToNextReward => WhenNextRewardIsReady - SystemTime.Now;

    /// <summary>
    /// The sum is taken before the ??, so a null time gives null and then the present: the reward
    /// is due at once. With 3600 seconds between rewards, a claim at 10:00 makes the next one due
    /// at 11:00.
    /// </summary>
    public static DateTime WhenNextRewardIsReady =>
        Tollver.UnlessFurtherAhead(lastClaimedAt.Get(), BetweenRewards) + BetweenRewards ?? SystemTime.Now;

    static TimeSpan BetweenRewards => SettingStore.GetInt("short_daily_calendar.seconds_between_rewards").Seconds();

    public static void OnlyShowCalendarIfUserIsNew(bool playerJustStarted)
    {
        // A new player gets the achievement open, anyone else without one gets it completed. An
        // older player's stored achievement is left alone.
        if (playerJustStarted || !PlayerAchievementStore.IsAchievementStored(Finished))
            PlayerAchievementStore.Add(Finished, completed: !playerJustStarted);
    }

    public static List<Reward> GetRewards() => [.. Enumerable.Range(1, DAY_END).Select(RewardOf)];

    /// <summary>
    /// With LastClaimedDay at 3, days 1 to 3 are claimed, day 4 is ready if the wait is over, and
    /// day 5 on is not ready.
    /// </summary>
    public static RewardStates CalculateRewardState(int day) =>
        day <= LastClaimedDay ? RewardStates.Claimed
        : day == LastClaimedDay + 1 && HasUnclaimedReward ? RewardStates.ReadyForClaim
        : RewardStates.NotReadyForClaim;

    public static bool IsRewardClaimable(int day) => CalculateRewardState(day) == RewardStates.ReadyForClaim;

    /// <summary>
    /// Rewards are in day order, so the first LastClaimedDay of them are the claimed ones.
    /// </summary>
    public static bool IsRewardClaimed(string itemType) =>
        GetRewards().Take(LastClaimedDay).Any(reward => ItemStore.Get(reward.RewardReference)?.Type == itemType);

    /// <summary>
    /// Does not check that the reward is due; the caller does that first. One more progress turns
    /// the ready day into a claimed one, and the new time starts the wait for the next. Setting the
    /// seen key to 0 lets the badge return for the next reward.
    /// </summary>
    public static void ClaimRewards(Reward reward)
    {
        using var transaction = new Transaction();
        reward.Grant(1, Vesker.User);
        AchievementHelper.AddProgress(Finished, 1);
        ZPlayerPrefs.SetInt(MailboxSeenKey, 0);
        lastClaimedAt.Set(SystemTime.Now);
        messageViewStatusChanged.Broadcast();
        transaction.Commit();
    }

    public static string GetCalendarTranslationString(string suffix, params object[] args) =>
        TranslationStore.GetTranslation($"short_daily_calendar.{suffix}", args);

    public static void MarkMailboxMessageSeen()
    {
        ZPlayerPrefs.SetInt(MailboxSeenKey, 1);
        messageViewStatusChanged.Broadcast();
    }

    public static void UpdateMailboxButtonBadgeCount() => messageViewStatusChanged.Broadcast();

    /// <returns>The action that ends the listening.</returns>
    public static Action AddMessageViewStatusChangedListener(Action listener) =>
        messageViewStatusChanged.AddPermanentListener(listener);

    /// <summary>
    /// Each day up to DAY_END needs a reward in the store; one gap makes GetRewards throw.
    /// </summary>
    static Reward RewardOf(int day) =>
        RewardStore.Get($"short_daily_calendar_reward_day_{day}")
        ?? throw new InvalidValueException($"The calendar has no reward for day {day}.");
}
