namespace Brindlex.GameAnalytics;

/// <summary>Alone in the jackpot room, the player's rank is the tier reached.</summary>
public sealed class JackpotLoggingRankGetter(JackpotTiers tiers) : ILoggingRankGetter
{
    public int Get(Logic model) => tiers.GetTierIndexBasedOnScore(model.CurrentPlayer.Winnings);
}
