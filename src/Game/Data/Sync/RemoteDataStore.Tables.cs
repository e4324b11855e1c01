namespace Brindlex.Data;

// Loading the stores, and putting the server's copy in the place of their tables.
public static partial class RemoteDataStore
{
    static RemoteDataPayload? downloadData;

    public static string DownloadedUserLevel => downloadData == null ? "" : DownloadedValue("level") ?? "1";
    public static string DownloadedSyncToken => DownloadedValue(SyncTokenKey) ?? "";

    public static long DownloadedItemQuantity(string itemReference) =>
        downloadData?.PlayerItems?.Find(item => item.ItemReference == itemReference)?.Quantity ?? 0;

    /// <summary>Loads the synchronised stores that are not loaded yet.</summary>
    public static void Load()
    {
        PlayerItemStore.Load();
        PlayerOfferStore.Load();
        PlayerAchievementStore.Load();
        PlayerEventParticipationStore.Load();
        PlayerGoalStore.Load();
        PlayerGoalProStore.Load();
        PlayerTournamentParticipationStore.Load();
        PlayerCollectibleStore.Load();
        PlayerRewardGeneratorStore.Load();
        PlayerLimitedTimeStageParameterStore.Load();
        UserDataStore.Load();
        StageStatsStore.Load();
        MailboxMessageStore.Load();
    }

    /// <summary>Replaces all tables by the copy that is held, and tells whether it did. The caller then reloads the stores.</summary>
    /// <param name="force">Also while a conflict is open.</param>
    public static bool ApplyDownloadData(bool force)
    {
        if (downloadData is not { } copy || Conflict && !force)
            return false;
        Database.Flush();
        using (var transaction = new Transaction())
        {
            FailedCommand.ForgetThoseAfter(CommandStore.LastCommandId);
            PlayerItemStore.Replace(copy.PlayerItems);
            PlayerOfferStore.Replace(copy.PlayerOffers);
            PlayerAchievementStore.Replace(copy.PlayerAchievements);
            PlayerEventParticipationStore.Replace(copy.PlayerEventParticipations);
            PlayerGoalStore.Replace(copy.PlayerGoals ?? []);
            PlayerGoalProStore.Replace(copy.PlayerGoalPros);
            PlayerLimitedTimeStageParameterStore.Replace(copy.PlayerLimitedTimeStageParameters);
            PlayerTournamentParticipationStore.Replace(copy.PlayerTournamentParticipations);
            UserDataStore.Replace(copy.PlayerData ?? []);
            PlayerCollectibleStore.Replace(copy.PlayerCollectibles);
            PlayerRewardGeneratorStore.Replace(copy.PlayerRewardGenerators);
            StageStatsStore.Replace(copy.StageStats);
            MailboxMessageStore.Replace(copy.MailboxMessages);
            transaction.Commit();
        }
        downloadData = null;
        // With the new mark beside the old rows, the next upload would overwrite the server's copy.
        if (!Database.Flush())
            return false;
        Preferences.Set(LastSyncKey, copy.LastSync ?? "");
        Conflict = false;
        BrindlexLogger.DownloadedRemoteDataApplied(LastSync);
        return true;
    }

    static string? DownloadedValue(string key) =>
        downloadData?.PlayerData?.Find(entry => entry.Reference == key)?.Value;

    /// <summary>Brings the stores' memory back to what the tables hold, so that undone amounts are not saved again.</summary>
    static void Reload()
    {
        var levelAtStart = UserDataStore.LevelAtStartOfGame;
        UserDataStore.Load(force: true);
        UserDataStore.LevelAtStartOfGame = levelAtStart;
        if (!Vesker.StoresLoaded)
            return;
        UnloadAllButUserDataAndMail();
        Load();
        // Unloading the mailbox would cost the scene its callbacks.
        MailboxMessageStore.Load(force: true);
    }

    static void UnloadAllButUserDataAndMail()
    {
        PlayerItemStore.Unload();
        PlayerOfferStore.Unload();
        PlayerAchievementStore.Unload();
        PlayerEventParticipationStore.Unload();
        PlayerGoalStore.Unload();
        PlayerGoalProStore.Unload();
        PlayerTournamentParticipationStore.Unload();
        PlayerCollectibleStore.Unload();
        PlayerRewardGeneratorStore.Unload();
        PlayerLimitedTimeStageParameterStore.Unload();
        StageStatsStore.Unload();
    }
}
