/*
 * Gives access to these goals by reference, as GoalSegmentGoal uses it.
 */
namespace Brindlex.RefData;

public abstract class GoalProStore : ReferenceStore<GoalPro>;
