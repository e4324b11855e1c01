namespace Brindlex.Lobby;

public sealed partial class LobbyModals
{
    GenericConflictModal DataConflict => field ??= new();
    UserProfileModal UserProfile => field ??= new(this);
    StrangerProfileModal StrangerProfile => field ??= new();

    public void ShowRemoteDataConflictModal(User user, Action keepDevice, Action keepCloud)
    {
        var data = GenericConflictData.WithDownloadedData(user);
        Show(
            DataConflict,
            _ =>
                DataConflict.Initialize(
                    TranslationStore.GetTranslation("data_out_of_sync"),
                    TranslationStore.GetTranslation("data_out_of_sync_description"),
                    data,
                    dismissable: false,
                    keepDevice,
                    keepCloud
                )
        );
    }

    public void CloseDataConflictModal() => Close(modalView.Wrap(DataConflict));

    public void ShowUserProfileModal(User user) => Show(UserProfile, close => UserProfile.Initialize(user, close()));

    public void ShowStrangerProfileModal(UserProfileData data) =>
        Show(StrangerProfile, close => StrangerProfile.Initialize(data, close()));
}
