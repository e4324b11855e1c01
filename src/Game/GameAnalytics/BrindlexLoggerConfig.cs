/*
 * Runs the analytics from Setup to Shutdown and builds the context that BrindlexLogger attaches to
 * each event it dispatches. Setup notes its own thread as the main one, starts the client and then
 * links the game's error, request and achievement events to the logger; Shutdown undoes those
 * links. Initialized guards both against a second call, and Dispatch reads it to decide whether
 * the client gets the event. GetContextData does not depend on it and also serves listeners before
 * Setup.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

/// <summary>Starts and ends the game's analytics, and knows the context that goes with every event.</summary>
public static class BrindlexLoggerConfig
{
    sealed class AdIds
    {
        public string? Idfa { get; set; }
        public string? GoogleAdId { get; set; }
    }

    /// <summary>
    /// Means something only once Setup has run, which is why IsOnOtherThread asks for Initialized
    /// first.
    /// </summary>
    static int mainThread;

    static AdIds Held => Lifetime.Run.Of<AdIds>();

    public static bool Initialized { get; private set; }

    /// <summary>The database's worker reports its errors too, and the analytics client takes no locks.</summary>
    internal static bool IsOnOtherThread => Initialized && Environment.CurrentManagedThreadId != mainThread;

    public static void Setup()
    {
        if (Initialized)
            return;
        // Set before the rest, since ApplicationOpen below would otherwise not be passed on to the
        // client. Setup must be called on the main thread, as the next line takes the current one
        // for it.
        Initialized = true;
        mainThread = Environment.CurrentManagedThreadId;
        SetupAdIds();
        // Runs before the error handler is linked, so a failure to start the client is reported to
        // the log but does not come back as an analytics event through that link.
        SetupCormetAnalytics(BuildSettings.GetActiveEnvironment()!);
        Log.Reported += BrindlexLogger.HandledException;
        ApiClientGlobalSettings.RequestFailed += BrindlexLogger.FailedApiRequest;
        BrindlexLogger.ApplicationOpen();
        AchievementHelper.OnAddProgress += BrindlexLogger.AchievementProgress;
        TieredAchievementHelper.OnAddProgress += BrindlexLogger.AchievementProgress;
        TieredAchievementHelper.OnRewardGrant += BrindlexLogger.AchievementReward;
    }

    public static void Shutdown()
    {
        if (!Initialized)
            return;
        // Sent while Initialized is still true and the client still runs; after the steps below it
        // would not get out.
        BrindlexLogger.ApplicationQuit();

        // Each link made in Setup needs its counterpart here, or a later Setup would log the same
        // happening twice.
        Log.Reported -= BrindlexLogger.HandledException;
        ApiClientGlobalSettings.RequestFailed -= BrindlexLogger.FailedApiRequest;
        AchievementHelper.OnAddProgress -= BrindlexLogger.AchievementProgress;
        TieredAchievementHelper.OnAddProgress -= BrindlexLogger.AchievementProgress;
        TieredAchievementHelper.OnRewardGrant -= BrindlexLogger.AchievementReward;
        CormetAnalytics.Instance.Shutdown();
        Initialized = false;
    }

    /// <summary>For a pause and a crash, after which no frame may come to save the unsent events.</summary>
    public static void Flush()
    {
        // A call from another thread does nothing, because the client may be used only on the main
        // one.
        if (Initialized && !IsOnOtherThread)
            CormetAnalytics.Instance.Flush();
    }

    /// <summary>When a value cannot be read, those before it are still given: an event with half a context is better than none.</summary>
    public static OrderedDictionary<string, object?> GetContextData(Dictionary<string, object>? overrides)
    {
        // Keeps the order in which keys are added, so the context reads alike from event to event.
        var context = new OrderedDictionary<string, object?>();
        // The dictionary is filled in place and not returned by the guarded step, so what was
        // added before a failure is still here.
        BrindlexLogger.Safely(() => AddContextData(context, overrides));
        return context;
    }

    static void SetupAdIds()
    {
        var held = Held;
        held.Idfa = Attribution.Sdk?.Idfa;
        // The id comes through a callback, and until then events carry null for it. The callback
        // writes to the holder taken above.
        Attribution.Sdk?.GetGoogleAdId(id => held.GoogleAdId = id);
    }

    static void SetupCormetAnalytics(BuildEnvironment environment)
    {
        try
        {
            CormetInitializer.InitializeCormet(environment);
        }
        catch (Exception error)
        {
            // A client that fails to start is reported and does not stop the rest of Setup.
            Log.Exception("CormetAnalyticsInitException", error.Message);
        }
    }

    /// <summary>The types are binding: the collector reads several of these as exactly 32 or 64 bits.</summary>
    static void AddContextData(IDictionary<string, object?> context, Dictionary<string, object>? overrides)
    {
        // Before the user and the stores are loaded, only the stored id and the sign-in type can
        // be given, each only if it is there.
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
        // Made a string, as it is in the early branch above.
        context["user_id"] = $"{user.Id}";
        context["level"] = user.Level;
        context["xp"] = user.CumulativeXp;
        context["auth_type"] = AuthenticationStore.IsAuthenticated ? AuthenticationStore.GetMostRecentCredential() : "";
        context["hard_currency"] = user.HardCurrency;
        context["soft_currency"] = user.SoftCurrency;
        context["challenge_energy"] = ChallengeEnergyStore.CurrentChallengeEnergy;
        // A player without the stored value is sent as 0.
        context["social_points"] = UserDataStore.Exists("social_points") ? UserDataStore.GetFloat("social_points") : 0f;
        context["gem_tier"] = PlayerCollectibleStore.HighestCompleteTier;
        // An override of 4 is sent as 4 even when the user's streak is already 0; without
        // overrides, or without this key, the live streak is sent. The override keeps the type it
        // was given, so it must be the same as that of WinStreak.
        context["win_streak"] = overrides?.GetValueOrDefault("win_streak") ?? user.WinStreak;
        context["idfa"] = Held.Idfa;
        context["adid"] = Held.GoogleAdId;
        context["vip_level"] = vip.GetBonusGrantingLevel();
        context["vip_xp"] = vip.GetCumulativeXp();
        context["subscription"] = PlayerSubscriptionHelper.LoggingState;
        context["club_identifier"] = PlayerClub.Id;
        // Without a known source these keys are left out altogether, not sent as null.
        if (InstallAttribution.Source is { } source)
        {
            context["adjust_tracker_token"] = source.TrackerToken;
            context["adjust_tracker_name"] = source.TrackerName;
            context["adjust_network"] = source.Network;
            context["adjust_campaign"] = source.Campaign;
            context["adjust_adgroup"] = source.AdGroup;
            context["adjust_creative"] = source.Creative;
            context["adjust_click_label"] = source.ClickLabel;
        }
        // As this comes last, a failure here costs only this key.
        context["league_tier"] = LeagueHelper.GetPlayerTierIndex();
    }
}
