/*
 * Carries one accept or reject request from the click to its result. A call that ClubManager
 * refuses at once goes straight to the failure handler; otherwise the processing modal opens and
 * the flow waits for ClubManager's events. On success it marks each applicant through the
 * callbacks and shows a message. The handlers stay subscribed until the owner calls Cleanup, so
 * each answer needs a flow of its own.
 */
namespace Brindlex.Clubs;

/// <summary>Sends one answer to applicants, and tells how it went.</summary>
public sealed class ClubJoinRequestFlow(ICommonModalOwner modals, Action<int> markAccepted, Action<int> markRejected)
{
    /// <summary>
    /// The applicants of the pending answer, kept because the success events don't say whom they
    /// concern.
    /// </summary>
    List<int> userIds = [];

    /// <summary>
    /// Both values serve the log, and fall back to Member and 0 when there is no club.
    /// </summary>
    static ClubMemberRole OwnRole => ClubManager.MembershipDetails?.Role ?? ClubMemberRole.Member;
    static int MemberCount => ClubManager.ActiveClubDetails?.MemberCount ?? 0;

    public void Accept(int userId)
    {
        userIds = [userId];
        var result = ClubManager.ApproveJoinRequest(userId);
        if (result != ClubApproveJoinResult.NoError)
        {
            HandleApprovalFailure(result);
            return;
        }
        modals.ShowProcessingModal("clubs.request_processing");
        ClubManager.ClubApproveJoinSuccess += HandleApprovalSuccess;
        ClubManager.ClubApproveJoinFailed += HandleApprovalFailure;
    }

    /// <summary>
    /// A single rejection is a list of one, so it is logged by RejectAll too, with a count of 1.
    /// </summary>
    public void Reject(int userId) => RejectAll([userId]);

    public void RejectAll(List<int> userIds)
    {
        // The list is kept, not copied, so the caller must not change it while the answer is
        // pending.
        this.userIds = userIds;
        BrindlexLogger.ClubRejectAllClick(OwnRole, MemberCount, userIds.Count);
        var result = ClubManager.RejectJoinRequests(userIds);
        if (result != ClubRejectJoinResult.NoError)
        {
            HandleRejectFailure(result);
            return;
        }
        modals.ShowProcessingModal("clubs.request_processing");
        ClubManager.ClubRejectJoinSuccess += HandleRejectSuccess;
        ClubManager.ClubRejectJoinFailed += HandleRejectFailure;
    }

    /// <summary>
    /// May be called at any time, even twice or before an answer was sent, as removing an absent
    /// handler does nothing.
    /// </summary>
    public void Cleanup()
    {
        ClubManager.ClubApproveJoinSuccess -= HandleApprovalSuccess;
        ClubManager.ClubApproveJoinFailed -= HandleApprovalFailure;
        ClubManager.ClubRejectJoinSuccess -= HandleRejectSuccess;
        ClubManager.ClubRejectJoinFailed -= HandleRejectFailure;
    }

    void HandleApprovalSuccess()
    {
        userIds.ForEach(markAccepted);
        modals.ShowClubSuccess("clubs.approve_success");
    }

    void HandleRejectSuccess()
    {
        userIds.ForEach(markRejected);
        modals.ShowClubSuccess("clubs.reject_success");
    }

    /// <summary>
    /// Serves both an immediate refusal and a later failure event. A full club is logged and then
    /// still gets its refusal message below.
    /// </summary>
    void HandleApprovalFailure(ClubApproveJoinResult error)
    {
        if (error == ClubApproveJoinResult.ClubAtCapacity)
            BrindlexLogger.ClubAcceptFullModal(OwnRole, MemberCount);
        // A player who was removed meanwhile is told so by the clubs panel.
        if (error == ClubApproveJoinResult.NotInAClub)
            modals.CloseProcessingModal();
        else if (error == ClubApproveJoinResult.ConnectionError)
            modals.ShowClubConnectionError();
        else
            modals.ShowClubRefusal(
                new(
                    error switch
                    {
                        ClubApproveJoinResult.Unauthorized => "clubs.unauthorized",
                        ClubApproveJoinResult.NonExistentRequest => "clubs.nonexistent_join_request",
                        ClubApproveJoinResult.ClubAtCapacity => "clubs.club_at_capacity",
                        _ => "unexpected_error",
                    }
                )
            );
    }

    /// <summary>
    /// Results other than a lost connection or missing rights share the general error text.
    /// </summary>
    void HandleRejectFailure(ClubRejectJoinResult error)
    {
        if (error == ClubRejectJoinResult.ConnectionError)
            modals.ShowClubConnectionError();
        else
            modals.ShowClubRefusal(
                new(error == ClubRejectJoinResult.Unauthorized ? "clubs.unauthorized" : "unexpected_error")
            );
    }
}
