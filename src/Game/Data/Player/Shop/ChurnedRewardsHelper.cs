namespace Brindlex.Data;

/// <summary>A player who comes back after a long time away finds a reward in the mail, a few times in a lifetime.</summary>
public static class ChurnedRewardsHelper
{
    public const string LastPlayedTimeKey = "last_online_played_time";
    public const string MinChurnTimeKey = "number_of_minutes_until_churn_reward";

    static readonly IntUserData packagesReceived = new("churn_packages_received", 0);

    /// <summary>Written when the game is paused, and with each package.</summary>
    public static string LastPlayedOnlineTime
    {
        get => UserDataStore.GetString(LastPlayedTimeKey, Tollver.StringFromDate(SystemTime.Now));
        set => UserDataStore.Set(LastPlayedTimeKey, value);
    }

    public static int MinChurnTime => SettingStore.GetInt(MinChurnTimeKey);

    public static bool EligibleForChurnReward() =>
        Feature.Enabled(Feature.ChurnedReward)
        && Vesker.HasServerTime
        && UserDataStore.Level <= SettingStore.GetInt("churned_package_level_max")
        && UserDataStore.Level >= SettingStore.GetInt("churned_package_level_min")
        && packagesReceived.Get() < SettingStore.GetInt("lifetime_churn_package");

    public static bool ChurnRewardTimePassed() =>
        Tollver.TimeSince(StoredDate.Read(LastPlayedOnlineTime) ?? SystemTime.Now) >= MinChurnTime.Minutes();

    /// <summary>The absence ends with its package: a desktop game may see many lobbies before it is next paused.</summary>
    public static void ChurnRewardsCheck()
    {
        if (
            !EligibleForChurnReward()
            || !ChurnRewardTimePassed()
            || RewardStore.Get("churned_reward") is not { } reward
        )
            return;
        using var transaction = new Transaction();
        packagesReceived.Set(packagesReceived.Get() + 1);
        LastPlayedOnlineTime = Tollver.StringFromDate(SystemTime.Now);
        ChurnRewardMailGenerator.GenerateMailBoxMessageForChurnReward(reward);
        transaction.Commit();
    }
}
