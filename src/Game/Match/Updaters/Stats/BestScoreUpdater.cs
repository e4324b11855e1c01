namespace Brindlex.Match;

/// <summary>Keeps the best score in points and, where scores are shown as soft currency, in that too.</summary>
public sealed class BestScoreUpdater(IGameWagerTransformer transformer)
{
    /// <summary>Converts a best score in points to soft currency, once scores are shown as that.</summary>
    public static void TransformBestScoreFromControlToAlt(IGameWagerTransformer transformer)
    {
        var points = UserStatsHelper.PointsBestScore;
        if (
            transformer.GetForTotalScore(0).Currency == GameWager.WagerCurrency.SoftCurrency
            && UserStatsHelper.SoftCurrencyBestScore < points
        )
            new BestScoreUpdater(transformer).UpdateAndCheckIfBeatBestScore(points);
    }

    public bool UpdateAndCheckIfBeatBestScore(int rawScore)
    {
        var shown = transformer.GetForTotalScore(rawScore);
        var beatPoints = UserStatsHelper.UpdatePointsBestScore(rawScore);
        return shown.Currency == GameWager.WagerCurrency.SoftCurrency
            ? UserStatsHelper.UpdateSoftCurrencyBestScore(shown.Amount)
            : beatPoints;
    }
}
