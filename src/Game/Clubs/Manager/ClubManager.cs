namespace Brindlex.Clubs;

/// <summary>
/// What the game knows of the player's own club. Every action is checked against the club's rules and answered at once;
/// what the server makes of it comes later, as an event.
/// </summary>
public static partial class ClubManager
{
    public const string CLUB_RANK = "rank";
    public const string CLUB_NAME = "club_name";
    public const string CLUB_ICON = "club_icon";
    public const string CLUB_GOALS_END_TIME = PlayerClub.GoalsEndTimeKey;
    public const string CLUB_GOAL_ID = PlayerClub.GoalsClubKey;
    const string LastKnownClubRoleKey = "LAST_KNOWN_CLUB_ROLE";

    /// <summary>One slot for each kind of request that waits for the server, beside the player's own entry.</summary>
    sealed class State
    {
        public ClubMember? Membership { get; set; }
        public ClubLogger Logger { get; } = new();
        public Queue<ChatMsg> ChatMessageQueue { get; } = [];

        public bool RefreshInProgress { get; set; }
        public bool JoinInProgress { get; set; }
        public bool AutoJoinInitiated { get; set; }
        public int? KickIdRequest { get; set; }
        public (int UserId, ClubMemberRole Role)? SetRoleRequest { get; set; }
        public int? ApproveJoinIdRequest { get; set; }
        public List<int>? RejectJoinIdsRequest { get; set; }
        public List<string>? InviteIdsRequest { get; set; }
        public (string Icon, ClubJoinType JoinType)? ClubIconRequest { get; set; }
        public string? ClubDescriptionRequest { get; set; }
        public string? ShopRequestItemReferenceRequest { get; set; }
        public string? ShopPurchaseItemReferenceRequest { get; set; }
        public int? DonateAmountRequest { get; set; }
        public Dictionary<ClubProgressType, long>? GoalProgresses { get; set; }
    }

    static readonly SilentSuccessSilentFailureBnFPair clubLoadEvent = new();

    static ClubManager()
    {
        ClubLeaveSuccess += ExpireClubGoalLeaderboards;
        MembersChanged += ExpireClubGoalLeaderboards;
        RoleChanged += ExpireClubGoalLeaderboards;
        MembersChanged += DestroyItemRequestDictionary;
        ShopChanged += DestroyItemRequestDictionary;

        ClubStore.ClubDetailsLoadSuccessEvent += ClubLoadSuccessHandler;
        ClubStore.ClubDetailsLoadFailureEvent += ClearClubLocally;
        ClubStore.ClubAddProgressSuccessEvent += ClubAddProgressSuccessHandler;
        HearMembershipReplies();
        HearManagementReplies();
        HearShopReplies();
    }

    /// <summary>The player is newly in a club, or in another than before.</summary>
    public static event Action? ClubJoinSuccess;

    /// <summary>The player has left, was removed, or turns out to be in another club.</summary>
    public static event Action? ClubLeaveSuccess;

    public static event Action? ClubDetailsChanged;
    public static event Action? RoleChanged;
    public static event Action? MembersChanged;
    public static event Action? ShopChanged;
    public static event Action? BankChanged;
    public static event Action? JoinRequestListChanged;
    public static event Action? InviteListChanged;

    static State Held => Lifetime.Player.Of<State>();
    static ClubLogger Logger => Held.Logger;
    static Leaderboard.Key ClubRanking => new(LeaderboardType.CLUB_ACTIVITY_LEADERBOARD, null, true);
    static IEnumerable<Leaderboard.Key> GoalBoards =>
        Enum.GetValues<ClubProgressType>()
            .Select(type => new Leaderboard.Key(LeaderboardType.CLUB_GOAL_LEADERBOARD, type.AsReference(), true));

    public static ClubDetails? ActiveClubDetails => PlayerClub.Details;

    /// <summary>The player's own entry among the members.</summary>
    public static ClubMember? MembershipDetails => Held.Membership;

    /// <summary>Unknown until the server has answered in this run.</summary>
    public static ClubJoinStatus CurrentClubStatus => PlayerClub.Status;

    /// <summary>Known from the player's data, before the server has answered.</summary>
    public static bool UserInAClub => PlayerClub.IsMember;

    public static int UserClubIdentifier => PlayerClub.Id;
    public static int ClubLevel => PlayerClub.Level;
    public static int ClubMinLevelToUnlock => PlayerClub.MinLevelToUnlock;
    public static ISuccessFailureBnFListener<Action, Action> ClubLoadOperator => clubLoadEvent.Operator;
    public static bool PlayerHasBeenInClubBefore
    {
        get => PlayerClub.HasBeenMember;
        set => PlayerClub.HasBeenMember = value;
    }

    /// <summary>The role that the player was last shown on this device, to notice a promotion or a removal.</summary>
    public static ClubMemberRole? LastKnownClubRole
    {
        get =>
            ZPlayerPrefs.HasKey(LastKnownClubRoleKey)
                ? ZPlayerPrefs.GetString(LastKnownClubRoleKey).ParseEnum<ClubMemberRole>()
                : null;
        set
        {
            if (value is { } role)
                ZPlayerPrefs.SetString(LastKnownClubRoleKey, role.ToString());
            else
                ZPlayerPrefs.DeleteKey(LastKnownClubRoleKey);
        }
    }

    /// <summary>
    /// The role, the goals and the ranks that the player last saw here: no measure for another club, nor for another
    /// player's.
    /// </summary>
    public static void ForgetWhatWasSeen()
    {
        LastKnownClubRole = null;
        ZPlayerPrefs.DeleteKey(LastSeenGoalsDateKey);
        foreach (var board in GoalBoards.Append(ClubRanking))
            LeaderboardStore.UpdateLastRankViewed(board, 0);
    }

    /// <summary>When the server cannot be reached, the last known club stays.</summary>
    public static void RefreshCurrentClub()
    {
        var held = Held;
        if (held.RefreshInProgress)
            return;
        held.RefreshInProgress = true;
        ClubStore.RefreshCurrentClub(() => held.RefreshInProgress = false);
    }

    /// <summary>A message for a club that is not known yet waits for it.</summary>
    public static void SendClubChatMessage(ChatMsg chatMsg)
    {
        if (ActiveClubDetails == null)
        {
            RefreshCurrentClub();
            Held.ChatMessageQueue.Enqueue(chatMsg);
            return;
        }
        ChatManager.Instance.Initialize();
        ChatManager.Instance.SendMessage(chatMsg);
    }

    public static void ExpireClubGoalLeaderboards()
    {
        foreach (var board in GoalBoards)
            LeaderboardStore.Expire(board);
    }

    public static void DestroyItemRequestDictionary() => ActiveClubDetails?.DestroyItemRequestCountDictionary();

    static void ClubLoadSuccessHandler(ClubDetailsPayload payload)
    {
        if (payload.Club is not { } club || club.FindMember(Vesker.User.Id) is not { } membership)
        {
            ClearClubLocally();
            ClubJoinFailureHandler(ClubJoinResult.ConnectionError);
            return;
        }

        var previous = CurrentClubStatus;
        Held.RefreshInProgress = false;
        Held.JoinInProgress = false;
        var changedClub = ActiveClubDetails is { } former && former.Id != club.Id;
        if (changedClub)
            ClubLeaveSuccess?.Invoke();

        Held.Membership = membership;
        PlayerClub.Enter(club);
        if (changedClub || previous == ClubJoinStatus.NotInAClub)
            AnnounceJoin(club, previous);

        if (!changedClub)
        {
            ChatManager.Instance.Initialize();
            foreach (var message in Held.ChatMessageQueue)
                ChatManager.Instance.SendMessage(message);
        }
        Held.ChatMessageQueue.Clear();

        if (previous == ClubJoinStatus.InAClub)
            AnnounceAllChanged();
        clubLoadEvent.BroadcastSuccess();
    }

    static void AnnounceAllChanged()
    {
        ClubDetailsChanged?.Invoke();
        MembersChanged?.Invoke();
        ShopChanged?.Invoke();
        BankChanged?.Invoke();
        JoinRequestListChanged?.Invoke();
        InviteListChanged?.Invoke();
    }

    static void ClearClubLocally()
    {
        var wasInAClub = CurrentClubStatus == ClubJoinStatus.InAClub;
        PlayerClub.Leave();
        Held.RefreshInProgress = false;
        OfferManager.EndActiveClubLtos();
        if (!wasInAClub)
            return;

        Held.Membership = null;
        ClubStore.LastRecommendationPayload = null;
        ChatManager.Instance.Disconnect();
        clubLoadEvent.BroadcastFailure();
        ClubLeaveSuccess?.Invoke();
    }
}
