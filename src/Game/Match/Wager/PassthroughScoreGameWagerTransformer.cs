/*
 * Shows points unchanged as a score, so unlike the soft currency version it needs no base score.
 */
namespace Brindlex.Match;

public sealed class PassthroughScoreGameWagerTransformer : IGameWagerTransformer
{
    public GameWager GetForAdditionalScore(int additionalScore) => new(GameWager.WagerCurrency.Score, additionalScore);

    public GameWager GetForTotalScore(int score) => new(GameWager.WagerCurrency.Score, score);
}
