namespace Brindlex.GameAnalytics;

/// <summary>Starts and ends the game's analytics, and knows the context that goes with every event.</summary>
public static class BrindlexLoggerConfig
{
    static AnalyticsFile? file;

    public static bool Initialized { get; private set; }

    public static void Setup()
    {
        if (Initialized)
            return;
        Initialized = true;
#if DEBUG
        BrindlexLogger.Safely(() => file = new AnalyticsFile(DataFolder.File("analytics.log")));
#endif
        Log.Reported += BrindlexLogger.HandledException;
        BrindlexLogger.ApplicationOpen();
        AchievementHelper.OnAddProgress += BrindlexLogger.AchievementProgress;
        TieredAchievementHelper.OnAddProgress += BrindlexLogger.AchievementProgress;
        TieredAchievementHelper.OnRewardGrant += BrindlexLogger.AchievementReward;
    }

    public static void Shutdown()
    {
        if (!Initialized)
            return;
        BrindlexLogger.ApplicationQuit();

        Log.Reported -= BrindlexLogger.HandledException;
        AchievementHelper.OnAddProgress -= BrindlexLogger.AchievementProgress;
        TieredAchievementHelper.OnAddProgress -= BrindlexLogger.AchievementProgress;
        TieredAchievementHelper.OnRewardGrant -= BrindlexLogger.AchievementReward;
        // On a full disk this fails, and the player's data is still to be closed.
        BrindlexLogger.Safely(() => file?.Dispose());
        file = null;
        Initialized = false;
    }

    /// <summary>When a value cannot be read, those before it are still given: an event with half a context is better than none.</summary>
    public static OrderedDictionary<string, object?> GetContextData(Dictionary<string, object>? overrides)
    {
        var context = new OrderedDictionary<string, object?>();
        BrindlexLogger.Safely(() => AddContextData(context, overrides));
        return context;
    }

    /// <summary>The types are binding: the collector reads several of these as exactly 32 or 64 bits.</summary>
    static void AddContextData(IDictionary<string, object?> context, Dictionary<string, object>? overrides)
    {
        if (!Vesker.HasUser || !Vesker.StoresLoaded)
        {
            if (UserDataStore.Loaded && UserDataStore.Exists("user_id"))
                context["user_id"] = UserDataStore.GetString("user_id");
            if (AuthenticationStore.IsAuthenticated)
                context["auth_type"] = AuthenticationStore.GetMostRecentCredential();
            return;
        }
        var user = Vesker.User;
        var vip = LevelFactory.GetVipTier();
        context["user_id"] = $"{user.Id}";
        context["level"] = user.Level;
        context["xp"] = user.CumulativeXp;
        context["auth_type"] = AuthenticationStore.IsAuthenticated ? AuthenticationStore.GetMostRecentCredential() : "";
        context["hard_currency"] = user.HardCurrency;
        context["soft_currency"] = user.SoftCurrency;
        context["challenge_energy"] = ChallengeEnergyStore.CurrentChallengeEnergy;
        context["social_points"] = UserDataStore.Exists("social_points") ? UserDataStore.GetFloat("social_points") : 0f;
        context["gem_tier"] = PlayerCollectibleStore.HighestCompleteTier;
        context["win_streak"] = overrides?.GetValueOrDefault("win_streak") ?? user.WinStreak;
        // A desktop has no advertising identifiers.
        context["idfa"] = null;
        context["adid"] = null;
        context["vip_level"] = vip.GetBonusGrantingLevel();
        context["vip_xp"] = vip.GetCumulativeXp();
        context["subscription"] = PlayerSubscriptionHelper.LoggingState;
        context["club_identifier"] = ClubManager.UserClubIdentifier;
        if (InstallAttribution.Source is { } source)
        {
            context["adjust_tracker_token"] = source.TrackerToken;
            context["adjust_tracker_name"] = source.TrackerName;
            context["adjust_network"] = source.Network;
            context["adjust_campaign"] = source.Campaign;
            context["adjust_adgroup"] = source.Adgroup;
            context["adjust_creative"] = source.Creative;
            context["adjust_click_label"] = source.ClickLabel;
        }
        context["league_tier"] = LeagueHelper.GetPlayerTierIndex();
    }
}
