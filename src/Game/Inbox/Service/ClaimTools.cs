namespace Brindlex.Inbox;

/// <summary>Sends claims. Until one is confirmed or refused its messages count as read, and it is sent again and again.</summary>
public sealed class ClaimTools
{
    readonly InboxApiClient apiClient;

    public ClaimTools(InboxApiClient apiClient)
    {
        this.apiClient = apiClient;
        PersistTools.LoadFromDisk();
    }

    /// <summary>A callback of the caller's takes the place of settling the claim, or of trying it again.</summary>
    public void SendInventoryUpdates(
        InboxClaimRequest claimRequest,
        Action<InboxClaimRequest, InboxClaimResponse>? successCallback = null,
        Action<InboxClaimRequest, long, string>? failureCallback = null
    )
    {
        apiClient.SendInventoryAndInboxUpdates(claimRequest, successCallback ?? Confirmed, failureCallback ?? Failed);
        PersistTools.AddToQueue(claimRequest);
    }

    // Any reply confirms it, whatever its verdicts.
    static void Confirmed(InboxClaimRequest claim, InboxClaimResponse response)
    {
        PersistTools.RemoveFromQueue(claim);
        RetryTools.Instance.OnSuccess();
    }

    void Failed(InboxClaimRequest claim, long code, string text)
    {
        InboxLog.Warning($"An inbox claim failed with {code}.");
        if (code is >= 400 and <= 499)
            PersistTools.RemoveFromQueue(claim);
        else
            RetryTools.Instance.OnFailure(() => apiClient.SendInventoryAndInboxUpdates(claim, Confirmed, Failed));
    }
}
