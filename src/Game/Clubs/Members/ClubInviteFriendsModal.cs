/*
 * Lists the player's friends and invites them singly or all at once, or offers to connect first.
 * OnOpen picks the content; for a connected player LoadFriends fetches the friends' ids, then asks
 * ClubManager for their invite info, and LoadFromInviteInfo makes a row for each. Invitations go
 * through Invite, and ClubManager's events close the processing modal and update the rows. Those
 * events are static, so each way out of the modal removes the listeners. Initialize must run
 * before OnOpen, which uses the close action.
 */
using System.Collections;
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>Invites the player's friends to the club, or offers to connect to the Green Room first.</summary>
public sealed partial class ClubInviteFriendsModal : Modal
{
    readonly ClubSheet sheet;
    readonly Node authedMainContent,
        unauthedMainContent,
        connectReward;
    readonly ScrollList list;
    readonly Amount connectRewardAmount;
    readonly ZButton inviteAllButton,
        facebookConnectButton,
        sendMessageOnFacebookButton;
    /// <summary>
    /// The rows of the current opening, from which the ids for "invite all" are gathered.
    /// </summary>
    readonly List<ClubInviteEntry> instantiatedEntries = [];
    ICommonModalOwner modalOwner = null!;
    IModalCloseAction closeAction = null!;
    AuthenticationModalActions authModalActions = null!;
    Action<string> transitionToSceneOnAuth = null!;

    public void Initialize(
        ICommonModalOwner modalOwner,
        IModalCloseAction closeAction,
        AuthenticationModalActions authModalActions,
        Action<string> transitionToSceneOnAuth
    )
    {
        this.modalOwner = modalOwner;
        this.closeAction = closeAction;
        this.authModalActions = authModalActions;
        this.transitionToSceneOnAuth = transitionToSceneOnAuth;
        sheet.Badge.Show(ClubManager.ActiveClubDetails?.Icon);
    }

    public override void OnOpen()
    {
        Bind(sheet.Close, closeAction);
        var authorized = FacebookHelper.GetAuthStatus() == FacebookAuthStatus.FullyAuthorized;
        authedMainContent.Active = authorized;
        unauthedMainContent.Active = !authorized;
        if (authorized)
            Run(LoadFriends());
        else
            OfferToConnect();
    }

    /// <summary>
    /// The routine is stopped first, so that it can't resume and subscribe again after the
    /// listeners are gone. The rows are cleared because loading only adds to them, and another
    /// opening would list friends twice.
    /// </summary>
    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        StopRoutines();
        instantiatedEntries.Clear();
        RemoveListeners();
    }

    public override void OnClose() => list.Show([]);

    protected override void Destroyed() => RemoveListeners();

    void OfferToConnect()
    {
        // The reward is offered only to a player who has never been connected.
        connectReward.Active = !IncentivizedFacebookConnectManager.FbConnectedInLifetime;
        connectRewardAmount.Text = TextFormatter.Cash(IncentivizedFacebookConnectManager.RewardAmount);
        FacebookHelper.SetUpSignInOrAuthorizeButton(
            facebookConnectButton,
            authModalActions,
            transitionToSceneOnAuth,
            () =>
            {
                // Runs as the sign-in button's callback: logs the login, then closes this modal.
                BrindlexLogger.FbLoginFromClubInvite();
                closeAction.Invoke();
            }
        );
    }

    /// <summary>
    /// Works in two steps: it waits for the friends' ids, then requests their invite info, whose
    /// answer arrives by event. Both buttons stay hidden until that answer, and also when a step
    /// fails here.
    /// </summary>
    IEnumerator LoadFriends()
    {
        inviteAllButton.Active = false;
        sendMessageOnFacebookButton.Active = false;
        list.ShowLoading();
        // Removing a handler that isn't there does nothing, so this is fine on a first opening and
        // prevents double subscription on a later one.
        RemoveListeners();
        ClubManager.InviteListChanged += OnInviteSuccess;
        ClubManager.ClubInviteFailed += OnInviteFailure;

        List<string>? friendIds = null;
        var failed = false;
        AuthenticatedUserSocialDataManager.FetchFbFriendsIds(
            ids => friendIds = ids,
            _ => failed = true,
            () => failed = true
        );
        // Either error callback ends the wait as well; past the failure check below, friendIds is
        // set.
        yield return Wait.Until(() => failed || friendIds != null);
        if (failed || ClubManager.FetchInviteInfo(friendIds!) != ClubFetchInviteInfoResult.NoError)
        {
            list.ShowFailed(GetTranslation("clubs.invite_modal.failure"));
            yield break;
        }
        // Subscribed only once the request has been accepted, so a refused one leaves no handlers
        // behind.
        ClubManager.ClubFetchInviteInfoSuccess += LoadFromInviteInfo;
        ClubManager.ClubFetchInviteInfoFailure += OnInfoFailure;
    }

    void LoadFromInviteInfo(ClubInviteInfoPayload payload)
    {
        // The answer is taken once, or later info would add the rows again.
        RemoveFetchInviteInfoListeners();
        foreach (var friend in payload.Users ?? [])
        {
            var row = new ClubInviteEntry();
            row.Initialize(friend, RefreshInviteAllButton, Invite);
            instantiatedEntries.Add(row);
        }
        if (instantiatedEntries.Count == 0)
            list.ShowEmpty(GetTranslation("clubs.invite_modal.no_friends"));
        else
            ClubPersonRow.ShowIn(list, instantiatedEntries);
        RefreshInviteAllButton();
        FacebookHelper.SetUpInviteFriendsButton(
            sendMessageOnFacebookButton,
            FacebookHelper.InviteLocation.ChallengeLobby,
            Vesker.User.Name
        );
        sendMessageOnFacebookButton.Active = true;
    }

    /// <summary>
    /// The button carries a fixed list of ids, so this has to run after each change of the rows. Of
    /// five friends with two still invitable, it invites those two; with none it stays visible but
    /// can't be used.
    /// </summary>
    void RefreshInviteAllButton()
    {
        var ids = instantiatedEntries.Where(row => row.Invitable).Select(row => row.InviteeFacebookId).ToList();
        inviteAllButton.Active = true;
        inviteAllButton.Usable = ids.Count > 0;
        inviteAllButton.SetAction(Invite, ids);
    }

    /// <summary>
    /// The processing modal opens only for an accepted request, and OnInviteSuccess or
    /// OnInviteFailure closes it. The rows hear of the changed list on their own.
    /// </summary>
    void Invite(List<string> facebookIds)
    {
        if (ClubManager.Invite(facebookIds) == ClubInviteResult.NoError)
            modalOwner.ShowProcessingModal("loading");
    }

    void OnInviteSuccess() => modalOwner.CloseProcessingModal();

    void OnInviteFailure(ClubInviteResult result) => modalOwner.CloseProcessingModal();

    /// <summary>
    /// Unlike a failure in LoadFriends, which leaves a message in the list, this closes the modal.
    /// </summary>
    void OnInfoFailure(ClubFetchInviteInfoResult result)
    {
        RemoveFetchInviteInfoListeners();
        closeAction.Invoke();
    }

    void RemoveListeners()
    {
        ClubManager.InviteListChanged -= OnInviteSuccess;
        ClubManager.ClubInviteFailed -= OnInviteFailure;
        RemoveFetchInviteInfoListeners();
    }

    void RemoveFetchInviteInfoListeners()
    {
        ClubManager.ClubFetchInviteInfoSuccess -= LoadFromInviteInfo;
        ClubManager.ClubFetchInviteInfoFailure -= OnInfoFailure;
    }
}
