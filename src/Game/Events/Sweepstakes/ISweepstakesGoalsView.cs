/*
 * Separates what the goals screen shows from the controller that decides it. InitializeView comes
 * first, since the implementing modal empties its rows there; the goals or one of the two messages
 * follow.
 */
namespace Brindlex.Events;

public interface ISweepstakesGoalsView
{
    void InitializeView(SweepstakesGoalsViewData viewData, Action onTimerEnd);
    void InitializeGoal(PlayerGoalProViewData goal, Action goAction);
    void InitializeGoalAndAnimate(PlayerGoalProViewData goal, Action goAction);
    void Close();
    void ShowCompletedGoalsMessage();
    void HideCompletedGoalsMessage();
    void ShowGoalsCapMessage();
}

public sealed record SweepstakesGoalsViewData
{
    public required string Title { get; init; }
    public required string Description { get; init; }
    public required Sweepstakes Sweepstakes { get; init; }
    public required int NumberOfEntriesEarned { get; init; }
    public required int MaxNumberOfEntries { get; init; }
    /// <summary>
    /// A function, not a value, so that the clock can ask again while the screen stays open.
    /// </summary>
    public required Func<TimeSpan> GetRemainingTime { get; init; }
    public required Func<bool> ShouldStopTicking { get; init; }
}
