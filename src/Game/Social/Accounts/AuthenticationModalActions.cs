namespace Brindlex.Social;

/// <summary>Turns the outcomes of signing in and out into the modals of one scene.</summary>
public sealed class AuthenticationModalActions(ModalHost host)
{
    GenericConflictModal ConflictModal => field ??= new();

    public void ShowAuthProcessingModal() => host.ShowProcessingModal("splash.authenticating");

    public void ShowSignOutProcessingModal() => host.ShowProcessingModal("auth.signing_out");

    public void HideProcessingModal() => host.CloseProcessingModal();

    public void ShowSignInSuccessModal() => Tell("settings_auth.sign_in_success");

    public void ShowLinkCredentialExistingSuccessModal() => Tell("settings_auth.link_credential_existing_success");

    public void ShowSignOutSuccessModal() => Tell("settings_auth.sign_out_success");

    public void ShowSignOutFromOneAccountErrorModal() =>
        Tell("settings_auth.sign_out_error_one_account", VeskerEmotion.OhWell);

    public void ShowFacebookAccountDoesNotMatchAuthErrorModal() =>
        Tell("auth.facebook_account_does_not_match_error", VeskerEmotion.OhWell);

    public void ShowLocalGamePlatformDoesNotMatchAuthErrorModal() =>
        Tell(
            "auth.local_game_platform_does_not_match_error",
            VeskerEmotion.OhWell,
            AuthState.GetTranslationForCredentialType(
                StandaloneAuthenticationHelper.GetDeviceGamePlatformCredentialType()
            )
        );

    /// <summary>It goes by itself should the sign-in succeed after all.</summary>
    public void ShowGameCenterAuthFailedModal()
    {
        HideProcessingModal();
        host.ShowInformationModal(
            Texts("auth.game_center_sign_in_failed") with
            {
                Emotion = VeskerEmotion.OhWell,
                CallOnUpdate = () =>
                {
                    if (AuthenticationStore.AuthenticatedWithGameCenter)
                        host.CloseInformationModal();
                },
            }
        );
    }

    public void ShowSignInCancelledModal(string credentialType) =>
        Tell(
            "settings_auth.sign_in_cancelled",
            VeskerEmotion.OhWell,
            AuthState.GetTranslationForCredentialType(credentialType)
        );

    public void ShowGenericAuthErrorModal(string credentialType)
    {
        HideProcessingModal();
        host.ShowConnectionErrorModal(credentialType);
    }

    public void ShowSignOutConnectionErrorModal() =>
        ShowConnectionError(new Translateable("auth.sign_out_while_offline_error"));

    public void ShowPIIOptOutFailedModal() => ShowConnectionError(new Translateable("auth.pii_opt_out_error"));

    public void ShowPIIOptOutModal(Action onConfirm) =>
        host.ShowConfirmationModal(
            Texts("auth.opt_out_pii") with
            {
                CannotBeUndone = true,
            },
            confirmed =>
            {
                if (confirmed)
                    onConfirm();
            }
        );

    /// <summary>Either choice is asked about once more; declining that leaves the two accounts on the screen.</summary>
    /// <param name="onDismiss">The player has backed out without choosing.</param>
    public void ShowAuthConflictModal(
        CredentialLinkManager.LinkCredentialConflictData other,
        Action keepCurrentAccount,
        Action signInToOtherAccount,
        Action? onDismiss
    )
    {
        BrindlexLogger.AccountConflictModalAppeared();
        IModal wrapped = null!;
        ConflictModal.Initialize(
            TranslationStore.GetTranslation("settings_auth.conflict_modal_title"),
            TranslationStore.GetTranslation("settings_auth.conflict_modal_description"),
            GenericConflictData.WithAccount(Vesker.User, other),
            dismissable: true,
            () =>
                Confirm(
                    BrindlexLogger.AccountConflictModalKeepCurrent,
                    "settings_auth.link_credential_existing_confirmation",
                    keepCurrentAccount
                ),
            () =>
                Confirm(
                    BrindlexLogger.AccountConflictModalKeepOther,
                    "settings_auth.sign_in_to_other_account",
                    signInToOtherAccount
                )
        );
        ConflictModal.Dismissed = onDismiss;
        wrapped = host.ShowConflictModal(ConflictModal);

        void Confirm(Action logChoice, string texts, Action onConfirm)
        {
            logChoice();
            host.ShowConfirmationModal(
                Texts(texts) with
                {
                    ActionButtonText = new Translateable("confirm"),
                    CannotBeUndone = true,
                },
                confirmed =>
                {
                    BrindlexLogger.AccountConflictModalConfirmation(confirmed);
                    if (!confirmed)
                        return;
                    host.Close(wrapped);
                    onConfirm();
                }
            );
        }
    }

    static ModalData Texts(string key, params object[] values) =>
        new() { Title = new(key + ".title", values), Description = new(key + ".body", values) };

    void Tell(string texts, VeskerEmotion emotion = VeskerEmotion.None, params object[] values)
    {
        HideProcessingModal();
        host.ShowInformationModal(Texts(texts, values) with { Emotion = emotion });
    }

    void ShowConnectionError(Translateable title)
    {
        HideProcessingModal();
        host.ShowConnectionErrorModal(new ModalData { Title = title });
    }
}
