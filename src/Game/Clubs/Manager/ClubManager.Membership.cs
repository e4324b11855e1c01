/*
 * Guards and sends the requests that change whether the player has a club, and handles their
 * replies. Joining and leaving queue their logs before the store is called, and the reply handlers
 * invoke them. AnnounceJoin tells other parts of the game about a club just entered and may log
 * the join from the club itself, working out how it came about. Leaving can start a cooldown,
 * stored as its end time.
 */
namespace Brindlex.Clubs;

// Founding, joining and leaving.
public static partial class ClubManager
{
    // Stored data has the key in this spelling.
    static readonly DateTimeUserData leaveCooldownExpiry = new("clubs_leave_cooloown_expiry", null);

    /// <summary>A request to join an invite-only club has reached it.</summary>
    public static event Action? ClubJoinRequestSuccess;
    public static event Action<ClubJoinResult>? ClubJoinFailed;
    public static event Action<ClubLeaveResult>? ClubLeaveFailed;

    public static DateTime ClubLeaveCooldownExpiry
    {
        // When UnlessFurtherAhead gives null, the expiry becomes DateTime.MinValue, which lies in
        // the past, so no cooldown is active.
        get => Tollver.UnlessFurtherAhead(leaveCooldownExpiry.Get(), LeaveCooldown) ?? DateTime.MinValue;
        set => leaveCooldownExpiry.Set(value);
    }
    public static bool ClubLeaveCooldownActive => SystemTime.Now < ClubLeaveCooldownExpiry;

    static TimeSpan LeaveCooldown => SettingStore.GetInt("clubs.leave_cooldown_minutes").Minutes();

    /// <summary>The outcome comes from <see cref="ClubStore"/>.</summary>
    public static void CreateClub(string name, string badge, string costItemReference, int cost, ClubJoinType joinType)
    {
        Logger.QueueCreate(name, badge, joinType, costItemReference, cost);
        ClubStore.CreateClub(name, badge, joinType.ToString().Underscore());
    }

    public static ClubJoinResult JoinClub(ClubDetails details, ClubJoinContext context)
    {
        if (WhyNotJoin() is { } refusal)
            return refusal;
        Held.JoinInProgress = true;
        Logger.QueueJoin(
            details.Level,
            context,
            details.IsOpen ? ClubAcceptanceContext.Open : ClubAcceptanceContext.Accepted,
            details.MemberCount
        );
        // The same call may end in a membership or in a mere application. Both logs are queued,
        // and the reply decides which one is invoked: ClubJoinSuccessHandler takes Join,
        // ClubJoinRequestSuccessHandler takes Apply.
        Logger.QueueApply(details.Level, context, details.MemberCount);
        ClubStore.JoinClub(details.Id);
        return ClubJoinResult.NoError;
    }

    public static ClubJoinResult AutoJoinClub(List<string> friendIds)
    {
        if (WhyNotJoin() is { } refusal)
            return refusal;
        Held.JoinInProgress = true;
        // No join log is queued, as the club is not known yet. The flag later tells
        // HowThePlayerJoined to report an automatic join.
        Held.AutoJoinInitiated = true;
        ClubStore.AutoJoinClub(friendIds);
        return ClubJoinResult.NoError;
    }

    /// <summary>The cooldown starts with the request, whatever the server answers.</summary>
    public static ClubLeaveResult LeaveClub(bool skipCoolDown)
    {
        if (ActiveClubDetails is not { } club)
            return ClubLeaveResult.NotInAClub;
        // A leader may leave only when alone. With a MemberCount of 1 the leave goes through, and
        // its log then also records the end of the club; with 2 it is refused.
        if (IsLeader && club.MemberCount > 1)
            return ClubLeaveResult.LeaderCannotLeavePopulatedClub;
        Logger.QueueLeave(club.Level, club.MemberCount);
        ClubStore.LeaveClub();
        if (!skipCoolDown)
            ClubLeaveCooldownExpiry = SystemTime.Now + LeaveCooldown;
        return ClubLeaveResult.NoError;
    }

    /// <summary>
    /// Null means that nothing stands in the way. A join under way is reported first, whatever the
    /// club status.
    /// </summary>
    static ClubJoinResult? WhyNotJoin()
    {
        if (Held.JoinInProgress)
            return ClubJoinResult.JoinInProgress;
        // An Unknown status is refused as a connection error, since the player may already have a
        // club.
        return CurrentClubStatus switch
        {
            ClubJoinStatus.Unknown => ClubJoinResult.ConnectionError,
            ClubJoinStatus.InAClub => ClubJoinResult.AlreadyInAClub,
            _ => null,
        };
    }

    static void HearMembershipReplies()
    {
        ClubStore.ClubCreationSuccessEvent += ClubCreateSuccessHandler;
        ClubStore.ClubJoinSuccessEvent += ClubJoinSuccessHandler;
        ClubStore.ClubJoinRequestSuccessEvent += ClubJoinRequestSuccessHandler;
        ClubStore.ClubJoinFailureEvent += ClubJoinFailureHandler;
        ClubStore.ClubLeaveSuccessEvent += ClubLeaveSuccessHandler;
        ClubStore.ClubLeaveFailureEvent += ClubLeaveFailureHandler;
    }

    static void AnnounceJoin(ClubDetails club, ClubJoinStatus previous)
    {
        ClubStore.LastRecommendationPayload = null;
        LeaderboardStore.Expire(ClubRanking);
        ClubJoinSuccess?.Invoke();
        ClubAutoJoinHelper.EndClubAutoJoinSession();
        // Logs only a change from a known absence with no role remembered. Coming from Unknown,
        // the club may simply have been loaded for the first time.
        if (previous == ClubJoinStatus.NotInAClub && LastKnownClubRole == null)
        {
            var (context, acceptContext) = HowThePlayerJoined(club);
            // QueueJoin adds one for the joiner, whom this count is taken to include already: 13
            // goes in as 12 and is logged as 13.
            Logger.QueueJoin(club.Level, context, acceptContext, club.MemberCount - 1);
            Logger.Join();
        }
        Held.AutoJoinInitiated = false;
        ForgetWhatWasSeen();
    }

    static (ClubJoinContext, ClubAcceptanceContext) HowThePlayerJoined(ClubDetails club)
    {
        // The first match wins: an automatic join, then an invitation to this very club in the
        // mailbox, then a search as the fallback.
        if (Held.AutoJoinInitiated)
            return (ClubJoinContext.Recommended, ClubAcceptanceContext.AutoJoin);
        var invited = MailboxMessageStore
            .AllMessagesOfType(MailboxMessage.MessageTypes.ClubInvitation)
            .Exists(message => message.CastData<ClubInvite>().ClubId == club.Id);
        if (invited)
            return (
                ClubJoinContext.Invited,
                club.IsOpen ? ClubAcceptanceContext.Invited : ClubAcceptanceContext.AcceptedInvite
            );
        return (ClubJoinContext.BySearch, club.IsOpen ? ClubAcceptanceContext.Open : ClubAcceptanceContext.Accepted);
    }

    static void ClubCreateSuccessHandler()
    {
        Logger.Create();
        ClubAutoJoinHelper.EndClubAutoJoinSession();
        CurrentGoalHelper.RecordClubCreateIfApplicable();
        // A founder is a member too, so creating a club also counts towards joining goals.
        // Recording comes before applying for both.
        CurrentGoalHelper.RecordClubJoinIfApplicable();
        CurrentGoalHelper.ApplyProgressImmediately(GoalTypes.ClubCreate, CurrentGoalHelper.LogAppliedProgress);
        CurrentGoalHelper.ApplyProgressImmediately(GoalTypes.ClubJoin, CurrentGoalHelper.LogAppliedProgress);
    }

    static void ClubJoinSuccessHandler()
    {
        Logger.Join();
        CurrentGoalHelper.RecordClubJoinIfApplicable();
        CurrentGoalHelper.ApplyProgressImmediately(GoalTypes.ClubJoin, CurrentGoalHelper.LogAppliedProgress);
    }

    static void ClubJoinRequestSuccessHandler()
    {
        Held.JoinInProgress = false;
        Logger.Apply();
        ClubJoinRequestSuccess?.Invoke();
    }

    static void ClubJoinFailureHandler(ClubJoinResult result)
    {
        // These errors also answer other requests (an approval in a full club, a creation by a member), so a join must
        // be waiting.
        var waiting = Held.JoinInProgress;
        Held.JoinInProgress = false;
        Held.AutoJoinInitiated = false;
        if (result == ClubJoinResult.AlreadyInAClub)
            RefreshCurrentClub();
        if (waiting)
            ClubJoinFailed?.Invoke(result);
    }

    static void ClubLeaveSuccessHandler()
    {
        // A remembered role would keep AnnounceJoin from logging the next join.
        LastKnownClubRole = null;
        Logger.Leave();
        ClearClubLocally();
    }

    static void ClubLeaveFailureHandler(ClubLeaveResult result)
    {
        if (result == ClubLeaveResult.NotInAClub)
        {
            ClearClubLocally();
            return;
        }
        // The server sees the player as leader, so the local role is set to match; a leader shown
        // here until now becomes a co-leader.
        if (result == ClubLeaveResult.LeaderCannotLeavePopulatedClub)
            ChangeRoleLocally(Vesker.User.Id, ClubMemberRole.Leader);
        ClubLeaveFailed?.Invoke(result);
    }
}
