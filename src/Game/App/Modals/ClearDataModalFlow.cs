namespace Brindlex.App;

/// <summary>The boxes between a player's wish to start afresh and the wiped device.</summary>
sealed class ClearDataModalFlow(ModalHost modalOwner)
{
    /// <summary>Asks, wipes this device, and says so. The game must start over in <paramref name="onSubmit"/>.</summary>
    public void ShowModalFlowForResetUserData(Action onSubmit) => ConfirmReset(() => ResetUserData(onSubmit));

    /// <summary>The same, but nothing is wiped unless the server has taken all credentials off the account.</summary>
    public void ShowModalFlowForResetUserDataAndUnlinkCredentials(Action onSubmit) =>
        ConfirmReset(() =>
        {
            modalOwner.ShowProcessingModal("please_wait");
            CredentialLinkManager.UnlinkAllCredentials(unlinked =>
            {
                if (!modalOwner.Exists())
                    return;
                modalOwner.CloseProcessingModal();
                if (unlinked)
                    ResetUserData(onSubmit);
                else
                    modalOwner.ShowInformationModal(
                        new()
                        {
                            Description = new Translateable("settings.reset_user_fail"),
                            Emotion = VeskerEmotion.OhWell,
                        }
                    );
            });
        });

    void ConfirmReset(Action onYes) =>
        modalOwner.ShowConfirmationModal(
            new()
            {
                Title = new Translateable("clear_data_confirmation_modal.title"),
                Description = new Translateable("clear_data_confirmation_modal.body"),
                ActionButtonText = new Translateable("confirm"),
                Emotion = VeskerEmotion.OhWell,
                CannotBeUndone = true,
            },
            yes =>
            {
                if (yes)
                    onYes();
            }
        );

    void ResetUserData(Action onSubmit)
    {
        Tollver.DeleteAllLocalData();
        modalOwner.ShowDataClearedModal(onSubmit);
    }
}
