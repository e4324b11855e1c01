namespace Brindlex.Data;

/// <summary>One of the tables that are kept in step with the server.</summary>
abstract class SyncedTable(string key)
{
    /// <summary>In the order in which an upload collects them.</summary>
    public static readonly SyncedTable[] All =
    [
        new Of<PlayerItem>(
            "player_items",
            () => PlayerItemStore.AllItems,
            (payload, rows) => payload.PlayerItems = rows,
            PlayerItemStore.Refresh
        ),
        new Of<PlayerOffer>(
            "player_offers",
            () => PlayerOfferStore.AllOffers,
            (payload, rows) => payload.PlayerOffers = rows
        ),
        new Of<PlayerAchievement>(
            "player_achievements",
            () => PlayerAchievementStore.AllAchievements,
            (payload, rows) => payload.PlayerAchievements = rows
        ),
        new Of<PlayerGoal>(
            "player_goals",
            () => PlayerGoalStore.AllGoals,
            (payload, rows) => payload.PlayerGoals = rows
        ),
        new Of<PlayerGoalPro>(
            "player_goal_pros",
            () => PlayerGoalProStore.AllGoals,
            (payload, rows) => payload.PlayerGoalPros = rows
        ),
        new Of<PlayerCollectible>(
            "player_collectibles",
            () => PlayerCollectibleStore.AllCollectibles,
            (payload, rows) => payload.PlayerCollectibles = rows,
            PlayerCollectibleStore.Refresh
        ),
        new Of<PlayerEventParticipation>(
            "player_event_participations",
            () => PlayerEventParticipationStore.AllParticipations,
            (payload, rows) => payload.PlayerEventParticipations = rows
        ),
        new Of<PlayerTournamentParticipation>(
            "player_tournament_participations",
            () => PlayerTournamentParticipationStore.AllParticipations,
            (payload, rows) => payload.PlayerTournamentParticipations = rows
        ),
        new Of<PlayerRewardGenerator>(
            "player_reward_generators",
            () => PlayerRewardGeneratorStore.AllGenerators,
            (payload, rows) => payload.PlayerRewardGenerators = rows
        ),
        new Of<PlayerLimitedTimeStageParameter>(
            "player_limited_time_stage_parameters",
            () => PlayerLimitedTimeStageParameterStore.AllParameters,
            (payload, rows) => payload.PlayerLimitedTimeStageParameters = rows
        ),
        new Of<UserData>(
            "player_data",
            () => UserDataStore.AllData,
            (payload, rows) => payload.PlayerData = rows,
            UserDataStore.Refresh
        ),
        new Of<StageStats>(
            "stage_stats",
            () => StageStatsStore.AllStats,
            (payload, rows) => payload.StageStats = rows,
            StageStatsStore.Refresh
        ),
        new Of<MailboxMessage>(
            "mailbox_messages",
            () => MailboxMessageStore.All,
            (payload, rows) => payload.MailboxMessages = rows
        ),
    ];

    /// <summary>The table's name in payloads and replies.</summary>
    public string Key => key;

    /// <summary>Puts the changed rows, or all that the store holds, into the payload and returns them.</summary>
    public abstract IReadOnlyList<RemoteData> Collect(bool all, RemoteDataPayload payload);

    public abstract void MarkSynced(Func<RemoteData, bool> accepted);

    sealed class Of<T>(
        string key,
        Func<IEnumerable<T>> held,
        Action<RemoteDataPayload, List<T>> put,
        Action<List<T>>? refresh = null
    ) : SyncedTable(key)
        where T : RemoteData, new()
    {
        public override IReadOnlyList<RemoteData> Collect(bool all, RemoteDataPayload payload)
        {
            var rows = (all ? held() : Changed()).Filter(row =>
                row is not UserData { Reference: RemoteDataStore.SyncTokenKey }
            );
            var named = RemoteDataStore.SetGuids(rows);
            refresh?.Invoke(named);
            if (rows.Count > 0)
                put(payload, rows);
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
}
