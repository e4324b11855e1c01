/*
 * Ties a list of goals to the criteria of a player segment.
 */
namespace Brindlex.RefData;

public sealed class GoalSegment : ISegment
{
    public SegmentCriteria[] SegmentCriteria { get; init; } = [];
    public GoalSegmentGoal[] Goals { get; init; } = [];
    public int Priority { get; init; }
    public bool Enabled { get; init; }

    /// <summary>
    /// This and the two methods below expose the loaded values through ISegment.
    /// </summary>
    public int GetPriority() => Priority;

    public bool IsEnabled() => Enabled;

    public SegmentCriteria[] AllCriteria() => SegmentCriteria;
}
