namespace Brindlex.Match;

/// <summary>Shows points as the soft currency that a win with them would pay.</summary>
public sealed class SoftCurrencyGameWagerTransformer(Func<int> baseScoreGetter, IRewardAmounts rewardAmounts)
    : IGameWagerTransformer
{
    public GameWager GetForAdditionalScore(int additionalScore)
    {
        var score = baseScoreGetter();
        return new(GameWager.WagerCurrency.SoftCurrency, Pay(score + additionalScore) - Pay(score));
    }

    public GameWager GetForTotalScore(int score) => new(GameWager.WagerCurrency.SoftCurrency, Pay(score));

    long Pay(int score) => rewardAmounts.SoftCurrencyQuantity(1, score);
}
