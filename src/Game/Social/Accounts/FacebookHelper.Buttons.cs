/*
 * Gives buttons their actions for connecting to Facebook and inviting friends.
 * SetUpSignInOrAuthorizeButton looks at the account and this device once, at set-up, and picks
 * between signing in to an account and only logging this device in to the linked one. The button
 * does not follow later changes, so set it up again when the status may have changed.
 */
namespace Brindlex.Social;

public static partial class FacebookHelper
{
    const string CredentialType = AuthState.CREDENTIAL_TYPE_FACEBOOK;

    /// <summary>For one who is fully authorised, <paramref name="ifAuthWorked"/> runs now and the button is left alone.</summary>
    public static void SetUpSignInOrAuthorizeButton(
        ZButton button,
        AuthenticationModalActions actions,
        Action<string> transitionToScene,
        Action? ifAuthWorked,
        Action? onSetUpForAuthorize = null,
        Action? onSetUpForSignIn = null
    )
    {
        switch (GetAuthStatus())
        {
            case FacebookAuthStatus.FullyAuthorized:
                ifAuthWorked?.Invoke();
                break;
            // Also covers the device that was used for linking, once its token has expired or
            // lacks a permission, since GetAuthStatus looks only at the token.
            case FacebookAuthStatus.AuthorizedOnOtherDevice:
                onSetUpForAuthorize?.Invoke();
                SetUpAuthorizeButton(button, actions, ifAuthWorked);
                break;
            default:
                onSetUpForSignIn?.Invoke();
                SetUpSignInButton(button, actions, transitionToScene, ifAuthWorked);
                break;
        }
    }

    public static void SetUpSignInButton(
        ZButton button,
        AuthenticationModalActions actions,
        Action<string> transitionToScene,
        Action? ifAuthWorked
    ) =>
        button.SetAction(() =>
            StandaloneAuthenticationHelper.SignInToAccount(CredentialType, actions, transitionToScene, ifAuthWorked)
        );

    public static void SetUpInviteFriendsButton(ZButton button, InviteLocation location, string invitingUserName)
    {
        if (Feature.Enabled(Feature.InviteViaFBGameRequest))
        {
            button.SetAction(() => AuthenticatedUserSocialDataManager.SendFbGameRequestInvitation(invitingUserName));
            return;
        }
        // Set now and not on the tap, and shared by these buttons: the last one set up decides the
        // location.
        NativeSharingManager.Location = $"{location}";
        button.SetAction(() =>
            ClipboardFeed.Share(
                SettingStore.GetString("native_sharing_url"),
                result => NativeSharingManager.ShareCallbackAndroid(result.Succeeded ? "true" : "false")
            )
        );
    }

    /// <summary>Logs this device in to the account that is already linked; any other is logged out again.</summary>
    public static void SetUpAuthorizeButton(ZButton button, AuthenticationModalActions actions, Action? ifAuthWorked) =>
        button.SetAction(() =>
            AuthenticationStore.AuthenticateFacebookStandalone(result =>
            {
                if (result.AuthResultType == AuthenticateStandaloneResult.ResultType.Failure)
                    actions.ShowGenericAuthErrorModal(CredentialType);
                else if (result.AuthResultType == AuthenticateStandaloneResult.ResultType.Cancelled)
                    actions.ShowSignInCancelledModal(CredentialType);
                else if (AuthenticationStore.ValidateFacebookIdMatchesAuth(result.CredentialId))
                    ifAuthWorked?.Invoke();
                else
                {
                    // The player chose another Facebook account than the linked one, say B where
                    // the game account is linked to A. B is logged out before the message, so that
                    // LoggedInWithFacebook does not go on reporting a login that the account does
                    // not hold.
                    AuthenticationStore.LogOutOfLocalFacebook();
                    actions.ShowFacebookAccountDoesNotMatchAuthErrorModal();
                }
            })
        );
}
