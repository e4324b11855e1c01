namespace Brindlex.Match;

/// <summary>Adds the right answers of a match to the stage's clue achievement.</summary>
public sealed class StageCluesCorrectUpdater(string stageReference) : DefaultModelSubscriber
{
    int correctlyAnsweredClues;

    public override void AnswerComplete(Logic model, AnswerQuestionResult result)
    {
        if (result.Correct)
            correctlyAnsweredClues++;
    }

    public override void EndGame(Logic model) =>
        AchievementHelper.AddProgress(AchievementActions.GetClueActionForStage(stageReference), correctlyAnsweredClues);
}
