namespace Brindlex.Match;

/// <summary>Turns points into what is shown for them.</summary>
public interface IGameWagerTransformer
{
    GameWager GetForAdditionalScore(int additionalScore);
    GameWager GetForTotalScore(int score);
}
