/*
 * Signals a failed goal search with a message, either ready-made or composed from the search's
 * figures.
 */
namespace Brindlex;

/// <summary>A computer opponent found no moves towards its goal.</summary>
public sealed class GoalAIException(string message) : Exception(message)
{
    /// <summary>
    /// The figures live on only in the message text; no property keeps them.
    /// </summary>
    public GoalAIException(
        int minimumGoal,
        int maximumGoal,
        int firstRoundSubgoal,
        int secondRoundSubgoal,
        int overallGoal
    )
        : this(
            $"Could not generate a valid goal for the AI in range: {minimumGoal}, {maximumGoal}.\n"
                + $"Ended up with subgoals of {firstRoundSubgoal} and {secondRoundSubgoal}, and an overall goal of {overallGoal}"
        ) { }
}
