/*
 * Passes each clue's subject and correctness to SubjectStatsHelper. Time-outs and passes take the
 * same path as answers, so a clue counts as met even when the player gave no answer.
 */
namespace Brindlex.Match;

/// <summary>Counts the clues met and the right answers of every subject.</summary>
public sealed class SubjectStatsUpdater : DefaultModelSubscriber
{
    public override void AnswerComplete(Logic model, AnswerQuestionResult result) => Count(result);

    public override void AnswerTimeout(Logic model, AnswerQuestionResult result) => Count(result);

    public override void AnswerPass(Logic model, AnswerQuestionResult result) => Count(result);

    static void Count(AnswerQuestionResult result) =>
        SubjectStatsHelper.UpdateSubjectAnsweredStats(result.Question.Subject, result.Correct);
}
