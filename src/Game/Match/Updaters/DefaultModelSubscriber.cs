/*
 * Gives the match callbacks empty bodies, so that a derived updater overrides just the moments it
 * needs. A class deriving directly from this one may leave out the base call; one that extends an
 * updater with a body of its own may not.
 */
namespace Brindlex.Match;

/// <summary>A subscriber that ignores everything; updaters override what they need.</summary>
public class DefaultModelSubscriber : IModelSubscriber
{
    public virtual void UsePowerUp(Logic model, PowerUpType usedPowerUp) { }

    public virtual void ChooseClue(Logic model, Category selectedCategory) { }

    public virtual void AnswerComplete(Logic model, AnswerQuestionResult result) { }

    public virtual void AnswerCompleteBeforeResetForNextClue(Logic model, AnswerQuestionResult result) { }

    public virtual void AnswerTimeout(Logic model, AnswerQuestionResult result) { }

    public virtual void AnswerPass(Logic model, AnswerQuestionResult result) { }

    public virtual void TransitionToNextRound(Logic model) { }

    public virtual void EndClueWager(Logic model) { }

    public virtual void EndGame(Logic model) { }
}
