/*
 * Keeps boards and their load states in two dictionaries of one State, both indexed by
 * Leaderboard.Key. The loading methods hand a key to a request, whose Execute asks the key's
 * LeaderboardLoadState whether it may go out. The board arrives apart from the request's
 * callbacks, through the listeners of the static constructor, and Receive stores it and broadcasts
 * success. Expire and ExpireAll drop boards and raise OnLeaderboardExpired. Load starts with an
 * empty cache and subscribes to credential changes; Unload ends that subscription. The last viewed
 * ranks and tiers lie outside State, in ZPlayerPrefs.
 */
namespace Brindlex.Data;

/// <summary>
/// The one cache of leaderboards, in memory only. A board arrives as a reply event and is kept under the key that it describes itself.
/// </summary>
public static partial class LeaderboardStore
{
    sealed class State
    {
        public Dictionary<Leaderboard.Key, LeaderboardLoadState> LeaderboardLoadStatus { get; } = [];
        public Dictionary<Leaderboard.Key, FullBoard> LeaderboardData { get; } = [];
        public SilentSuccessSilentFailureBnFPair LeaderboardLoad { get; set; } = new();
        public bool Loaded { get; set; }
        public RankChanges? LastRankChanges { get; set; }
    }

    /// <summary>
    /// Asked of Lifetime.Player at each use and not kept in a field, so the listeners, which are
    /// registered once, work on whichever state it returns when a reply comes.
    /// </summary>
    static State Held => Lifetime.Player.Of<State>();

    /// <summary>Boards were dropped: whoever shows one loads it again.</summary>
    public static event Action? OnLeaderboardExpired;

    public static ISuccessFailureBnFListener<Action, Action> LeaderboardLoadOperator => Held.LeaderboardLoad.Operator;

    /// <summary>
    /// Runs once, before the first use of the class, so no reply is heard until something has
    /// touched the store.
    /// </summary>
    static LeaderboardStore()
    {
        NetworkManager.AddListener("LeaderboardLoad", reply => Receive(reply, typeSuffix: ""));
        // The friends' board is requested under the plain type and describes itself that way. The
        // suffix keeps it from overwriting the board of all players.
        NetworkManager.AddListener("LeaderboardLoadFacebook", reply => Receive(reply, LeaderboardType.FACEBOOK_SUFFIX));
        // Tells the listeners only; the load state is released by the callbacks of the request
        // itself.
        NetworkManager.AddListener("LeaderboardLoadError", _ => Held.LeaderboardLoad.BroadcastFailure());
        NetworkManager.AddListener(
            "LeaderboardAdjustScoreRankChanges",
            reply => Held.LastRankChanges = reply.ToObject<RankChanges>()
        );
    }

    /// <summary>
    /// Without force, a second call does nothing. With it, boards and load states are dropped, so
    /// every board may be loaded again at once.
    /// </summary>
    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        Held.LeaderboardLoadStatus.Clear();
        Held.LeaderboardData.Clear();
        Held.Loaded = true;
        // Removing the handler first keeps a forced reload from subscribing twice, which would run
        // ExpireAll twice for each credential change.
        AuthenticationStore.OnCredentialUpdate -= ExpireAll;
        AuthenticationStore.OnCredentialUpdate += ExpireAll;
    }

    /// <summary>
    /// Boards and load states stay in place here; the next Load clears them, because Loaded is
    /// false again.
    /// </summary>
    public static void Unload()
    {
        Held.Loaded = false;
        AuthenticationStore.OnCredentialUpdate -= ExpireAll;
        Held.LeaderboardLoad.Kill();
        // A fresh pair must follow the killed one, since later listeners and broadcasts use
        // whichever pair is held.
        Held.LeaderboardLoad = new();
    }

    // Reading

    public static Leaderboard.Key Key(string type, string? stageReference = null, bool active = true) =>
        new(type, stageReference, active);

    public static FullBoard? GetData(Leaderboard.Key key) => Held.LeaderboardData.GetValueOrDefault(key);

    public static LeaderboardEntry? GetPlayerEntry(Leaderboard.Key key) => GetData(key)?.IndividualEntry;

    public static LeaderboardEntry? GetPlayerEntry(string type, string? stageReference) =>
        GetPlayerEntry(Key(type, stageReference));

    public static bool RecentlyLoaded(Leaderboard.Key key) => GetState(key).RecentlyLoaded;

    /// <summary>
    /// Creates and stores the state on a miss, so that all requests for a key share one object and
    /// can hold each other back. A new state is ready to load, as its last update lies at
    /// DateTime.MinValue.
    /// </summary>
    public static LeaderboardLoadState GetState(Leaderboard.Key key) =>
        Held.LeaderboardLoadStatus.TryGetValue(key, out var state)
            ? state
            : Held.LeaderboardLoadStatus[key] = new LeaderboardLoadState();

    public static LeaderboardLoadState GetState(string type, string? stageReference) =>
        GetState(Key(type, stageReference));

    // Loading

    public static void LoadGenericLeaderboard(Leaderboard.Key key) =>
        LoadLeaderboard(key.LeaderboardType, key.OtherReference);

    /// <summary>Club, tournament and league boards need more to know, and have their own operations.</summary>
    public static void LoadLeaderboard(string type, string? reference)
    {
        // Any type not listed here is passed over without a request.
        switch (type)
        {
            case LeaderboardType.ALL_TIME:
                LoadAllTime();
                break;
            case LeaderboardType.ALL_TIME_FACEBOOK:
                LoadAllTimeFacebook();
                break;
            case LeaderboardType.STAGE_CUMULATIVE_EARNED:
                LoadStageSpecific(reference, type);
                break;
            case LeaderboardType.STAGE_CUMULATIVE_EARNED + LeaderboardType.FACEBOOK_SUFFIX:
                LoadStageSpecificFacebook(reference, type);
                break;
        }
    }

    public static void LoadAllTime() => Request(Key(LeaderboardType.ALL_TIME), new AllTimeLeaderboardLoadParams());

    public static void LoadAllTimeFacebook() =>
        RequestAmongFriends(Key(LeaderboardType.ALL_TIME_FACEBOOK), new AllTimeLeaderboardLoadParams());

    /// <summary>
    /// The type only forms the cache key; the parameters send the plain stage type. The friends'
    /// variant below relies on this, as its type carries the suffix.
    /// </summary>
    public static void LoadStageSpecific(string? stageReference, string type) =>
        Request(Key(type, stageReference), new StageCumulativeLoadParams(stageReference));

    public static void LoadStageSpecificFacebook(string? stageReference, string type) =>
        RequestAmongFriends(Key(type, stageReference), new StageCumulativeLoadParams(stageReference));

    /// <summary>
    /// Every type other than TOURNAMENT_HIGHEST_SCORE is requested as the daily board.
    /// </summary>
    public static void LoadTournamentLeaderboard(Leaderboard.Key key, PlayerTournamentParticipation participation) =>
        Request(
            key,
            key.LeaderboardType == LeaderboardType.TOURNAMENT_HIGHEST_SCORE
                ? new TournamentLeaderboardLoadParams(participation, key.Active)
                : new DailyLeaderboardLoadParams(participation)
        );

    public static void LoadClubActivityLeaderboard(Leaderboard.Key key, int clubId, int expectedNumClubs) =>
        Request(key, new ClubActivityLeaderboardLoadParams(clubId, expectedNumClubs));

    public static void LoadClubGoalLeaderboard(Leaderboard.Key key, int clubId, int expectedClubMembers) =>
        Request(key, new ClubGoalLeaderboardLoadParams(key.OtherReference, clubId, expectedClubMembers));

    public static void LoadClubBonusGameLeaderboard(
        Leaderboard.Key key,
        int bonusGameId,
        int expectedClubMemberCount
    ) => Request(key, new ClubBonusGameLeaderboardLoadParams(bonusGameId, expectedClubMemberCount));

    /// <summary>
    /// Needs no parameters, because its request loads the active league through LeagueHelper.
    /// </summary>
    public static void LoadLeagueLeaderboard(Leaderboard.Key key) => new LeagueLeaderboardLoadRequest(key).Execute();

    /// <summary>Takes a board that was built on the device.</summary>
    public static void RegisterData(Leaderboard.Key key, FullBoard board)
    {
        // Stored before the broadcast, so that listeners find the new board when they are called.
        Held.LeaderboardData[key] = board;
        Held.LeaderboardLoad.BroadcastSuccess();
    }

    static void Request(Leaderboard.Key key, LeaderboardLoadParams parameters) =>
        new SimpleLeaderboardLoadRequest(key).Execute(parameters);

    /// <summary>
    /// Fetches the friends' ids first and then makes an ordinary request with them. If the fetch
    /// fails or is cut short, SetAsFailed frees the state without noting an update time, so a retry
    /// need not wait.
    /// </summary>
    static void RequestAmongFriends(Leaderboard.Key key, LeaderboardLoadParams parameters)
    {
        var state = GetState(key);
        if (!state.ReadyToUpdate)
            return;
        // Marked as updating while the friends are fetched, or a list would take the wait for a failed load.
        state.Updating = true;
        AuthenticatedUserSocialDataManager.FetchFbFriendsIds(
            ids =>
            {
                // Must be cleared before Request, whose Execute checks the same state, would find
                // it busy and send nothing.
                state.Updating = false;
                parameters.FacebookIds = [.. ids];
                Request(key, parameters);
            },
            _ => state.SetAsFailed(),
            state.SetAsFailed
        );
    }

    static void Receive(NetworkDataEvent reply, string typeSuffix)
    {
        // A reply that gives no board is dropped without a broadcast.
        if (reply.ToObject<FullBoard>() is not { Leaderboard: var about } board)
            return;
        // The key is built from the reply and not from the request, so a board is found only if
        // its type, reference and active flag match what the caller asks with.
        RegisterData(Key(about.LeaderboardType + typeSuffix, about.Reference, about.Active), board);
    }

    // Expiry

    /// <summary>Drops the board and lets its next load go out at once.</summary>
    public static void Expire(Leaderboard.Key key)
    {
        // Done even when no board is held, so a board that was loaded but never stored can be
        // requested again too. A load under way keeps its Updating mark.
        GetState(key).ResetLastUpdateTime();
        // The event is raised only if a board was really removed, and after the removal, so
        // handlers no longer find it.
        if (Held.LeaderboardData.Remove(key))
            OnLeaderboardExpired?.Invoke();
    }

    /// <summary>
    /// Raises the event once for all boards, and also when none was held.
    /// </summary>
    public static void ExpireAll()
    {
        // GetState may add to the load states, but not to the dictionary being walked here, so the
        // loop stays valid.
        foreach (var key in Held.LeaderboardData.Keys)
            GetState(key).ResetLastUpdateTime();
        Held.LeaderboardData.Clear();
        OnLeaderboardExpired?.Invoke();
    }

    // What the player saw last, by board and user, on this device

    public static int GetLastPlayerRankViewed(Leaderboard.Key key) => ZPlayerPrefs.GetInt(ViewedKey(key, "rank"));

    public static int GetLastPlayerTierViewed(Leaderboard.Key key) => ZPlayerPrefs.GetInt(ViewedKey(key, "tier"));

    public static void UpdateLastRankViewed(Leaderboard.Key key, int rank) =>
        ZPlayerPrefs.SetInt(ViewedKey(key, "rank"), rank);

    public static void UpdateLastTierViewed(Leaderboard.Key key, int tier) =>
        ZPlayerPrefs.SetInt(ViewedKey(key, "tier"), tier);

    /// <summary>
    /// Type T, reference s1 and user 7 give "T_leaderboard_player_last_rank_viewed_stage_s1_user_7"
    /// for the rank. The word "stage" precedes any kind of reference, and Active is not part of the
    /// text. Values already on devices are found by this exact text, so changing it loses them.
    /// </summary>
    static string ViewedKey(Leaderboard.Key key, string what)
    {
        var stage = string.IsNullOrEmpty(key.OtherReference) ? "" : "_stage_" + key.OtherReference;
        return $"{key.LeaderboardType}_leaderboard_player_last_{what}_viewed{stage}_user_{Vesker.User.Id}";
    }
}
