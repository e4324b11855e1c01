/*
 * Works out the badge numbers by adding goals that are ready to claim to goals not yet looked at,
 * and caps each sum at the size of its set. For daily and weekly goals the unseen number is itself
 * stored in ZPlayerPrefs and set to 0 by ResetNewGoalCount. For club goals only the end time and
 * club id last seen are stored, and ClubGoalsAreNew compares them with the current details.
 * UpdateNewClubGoalCount stores them anew and then raises OnClubGoalsTabClick.
 */
namespace Brindlex.Data;

/// <summary>The numbers on the goals button and its tabs. What was looked at is remembered on the device only.</summary>
public static class GoalsModalNotification
{
    const string NewDailyKey = "new_daily_goals_count";
    const string NewWeeklyKey = "new_weekly_goals_count";

    /// <summary>
    /// Raised after the seen marker has been updated, and not at all without club details.
    /// </summary>
    public static event Action? OnClubGoalsTabClick;

    public static int NewDailyGoalsCount
    {
        get => ZPlayerPrefs.GetInt(NewDailyKey);
        set => ZPlayerPrefs.SetInt(NewDailyKey, value);
    }

    public static int NewWeeklyGoalsCount
    {
        get => ZPlayerPrefs.GetInt(NewWeeklyKey);
        set => ZPlayerPrefs.SetInt(NewWeeklyKey, value);
    }

    public static int GetCompletedDailyGoalsCount => PlayerGoalStore.DailyGoals.ClaimableGoalCount;
    public static int GetCompletedWeeklyGoalsCount => PlayerGoalStore.WeeklyGoals.ClaimableGoalCount;
    /// <summary>
    /// Outside a club the number is 0, and a negative result is raised to 0.
    /// </summary>
    public static int GetCompletedClubGoalsCount =>
        PlayerClub.Status == ClubJoinStatus.InAClub ? Math.Max(0, PlayerClub.GetNumberOfNewlyCompletedGoals()) : 0;

    /// <summary>
    /// A goal can be both new and completed and would count twice, hence the cap: 2 completed and 3
    /// new in a set of 3 show 3.
    /// </summary>
    public static int GetTotalDailyGoalsCount =>
        Math.Min(GetCompletedDailyGoalsCount + NewDailyGoalsCount, PlayerGoalStore.DailyGoals.Goals.Count);

    public static int GetTotalWeeklyGoalsCount =>
        Math.Min(GetCompletedWeeklyGoalsCount + NewWeeklyGoalsCount, PlayerGoalStore.WeeklyGoals.Goals.Count);

    public static int GetTotalGoalsCount =>
        GetTotalDailyGoalsCount
        + GetTotalWeeklyGoalsCount
        + GetTotalClubGoalsCount()
        + (Feature.Enabled(Feature.TieredAchievements) ? GetClaimableTieredAchievementsCount() : 0);

    public static int GetClaimableTieredAchievementsCount() =>
        TieredAchievementStore.AllByState(TieredAchievementHelper.StateType.Claimable).Count;

    /// <summary>
    /// Falls back to the player's own club when no details are passed, and gives 0 when there are
    /// none either.
    /// </summary>
    public static int GetTotalClubGoalsCount(ClubDetails? defaultClubDetails = null) =>
        (defaultClubDetails ?? PlayerClub.Details) is { } club
            ? Math.Min(GetCompletedClubGoalsCount + GetNewClubGoalsCount(club), club.GoalProgresses.Count)
            : 0;

    /// <summary>
    /// All or nothing: a set of 4 goals counts as 4 new ones until it is marked as seen, then as 0.
    /// </summary>
    public static int GetNewClubGoalsCount(ClubDetails? clubDetails) =>
        clubDetails != null && ClubGoalsAreNew(clubDetails) ? clubDetails.GoalProgresses.Count : 0;

    /// <summary>
    /// Intervals other than daily and weekly change nothing.
    /// </summary>
    public static void ResetNewGoalCount(GoalInterval goalInterval)
    {
        if (goalInterval == GoalInterval.Daily)
            NewDailyGoalsCount = 0;
        if (goalInterval == GoalInterval.Weekly)
            NewWeeklyGoalsCount = 0;
    }

    public static void UpdateNewClubGoalCount()
    {
        if (PlayerClub.Details == null)
            return;
        // Stored before the event, so that a handler which reads the counts already finds the
        // goals seen.
        UpdatePlayerPrefsClubGoalsEndTime();
        OnClubGoalsTabClick?.Invoke();
    }

    /// <summary>
    /// The club id is compared as well, because another club's goals may end at the same time.
    /// </summary>
    public static bool ClubGoalsAreNew(ClubDetails clubDetails) =>
        ZPlayerPrefs.GetString(PlayerClub.GoalsEndTimeKey) != EndOfGoals(clubDetails)
        || ZPlayerPrefs.GetInt(PlayerClub.GoalsClubKey) != clubDetails.Id;

    public static void UpdatePlayerPrefsClubGoalsEndTime()
    {
        // A club without goals has no end time, so the earlier marker stays.
        if (PlayerClub.Details is not { } club || EndOfGoals(club) is not { } end)
            return;
        ZPlayerPrefs.SetString(PlayerClub.GoalsEndTimeKey, end);
        ZPlayerPrefs.SetInt(PlayerClub.GoalsClubKey, club.Id);
    }

    /// <summary>
    /// The first goal's end time stands for the whole set.
    /// </summary>
    static string? EndOfGoals(ClubDetails club) =>
        club.GoalProgresses.FirstOrDefault() is { } goal ? Tollver.StringFromDate(goal.EndTime) : null;
}
