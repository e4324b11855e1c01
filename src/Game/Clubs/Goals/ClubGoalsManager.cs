namespace Brindlex.Clubs;

/// <summary>Remembers on this device how far the club's goals had come when the player last looked.</summary>
public static class ClubGoalsManager
{
    sealed class State
    {
        public DateTime EndTime { get; set; }
    }

    /// <summary>Of the club's current goals, as last refreshed.</summary>
    public static DateTime EndTime => Held.EndTime;

    static State Held => Lifetime.Player.Of<State>();

    public static void RefreshSeenClubGoals()
    {
        if (PlayerClub.Details?.GoalProgresses is not [.., var last] goals)
            return;
        Held.EndTime = last.EndTime;
        ZPlayerPrefs.SetString(ClubManager.LastSeenGoalsDateKey, Tollver.StringFromDate(last.EndTime));
        ZPlayerPrefs.SetInt(ClubManager.LastSeenGoalsCompletedKey, goals.Count(goal => goal.Complete));
    }
}
