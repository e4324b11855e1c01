/*
 * Ties the challenges panel to the lobby's modals, to the content fetcher and to the start of a
 * match. Enter hands the panel its callbacks and subscribes to ChallengeStore, and Destroyed
 * undoes the subscriptions. A match starts either with friends picked by the player or by
 * accepting an opponent's challenge, and both end in Lobby.TryPlayingStage. A picker asked for
 * before the challenges are loaded waits in a field until the store reports success or failure.
 */
namespace Brindlex.Social;

/// <summary>The friend challenges' share of the lobby.</summary>
public sealed class ChallengesLobby : LobbyFeature
{
    readonly SocialChallengesPanel panel = new();
    /// <summary>
    /// The friend whose picker is waiting for a load, or null when none is. The next load clears
    /// it, whether it succeeds or fails.
    /// </summary>
    string? friendToShowPickerModalFor;

    public override Panel CreatePanel() => panel;

    public override void Enter()
    {
        panel.Initialize(
            new()
            {
                ShowChallengeHistoryModal = ShowChallengeHistoryModal,
                EnterChallenge = EnterSocialChallenge,
                ShowInfoOverlay = ShowSocialChallengePanelOverlayModal,
                ShowFriendPickerModal = ShowFriendPickerModal,
                GetNumberOfModalsOnStack = Lobby.GetNumberOfModalsOnStack,
                AuthModalActions = Modals.AuthModalActions,
            }
        );
        // These events belong to the static store, which outlives the lobby. Each subscription
        // needs its counterpart in Destroyed, or the store would go on calling a lobby that is
        // gone.
        ChallengeStore.ChallengeLoadSuccess += ShowAwaitedPicker;
        ChallengeStore.ChallengeLoadFailure += GiveUpAwaitedPicker;
        ChallengeStore.ChallengeCreateSuccessEvent += TellOfLateSuccess;
    }

    public void StartSoloChallengeMatch(List<string> opponentIds) =>
        Lobby.TryPlayingStage(
            Parameters.SendChallenge(StageStore.StageForSocialMatches(User.Level), opponentIds),
            forSocialChallenge: true
        );

    /// <summary>
    /// The challenge may need content that is not on the device, so the match starts only after the
    /// missing packs have been fetched.
    /// </summary>
    public void EnterSocialChallenge(string opponentId, Challenge challenge)
    {
        var parameters = Parameters.AcceptChallenge(
            new(opponentId, challenge, challenge.ChallengeDatum),
            Parameters.LaunchLocations.ChallengeMode
        );
        Modals.ShowProcessingModal("challenge_mode.loading_challenge");
        BackgroundContentFetcher.CriticalFetch(
            BackgroundContentFetcher.CheckChallengeRequiredPacks(challenge.ChallengeDatum),
            success =>
            {
                // The fetch can end after the player has left the lobby, when there is no modal to
                // close and no match to start.
                if (!this.Exists())
                    return;
                Modals.CloseProcessingModal();
                if (success)
                    Lobby.TryPlayingStage(parameters, forSocialChallenge: true);
                else
                    Modals.ShowConnectionErrorModal(
                        new ModalData { Title = new("social_challenge_mode_content_load_fail") }
                    );
            },
            onlyMissingPacks: true
        );
    }

    public void ShowFriendPickerModalForFriend(string facebookId)
    {
        // Set before either branch, because ShowAwaitedPicker ignores a payload when no friend is
        // waiting.
        friendToShowPickerModalFor = facebookId;
        // A payload from an earlier load is used at once, without asking the server again.
        if (ChallengeStore.PreviousLoadPayload is { } payload)
            ShowAwaitedPicker(payload);
        else
            ChallengeStore.LoadChallenges();
    }

    public void ShowFriendPickerModal(FriendPickerModalData data) =>
        Modals.FriendPickerFlow.Begin(User, data, (ids, _) => StartSoloChallengeMatch(ids), null);

    public void ShowChallengeHistoryModal(ChallengeHistoryModalData data) =>
        Modals.Show<ChallengeHistoryModal>((modal, close) => modal.Initialize(data, close()));

    public void ShowSocialChallengePanelOverlayModal()
    {
        BrindlexLogger.ChallengeInfoButtonClick();
        Modals.Show<SocialChallengeOverlayModal>((modal, close) => modal.Initialize(close(), null));
        BrindlexLogger.ChallengeInfoAppear();
    }

    protected override void Destroyed()
    {
        ChallengeStore.ChallengeLoadSuccess -= ShowAwaitedPicker;
        ChallengeStore.ChallengeLoadFailure -= GiveUpAwaitedPicker;
        ChallengeStore.ChallengeCreateSuccessEvent -= TellOfLateSuccess;
    }

    void ShowAwaitedPicker(ChallengeLoadPayload payload)
    {
        if (friendToShowPickerModalFor is not { } friend)
            return;
        // Cleared before the picker opens, so that a later load does not open it a second time.
        friendToShowPickerModalFor = null;
        ShowFriendPickerModal(
            FriendPickerModalData.For(payload, StageStore.StageForSocialMatches(User.Level)) with
            {
                PreSelectedFriendID = friend,
            }
        );
    }

    // Otherwise it would open by surprise at some later load.
    void GiveUpAwaitedPicker()
    {
        // Other loads can fail too; without a waiting picker the player asked for nothing here and
        // is told nothing.
        if (friendToShowPickerModalFor == null)
            return;
        friendToShowPickerModalFor = null;
        Modals.ShowInformationModal(
            new ModalData
            {
                Description = new(
                    ChallengeStore.Unauthorized()
                        ? "challenge_mode.send_challenges_not_authorized"
                        : "challenge_mode.failed_to_load"
                ),
            }
        );
    }

    // The match that sent the challenge has already reported a time-out, so the late success is told here.
    void TellOfLateSuccess(ChallengeCreatePayload sent) =>
        Modals.ShowInformationModal(
            new ModalData { Title = new("success"), Description = new("challenge_mode.sent_after_all") }
        );
}
