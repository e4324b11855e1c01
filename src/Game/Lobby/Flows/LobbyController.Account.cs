namespace Brindlex.Lobby;

// What concerns the account rather than the game: conflicting data, being offline, and profiles.
public sealed partial class LobbyController
{
    const float UploadTimeout = 10;

    void HandleRemoteDataConflict()
    {
        // The conflict stays open, and the next entry asks.
        if (LevelManager.Instance.IsTransitioning)
            return;
        if (Feature.Enabled(Feature.RemoveRemoteDataConflictModal))
        {
            BrindlexLogger.OfflineConflictAutoChoose();
            DataConflictKeepOther();
            return;
        }
        BrindlexLogger.OfflineConflictModalAppear();
        modals.ShowRemoteDataConflictModal(
            User,
            () =>
            {
                BrindlexLogger.OfflineConflictModalKeepCurrent();
                ConfirmKeeping("offline_conflict.keep_current.confirmation", DataConflictKeepDevice);
            },
            () =>
            {
                BrindlexLogger.OfflineConflictModalKeepOther();
                ConfirmKeeping("offline_conflict.keep_other.confirmation", DataConflictKeepOther);
            }
        );
    }

    void ConfirmKeeping(string key, Action keep) =>
        modals.ShowConfirmationModal(
            new ModalData
            {
                Title = new(key + ".title"),
                Description = new(key + ".body"),
                ActionButtonText = new("confirm"),
            },
            confirmed =>
            {
                BrindlexLogger.OfflineConflictModalConfirmation(confirmed);
                if (confirmed)
                    keep();
            }
        );

    static void DataConflictKeepOther()
    {
        RemoteDataStore.ApplyDownloadData(force: true);
        Vesker.ForceReload();
        TransitionToScene(SceneName.Lobby);
    }

    void DataConflictKeepDevice()
    {
        modals.CloseDataConflictModal();
        RemoteDataStore.UploadData(force: true, null, UploadTimeout);
    }

    void ShowOfflineModal() => modals.ShowInformationModal(new ModalData { Description = new("offline_inaccessible") });

    void ShowUserProfileModal()
    {
        modals.ShowUserProfileModal(User);
        BrindlexLogger.ProfileModalOpen(true, $"{User.Id}");
    }

    void ShowModalFlowForLoadStrangerUserProfile(PlayerIdentifier identifier)
    {
        if (identifier is { UserId: null, FacebookId: null })
            return;
        if (identifier.MatchesPartOfPlayerIdentifier(User.PlayerIdentifier))
        {
            ShowStrangerProfileModal(UserProfileFactory.Get(User, User.FacebookId), isPlayer: true);
            return;
        }
        modals.ShowProcessingModal("loading");
        UnRegisterStrangerProfileFetchHandlers();
        PlayerProfileManager.ProfileLoadSuccessEvent += OnSuccessfulStrangerProfileFetch;
        PlayerProfileManager.ProfileLoadFailEvent += OnFailedStrangerProfileFetch;
        if (identifier.UserId is { } userId)
            PlayerProfileManager.LoadProfile(userId);
        else
            PlayerProfileManager.LoadProfile(identifier.FacebookId!);
    }

    void OnSuccessfulStrangerProfileFetch(PlayerProfilePayload payload)
    {
        modals.CloseProcessingModal();
        ShowStrangerProfileModal(UserProfileFactory.Get(payload), isPlayer: false);
        UnRegisterStrangerProfileFetchHandlers();
    }

    void OnFailedStrangerProfileFetch()
    {
        modals.CloseProcessingModal();
        modals.ShowConnectionErrorModal(new ModalData { Title = new("stranger.load_error") });
        UnRegisterStrangerProfileFetchHandlers();
    }

    void UnRegisterStrangerProfileFetchHandlers()
    {
        PlayerProfileManager.ProfileLoadSuccessEvent -= OnSuccessfulStrangerProfileFetch;
        PlayerProfileManager.ProfileLoadFailEvent -= OnFailedStrangerProfileFetch;
    }

    void ShowStrangerProfileModal(UserProfileData data, bool isPlayer)
    {
        modals.ShowStrangerProfileModal(data);
        BrindlexLogger.ProfileModalOpen(isPlayer, data.UserID?.ToString() ?? data.FacebookID);
    }
}
