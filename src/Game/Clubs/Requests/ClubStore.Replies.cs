/*
 * Ties the server's reply events to the events that ClubStore raises. The static constructor
 * builds one ClubExchange for each kind of request: On registers a listener and marks its event as
 * an ending, while the constructor argument is the fallback for a reply without a usable ending.
 * The request methods of ClubStore then only call Send on these fields. The Fails overloads turn a
 * result into an action that raises the matching failure event, and the Refuse methods look into
 * the payload first to choose between two results.
 */
using System.Text.Json;

namespace Brindlex.Clubs;

// What each reply event raises. The failures of a shared error are raised in the order of this table.
public static partial class ClubStore
{
    /// <summary>
    /// These three names are constants because several exchanges register them; a spelling that
    /// differed in one place would leave that exchange deaf to the error.
    /// </summary>
    const string NotInClub = "ClubsErrorNotInClub";
    const string Unauthorized = "ClubsErrorUnauthorized";
    const string AlreadyInClub = "ClubsErrorAlreadyInClub";

    /// <summary>
    /// JoinClub and AutoJoinClub share joining; the other exchanges each serve one request method.
    /// </summary>
    static readonly ClubExchange details,
        finding,
        creation,
        search,
        recommendations,
        joining,
        leaving,
        kicking,
        update,
        describing,
        progress,
        roles,
        approval,
        rejection,
        inviteInfo,
        invitation;

    /// <summary>
    /// C# runs the static field initializers of a class before its static constructor, so
    /// recommendationEvent already exists when its methods are taken as delegates below.
    /// </summary>
    static ClubStore()
    {
        // The fallback is null, so a failed refresh is silent unless the caller of
        // RefreshCurrentClub passes its own action. The listener hears ClubsDetailsSuccess in
        // other replies too, such as that of a join.
        details = new ClubExchange(null)
            .On<ClubDetailsPayload>("ClubsDetailsSuccess", payload => ClubDetailsLoadSuccessEvent?.Invoke(payload))
            .On(NotInClub, () => ClubDetailsLoadFailureEvent?.Invoke());

        finding = new ClubExchange(Fails(ClubFindResult.ConnectionError))
            .On<ClubDetailsPayload>("ClubsFindSuccess", payload => ClubFindSuccessEvent?.Invoke(payload))
            .On("ClubsFindErrorClubDoesNotExist", Fails(ClubFindResult.ClubDoesNotExist));

        // ClubsErrorNameInvalid goes to RefuseName instead of Fails because its payload decides
        // between two results.
        creation = new ClubExchange(Fails(ClubCreationResult.ConnectionError))
            .On("ClubsCreateSuccess", () => ClubCreationSuccessEvent?.Invoke())
            .On("ClubsErrorNameAlreadyExists", Fails(ClubCreationResult.NameAlreadyExists))
            .On("ClubsErrorNameInvalid", RefuseName)
            .On(AlreadyInClub, Fails(ClubCreationResult.AlreadyInClub))
            .On("ClubsErrorIconInvalid", Fails(ClubCreationResult.IconInvalid));

        // The search failure event carries no reason, so a plain lambda serves as the fallback and
        // no error event is registered.
        search = new ClubExchange(() => ClubsSearchFailureEvent?.Invoke()).On<ClubsListPayload>(
            "ClubsSearchSuccess",
            payload => ClubsSearchSuccessEvent?.Invoke(payload)
        );

        // An error for a player already in a club and a reply without a readable list look the
        // same to listeners: both broadcast a failure without a reason.
        recommendations = new ClubExchange(recommendationEvent.BroadcastFailure)
            .On<ClubsListPayload>("ClubsRecommendations", Recommend)
            .On(AlreadyInClub, recommendationEvent.BroadcastFailure);

        // An accepted join ends nothing by itself: only the details that come with it put the player into the club.
        NetworkManager.AddListener("ClubsJoinSuccess", _ => ClubJoinSuccessEvent?.Invoke());
        // EndsWith adds no listener, because details already raises the load event for this
        // payload. A reply with ClubsJoinSuccess but no readable details therefore raises
        // ClubJoinSuccessEvent and also the ConnectionError failure. A sent join request, by
        // contrast, is a full ending without details.
        joining = new ClubExchange(Fails(ClubJoinResult.ConnectionError))
            .EndsWith<ClubDetailsPayload>("ClubsDetailsSuccess")
            .On("ClubsSendJoinRequestSuccess", () => ClubJoinRequestSuccessEvent?.Invoke())
            .On("ClubsErrorClubDoesNotExist", Fails(ClubJoinResult.NonExistentClub))
            .On("ClubsErrorClubAtCapacity", Fails(ClubJoinResult.ClubAtCapacity))
            .On(AlreadyInClub, Fails(ClubJoinResult.AlreadyInAClub))
            .On("ClubsErrorAlreadySentRequest", Fails(ClubJoinResult.RequestAlreadySent));

        leaving = new ClubExchange(Fails(ClubLeaveResult.ConnectionError))
            .On("ClubsLeaveSuccess", () => ClubLeaveSuccessEvent?.Invoke())
            .On("ClubsErrorCannotLeave", Fails(ClubLeaveResult.LeaderCannotLeavePopulatedClub))
            .On(NotInClub, Fails(ClubLeaveResult.NotInAClub));

        kicking = new ClubExchange(Fails(ClubKickResult.ConnectionError))
            .On("ClubsKickSuccess", () => ClubKickSuccessEvent?.Invoke())
            .On(Unauthorized, Fails(ClubKickResult.Unauthorized))
            .On("ClubsErrorMemberDoesNotExist", Fails(ClubKickResult.TargetNotInClub))
            .On("ClubsErrorCannotKick", Fails(ClubKickResult.TargetUnkickable));

        update = new ClubExchange(Fails(ClubIconAndJoinTypeUpdateResult.ConnectionError))
            .On("ClubsUpdateSuccess", () => ClubIconAndJoinTypeUpdateSuccessEvent?.Invoke())
            .On(Unauthorized, Fails(ClubIconAndJoinTypeUpdateResult.Unauthorized))
            .On("ClubsErrorIconInvalid", Fails(ClubIconAndJoinTypeUpdateResult.IconInvalid))
            .On("ClubsErrorIconNotPurchased", Fails(ClubIconAndJoinTypeUpdateResult.IconNotPurchased));

        // As with names, the invalid-description event needs its payload examined, which
        // RefuseDescription does.
        describing = new ClubExchange(Fails(ClubDescriptionUpdateResult.ConnectionError))
            .On("ClubsUpdateDescriptionSuccess", () => ClubDescriptionUpdateSuccessEvent?.Invoke())
            .On(Unauthorized, Fails(ClubDescriptionUpdateResult.Unauthorized))
            .On("ClubsErrorDescriptionInvalid", RefuseDescription)
            .On(NotInClub, Fails(ClubDescriptionUpdateResult.NotInAClub));

        // It has neither a fallback nor a failure event, and AddGoalProgress passes no action of
        // its own, so a failed report raises nothing here.
        progress = new ClubExchange(null).On("ClubsAddProgressSuccess", () => ClubAddProgressSuccessEvent?.Invoke());

        roles = new ClubExchange(Fails(ClubSetRoleResult.ConnectionError))
            .On("ClubsSetRoleSuccess", () => ClubSetRoleSuccessEvent?.Invoke())
            .On(Unauthorized, Fails(ClubSetRoleResult.Unauthorized))
            .On(NotInClub, Fails(ClubSetRoleResult.NotInAClub))
            .On("ClubsErrorMemberDoesNotExist", Fails(ClubSetRoleResult.TargetNotInClub))
            .On("ClubsErrorCannotSetOwnRole", Fails(ClubSetRoleResult.CannotSetOwnRole));

        approval = new ClubExchange(Fails(ClubApproveJoinResult.ConnectionError))
            .On("ClubsApproveJoinRequestSuccess", () => ClubApproveJoinSuccessEvent?.Invoke())
            .On(Unauthorized, Fails(ClubApproveJoinResult.Unauthorized))
            .On(NotInClub, Fails(ClubApproveJoinResult.NotInAClub))
            .On("ClubsErrorRequestDoesNotExist", Fails(ClubApproveJoinResult.NonExistentRequest))
            .On("ClubsErrorClubAtCapacity", Fails(ClubApproveJoinResult.ClubAtCapacity));

        rejection = new ClubExchange(Fails(ClubRejectJoinResult.ConnectionError))
            .On("ClubsRejectJoinRequestSuccess", () => ClubRejectJoinSuccessEvent?.Invoke())
            .On(Unauthorized, Fails(ClubRejectJoinResult.Unauthorized))
            .On(NotInClub, Fails(ClubRejectJoinResult.NotInAClub));

        // The success event is ClubsInviteInfo, without the Success suffix that other replies
        // carry. Endings are matched by this exact name, so adding the suffix would make good
        // replies count as connection errors.
        inviteInfo = new ClubExchange(Fails(ClubFetchInviteInfoResult.ConnectionError))
            .On<ClubInviteInfoPayload>("ClubsInviteInfo", payload => ClubFetchInviteInfoSuccessEvent?.Invoke(payload))
            .On(Unauthorized, Fails(ClubFetchInviteInfoResult.Unauthorized))
            .On(NotInClub, Fails(ClubFetchInviteInfoResult.NotInAClub));

        invitation = new ClubExchange(Fails(ClubInviteResult.ConnectionError))
            .On("ClubsInviteSuccess", () => ClubInviteSuccessEvent?.Invoke())
            .On(Unauthorized, Fails(ClubInviteResult.Unauthorized))
            .On(NotInClub, Fails(ClubInviteResult.NotInAClub));
    }

    static void Recommend(ClubsListPayload payload)
    {
        // Stored before the broadcast, so that a listener which reads LastRecommendationPayload
        // finds the new list and not the previous one.
        LastRecommendationPayload = payload;
        recommendationEvent.BroadcastSuccess(payload);
    }

    /// <summary>
    /// Chooses the result by what Profanity finds: with words it reports NameProfane and passes
    /// them on as Context, without them NameInvalid and a null Context.
    /// </summary>
    static void RefuseName(NetworkDataEvent refusal) =>
        ClubCreationFailureEvent?.Invoke(
            Profanity(refusal) is { } words
                ? new(ClubCreationResult.NameProfane, words)
                : new(ClubCreationResult.NameInvalid)
        );

    static void RefuseDescription(NetworkDataEvent refusal) =>
        ClubDescriptionUpdateFailureEvent?.Invoke(
            Profanity(refusal) is { } words
                ? new(ClubDescriptionUpdateResult.DescriptionProfane, words)
                : new(ClubDescriptionUpdateResult.DescriptionInvalid)
        );

    /// <summary>
    /// Returns the server's profanity text, or null when there is nothing to show. The order of the
    /// tests matters: TryGetProperty throws on JSON that is not an object, and GetString throws on
    /// values such as numbers or arrays. So {"profanity":"abc"} gives "abc", while a missing key,
    /// an empty string or an array gives null and the refusal counts as merely invalid.
    /// </summary>
    static string? Profanity(NetworkDataEvent refusal) =>
        refusal.JsonPayload is { ValueKind: JsonValueKind.Object } payload
        && payload.TryGetProperty("profanity", out var words)
        && words.ValueKind == JsonValueKind.String
        && words.GetString() != ""
            ? words.GetString()
            : null;

    /// <summary>
    /// In this and the following overloads, the enum type selects the event. The event is read only
    /// when the action runs, so listeners that subscribe after the static constructor are still
    /// called.
    /// </summary>
    static Action Fails(ClubFindResult result) => () => ClubFindFailureEvent?.Invoke(result);

    /// <summary>
    /// Wraps the result with a null Context, since only RefuseName has words to pass on.
    /// </summary>
    static Action Fails(ClubCreationResult result) => () => ClubCreationFailureEvent?.Invoke(new(result));

    static Action Fails(ClubJoinResult result) => () => ClubJoinFailureEvent?.Invoke(result);

    static Action Fails(ClubLeaveResult result) => () => ClubLeaveFailureEvent?.Invoke(result);

    static Action Fails(ClubKickResult result) => () => ClubKickFailureEvent?.Invoke(result);

    static Action Fails(ClubIconAndJoinTypeUpdateResult result) =>
        () => ClubIconAndJoinTypeUpdateFailureEvent?.Invoke(result);

    static Action Fails(ClubDescriptionUpdateResult result) =>
        () => ClubDescriptionUpdateFailureEvent?.Invoke(new(result));

    static Action Fails(ClubSetRoleResult result) => () => ClubSetRoleFailureEvent?.Invoke(result);

    static Action Fails(ClubApproveJoinResult result) => () => ClubApproveJoinFailureEvent?.Invoke(result);

    static Action Fails(ClubRejectJoinResult result) => () => ClubRejectJoinFailureEvent?.Invoke(result);

    static Action Fails(ClubFetchInviteInfoResult result) => () => ClubFetchInviteInfoFailureEvent?.Invoke(result);

    static Action Fails(ClubInviteResult result) => () => ClubInviteFailureEvent?.Invoke(result);
}
