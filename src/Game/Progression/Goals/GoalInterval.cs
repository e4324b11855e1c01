/*
 * Tells daily goals from weekly ones, with Unknown for neither.
 */
namespace Brindlex.Progression;

public enum GoalInterval
{
    Daily,
    Weekly,
    Unknown,
}
