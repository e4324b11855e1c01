/*
 * Adds one per right answer and goes back to zero when the result breaks the streak, until the
 * target is reached.
 */
namespace Brindlex.Match;

/// <summary>Counts right answers in a row.</summary>
public sealed class CorrectClueStreakPlayerQuestTracker(InGameQuest quest)
    : PlayerQuestTracker(quest, quest.ProgressRequired)
{
    public override InGameQuestUpdateCallbacks UpdateCallbacks =>
        new(
            (_, result, _) =>
            {
                // A wrong result that does not break the streak leaves it unchanged.
                if (result.ShouldClueStreakBreak)
                    SetProgress(0);
                else
                    CountIf(result.Correct);
            }
        );
}
