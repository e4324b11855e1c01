namespace Brindlex.Match;

/// <summary>What the updaters that report winnings have in common.</summary>
public abstract class WinningsLeaderboardUpdater(Rewards? rewards, User user) : DefaultModelSubscriber
{
    /// <summary>Only these reports carry the player's friends, so that the server can tell rank changes among them.</summary>
    static readonly HashSet<string> LeaderboardTypesToGetFacebookRankChangesFor = ["all_time"];

    protected long SoftCurrencyWon => rewards?.TotalSoftCurrencyGranted ?? 0;

    /// <summary>The daily board, unless leagues have taken its place, and the all-time board.</summary>
    protected List<LeaderboardAdjustScoreParams?> WinningsReports() =>
        [
            Feature.Disabled(Feature.League)
                ? LeaderboardHelper.GetGlobalRewardingParams(user.Level, SoftCurrencyWon)
                : null,
            new AllTimeLeaderboardAdjustScoreParams(SoftCurrencyWon),
        ];

    protected void ReportToPlatform() => NativeLeaderboardManager.ReportScore(SoftCurrencyWon, _ => { });

    protected static void Send(List<LeaderboardAdjustScoreParams?> reports) =>
        LeaderboardStore.AdjustScores(
            reports,
            friendIds =>
            {
                foreach (var report in reports)
                    if (report != null && LeaderboardTypesToGetFacebookRankChangesFor.Contains(report.LeaderboardType))
                        report.FacebookIds = [.. friendIds];
            }
        );
}
