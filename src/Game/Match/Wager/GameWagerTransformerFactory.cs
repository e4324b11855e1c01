/*
 * Decides whether points are shown as soft currency or as a plain score. Soft currency needs
 * reward amounts that grow continuously with points and the ZDInsteadOfPoints feature.
 */
namespace Brindlex.Match;

public static class GameWagerTransformerFactory
{
    public static IGameWagerTransformer GetForGame(Func<int> scoreGetter, IRewardAmounts? amounts) =>
        amounts != null
        && amounts.ContinuousSoftCurrencyIncreaseWithPoints
        && Feature.Enabled(Feature.ZDInsteadOfPoints)
            ? new SoftCurrencyGameWagerTransformer(scoreGetter, amounts)
            : new PassthroughScoreGameWagerTransformer();

    /// <summary>
    /// No match is running in the lobby, so the base score is 0 and the amounts come from the last
    /// stage unlocked at this level.
    /// </summary>
    public static IGameWagerTransformer GetForLobby(int userLevel) =>
        GetForGame(() => 0, new JourneyRewardAmounts(StageStore.LastUnlockedStage(userLevel), null));

    public static IGameWagerTransformer GetForMegaBrindlex() => new PassthroughScoreGameWagerTransformer();
}
