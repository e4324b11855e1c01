/*
 * Links a segment to a goal by reference, resolved at each read.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

public sealed class GoalSegmentGoal
{
    [JsonPropertyName("goal")]
    public string GoalReference { get; init; } = "";

    public GoalPro? Goal => GoalProStore.Get(GoalReference);
}
