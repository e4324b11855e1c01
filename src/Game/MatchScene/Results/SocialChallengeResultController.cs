/*
 * Holds whichever comes first, the answer or the request to show it, and acts when the other
 * arrives. An answer is kept in resultAction; a request that finds none sets waitingForPayload and
 * opens the processing modal. SetResult takes in both answers and the time-out, and
 * OnCloseResultModal reports to onResult and clears the state for the next round.
 */
namespace Brindlex.MatchScene;

/// <summary>Tells the player how sending challenges went. The server's answer and the request to show it may come in either order.</summary>
public sealed class SocialChallengeResultController(GameModals modals) : BaseController
{
    public const string ChallengeResultWaitTimeOut = "socialChallengeResult";

    Action<bool>? onResult;
    /// <summary>
    /// The answer that is waiting to be shown or is being shown, or null if there is none.
    /// </summary>
    Action? resultAction;
    /// <summary>
    /// The first is set when the time-out message is shown, not when the time runs out. The last is
    /// cleared by the first result to be closed, whether a success or not.
    /// </summary>
    bool toldOfTimeOut,
        waitingForPayload,
        bypassSuccessModal;

    /// <param name="bypassSuccessModal">The first result, if it is a plain success, needs no message.</param>
    public void Initialize(Action<bool> onResult, bool bypassSuccessModal)
    {
        this.onResult = onResult;
        this.bypassSuccessModal = bypassSuccessModal;
        ChallengeStore.ChallengeCreateRequestSentEvent += AwaitAnswer;
        ChallengeStore.ChallengeCreateSuccessEvent += OnSent;
        ChallengeStore.ChallengeCreateSuccessSomeChallengesExistEvent += OnSomeExisted;
        ChallengeStore.ChallengeCreateFailEvent += OnFailed;
        ChallengeStore.ChallengeCreateFailNotAuthorizedWithFacebookEvent += OnNotAuthorized;
        ChallengeStore.ChallengeCreateInternetLostEvent += OnInternetLost;
    }

    public void ShowChallengeResultModal()
    {
        waitingForPayload = resultAction == null;
        if (resultAction == null)
            modals.ShowProcessingModal("challenge_mode.sending_challenges");
        else
            resultAction();
    }

    protected override void Destroyed()
    {
        ChallengeStore.ChallengeCreateRequestSentEvent -= AwaitAnswer;
        ChallengeStore.ChallengeCreateSuccessEvent -= OnSent;
        ChallengeStore.ChallengeCreateSuccessSomeChallengesExistEvent -= OnSomeExisted;
        ChallengeStore.ChallengeCreateFailEvent -= OnFailed;
        ChallengeStore.ChallengeCreateFailNotAuthorizedWithFacebookEvent -= OnNotAuthorized;
        ChallengeStore.ChallengeCreateInternetLostEvent -= OnInternetLost;
        // A time-out left running would still call this controller after its end.
        TimeoutHelper.Instance.UnregisterTimeout(ChallengeResultWaitTimeOut);
    }

    void AwaitAnswer()
    {
        // What came too late for the last request is no answer to this one.
        resultAction = null;
        toldOfTimeOut = false;
        TimeoutHelper.Instance.RegisterTimeout(
            ChallengeResultWaitTimeOut,
            TimeoutHelper.TIMEOUT_SOCIAL_CHALLENGE_RESULT,
            OnTimedOut
        );
    }

    /// <summary>
    /// The time-out is stored like an answer. If the player has not asked yet, a real answer that
    /// arrives in the meantime simply replaces it.
    /// </summary>
    void OnTimedOut() =>
        SetResult(() =>
        {
            toldOfTimeOut = true;
            Tell("challenge_mode.send_challenges_fail", false);
        });

    void OnSent(ChallengeCreatePayload payload)
    {
        // The player has read that it failed, and nobody waits any more, so SetResult would just
        // store the good news. It is told directly instead, and onResult can thus get false and
        // later true for one request.
        if (toldOfTimeOut)
        {
            toldOfTimeOut = false;
            Tell("challenge_mode.sent_after_all", true);
        }
        else if (bypassSuccessModal)
            SetResult(() => OnCloseResultModal(true));
        else
            SetResult(() => Tell("challenge_mode.send_challenges_success", true));
    }

    void OnSomeExisted(ChallengeCreatePayload payload)
    {
        // After a time-out the partial success is told in the same words as a full one.
        if (toldOfTimeOut)
            OnSent(payload);
        else
            SetResult(() => Tell("challenge_mode.send_challenges_success_some_challenges_exist", true));
    }

    /// <summary>
    /// Once a time-out has been shown, waitingForPayload is false, so a late failure is stored and
    /// does not open a second message.
    /// </summary>
    void OnFailed() => SetResult(() => Tell("challenge_mode.send_challenges_fail", false));

    void OnNotAuthorized() => SetResult(() => Tell("challenge_mode.send_challenges_not_authorized", false));

    void OnInternetLost() => SetResult(() => Tell("challenge_mode.internet_connection_lost", false));

    void SetResult(Action result)
    {
        resultAction = result;
        TimeoutHelper.Instance.UnregisterTimeout(ChallengeResultWaitTimeOut);
        if (!waitingForPayload)
            return;
        // resultAction is set by now, so the call below runs it and clears waitingForPayload where
        // it would otherwise open the processing modal again.
        modals.CloseProcessingModal();
        ShowChallengeResultModal();
    }

    void Tell(string description, bool success)
    {
        var data = new ModalData { Description = new(description) };
        modals.ShowInformationModal(
            success ? data with { Title = new("success") } : data,
            () => OnCloseResultModal(success)
        );
    }

    void OnCloseResultModal(bool success)
    {
        // Also reached without a message, when a plain success is bypassed.
        onResult?.Invoke(success);
        resultAction = null;
        waitingForPayload = false;
        bypassSuccessModal = false;
    }
}
