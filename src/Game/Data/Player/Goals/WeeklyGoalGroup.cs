/*
 * Gives the shared goal group logic its weekly values: a span of seven days, its own expiry and
 * amount keys, and the next weekly expiry.
 */
namespace Brindlex.Data;

public sealed class WeeklyGoalGroup : GoalGroup
{
    public override int DurationInDays => 7;
    public override GoalInterval Interval => GoalInterval.Weekly;
    public override string ExpirationUserDataKey => "weekly_goal_expiration";
    public override string GoalAmountSettingsKey => "goals.weekly_amount";

    public override DateTime NextIntervalExpiration(DateTime from) =>
        GoalExpiryCalculator.NextWeeklyIntervalExpiration(from);
}
