/*
 * Gives EndGameRewards the model's own PlayerRank, without any conversion.
 */
namespace Brindlex.GameAnalytics;

public sealed class NormalLoggingRankGetter : ILoggingRankGetter
{
    public int Get(Logic model) => model.PlayerRank;
}
