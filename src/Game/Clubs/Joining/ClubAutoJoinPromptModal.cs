/*
 * Joins a recommended club for the player as soon as the modal opens, then offers to keep the
 * seat, search or found a club. Initialize must come before OnOpen, which binds the actions it
 * stored. OnOpen runs a coroutine that collects friend ids, waits for the club status and calls
 * ClubManager.AutoJoinClub; the answer arrives by ClubStore events. Searching or founding goes
 * through LeaveClub, which waits for a second pair of events before it invokes the chosen exit.
 * RemoveListeners ends both waits.
 */
using System.Collections;

namespace Brindlex.Clubs;

/// <summary>Seats the player in a recommended club. Searching or founding one instead leaves that club again.</summary>
public sealed partial class ClubAutoJoinPromptModal : Modal
{
    readonly HostBox box;
    readonly Node autoJoinSection,
        findingClubSection,
        clubEntrySection;
    readonly ClubEntryView clubEntry;
    readonly Portrait ownPortrait;
    readonly ZText alternative;
    readonly ZButton takeSeatButton,
        searchButton,
        createButton,
        closeButton;
    ICommonModalOwner modalOwner = null!;
    IModalCloseAction closeAction = null!,
        takeSeatAction = null!,
        searchAction = null!,
        createAction = null!;
    /// <summary>
    /// The exit chosen last, kept until the club has been left. It is null until search or create
    /// is pressed.
    /// </summary>
    IModalCloseAction? onClubLeaveAction;

    public void Initialize(
        ICommonModalOwner modalOwner,
        IModalCloseAction closeAction,
        IModalCloseAction takeSeatAction,
        IModalCloseAction exitToClubSearchAction,
        IModalCloseAction exitToCreateClubAction
    )
    {
        this.modalOwner = modalOwner;
        this.closeAction = closeAction;
        this.takeSeatAction = takeSeatAction;
        searchAction = exitToClubSearchAction;
        createAction = exitToCreateClubAction;
        ResetViews();
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        Bind(takeSeatButton, takeSeatAction);
        Bind(searchButton, () => LeaveClub(searchAction));
        Bind(createButton, () => LeaveClub(createAction));
        // Without a connection there is nothing to wait for, so the modal goes straight to the
        // look without a club, with its buttons on.
        if (Vesker.IsOnline)
            Run(FetchFriendsAndJoin());
        else
            HandleClubJoinFailure(ClubJoinResult.ConnectionError);
    }

    public override void OnClose() => RemoveListeners();

    protected override void Destroyed() => RemoveListeners();

    IEnumerator FetchFriendsAndJoin()
    {
        // Null means that no answer has come. Each of the three callbacks sets a list, an empty
        // one on failure, so the wait below ends whichever is called and the join goes on without
        // friends.
        List<string>? friendIds = null;
        AuthenticatedUserSocialDataManager.FetchFbFriendsIds(
            ids => friendIds = ids,
            _ => friendIds = [],
            () => friendIds = []
        );
        yield return Wait.Until(() => friendIds != null);

        // The lobby's first request for the player's club may still be under way.
        var givenUpAt = World.Time + TimeoutHelper.TIMEOUT_FETCH_FB_FRIENDS;
        // The deadline is counted from the arrival of the friend ids, so time spent on them
        // doesn't shorten this wait. When it passes, the join is tried even with the status still
        // Unknown.
        yield return Wait.Until(() =>
            ClubManager.CurrentClubStatus != ClubJoinStatus.Unknown || World.Time >= givenUpAt
        );
        AttemptToAutoJoinClub(friendIds!);
    }

    void AttemptToAutoJoinClub(List<string> friendIds)
    {
        // Listening starts before the request, so an answer given during the call is heard too. A
        // refusal returned at once raises the same failure handler, which removes both listeners
        // again.
        ClubStore.ClubDetailsLoadSuccessEvent += HandleClubJoinSuccess;
        ClubStore.ClubJoinFailureEvent += HandleClubJoinFailure;
        var result = ClubManager.AutoJoinClub(friendIds);
        if (result != ClubJoinResult.NoError)
            HandleClubJoinFailure(result);
    }

    void HandleClubJoinSuccess(ClubDetailsPayload payload)
    {
        // The event only tells that details were loaded. The club shown is the active one, and
        // without it the join counts as failed.
        if (ClubManager.ActiveClubDetails is not { } club)
        {
            HandleClubJoinFailure(ClubJoinResult.ConnectionError);
            return;
        }
        // The entry gets no modals, as it is only shown here. Being the active club, it has the
        // joined mark in place of its button.
        clubEntry.Initialize(club, null, ClubJoinContext.Invited);
        ShowFoundClub();
        RemoveListeners();
        EnableControls(true);
    }

    void HandleClubJoinFailure(ClubJoinResult result)
    {
        // The result isn't shown: every reason for failure leads to the same look.
        HideAutoJoinView();
        RemoveListeners();
        EnableControls(true);
    }

    /// <summary>
    /// The close button is left out, so the player can close the modal while the join is under way.
    /// </summary>
    void EnableControls(bool enabled)
    {
        foreach (var button in (ZButton[])[takeSeatButton, searchButton, createButton])
            button.Usable = enabled;
    }

    /// <summary>
    /// Used after a failed join as well. LeaveClub then returns NotInAClub, which counts as
    /// success, and the exit follows without waiting for an event.
    /// </summary>
    void LeaveClub(IModalCloseAction exit)
    {
        onClubLeaveAction = exit;
        modalOwner.ShowProcessingModal("loading");
        ClubManager.ClubLeaveSuccess += HandleClubLeaveSuccess;
        ClubManager.ClubLeaveFailed += HandleClubLeaveFailure;
        var result = ClubManager.LeaveClub(skipCoolDown: true);
        if (result == ClubLeaveResult.NotInAClub)
            HandleClubLeaveSuccess();
        else if (result != ClubLeaveResult.NoError)
            HandleClubLeaveFailure(result);
    }

    void HandleClubLeaveSuccess()
    {
        ClubAutoJoinHelper.BeginClubAutoJoinSession();
        modalOwner.CloseProcessingModal();
        RemoveListeners();
        // The exit comes last, when the processing modal is closed and the listeners are gone,
        // since it leads away from this modal.
        onClubLeaveAction?.Invoke();
    }

    void HandleClubLeaveFailure(ClubLeaveResult result)
    {
        modalOwner.ShowClubRefusal(ClubNotices.MessageOf(result));
        // The modal stays open with its buttons on, so the player can choose again, and LeaveClub
        // subscribes anew.
        RemoveListeners();
    }

    /// <summary>
    /// May be called at any time: removing a handler that was never added does nothing in C#.
    /// </summary>
    void RemoveListeners()
    {
        ClubManager.ClubLeaveSuccess -= HandleClubLeaveSuccess;
        ClubManager.ClubLeaveFailed -= HandleClubLeaveFailure;
        ClubStore.ClubDetailsLoadSuccessEvent -= HandleClubJoinSuccess;
        ClubStore.ClubJoinFailureEvent -= HandleClubJoinFailure;
    }
}
