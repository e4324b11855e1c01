/*
 * Supplies the start-up scene's own dialogs on top of what ModalHost offers: the guest warning,
 * the Game Center failure and customer support. Customer support leads on to a help conversation
 * or to a reset of the user's data, which ends by loading the splash scene afresh.
 */
namespace Brindlex.App;

/// <summary>The modal host of the start-up scene.</summary>
public sealed class SplashModals : ModalHost
{
    /// <summary>
    /// Made on first use and then kept, so StartOver closes the same instance that was shown.
    /// </summary>
    CustomerSupportModal CustomerSupport => field ??= new();

    public void ShowGuestLoginWarningModal(Action onSubmit)
    {
        ShowConfirmationModal(
            new()
            {
                Title = new Translateable("splash.guest_title"),
                Description = new Translateable("splash.guest_warning"),
                Emotion = VeskerEmotion.GoodNews,
                ActionButtonText = new Translateable("splash.guest"),
            },
            confirmed =>
            {
                if (confirmed)
                    onSubmit();
            }
        );
        // Logged as soon as the warning is shown, whatever the player then answers.
        BrindlexLogger.GuestLoginButtonClicked();
    }

    public void ShowGameCenterAuthFailedModal() => AuthModalActions.ShowGameCenterAuthFailedModal();

    /// <param name="onDismiss">However the player leaves it, but for starting over.</param>
    public void ShowCustomerSupportModal(Action? onDismiss = null) =>
        Show(
            CustomerSupport,
            close =>
                CustomerSupport.Initialize(
                    close(ShowHelpConversation),
                    () => ShowModalFlowForResetUserData(StartOver),
                    close(),
                    onDismiss
                )
        );

    protected override void ShowHelp() => ShowCustomerSupportModal();

    void ShowHelpConversation() => ShowHelpSupportModal();

    void StartOver()
    {
        // The support modal is closed here by hand, since the reset flow runs on top of it and not
        // through its close callbacks.
        Close(modalView.Wrap(CustomerSupport));
        BaseController.TransitionToScene(SceneName.Splash);
    }
}
