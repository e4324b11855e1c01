/*
 * Sends the life of a goal to analytics as receive, progress, complete and end events. The fields
 * that placement goals lack are filled with the constants below, and dates go through one
 * formatter.
 */
using System.Globalization;

namespace Brindlex.Progression;

/// <summary>The analytics of placement goals, which have no difficulty, no stage and no count of matches.</summary>
public static class GoalLogger
{
    const int Difficulty = (int)Goal.DifficultyLevel.None;
    const int GamesPlayed = 0;
    const string Stage = "";

    /// <summary>
    /// One event for each goal; an empty list sends nothing.
    /// </summary>
    public static void OnStart(DateTime startDate, List<PlayerGoalProViewData> goals)
    {
        foreach (var goal in goals)
            BrindlexLogger.GoalReceive(goal.Reference, Format(startDate), goal.ProgressRequirement, Difficulty, Stage);
    }

    public static void OnProgress(DateTime startDate, PlayerGoalProViewData goal, int amountProgressed) =>
        BrindlexLogger.GoalProgress(
            goal.Reference,
            Format(startDate),
            goal.ProgressRequirement,
            amountProgressed,
            Difficulty,
            Stage
        );

    public static void OnComplete(DateTime startDate, PlayerGoalProViewData goal) =>
        BrindlexLogger.GoalComplete(
            goal.Reference,
            Format(startDate),
            goal.ProgressRequirement,
            Difficulty,
            GamesPlayed,
            Stage
        );

    /// <summary>
    /// Also sends the progress reached, so the views must be read before their rows are recycled.
    /// </summary>
    public static void OnEnd(DateTime startDate, List<PlayerGoalProViewData> goals)
    {
        foreach (var goal in goals)
            BrindlexLogger.GoalEnd(
                goal.Reference,
                Format(startDate),
                goal.ProgressRequirement,
                Difficulty,
                goal.CurrentProgress,
                Stage
            );
    }

    /// <summary>
    /// The invariant culture keeps the text the same on devices with different languages, whose
    /// calendars and separators could otherwise change it.
    /// </summary>
    static string Format(DateTime date) => date.ToString(GoalExtensions.LoggedDateFormat, CultureInfo.InvariantCulture);
}
