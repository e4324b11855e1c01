/*
 * Joins the clubs page to the rest of the lobby. Enter hands the panel its modals and registers
 * the handler of the club prompt; QueueEntryPopUps only asks for that prompt by its action type,
 * and ShowClubPromptModal decides what to show once it is called. A search and an invitation meet
 * in ShowClub, which selects the clubs panel and leaves the club itself to it.
 */
namespace Brindlex.Clubs;

/// <summary>The clubs' share of the lobby: their panel, their prompt, and the ways to a club from mail and profiles.</summary>
public sealed class ClubsLobby : LobbyFeature
{
    readonly ClubsPanel panel = new();

    /// <summary>
    /// Built at first use and then kept, so the panel and the lobby work with one instance, and the
    /// shop is not looked up before something asks for the modals.
    /// </summary>
    public ClubModals ClubModals =>
        field ??= new(
            Modals,
            Lobby.Get<ShopLobby>().BuyOfferChoiceFromClubStore,
            Lobby.Get<ShopLobby>().BuyOfferChoiceFromModal
        );

    public override Panel CreatePanel() => panel;

    public override void Enter()
    {
        panel.Initialize(
            ClubModals,
            identifier => Lobby.Get<ProfilesLobby>().ShowModalFlowForLoadStrangerUserProfile(identifier)
        );
        PopUps.Handle(ActionType.ShowClubPromptModal, ShowClubPromptModal);
    }

    public override void SetUp() => ClubManager.RefreshCurrentClub();

    public override void QueueEntryPopUps()
    {
        if (AchievementHelper.EligibleForClubPrompt(User.Level))
            Allowance.Ask(ActionType.ShowClubPromptModal);
    }

    public void ShowClubById(int clubId) => ShowClub(clubId, ClubJoinContext.BySearch);

    /// <summary>For an invitation in the mailbox.</summary>
    public void ShowInvitedClub(MailboxMessage message)
    {
        var invite = message.CastData<ClubInvite>();
        // A member gets a modal in place of the club, and the message is opened only if that modal
        // runs its last callback. For anybody else it is opened at once.
        if (ClubManager.CurrentClubStatus == ClubJoinStatus.InAClub)
        {
            ClubModals.ShowClubReceiveInvitationModal(
                invite,
                () => Lobby.CloseAllAndSwitch(LobbyPanelName.Clubs),
                () => message.Open()
            );
            return;
        }
        message.Open();
        Modals.CloseAll();
        ShowClub(invite.ClubId, ClubJoinContext.Invited);
    }

    public void ShowClubNotificationModal(ClubNotificationData data, Action? onClose = null) =>
        ClubModals.Notifications.ShowGenericNotification(data, onClose);

    public void BlockUser(int userId) => panel.BlockUser(userId);

    public void UnblockUser(int userId) => panel.UnblockUser(userId);

    public List<string> GetBlockedUserList() => panel.GetBlockedUserList();

    void ShowClub(int clubId, ClubJoinContext context)
    {
        Lobby.SelectPanelByName(LobbyPanelName.Clubs);
        panel.ShowClub(clubId, context);
    }

    void ShowClubPromptModal()
    {
        // Recorded before the check below, so a player who already has a club counts as having
        // seen the prompt too.
        PlayerAchievementStore.Add(AchievementType.ClubPromptSeen, completed: true);
        // Somebody who has found a club by themselves would only be offered to leave it.
        if (ClubManager.UserInAClub)
            return;
        if (Feature.Enabled(Feature.ClubsAutoJoin) && Vesker.HasServerTime)
            ClubModals.ShowAutoJoinClubPromptModal(Search, Create, ShowClubs);
        else
            ClubModals.ShowClubPromptModal(ShowClubs);

        void ShowClubs() => Lobby.SelectPanelByName(LobbyPanelName.Clubs);

        void Search()
        {
            panel.QueueClubPromptAndShowSearch();
            ShowClubs();
        }

        void Create() =>
            ClubModals.BeginClubCreationFlow(() =>
            {
                // This goes back through the whole method, so its checks run anew: a player who is
                // in a club by then gets no second prompt.
                if (ClubAutoJoinHelper.ShouldReshowClubAutoJoinPromptModal)
                    ShowClubPromptModal();
            });
    }
}
