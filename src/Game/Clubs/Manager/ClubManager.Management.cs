/*
 * Checks each management request against what is known locally, then sends it through ClubStore. A
 * request that changes the club passes its checks, fills its own slot in Held, queues its log if
 * it has one, and only then calls the store, so that a reply finds the slot filled. The returned
 * result covers the local checks only: NoError means sent, not accepted. The reply handlers empty
 * the slot, which lets the next request through.
 */
namespace Brindlex.Clubs;

// What leaders and co-leaders may ask for, one request at a time.
public static partial class ClubManager
{
    /// <summary>
    /// A single filled slot blocks the other changes too, so no two of them wait for a reply
    /// together. Looking up invite info has no slot and is not counted.
    /// </summary>
    public static bool RequestInProgress =>
        Held.ClubIconRequest != null
        || Held.ClubDescriptionRequest != null
        || Held.KickIdRequest != null
        || Held.SetRoleRequest != null
        || Held.ApproveJoinIdRequest != null
        || Held.RejectJoinIdsRequest != null
        || Held.InviteIdsRequest != null;

    public static bool IsLeader => MembershipDetails is { IsLeader: true };
    public static bool IsUpperManagement => MembershipDetails is { IsUpperManagement: true };

    /// <summary>The player's club, for a leader or co-leader only.</summary>
    static ClubDetails? ManagedClub => IsUpperManagement ? ActiveClubDetails : null;
    static ClubMemberRole OwnRole => MembershipDetails?.Role ?? ClubMemberRole.Member;

    /// <summary>
    /// Zero also for an ordinary member, who has no ManagedClub.
    /// </summary>
    public static int GetNumberOfJoinRequests() => ManagedClub?.JoinRequests.Count ?? 0;

    public static ClubKickResult KickFromClub(int userId)
    {
        if (ManagedClub is not { } club)
            return ClubKickResult.Unauthorized;
        if (RequestInProgress)
            return ClubKickResult.UpdateInProgress;
        // A co-leader may kick ordinary members only, so the target must be found and its role
        // checked here. A leader skips this, and a missing target is left to the server's reply.
        if (!IsLeader)
        {
            if (club.FindMember(userId) is not { } target)
                return ClubKickResult.TargetNotInClub;
            if (target.IsLeader)
                return ClubKickResult.TargetUnkickable;
            if (target.IsColeader)
                return ClubKickResult.Unauthorized;
        }
        Held.KickIdRequest = userId;
        Logger.QueueKick(club.Level, club.MemberCount, userId, OwnRole);
        ClubStore.KickFromClub(userId);
        return ClubKickResult.NoError;
    }

    public static ClubDescriptionUpdateResultData UpdateDescription(string description)
    {
        if (!IsUpperManagement)
            return new(ClubDescriptionUpdateResult.Unauthorized);
        if (RequestInProgress)
            return new(ClubDescriptionUpdateResult.UpdateInProgress);
        if (description.Length == 0)
            return new(ClubDescriptionUpdateResult.DescriptionInvalid);
        Held.ClubDescriptionRequest = description;
        ClubStore.UpdateDescription(description);
        return new(ClubDescriptionUpdateResult.NoError);
    }

    public static ClubIconAndJoinTypeUpdateResult UpdateIconAndJoinType(string icon, ClubJoinType joinType)
    {
        // Leader only, whereas a co-leader may change the description.
        if (!IsLeader)
            return ClubIconAndJoinTypeUpdateResult.Unauthorized;
        if (RequestInProgress)
            return ClubIconAndJoinTypeUpdateResult.UpdateInProgress;
        Held.ClubIconRequest = (icon, joinType);
        Logger.QueueUpdate(icon, joinType);
        ClubStore.UpdateIconAndJoinType(icon, joinType.ToString().Underscore());
        return ClubIconAndJoinTypeUpdateResult.NoError;
    }

    public static ClubSetRoleResult SetRoleForUser(int userId, ClubMemberRole role)
    {
        if (!IsLeader)
            return ClubSetRoleResult.Unauthorized;
        if (RequestInProgress)
            return ClubSetRoleResult.UpdateInProgress;
        // A leader gives up the role by making someone else Leader; ChangeRoleLocally then turns
        // the old one into a co-leader.
        if (userId == Vesker.User.Id)
            return ClubSetRoleResult.CannotSetOwnRole;
        if (ActiveClubDetails?.FindMember(userId) is not { } member)
            return ClubSetRoleResult.TargetNotInClub;
        Held.SetRoleRequest = (userId, role);
        // member.Role is read before the change, so the log can tell a promotion from a demotion.
        Logger.QueueSetRole(userId, member.Role, role, ClubLevel);
        ClubStore.SetRole(userId, role.ToString().ToLowerInvariant());
        return ClubSetRoleResult.NoError;
    }

    public static ClubApproveJoinResult ApproveJoinRequest(int userId)
    {
        if (ManagedClub is not { } club)
            return ClubApproveJoinResult.Unauthorized;
        // Comes before the progress check, so a full club is reported as such even while a request
        // waits.
        if (club.IsAtCapacity)
            return ClubApproveJoinResult.ClubAtCapacity;
        if (RequestInProgress)
            return ClubApproveJoinResult.UpdateInProgress;
        Held.ApproveJoinIdRequest = userId;
        Logger.QueueJoinApplicationAccept(OwnRole, club.MemberCount, userId);
        ClubStore.ApproveJoinRequest(userId);
        return ClubApproveJoinResult.NoError;
    }

    public static ClubRejectJoinResult RejectJoinRequests(IEnumerable<int> userIds)
    {
        if (ManagedClub is not { } club)
            return ClubRejectJoinResult.Unauthorized;
        if (RequestInProgress)
            return ClubRejectJoinResult.UpdateInProgress;
        // Enumerates userIds once, so the slot, the log and the request work on the same ids
        // whatever the caller does later.
        var ids = userIds.ToList();
        Held.RejectJoinIdsRequest = ids;
        Logger.QueueJoinApplicationReject(OwnRole, club.MemberCount, ids);
        ClubStore.RejectJoinRequest(ids);
        return ClubRejectJoinResult.NoError;
    }

    public static ClubFetchInviteInfoResult FetchInviteInfo(List<string> facebookIds)
    {
        if (!IsUpperManagement)
            return ClubFetchInviteInfoResult.Unauthorized;
        // Nothing is held or logged, so this may run beside a pending change.
        ClubStore.FetchInviteInfo(facebookIds);
        return ClubFetchInviteInfoResult.NoError;
    }

    /// <summary>Its success is <see cref="InviteListChanged"/>.</summary>
    public static ClubInviteResult Invite(List<string> facebookIds)
    {
        if (ManagedClub is not { } club)
            return ClubInviteResult.Unauthorized;
        if (RequestInProgress)
            return ClubInviteResult.UpdateInProgress;
        // A copy, as the caller may go on changing its list while the slot and the log still need
        // these ids.
        var ids = facebookIds.ToList();
        Held.InviteIdsRequest = ids;
        Logger.QueueInvite(OwnRole, club.MemberCount, ids);
        ClubStore.Invite(ids);
        return ClubInviteResult.NoError;
    }
}
