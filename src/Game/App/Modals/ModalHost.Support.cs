namespace Brindlex.App;

public abstract partial class ModalHost
{
    HelpSupportModal HelpSupport => field ??= new();
    DataClearedModal DataCleared => field ??= new();

    public void ShowHelpSupportModal() => Show(HelpSupport, close => HelpSupport.Initialize(this, close()));

    /// <summary>Asks, wipes this device, and says so. The game must start over in <paramref name="onSubmit"/>.</summary>
    public void ShowModalFlowForResetUserData(Action onSubmit) => ConfirmReset(() => ResetUserData(onSubmit));

    /// <summary>The same, but nothing is wiped unless the server has taken all credentials off the account.</summary>
    public void ShowModalFlowForResetUserDataAndUnlinkCredentials(Action onSubmit) =>
        ConfirmReset(() =>
        {
            ShowProcessingModal("please_wait");
            CredentialLinkManager.UnlinkAllCredentials(unlinked =>
            {
                if (!this.Exists())
                    return;
                CloseProcessingModal();
                if (unlinked)
                    ResetUserData(onSubmit);
                else
                    ShowInformationModal(
                        new()
                        {
                            Description = new Translateable("settings.reset_user_fail"),
                            Emotion = VeskerEmotion.OhWell,
                        }
                    );
            });
        });

    void ConfirmReset(Action onYes) =>
        ShowConfirmationModal(
            new()
            {
                Title = new Translateable("clear_data_confirmation_modal.title"),
                Description = new Translateable("clear_data_confirmation_modal.body"),
                ActionButtonText = new Translateable("confirm"),
                Emotion = VeskerEmotion.OhWell,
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
        Show(DataCleared, _ => DataCleared.Initialize(onSubmit));
    }
}
