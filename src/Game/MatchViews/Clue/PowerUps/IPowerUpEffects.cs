namespace Brindlex.MatchViews;

/// <summary>The effects that the clue screen knows. One that only a single power-up has may act on the view itself.</summary>
public interface IPowerUpEffects
{
    QuestionView View { get; }

    void OnBomb(int answerIndex);
    void OnDoubleChance();
    void OnExtraTime();
    void OnNoPenalty();
    void OnQuestionPriceDoubler(GameWager oldAmount, GameWager newAmount);
    void OnCollectibleMultiply(int multiplier);
}
