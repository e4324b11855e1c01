namespace Brindlex.Progression;

/// <summary>The goals of a placement that this player may be given.</summary>
public sealed class GoalSegmenter(GoalPlacement? placement, User user)
{
    public List<GoalPro> AllGoals()
    {
        if (placement == null || SegmentCriteriaChecker.FindSegment([.. placement.Segments], user) is not { } segment)
            return [];
        return
        [
            .. segment
                .Goals.Select(entry => entry.Goal)
                .OfType<GoalPro>()
                .Where(goal => goal.Enabled && goal.LevelRequirement <= user.Level),
        ];
    }
}
