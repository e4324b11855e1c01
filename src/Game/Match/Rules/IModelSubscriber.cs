namespace Brindlex.Match;

/// <summary>Hears what happens in a match, inside the call that makes it happen.</summary>
public interface IModelSubscriber
{
    void UsePowerUp(Logic model, PowerUpType usedPowerUp);
    void ChooseClue(Logic model, Category selectedCategory);

    /// <summary>After every answer, also a first wrong one under double chance.</summary>
    void AnswerComplete(Logic model, AnswerQuestionResult result);

    /// <summary>After a right answer only, before it is recorded and before <see cref="AnswerComplete"/>.</summary>
    void AnswerCompleteBeforeResetForNextClue(Logic model, AnswerQuestionResult result);

    void AnswerTimeout(Logic model, AnswerQuestionResult result);
    void AnswerPass(Logic model, AnswerQuestionResult result);
    void TransitionToNextRound(Logic model);
    void EndClueWager(Logic model);

    /// <summary>Comes once, even when an earlier subscriber failed in it.</summary>
    void EndGame(Logic model);
}
