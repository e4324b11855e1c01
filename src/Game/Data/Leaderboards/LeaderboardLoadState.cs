namespace Brindlex.Data;

/// <summary>Keeps the loads of one board apart: never two at once, and a pause after each that succeeded.</summary>
public sealed class LeaderboardLoadState
{
    public bool Updating { get; set; }
    public DateTime LastUpdateTime { get; private set; } = DateTime.MinValue;

    public static int MinimumSecondsBetweenRefreshes =>
        SettingStore.GetInt("minimum_seconds_between_leaderboard_refreshes");

    public bool EnoughTimeSinceLastUpdate =>
        Tollver.TimeSince(LastUpdateTime).TotalSeconds >= MinimumSecondsBetweenRefreshes;
    public bool RecentlyLoaded => !EnoughTimeSinceLastUpdate;
    public bool ReadyToUpdate => !Updating && EnoughTimeSinceLastUpdate;

    public void ResetLastUpdateTime() => LastUpdateTime = DateTime.MinValue;

    public void SetAsFailed() => Updating = false;

    public void SetAsUpdatedNow()
    {
        Updating = false;
        LastUpdateTime = SystemTime.Now;
    }
}
