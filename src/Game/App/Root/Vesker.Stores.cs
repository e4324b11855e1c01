namespace Brindlex.App;

public static partial class Vesker
{
    /// <summary>False before the first load and in the middle of a reload.</summary>
    public static bool StoresLoaded => Held.StoresLoaded;

    /// <summary>Reads every store anew. All records and the user are replaced: keep references across it, not objects.</summary>
    public static void ForceReload()
    {
        UnloadStores();
        LoadStores();
    }

    static void UnloadStores()
    {
        Held.StoresLoaded = false;
        AbTestStore.Unload();
        CategoryAndQuestionStore.Unload();
        CurrencyPotStore.Unload();
        LeaderboardStore.Unload();
        PackStore.Unload();

        ReferenceData.UnloadAll();
        RemoteDataStore.Unload();
    }

    static void LoadStores()
    {
        ReferenceData.LoadAll();
        CategoryAndQuestionStore.Load();
        ChallengeStore.Load();
        CurrencyPotStore.Load();
        Database.Load();
        LeaderboardStore.Load();
        OfferManager.Load();
        PackStore.Load();
        RemoteDataStore.Load();
        AbTestStore.Load();
        AuthenticationStore.ReloadAuthState();

        XpCurveUpdater.UpdatePlayerLevelXpIfCurveChanged();
        XpCurveUpdater.UpdateVipTierIfCurveChanged();
        // Granting 0 points pays the rewards of tiers that a changed curve has given the player.
        new VipPoints(new VipLogger()).GrantXpAndGiveRewards(0);
        ThisRun.User = new User();
        Held.StoresLoaded = true;

        var createdAt = AbTestStore.Loaded ? AbTestStore.CreatedAt : null;
        ThisRun.User.TrySetCreatedAt(
            Tollver.IsDateParseable(createdAt) ? Tollver.DateFromString(createdAt) : SystemTime.Now
        );
        FtueEventManager.AdjustEventTimes(ThisRun.User.SafeCreatedAt);
        PlayerSubscriptionHelper.AdjustThemedEventTimes(PlayerSubscriptionHelper.Active);
        AlternateAestheticRewardsHelper.ReplaceAlreadyOwnedAestheticRewardsWithHardCurrency();
        PlayerAchievementStore.ClaimAllClaimableAchievements();
        BestScoreUpdater.TransformBestScoreFromControlToAlt(
            GameWagerTransformerFactory.GetForLobby(ThisRun.User.Level)
        );
    }
}
