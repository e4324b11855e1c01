/*
 * Helpers that turn a goal or its interval into hours and into the text used in logs.
 */
using System.Globalization;

namespace Brindlex.Data;

public static class GoalExtensions
{
    public const string LoggedDateFormat = "yyyy-MM-dd HH:mm:ss";

    public static int Hours(this GoalInterval interval) =>
        interval switch
        {
            GoalInterval.Daily => 24,
            GoalInterval.Weekly => 168,
            _ => 0,
        };

    /// <summary>
    /// With an unknown interval the duration stands in: reference "a" with duration 48 gives
    /// "a_48-hours".
    /// </summary>
    public static string LoggingReference(this Goal goal) =>
        $"{goal.Reference}_{(goal.Interval == GoalInterval.Unknown ? $"{goal.Duration}-hours" : goal.Interval.ToString().Underscore())}";

    /// <summary>
    /// Without a group for the interval, the earliest date is written, "0001-01-01 00:00:00".
    /// </summary>
    public static string StartDateString(this Goal goal) =>
        (PlayerGoalStore.GroupWithInterval(goal.Interval)?.StartTime ?? DateTime.MinValue).ToString(
            LoggedDateFormat,
            CultureInfo.InvariantCulture
        );
}
