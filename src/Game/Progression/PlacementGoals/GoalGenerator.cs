/*
 * Draws up to the wanted number of goals from those the segmenter allows and turns each into the
 * data for a player's row.
 */
namespace Brindlex.Progression;

/// <summary>
/// Carries the requirement along, so that the player's row has its own.
/// </summary>
public readonly record struct PlayerGoalData(string Reference, string PlacementReference, int ProgressRequirement);

public sealed class GoalGenerator(string placementReference, GoalSegmenter segmenter)
{
    public List<PlayerGoalData> GenerateNew(int numGoals) =>
        [.. segmenter.AllGoals().Pick(numGoals).Select(GeneratePlayerGoalData)];

    public PlayerGoalData GeneratePlayerGoalData(GoalPro goal) =>
        new(goal.Reference, placementReference, goal.ProgressRequirement);
}
