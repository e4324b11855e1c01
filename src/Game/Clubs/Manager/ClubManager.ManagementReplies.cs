/*
 * Receives the store's replies to management requests and brings the local club into line. For a
 * change to the club, the success handler takes the request out of its slot in Held, since the
 * reply itself carries no values, then logs it where a log was queued and applies it with a
 * Locally method. A failure handler repairs the local state according to the result and passes the
 * result on to listeners. Refreshing is used where the local picture may be out of date, clearing
 * where there is no club any more.
 */
namespace Brindlex.Clubs;

// Errors are shared between requests, so a handler acts only while its own slot is filled. "Unauthorized" means that
// the roles here are stale, "NotInAClub" that the player was removed.
public static partial class ClubManager
{
    public static event Action? ClubKickSuccess;
    public static event Action<ClubKickResult>? ClubKickFailed;
    public static event Action? ClubIconAndJoinTypeUpdateSuccessEvent;
    public static event Action<ClubIconAndJoinTypeUpdateResult>? ClubIconAndJoinTypeUpdateFailureEvent;
    public static event Action? ClubDescriptionUpdateSuccessEvent;
    public static event Action<ClubDescriptionUpdateResultData>? ClubDescriptionUpdateFailureEvent;
    public static event Action? ClubSetRoleSuccess;
    public static event Action<ClubSetRoleResult>? ClubSetRoleFailed;
    public static event Action? ClubApproveJoinSuccess;
    public static event Action<ClubApproveJoinResult>? ClubApproveJoinFailed;
    public static event Action? ClubRejectJoinSuccess;
    public static event Action<ClubRejectJoinResult>? ClubRejectJoinFailed;
    public static event Action<ClubInviteInfoPayload>? ClubFetchInviteInfoSuccess;
    public static event Action<ClubFetchInviteInfoResult>? ClubFetchInviteInfoFailure;
    public static event Action<ClubInviteResult>? ClubInviteFailed;

    /// <summary>
    /// Call it once: the handlers are added with +=, and the invite info events have no slot to
    /// stop a second delivery.
    /// </summary>
    static void HearManagementReplies()
    {
        ClubStore.ClubKickSuccessEvent += ClubKickSuccessHandler;
        ClubStore.ClubKickFailureEvent += ClubKickFailureHandler;
        ClubStore.ClubIconAndJoinTypeUpdateSuccessEvent += ClubIconAndJoinTypeUpdateSuccessHandler;
        ClubStore.ClubIconAndJoinTypeUpdateFailureEvent += ClubIconAndJoinTypeUpdateFailureHandler;
        ClubStore.ClubDescriptionUpdateSuccessEvent += ClubDescriptionUpdateSuccessHandler;
        ClubStore.ClubDescriptionUpdateFailureEvent += ClubDescriptionUpdateFailureHandler;
        ClubStore.ClubSetRoleSuccessEvent += ClubSetRoleSuccessHandler;
        ClubStore.ClubSetRoleFailureEvent += ClubSetRoleFailureHandler;
        ClubStore.ClubApproveJoinSuccessEvent += ClubApproveJoinSuccessHandler;
        ClubStore.ClubApproveJoinFailureEvent += ClubApproveJoinFailureHandler;
        ClubStore.ClubRejectJoinSuccessEvent += ClubRejectJoinSuccessHandler;
        ClubStore.ClubRejectJoinFailureEvent += ClubRejectJoinFailureHandler;
        // Passed straight on, as a lookup changes nothing in the club.
        ClubStore.ClubFetchInviteInfoSuccessEvent += payload => ClubFetchInviteInfoSuccess?.Invoke(payload);
        ClubStore.ClubFetchInviteInfoFailureEvent += ClubFetchInviteInfoFailureHandler;
        ClubStore.ClubInviteSuccessEvent += ClubInviteSuccessHandler;
        ClubStore.ClubInviteFailureEvent += ClubInviteFailureHandler;
    }

    static void ClubKickSuccessHandler()
    {
        if (Held.KickIdRequest is not { } userId)
            return;
        // Emptied before the event, so that a listener may send the next request at once;
        // RequestInProgress would refuse it otherwise.
        Held.KickIdRequest = null;
        Logger.Kick();
        RemoveUserLocally(userId);
        ClubKickSuccess?.Invoke();
    }

    static void ClubKickFailureHandler(ClubKickResult result)
    {
        if (Held.KickIdRequest == null)
            return;
        // The member is already gone, which is what the kick was for, so it ends as a success with
        // log, removal and ClubKickSuccess. The slot must still be filled here, or the success
        // handler would return at once.
        if (result == ClubKickResult.TargetNotInClub)
        {
            ClubKickSuccessHandler();
            return;
        }
        Held.KickIdRequest = null;
        // TargetUnkickable casts doubt on the target's role as Unauthorized does on the player's
        // own, so both fetch the club again.
        if (result is ClubKickResult.Unauthorized or ClubKickResult.TargetUnkickable)
            RefreshCurrentClub();
        if (result == ClubKickResult.NotInAClub)
            ClearClubLocally();
        ClubKickFailed?.Invoke(result);
    }

    static void ClubIconAndJoinTypeUpdateSuccessHandler()
    {
        if (Held.ClubIconRequest is not { } asked)
            return;
        Held.ClubIconRequest = null;
        Logger.Update();
        // The values come from the request, held as a pair so that icon and join type change
        // together.
        UpdateIconAndJoinTypeLocally(asked.Icon, asked.JoinType);
        ClubIconAndJoinTypeUpdateSuccessEvent?.Invoke();
    }

    static void ClubIconAndJoinTypeUpdateFailureHandler(ClubIconAndJoinTypeUpdateResult result)
    {
        if (Held.ClubIconRequest == null)
            return;
        Held.ClubIconRequest = null;
        if (result == ClubIconAndJoinTypeUpdateResult.Unauthorized)
            RefreshCurrentClub();
        ClubIconAndJoinTypeUpdateFailureEvent?.Invoke(result);
    }

    static void ClubDescriptionUpdateSuccessHandler()
    {
        if (Held.ClubDescriptionRequest is not { } description)
            return;
        Held.ClubDescriptionRequest = null;
        // UpdateDescription queues no log, so none is invoked here.
        UpdateDescriptionLocally(description);
        ClubDescriptionUpdateSuccessEvent?.Invoke();
    }

    static void ClubDescriptionUpdateFailureHandler(ClubDescriptionUpdateResultData data)
    {
        if (Held.ClubDescriptionRequest == null)
            return;
        Held.ClubDescriptionRequest = null;
        if (data.Result == ClubDescriptionUpdateResult.Unauthorized)
            RefreshCurrentClub();
        if (data.Result == ClubDescriptionUpdateResult.NotInAClub)
            ClearClubLocally();
        ClubDescriptionUpdateFailureEvent?.Invoke(data);
    }

    static void ClubSetRoleSuccessHandler()
    {
        if (Held.SetRoleRequest is not { } asked)
            return;
        Held.SetRoleRequest = null;
        ChangeRoleLocally(asked.UserId, asked.Role);
        ClubSetRoleSuccess?.Invoke();
        // The old role was captured when the request was queued, so logging after the local change
        // still compares the right roles.
        Logger.SetRole();
    }

    static void ClubSetRoleFailureHandler(ClubSetRoleResult result)
    {
        if (Held.SetRoleRequest is not { } asked)
            return;
        Held.SetRoleRequest = null;
        if (result == ClubSetRoleResult.Unauthorized)
            RefreshCurrentClub();
        if (result == ClubSetRoleResult.NotInAClub)
            ClearClubLocally();
        // Unlike a kick, this stays a failure: the missing member is dropped here, but the role
        // was not set.
        if (result == ClubSetRoleResult.TargetNotInClub)
            RemoveUserLocally(asked.UserId);
        ClubSetRoleFailed?.Invoke(result);
    }

    static void ClubApproveJoinSuccessHandler()
    {
        if (Held.ApproveJoinIdRequest is not { } userId)
            return;
        Held.ApproveJoinIdRequest = null;
        Logger.ApplicationAccept();
        // Looked up before the next line removes it, because the new member is built from the
        // request. If it is not in the list, no member is added, yet the approval is still
        // announced.
        var approved = ActiveClubDetails?.JoinRequests.Find(request => request.UserId == userId);
        RemoveJoinRequestLocally([userId]);
        if (approved != null)
            AddClubMemberLocally(approved);
        ClubApproveJoinSuccess?.Invoke();
    }

    static void ClubApproveJoinFailureHandler(ClubApproveJoinResult result)
    {
        if (Held.ApproveJoinIdRequest is not { } userId)
            return;
        Held.ApproveJoinIdRequest = null;
        if (result == ClubApproveJoinResult.NotInAClub)
            ClearClubLocally();
        // Only the dead request goes; the rest of the club is kept as it is.
        if (result == ClubApproveJoinResult.NonExistentRequest)
            RemoveJoinRequestLocally([userId]);
        // ApproveJoinRequest found room before sending, so a full club means that the count here
        // is out of date.
        if (result is ClubApproveJoinResult.Unauthorized or ClubApproveJoinResult.ClubAtCapacity)
            RefreshCurrentClub();
        ClubApproveJoinFailed?.Invoke(result);
    }

    static void ClubRejectJoinSuccessHandler()
    {
        if (Held.RejectJoinIdsRequest is not { } userIds)
            return;
        Held.RejectJoinIdsRequest = null;
        Logger.ApplicationReject();
        // One reply settles the whole list, so all its requests go together.
        RemoveJoinRequestLocally(userIds);
        ClubRejectJoinSuccess?.Invoke();
    }

    static void ClubRejectJoinFailureHandler(ClubRejectJoinResult result)
    {
        if (Held.RejectJoinIdsRequest == null)
            return;
        Held.RejectJoinIdsRequest = null;
        if (result == ClubRejectJoinResult.NotInAClub)
            ClearClubLocally();
        if (result == ClubRejectJoinResult.Unauthorized)
            RefreshCurrentClub();
        ClubRejectJoinFailed?.Invoke(result);
    }

    static void ClubFetchInviteInfoFailureHandler(ClubFetchInviteInfoResult result)
    {
        // No slot to check or empty, since FetchInviteInfo fills none.
        if (result == ClubFetchInviteInfoResult.NotInAClub)
            ClearClubLocally();
        if (result == ClubFetchInviteInfoResult.Unauthorized)
            RefreshCurrentClub();
        ClubFetchInviteInfoFailure?.Invoke(result);
    }

    static void ClubInviteSuccessHandler()
    {
        if (Held.InviteIdsRequest is not { } facebookIds)
            return;
        Held.InviteIdsRequest = null;
        Logger.Invite();
        // Raises InviteListChanged, the only sign of success, and only if there still is an active
        // club.
        InviteLocally(facebookIds);
    }

    static void ClubInviteFailureHandler(ClubInviteResult result)
    {
        Held.InviteIdsRequest = null;
        if (result == ClubInviteResult.NotInAClub)
            ClearClubLocally();
        if (result == ClubInviteResult.Unauthorized)
            RefreshCurrentClub();
        ClubInviteFailed?.Invoke(result);
    }
}
