namespace Brindlex.App;

public static partial class Vesker
{
    /// <summary>False before the first load and in the middle of a reload.</summary>
    public static bool StoresLoaded { get; private set; }

    /// <summary>Reads every store anew. All records and the user are replaced: keep references across it, not objects.</summary>
    public static void ForceReload()
    {
        UnloadStores();
        LoadStores();
    }

    static void UnloadStores()
    {
        StoresLoaded = false;
        AbTestStore.Unload();
        CategoryAndQuestionStore.Unload();
        CurrencyPotStore.Unload();
        LeaderboardStore.Unload();
        MailboxMessageStore.Unload();
        OfferManager.Unload();
        OfferGroupStore.Unload();
        PackStore.Unload();
        PlayerAchievementStore.Unload();
        PlayerCollectibleStore.Unload();
        PlayerEventParticipationStore.Unload();
        PlayerGoalProStore.Unload();
        PlayerGoalStore.Unload();
        PlayerItemStore.Unload();
        PlayerLimitedTimeStageParameterStore.Unload();
        PlayerOfferStore.Unload();
        PlayerRewardGeneratorStore.Unload();
        PlayerTournamentParticipationStore.Unload();
        ReferenceData.UnloadAll();
        StageStatsStore.Unload();
        UserDataStore.Unload();
    }

    static void LoadStores()
    {
        ReferenceData.LoadAll();
        CategoryAndQuestionStore.Load();
        ChallengeStore.Load();
        CurrencyPotStore.Load();
        Database.Load();
        LeaderboardStore.Load();
        MailboxMessageStore.Load();
        OfferManager.Load();
        OfferGroupStore.Load();
        PackStore.Load();
        PlayerAchievementStore.Load();
        PlayerCollectibleStore.Load();
        PlayerEventParticipationStore.Load();
        PlayerGoalStore.Load();
        PlayerItemStore.Load();
        PlayerLimitedTimeStageParameterStore.Load();
        PlayerOfferStore.Load();
        PlayerRewardGeneratorStore.Load();
        PlayerTournamentParticipationStore.Load();
        RemoteDataStore.Load();
        UserDataStore.Load();
        AbTestStore.Load();
        AuthenticationStore.ReloadAuthState();

        XpCurveUpdater.UpdatePlayerLevelXpIfCurveChanged();
        XpCurveUpdater.UpdateVipTierIfCurveChanged();
        // No points, but tiers that a changed curve gives are rewarded.
        new VipPoints(new VipLogger()).GrantXpAndGiveRewards(0);
        user = new User();
        StoresLoaded = true;

        var createdAt = AbTestStore.Loaded ? AbTestStore.CreatedAt : null;
        user.TrySetCreatedAt(Tollver.IsDateParseable(createdAt) ? Tollver.DateFromString(createdAt) : SystemTime.Now);
        FtueEventManager.AdjustEventTimes(user.SafeCreatedAt);
        PlayerSubscriptionHelper.AdjustThemedEventTimes(PlayerSubscriptionHelper.Active);
        AlternateAestheticRewardsHelper.ReplaceAlreadyOwnedAestheticRewardsWithHardCurrency();
        PlayerAchievementStore.ClaimAllClaimableAchievements();
        BestScoreUpdater.TransformBestScoreFromControlToAlt(GameWagerTransformerFactory.GetForLobby(user.Level));
    }
}
