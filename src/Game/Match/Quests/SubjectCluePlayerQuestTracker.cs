/*
 * Adds one when a clue's subject matches the collectible's reference, without looking at whether
 * the answer was correct.
 */
namespace Brindlex.Match;

/// <summary>Counts the clues of one subject, however they end.</summary>
public sealed class SubjectCluePlayerQuestTracker(InGameQuest quest, Collectible subject)
    : PlayerQuestTracker(quest, quest.ProgressRequired)
{
    public override string TargetReference => subject.Reference;
    public override InGameQuestUpdateCallbacks UpdateCallbacks =>
        new((_, result, _) => CountIf(result.Question.Subject == subject.Reference));

    /// <summary>
    /// The description takes the subject's name after the number.
    /// </summary>
    protected override object[] DescriptionParameters => [ProgressRequired, subject.Name];
}
