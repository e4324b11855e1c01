namespace Brindlex.Data;

/// <summary>The daily goals last dealt, as many as a week can complete. A draw avoids them while it has others.</summary>
static class RecentGoals
{
    const int Days = 7;

    static readonly StringUserData dealt = new("daily_goals_recently_dealt", "");

    static string[] References => dealt.Get().Split(',', StringSplitOptions.RemoveEmptyEntries);

    public static List<Goal> LeftOutOf(List<Goal> goals) => [.. goals.ExceptBy(References, goal => goal.Reference)];

    public static void Record(IEnumerable<Goal> goals)
    {
        var added = goals
            .Filter(goal => goal is { Interval: GoalInterval.Daily, IsMetaGoal: false })
            .Map(goal => goal.Reference);
        var kept = Days * SettingStore.GetInt("goals_v4.daily_goal_cap");
        dealt.Set(string.Join(',', References.Concat(added).TakeLast(kept)));
    }
}
