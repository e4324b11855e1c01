/*
 * Adds one for each result marked as a daily double, whatever the answer was.
 */
namespace Brindlex.Match;

/// <summary>Counts daily doubles, right or wrong.</summary>
public sealed class DailyDoublePlayerQuestTracker(InGameQuest quest) : PlayerQuestTracker(quest, quest.ProgressRequired)
{
    public override InGameQuestUpdateCallbacks UpdateCallbacks => new((_, result, _) => CountIf(result.WasDailyDouble));
}
