namespace Brindlex.Clubs;

// What the player's matches add to the club's goals. Activity points have a daily cap.
public static partial class ClubManager
{
    public const string LastSeenGoalsDateKey = "LAST_SEEN_GOALS_ON";
    public const string LastSeenGoalsCompletedKey = "LAST_SEEN_GOALS_COMPLETED";

    static readonly LongUserData activityPointsMade = new("activity_points_made", 0);
    static readonly DateTimeUserData activityPointsReset = new("activity_points_cap_reset_date", null);

    public static long ActivityPointCap => SettingStore.GetInt("clubs_max_daily_activity_points");
    public static bool AtActivityPointsCap => ActivityPointsCommitted >= ActivityPointCap;

    /// <summary>The points that the server accepted today. The first read after midnight starts the new day.</summary>
    public static long ActivityPointsCommitted
    {
        get
        {
            if (SystemTime.Now < activityPointsReset.Get())
                return activityPointsMade.Get();
            activityPointsReset.Set(SystemTime.NextMidnight);
            activityPointsMade.Set(0);
            return 0;
        }
    }

    public static void AddGoalProgress(Dictionary<ClubProgressType, long> progresses)
    {
        Held.GoalProgresses = new(progresses);
        var points = Math.Min(
            progresses.GetValueOrDefault(ClubProgressType.ActivityPointsEarned),
            ActivityPointCap - ActivityPointsCommitted
        );
        if (points > 0)
            Held.GoalProgresses[ClubProgressType.ActivityPointsEarned] = points;
        else
            Held.GoalProgresses.Remove(ClubProgressType.ActivityPointsEarned);
        if (Held.GoalProgresses.Count == 0)
            return;

        // With a time-out callback the request is not repeated, which could count the match twice.
        NetworkManager.SendObject(
            "ClubsAddProgress",
            Held.GoalProgresses.ToDictionary(entry => entry.Key.AsReference(), entry => entry.Value),
            onTimeout: ActionExtensions.Empty
        );
    }

    /// <summary>The goals completed since the player last looked at those of this period.</summary>
    public static int GetNumberOfNewlyCompletedGoals()
    {
        if (CurrentClubStatus != ClubJoinStatus.InAClub)
            return 0;
        var goals = ActiveClubDetails!.GoalProgresses;
        var completed = goals.Count(goal => goal.Complete);
        var seenThisPeriod =
            StoredDate.Read(ZPlayerPrefs.GetString(LastSeenGoalsDateKey)) is { } seen
            && seen == goals.LastOrDefault()?.EndTime;
        return seenThisPeriod ? completed - ZPlayerPrefs.GetInt(LastSeenGoalsCompletedKey) : completed;
    }

    static void ClubAddProgressSuccessHandler()
    {
        if (Held.GoalProgresses == null)
            return;
        if (Held.GoalProgresses.TryGetValue(ClubProgressType.ActivityPointsEarned, out var points))
            activityPointsMade.Set(ActivityPointsCommitted + points);
        ActiveClubDetails?.UpdateGoalProgress(Held.GoalProgresses);
        Held.GoalProgresses = null;
    }
}
