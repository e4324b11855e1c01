/*
 * Sends the server's commands for linking and unlinking credentials, and turns the answers into
 * results for the caller. The public methods go through Ask, which hands on the first expected
 * event found in the reply, or null if there is none or nobody is signed in. Each method then maps
 * that event, or null, to its own result. The credentials held on this device are not changed
 * here, so the caller has to update AuthenticationStore itself.
 */
namespace Brindlex.Social;

/// <summary>Changes which credentials lead to the signed-in account. Every request is answered exactly once.</summary>
public static class CredentialLinkManager
{
    public enum ResultType
    {
        Success,
        Failure,
        Conflict,
    }

    /// <summary>
    /// FailureToSend covers the cases without a usable answer: nobody is signed in, or neither
    /// expected event is in the reply. FailureFromServer means that the server did answer, with
    /// UnlinkCredentialFailure.
    /// </summary>
    public enum UnlinkCredentialResultType
    {
        Success,
        FailureToSend,
        FailureFromServer,
    }

    /// <summary>The other account that a credential belongs to.</summary>
    public sealed record LinkCredentialConflictData(
        string? Name,
        string? FacebookId,
        string? LastPlayedStage,
        int Level,
        int HardCurrency,
        long SoftCurrency,
        string ApiToken
    );

    /// <summary>
    /// ConflictData goes with Conflict only, and can be null even then if the event's data lacks
    /// it, so check it before use.
    /// </summary>
    public readonly record struct LinkCredentialResult(
        ResultType Type,
        LinkCredentialConflictData? ConflictData = null
    );

    sealed record CredentialConflictLinkedUser(LinkCredentialConflictData ConflictData);

    public static void LinkCredential(
        string credentialType,
        string credentialId,
        Dictionary<string, object> credentialParams,
        Action<LinkCredentialResult> callback
    ) =>
        Ask(
            "LinkCredential",
            new
            {
                CredentialParams = credentialParams,
                CredentialType = credentialType,
                CredentialId = credentialId,
            },
            ["LinkedCredential", "LinkCredentialConflict"],
            answer =>
                callback(
                    answer?.Command switch
                    {
                        "LinkedCredential" => new(ResultType.Success),
                        "LinkCredentialConflict" => new(
                            ResultType.Conflict,
                            answer.ToObject<CredentialConflictLinkedUser>()?.ConflictData
                        ),
                        _ => new(ResultType.Failure),
                    }
                )
        );

    /// <summary>
    /// Succeeds only on LinkedCredentialExisting; false does not tell a refusal from a missing
    /// answer.
    /// </summary>
    public static void LinkCredentialExisting(string credentialType, string conflictUserToken, Action<bool> callback) =>
        Ask(
            "LinkCredentialExisting",
            new { CredentialType = credentialType, ExistingUserApiToken = conflictUserToken },
            ["LinkedCredentialExisting"],
            answer => callback(answer != null)
        );

    public static void UnlinkCredential(string credentialType, Action<UnlinkCredentialResultType> callback) =>
        Ask(
            "UnlinkCredential",
            new { CredentialType = credentialType },
            ["UnlinkedCredential", "UnlinkCredentialFailure"],
            answer =>
                callback(
                    answer == null ? UnlinkCredentialResultType.FailureToSend
                    : answer.Command == "UnlinkedCredential" ? UnlinkCredentialResultType.Success
                    : UnlinkCredentialResultType.FailureFromServer
                )
        );

    public static void UnlinkAllCredentials(Action<bool> callback) =>
        Ask("UnlinkAllCredentials", null, ["UnlinkedAllCredentials"], answer => callback(answer != null));

    /// <param name="credentialIdentifier">Of the guest credential that takes the place of all others.</param>
    public static void PIIOptOut(Action<bool> callback, string credentialIdentifier) =>
        Ask(
            "PiiOptOut",
            new { credential_identifier = credentialIdentifier },
            ["PiiOptOutSuccess"],
            answer => callback(answer != null)
        );

    /// <summary>
    /// The names in answers are tried in their order. For UnlinkCredential, a reply with only
    /// UnlinkCredentialFailure gives null for the first name and the event for the second, which is
    /// passed on. The first name is also the one given to ServerRequest, and each caller puts its
    /// success event there.
    /// </summary>
    static void Ask(string request, object? payload, string[] answers, Action<NetworkDataEvent?> answered)
    {
        if (!AuthenticationStore.IsAuthenticated)
            answered(null);
        else
            new ServerRequest(request, payload) { Retried = true }.Ask(
                answers[0],
                answer => answered(answers.Select(answer.Event).FirstOrDefault(heard => heard != null))
            );
    }
}
