namespace Brindlex.Data;

/// <summary>One of the tables that are kept in step with the server, and the store that holds it in memory.</summary>
abstract class SyncedTable(string key)
{
    /// <summary>The one list of them, in the order in which they are loaded, collected and replaced.</summary>
    public static readonly SyncedTable[] All =
    [
        new SyncedTable<PlayerItem>("player_items")
        {
            LoadStore = PlayerItemStore.Load,
            UnloadStore = PlayerItemStore.Unload,
            Rows = () => PlayerItemStore.AllItems,
            ReplaceRows = PlayerItemStore.Replace,
            RefreshRows = PlayerItemStore.Refresh,
            FromPayload = payload => payload.PlayerItems,
            ToPayload = (payload, rows) => payload.PlayerItems = rows,
        },
        new SyncedTable<PlayerOffer>("player_offers")
        {
            LoadStore = PlayerOfferStore.Load,
            UnloadStore = PlayerOfferStore.Unload,
            Rows = () => PlayerOfferStore.AllOffers,
            ReplaceRows = PlayerOfferStore.Replace,
            FromPayload = payload => payload.PlayerOffers,
            ToPayload = (payload, rows) => payload.PlayerOffers = rows,
        },
        new SyncedTable<PlayerAchievement>("player_achievements")
        {
            LoadStore = PlayerAchievementStore.Load,
            UnloadStore = PlayerAchievementStore.Unload,
            Rows = () => PlayerAchievementStore.AllAchievements,
            ReplaceRows = PlayerAchievementStore.Replace,
            FromPayload = payload => payload.PlayerAchievements,
            ToPayload = (payload, rows) => payload.PlayerAchievements = rows,
        },
        new SyncedTable<PlayerGoal>("player_goals")
        {
            LoadStore = PlayerGoalStore.Load,
            UnloadStore = PlayerGoalStore.Unload,
            Rows = () => PlayerGoalStore.AllGoals,
            ReplaceRows = PlayerGoalStore.Replace,
            FromPayload = payload => payload.PlayerGoals,
            ToPayload = (payload, rows) => payload.PlayerGoals = rows,
        },
        new SyncedTable<PlayerGoalPro>("player_goal_pros")
        {
            LoadStore = PlayerGoalProStore.Load,
            UnloadStore = PlayerGoalProStore.Unload,
            Rows = () => PlayerGoalProStore.AllRows,
            ReplaceRows = PlayerGoalProStore.Replace,
            FromPayload = payload => payload.PlayerGoalPros,
            ToPayload = (payload, rows) => payload.PlayerGoalPros = rows,
        },
        new SyncedTable<PlayerCollectible>("player_collectibles")
        {
            LoadStore = PlayerCollectibleStore.Load,
            UnloadStore = PlayerCollectibleStore.Unload,
            Rows = () => PlayerCollectibleStore.AllCollectibles,
            ReplaceRows = PlayerCollectibleStore.Replace,
            RefreshRows = PlayerCollectibleStore.Refresh,
            FromPayload = payload => payload.PlayerCollectibles,
            ToPayload = (payload, rows) => payload.PlayerCollectibles = rows,
        },
        new SyncedTable<PlayerEventParticipation>("player_event_participations")
        {
            LoadStore = PlayerEventParticipationStore.Load,
            UnloadStore = PlayerEventParticipationStore.Unload,
            Rows = () => PlayerEventParticipationStore.AllParticipations,
            ReplaceRows = PlayerEventParticipationStore.Replace,
            FromPayload = payload => payload.PlayerEventParticipations,
            ToPayload = (payload, rows) => payload.PlayerEventParticipations = rows,
        },
        new SyncedTable<PlayerTournamentParticipation>("player_tournament_participations")
        {
            LoadStore = PlayerTournamentParticipationStore.Load,
            UnloadStore = PlayerTournamentParticipationStore.Unload,
            Rows = () => PlayerTournamentParticipationStore.AllParticipations,
            ReplaceRows = PlayerTournamentParticipationStore.Replace,
            FromPayload = payload => payload.PlayerTournamentParticipations,
            ToPayload = (payload, rows) => payload.PlayerTournamentParticipations = rows,
        },
        new SyncedTable<PlayerRewardGenerator>("player_reward_generators")
        {
            LoadStore = PlayerRewardGeneratorStore.Load,
            UnloadStore = PlayerRewardGeneratorStore.Unload,
            Rows = () => PlayerRewardGeneratorStore.AllGenerators,
            ReplaceRows = PlayerRewardGeneratorStore.Replace,
            FromPayload = payload => payload.PlayerRewardGenerators,
            ToPayload = (payload, rows) => payload.PlayerRewardGenerators = rows,
        },
        new SyncedTable<PlayerLimitedTimeStageParameter>("player_limited_time_stage_parameters")
        {
            LoadStore = PlayerLimitedTimeStageParameterStore.Load,
            UnloadStore = PlayerLimitedTimeStageParameterStore.Unload,
            Rows = () => PlayerLimitedTimeStageParameterStore.AllParameters,
            ReplaceRows = PlayerLimitedTimeStageParameterStore.Replace,
            FromPayload = payload => payload.PlayerLimitedTimeStageParameters,
            ToPayload = (payload, rows) => payload.PlayerLimitedTimeStageParameters = rows,
        },
        new SyncedTable<UserData>("player_data")
        {
            LoadStore = UserDataStore.Load,
            UnloadStore = UserDataStore.Unload,
            Rows = () => UserDataStore.AllData,
            ReplaceRows = UserDataStore.Replace,
            RefreshRows = UserDataStore.Refresh,
            FromPayload = payload => payload.PlayerData,
            ToPayload = (payload, rows) => payload.PlayerData = rows,
        },
        new SyncedTable<StageStats>("stage_stats")
        {
            LoadStore = StageStatsStore.Load,
            UnloadStore = StageStatsStore.Unload,
            Rows = () => StageStatsStore.AllStats,
            ReplaceRows = StageStatsStore.Replace,
            RefreshRows = StageStatsStore.Refresh,
            FromPayload = payload => payload.StageStats,
            ToPayload = (payload, rows) => payload.StageStats = rows,
        },
        new SyncedTable<MailboxMessage>("mailbox_messages")
        {
            LoadStore = MailboxMessageStore.Load,
            UnloadStore = MailboxMessageStore.Unload,
            Rows = () => MailboxMessageStore.All,
            ReplaceRows = MailboxMessageStore.Replace,
            FromPayload = payload => payload.MailboxMessages,
            ToPayload = (payload, rows) => payload.MailboxMessages = rows,
        },
    ];

    /// <summary>The table's name in payloads and replies.</summary>
    public string Key => key;

    public abstract void Load();

    public abstract void Unload();

    /// <summary>Puts the rows of the server's copy in the place of the table's.</summary>
    public abstract void Replace(RemoteDataPayload copy);

    /// <summary>Puts the changed rows, or all that the store holds, into the payload and returns them.</summary>
    public abstract IReadOnlyList<RemoteData> Collect(bool all, RemoteDataPayload payload);

    public abstract void MarkSynced(Func<RemoteData, bool> accepted);
}

sealed class SyncedTable<T>(string key) : SyncedTable(key)
    where T : RemoteData, new()
{
    public required Action<bool> LoadStore { get; init; }
    public required Action UnloadStore { get; init; }
    public required Func<IEnumerable<T>> Rows { get; init; }
    public required Action<List<T>> ReplaceRows { get; init; }

    /// <summary>Tells the store of rows that were given a GUID outside it.</summary>
    public Action<List<T>>? RefreshRows { get; init; }
    public required Func<RemoteDataPayload, List<T>?> FromPayload { get; init; }
    public required Action<RemoteDataPayload, List<T>> ToPayload { get; init; }

    public override void Load() => LoadStore(false);

    public override void Unload() => UnloadStore();

    public override void Replace(RemoteDataPayload copy) => ReplaceRows(FromPayload(copy) ?? []);

    public override IReadOnlyList<RemoteData> Collect(bool all, RemoteDataPayload payload)
    {
        var rows = (all ? Rows() : Changed()).Filter(row =>
            row is not UserData { Reference: RemoteDataStore.SyncTokenKey }
        );
        var named = RemoteDataStore.SetGuids(rows);
        RefreshRows?.Invoke(named);
        if (rows.Count > 0)
            ToPayload(payload, rows);
        return rows;
    }

    public override void MarkSynced(Func<RemoteData, bool> accepted) =>
        Database.UpdateAll<T>(
            "guid",
            Changed().Filter(accepted).Map(row => row.Guid),
            "sync_status",
            SyncStatus.Synced
        );

    static List<T> Changed() => Database.WhereNot<T>("sync_status", SyncStatus.Synced);
}
