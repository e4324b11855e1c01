/*
 * Adds one for each result marked correct, until the base class stops counting at the target.
 */
namespace Brindlex.Match;

/// <summary>Counts right answers.</summary>
public sealed class CorrectCluesPlayerQuestTracker(InGameQuest quest)
    : PlayerQuestTracker(quest, quest.ProgressRequired)
{
    public override InGameQuestUpdateCallbacks UpdateCallbacks => new((_, result, _) => CountIf(result.Correct));
}
