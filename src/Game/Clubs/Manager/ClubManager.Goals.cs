/*
 * Sends match progress to the server, trimmed to the daily activity point cap, and applies it to
 * the club when the success reply comes. AddGoalProgress leaves the progress in
 * Held.GoalProgresses and queues the logs; ClubAddProgressSuccessHandler takes it from there,
 * counts the points, logs and updates the club.
 */
namespace Brindlex.Clubs;

// What the player's matches add to the club's goals. Activity points have a daily cap.
public static partial class ClubManager
{
    public const string LastSeenGoalsDateKey = PlayerClub.SeenGoalsEndKey;
    public const string LastSeenGoalsCompletedKey = PlayerClub.SeenGoalsCompletedKey;

    static readonly LongUserData activityPointsMade = new("activity_points_made", 0);
    static readonly DateTimeUserData activityPointsReset = new("activity_points_cap_reset_date", null);

    public static long ActivityPointCap => SettingStore.GetInt("clubs_max_daily_activity_points");
    public static bool AtActivityPointsCap => ActivityPointsCommitted >= ActivityPointCap;

    /// <summary>The points that the server accepted today. The first read after midnight starts the new day.</summary>
    public static long ActivityPointsCommitted
    {
        get
        {
            // A null limit makes this comparison false, so a day without a usable reset date
            // starts afresh.
            if (SystemTime.Now < Tollver.UnlessFurtherAhead(activityPointsReset.Get(), 1.Days()))
                return activityPointsMade.Get();
            activityPointsReset.Set(SystemTime.NextMidnight);
            activityPointsMade.Set(0);
            return 0;
        }
    }

    public static void AddGoalProgress(Dictionary<ClubProgressType, long> progresses)
    {
        var sent = new Dictionary<ClubProgressType, long>(progresses);
        // The slot shares this dictionary with the request, so the trimming below also holds for
        // what the success handler counts.
        Held.GoalProgresses = sent;
        var room = ActivityPointCap - ActivityPointsCommitted;
        // With a cap of 500 and 450 committed, 80 earned points are cut to 50. At 520 committed
        // the room is negative, points is 0 and the entry is dropped.
        var points = Math.Max(0, Math.Min(sent.GetValueOrDefault(ClubProgressType.ActivityPointsEarned), room));
        if (points > 0)
            sent[ClubProgressType.ActivityPointsEarned] = points;
        else
            sent.Remove(ClubProgressType.ActivityPointsEarned);
        if (sent.Count == 0)
            return;

        if (ActiveClubDetails is { } club)
        {
            Logger.QueueGoalProgress(club.Level, club.Xp, club.GoalProgresses, sent);
            Logger.QueueBonusGameUnlockContribution(club.Level, club.BonusGameProgresses, points);
        }
        ClubStore.AddGoalProgress(sent);
    }

    /// <summary>The goals completed since the player last looked at those of this period.</summary>
    public static int GetNumberOfNewlyCompletedGoals() => PlayerClub.GetNumberOfNewlyCompletedGoals();

    /// <summary>-1 without a club.</summary>
    public static int GetNumberOfPlayableGames() =>
        ActiveClubDetails?.BonusGameProgresses.Count(game => game.Unlocked && !game.Complete) ?? -1;

    static void ClubAddProgressSuccessHandler()
    {
        if (Held.GoalProgresses is not { } progresses)
            return;
        Held.GoalProgresses = null;
        // Points count towards the cap even if the club is gone by now.
        if (progresses.TryGetValue(ClubProgressType.ActivityPointsEarned, out var points))
            activityPointsMade.Set(ActivityPointsCommitted + points);
        if (ActiveClubDetails is not { } club)
            return;
        // Both logs judge completion on the old state, so they come before UpdateGoalProgress.
        Logger.GoalProgress();
        Logger.BonusGameUnlockContribution();
        club.UpdateGoalProgress(progresses);
    }
}
