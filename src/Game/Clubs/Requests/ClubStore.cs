/*
 * Sends the requests for joining, running and finding clubs, and announces the outcomes through
 * static events. Each public method fills a payload, partly from settings, and hands it to the
 * ClubExchange of its kind, which the static constructor has wired to the reply events. Nothing is
 * returned to the caller, so subscribe before sending. The one thing remembered is the last list
 * of recommendations, which is kept in the player's lifetime and not in a static field.
 */
namespace Brindlex.Clubs;

/// <summary>
/// The requests of club membership and management. It holds no club and applies no rules. An error's name is shared by
/// several requests and raises the failure of each: a listener acts only on what it has sent itself.
/// </summary>
public static partial class ClubStore
{
    sealed class State
    {
        public ClubsListPayload? LastRecommendationPayload { get; set; }
    }

    /// <summary>
    /// Needs its initializer: the static constructor takes BroadcastFailure from it as a delegate,
    /// which would throw on null.
    /// </summary>
    static readonly VocalSuccessSilentFailureBnFPair<ClubsListPayload> recommendationEvent = new();

    /// <summary>
    /// Looked up on each access instead of being cached, so that the state always belongs to what
    /// Lifetime.Player holds at that time.
    /// </summary>
    static State Held => Lifetime.Player.Of<State>();

    /// <summary>
    /// Raised for readable club details in any reply, not only after RefreshCurrentClub; joining a
    /// club brings them too.
    /// </summary>
    public static event Action<ClubDetailsPayload>? ClubDetailsLoadSuccessEvent;
    public static event Action? ClubDetailsLoadFailureEvent;
    public static event Action? ClubCreationSuccessEvent;
    public static event Action<ClubCreationResultData>? ClubCreationFailureEvent;
    public static event Action<ClubsListPayload>? ClubsSearchSuccessEvent;
    public static event Action? ClubsSearchFailureEvent;
    public static event Action<ClubDetailsPayload>? ClubFindSuccessEvent;
    public static event Action<ClubFindResult>? ClubFindFailureEvent;
    /// <summary>
    /// Says that the server accepted the join. The player's new club arrives separately, through
    /// ClubDetailsLoadSuccessEvent.
    /// </summary>
    public static event Action? ClubJoinSuccessEvent;
    /// <summary>
    /// Raised when a request to join was sent to the club, which is a success for the exchange
    /// although the player is not yet a member.
    /// </summary>
    public static event Action? ClubJoinRequestSuccessEvent;
    public static event Action<ClubJoinResult>? ClubJoinFailureEvent;
    public static event Action? ClubLeaveSuccessEvent;
    public static event Action<ClubLeaveResult>? ClubLeaveFailureEvent;
    public static event Action? ClubKickSuccessEvent;
    public static event Action<ClubKickResult>? ClubKickFailureEvent;
    public static event Action? ClubIconAndJoinTypeUpdateSuccessEvent;
    public static event Action<ClubIconAndJoinTypeUpdateResult>? ClubIconAndJoinTypeUpdateFailureEvent;
    public static event Action? ClubDescriptionUpdateSuccessEvent;
    public static event Action<ClubDescriptionUpdateResultData>? ClubDescriptionUpdateFailureEvent;
    public static event Action? ClubAddProgressSuccessEvent;
    public static event Action? ClubSetRoleSuccessEvent;
    public static event Action<ClubSetRoleResult>? ClubSetRoleFailureEvent;
    public static event Action? ClubApproveJoinSuccessEvent;
    public static event Action<ClubApproveJoinResult>? ClubApproveJoinFailureEvent;
    public static event Action? ClubRejectJoinSuccessEvent;
    public static event Action<ClubRejectJoinResult>? ClubRejectJoinFailureEvent;
    public static event Action<ClubInviteInfoPayload>? ClubFetchInviteInfoSuccessEvent;
    public static event Action<ClubFetchInviteInfoResult>? ClubFetchInviteInfoFailureEvent;
    public static event Action? ClubInviteSuccessEvent;
    public static event Action<ClubInviteResult>? ClubInviteFailureEvent;

    /// <summary>
    /// Hands out only the listening side; broadcasting stays within this class.
    /// </summary>
    public static ISuccessFailureBnFListener<Action<ClubsListPayload>, Action> ClubsRecommendationOperator =>
        recommendationEvent.Operator;
    /// <summary>
    /// CreateClub sends this same value as the cost, so a price shown from here agrees with the one
    /// sent as long as the setting does not change in between.
    /// </summary>
    public static int ClubCreationCost => SettingStore.GetInt("clubs_cost_to_create_club");

    /// <summary>Kept until the player's club changes.</summary>
    public static ClubsListPayload? LastRecommendationPayload
    {
        get => Held.LastRecommendationPayload;
        // Recommend sets this for each readable list. The setter is public, so code outside the
        // class can replace or clear the list as well.
        set => Held.LastRecommendationPayload = value;
    }

    /// <summary>
    /// The action given here takes the place of the exchange's fallback, which is null; without it,
    /// a reply with no usable ending passes unnoticed. NotInClub is an ending, so it raises
    /// ClubDetailsLoadFailureEvent and does not run the action.
    /// </summary>
    public static void RefreshCurrentClub(Action? onNetworkFailure = null) =>
        details.Send("ClubsDetails", new { }, onNetworkFailure);

    public static void CreateClub(string clubName, string icon, string joinType) =>
        creation.Send("ClubsCreate", new ClubCreateRequestParams(clubName, icon, ClubCreationCost, joinType));

    public static void UpdateDescription(string description) =>
        describing.Send("ClubsUpdateDescription", new ClubDescriptionUpdateRequestParams(description));

    public static void UpdateIconAndJoinType(string icon, string joinType) =>
        update.Send("ClubsUpdate", new ClubIconAndJoinTypeUpdateRequestParams(icon, joinType));

    public static void SearchForClubs(string query) =>
        search.Send(
            "ClubsSearch",
            new ClubSearchRequestParams(query, SettingStore.GetInt("clubs_maximum_search_results"))
        );

    /// <summary>
    /// The outcome is heard through ClubsRecommendationOperator, and the list is also kept in
    /// LastRecommendationPayload.
    /// </summary>
    public static void GetClubsRecommendations(List<string> facebookFriendIds) =>
        recommendations.Send(
            "ClubsRecommendations",
            new ClubRecommendationRequestParams(facebookFriendIds, SettingStore.GetInt("clubs_maximum_recommended"))
        );

    public static void JoinClub(int clubId) => joining.Send("ClubsJoin", new ClubJoinRequestParams(clubId));

    /// <summary>
    /// Ends through the same exchange as JoinClub, so listeners cannot tell from the events which
    /// of the two was sent.
    /// </summary>
    public static void AutoJoinClub(List<string> facebookFriendIds) =>
        joining.Send(
            "ClubsAutoJoin",
            new ClubAutoJoinRequestParams(facebookFriendIds, SettingStore.GetInt("clubs_auto_join_maximum_recommended"))
        );

    public static void LeaveClub() => leaving.Send("ClubsLeave", new { });

    public static void FindClub(int clubId) => finding.Send("ClubsFind", new ClubFindRequestParams(clubId));

    public static void KickFromClub(int userId) => kicking.Send("ClubsKick", new ClubKickRequestParams(userId));

    /// <summary>
    /// The payload is the dictionary itself, keyed by each type's reference text, with no record
    /// around it. The references must differ: ToDictionary throws on a duplicate key. An empty
    /// dictionary is still sent.
    /// </summary>
    public static void AddGoalProgress(Dictionary<ClubProgressType, long> progresses) =>
        progress.Send(
            "ClubsAddProgress",
            progresses.ToDictionary(entry => entry.Key.AsReference(), entry => entry.Value)
        );

    public static void SetRole(int userId, string role) =>
        roles.Send("ClubsSetRole", new ClubSetRoleRequestParams(userId, role));

    public static void ApproveJoinRequest(int userId) =>
        approval.Send("ClubsApproveJoinRequest", new ClubApproveJoinRequestParams(userId));

    /// <summary>
    /// One reply covers the whole list, and the success event does not name the players, so a
    /// caller that needs the ids must keep them.
    /// </summary>
    public static void RejectJoinRequest(List<int> userIds) =>
        rejection.Send("ClubsRejectJoinRequests", new ClubRejectJoinRequestParams(userIds));

    public static void FetchInviteInfo(List<string> facebookIds) =>
        inviteInfo.Send("ClubsInviteInfo", new ClubInviteInfoRequestParams(facebookIds));

    public static void Invite(List<string> facebookIds) =>
        invitation.Send("ClubsInvite", new ClubInviteRequestParams(facebookIds));
}
