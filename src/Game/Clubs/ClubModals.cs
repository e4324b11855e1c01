/*
 * Gives the clubs' modals the callbacks they need and has the host show them. For a modal with its
 * own class, the host passes the modal and a close function to a lambda, which calls Initialize
 * with callbacks made by close, around an action where there is one. Plain messages go through
 * ShowClubNotice and ShowClubRefusal instead. The two purchase actions come from the creator of
 * this object, one for offers bought directly and one for those bought from the offer modal.
 */
namespace Brindlex.Clubs;

/// <summary>Opens the clubs' modals on the lobby's stack. The clubs' screens are handed this, and open nothing themselves.</summary>
public sealed class ClubModals(LobbyModals host, Action<OfferChoice> buyFromShop, Action<OfferChoice> buyFromModal)
{
    /// <summary>Both forms of the invitation to the clubs are logged under one name.</summary>
    public const string PromptEventName = "club_benefits";

    public ICommonModalOwner Owner => host;
    public ClubNotificationModalPresets Notifications { get; } = new(host);

    /// <summary>
    /// Each call starts a new flow object, so nothing held in a former one carries over.
    /// </summary>
    public void BeginClubCreationFlow(Action? onClose = null) => new ClubCreationFlow(host).Begin(onClose);

    public void ShowClubInfoModal() => host.Show<ClubInfoModal>((modal, close) => modal.Initialize(host, close()));

    public void ShowClubDonationModal() =>
        host.Show<ClubDonationModal>((modal, close) => modal.Initialize(host, close()));

    public void ShowClubJoinRequestsModal() =>
        host.Show<ClubJoinRequestsModal>((modal, close) => modal.Initialize(host, close()));

    public void ShowClubInvitesModal() =>
        host.Show<ClubInviteFriendsModal>(
            (modal, close) => modal.Initialize(host, close(), host.AuthModalActions, Vesker.TransitionToScene)
        );

    public void ShowClubGoalInfoModal(ClubGoalProgress progress) =>
        host.Show<ClubGoalInfoModal>((modal, close) => modal.Initialize(progress, close()));

    public void ShowClubPurchaseModal(string itemReference, List<ShowableObject> objectsToShow)
    {
        // A reference that the store does not know opens nothing and tells the caller nothing.
        if (ClubItemStore.Get(itemReference) is { } item)
            host.Show<ClubPurchaseModal>(
                (modal, close) => modal.Initialize(item, host, close(force: true)),
                objectsToShow
            );
    }

    public void BuyOffer(OfferChoice choice) => buyFromShop(choice);

    /// <summary>
    /// GetActiveClubLtos is passed as a method, so the offers are read when the host calls it and
    /// not when this line runs.
    /// </summary>
    public void ShowClubLtoIntroModal() => host.ShowOfferModal(buyFromModal, null, ClubLtoHelper.GetActiveClubLtos);

    public void ShowLeaderboardRewardsModal(LeaderboardStoreHelper store) => host.ShowLeaderboardRewardsModal(store);

    public void ShowClubJoinProcessingModal() => host.ShowProcessingModal("loading");

    public void ShowClubJoinRequestSuccessModal() =>
        host.ShowClubNotice(new ModalData { Title = new("success"), Description = new("clubs.join_request_success") });

    public void ShowClubJoinFailedModal(ClubJoinResult result) => host.ShowClubRefusal(ClubNotices.MessageOf(result));

    /// <summary>
    /// A club without a name is welcomed with an empty one, since the text needs a value for its
    /// placeholder.
    /// </summary>
    public void ShowClubJoinSuccessModal(ClubDetails club, Action onDismiss) =>
        host.ShowClubNotice(
            new ModalData
            {
                Title = new("success"),
                Description = new("clubs.join_success", club.Name ?? ""),
                Image = ClubBadge.PictureOf(club.Icon),
            },
            onDismiss
        );

    /// <summary>
    /// Initialize takes the seat action before search and create, while this method takes it last.
    /// All three have the same type, so the compiler would not notice a swap.
    /// </summary>
    public void ShowAutoJoinClubPromptModal(Action search, Action create, Action takeSeat) =>
        host.Show<ClubAutoJoinPromptModal>(
            (modal, close) => modal.Initialize(host, close(), close(takeSeat), close(search), close(create))
        );

    /// <summary>
    /// Goes through ShowNew because this modal is built here with its own arguments, where Show is
    /// given only a type.
    /// </summary>
    public void ShowClubPromptModal(Action onSubmit) =>
        host.ShowNew(
            new FeaturePromptModal("clubs.prompt", "tent") { UIEventName = PromptEventName },
            (modal, close) => modal.Initialize(close(onSubmit), close(), null)
        );

    public void ShowClubReceiveInvitationModal(ClubInvite invite, Action gotoClubAction, Action deleteMessageAction)
    {
        // Initialize takes the deleting action before the one that goes to the club, the reverse
        // of this method's parameters. The last callback runs neither of them.
        host.Show<ClubReceiveInvitationModal>(
            (modal, close) => modal.Initialize(invite, close(deleteMessageAction), close(gotoClubAction), close())
        );
        // Logged for the opening itself, whatever the player then chooses.
        BrindlexLogger.ClubInvitationConflictOpen();
    }
}
