/*
 * Links credentials to the account in use, unlinks them, and can turn the account into a guest's.
 * A sign-in asks AuthenticationStore for a credential, has the server link it, and then branches
 * on success, on a conflict with another account that the player settles, or on failure. The local
 * functions of SignInToAccount share the parameters of that one attempt. Signing out and opting
 * out ask the server first and change the local credentials only once it agrees.
 */
using static Brindlex.Social.AuthState;
using static Brindlex.Social.CredentialLinkManager;
using Credential = Brindlex.Social.AuthenticateStandaloneResult;

namespace Brindlex.Social;

/// <summary>Lets a player who has an account already link a provider's credential to it, and take one off again.</summary>
public static class StandaloneAuthenticationHelper
{
    /// <summary>
    /// Limits both the uploads and the waits for a sync to end.
    /// </summary>
    const float UploadTimeout = 10;
    /// <summary>
    /// The timeout is registered and taken off under this one key, so both calls must use it.
    /// </summary>
    const string GameCenterTimeout = "GameCenterAuthStandalone";

    public static event Action? FriendsCountUpdated;

    public static string GetDeviceGamePlatformCredentialType() => CREDENTIAL_TYPE_PLAY_GAMES;

    /// <summary>Ends in exactly one of its two callbacks, or in a restart on another account.</summary>
    /// <param name="suppressPlayGamesFailModal">For an attempt that the player did not ask for.</param>
    public static void SignInToAccount(
        string credentialType,
        AuthenticationModalActions modals,
        Action<string> transitionToScene,
        Action? onSuccess = null,
        Action? onFailure = null,
        bool suppressPlayGamesFailModal = false
    )
    {
        modals.ShowAuthProcessingModal();
        switch (credentialType)
        {
            case CREDENTIAL_TYPE_FACEBOOK:
                AuthenticationStore.AuthenticateFacebookStandalone(Link);
                break;
            case CREDENTIAL_TYPE_GAME_CENTER:
                TimeoutHelper.Instance.RegisterTimeout(
                    GameCenterTimeout,
                    TimeoutHelper.TIMEOUT_GAME_PLATFORM_AUTH,
                    GiveUpOnGameCenter
                );
                AuthenticationStore.AuthenticateGamePlatformStandalone(credential =>
                {
                    // Comes before linking, or the timeout could still fire while the server is
                    // being asked and give up on an attempt that goes on.
                    TimeoutHelper.Instance.UnregisterTimeout(GameCenterTimeout);
                    Link(credential);
                });
                break;
            case CREDENTIAL_TYPE_PLAY_GAMES:
                AuthenticationStore.AuthenticateGamePlatformStandalone(Link);
                break;
            case CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE:
                AuthenticationStore.AuthenticateSignInWithAppleStandalone(Link);
                break;
            default:
                Fail();
                break;
        }

        void GiveUpOnGameCenter()
        {
            if (suppressPlayGamesFailModal)
            {
                Fail();
                return;
            }
            BrindlexLogger.LoginFailure(credentialType);
            modals.ShowGameCenterAuthFailedModal();
        }

        // A credential is usable only when both its id and its params are present. Without them a
        // Failure result ends in Fail, and whatever is left counts as a cancelled sign-in, which
        // gets its own modal and is not logged as a login failure.
        void Link(Credential credential)
        {
            if (credential is { CredentialId: { } id, CredentialParams: { } proof })
                LinkCredential(credentialType, id, proof, result => Linked(id, result));
            else if (credential.AuthResultType == Credential.ResultType.Failure)
                Fail();
            else
            {
                modals.ShowSignInCancelledModal(credentialType);
                onFailure?.Invoke();
            }
        }

        void Linked(string id, LinkCredentialResult result)
        {
            modals.HideProcessingModal();
            if (result.Type == ResultType.Success)
            {
                // A newly linked credential is stored with an empty name; AddCredential then
                // starts the fetch that finds the real one. TakeOver, in contrast, already has a
                // name from the conflict data.
                AddCredential(id, "", modals.ShowSignInSuccessModal);
                BrindlexLogger.LoginSuccess(credentialType);
                // This fetch feeds the log and nothing else. The one that can bring invite rewards
                // is started separately, by Succeed.
                if (credentialType == CREDENTIAL_TYPE_FACEBOOK)
                    AuthenticatedUserSocialDataManager.FetchFbFriendsCount(
                        BrindlexLogger.FacebookFriendsCountLog,
                        _ => { }
                    );
                Succeed();
            }
            else if (result.ConflictData is { } other)
            {
                // The Facebook login itself has worked even though the account is still undecided,
                // so it is logged before the player chooses. Succeed does not log, so taking the
                // credential over afterwards adds no second entry.
                if (credentialType == CREDENTIAL_TYPE_FACEBOOK)
                    BrindlexLogger.LoginSuccess(credentialType);
                // TakeOver keeps this account and adds the credential to it; SwitchTo leaves this
                // account for the one that holds the credential.
                modals.ShowAuthConflictModal(other, () => TakeOver(id, other), () => SwitchTo(id, other), onFailure);
            }
            else
            {
                // The credential did not get linked, so the local Facebook session must not stay
                // behind and make the player look signed in.
                if (credentialType == CREDENTIAL_TYPE_FACEBOOK)
                    AuthenticationStore.LogOutOfLocalFacebook();
                Fail();
            }
        }

        // The conflicting account's token goes along with the request, because the credential is
        // tied to that account. A refusal shows the error even when suppressPlayGamesFailModal is
        // set, for by then the player has made a choice in the conflict modal.
        void TakeOver(string id, LinkCredentialConflictData other) =>
            LinkCredentialExisting(
                credentialType,
                other.ApiToken,
                linked =>
                {
                    if (linked)
                    {
                        AddCredential(id, other.Name, modals.ShowLinkCredentialExistingSuccessModal);
                        Succeed();
                    }
                    else
                    {
                        modals.ShowGenericAuthErrorModal(credentialType);
                        onFailure?.Invoke();
                    }
                }
            );

        // Switching empties this device, so nothing of the account that is left may be unsent.
        void SwitchTo(string id, LinkCredentialConflictData other)
        {
            // Linked took the processing modal down before the conflict was shown, so it has to be
            // put up again for the upload.
            modals.ShowAuthProcessingModal();
            // The first wait lets a sync that is already running finish, so that the upload starts
            // on its own; the second gives that upload time to end.
            WhenNothingIsUnderWay(() =>
            {
                RemoteDataStore.UploadData(false, null, UploadTimeout);
                WhenNothingIsUnderWay(Switch);
            });

            void Switch()
            {
                // Neither the upload nor the waits prove that the data arrived, so this check
                // decides. If something is still unsent, the player stays on the present account
                // and the attempt counts as failed.
                if (RemoteDataStore.HaveUnsyncedData())
                {
                    Fail();
                    return;
                }
                AuthenticationStore.SignInToOtherAccount(credentialType, id, other.Name, other.ApiToken);
                // The restart takes the place of onSuccess here, so callers must not rely on that
                // callback after a switch.
                transitionToScene(SceneName.Splash);
            }
        }

        // Both ways of gaining a credential pass through here. It is stored before its name and
        // avatar are looked up.
        void AddCredential(string id, string? name, Action tell)
        {
            AuthenticationStore.AddCredentialStandalone(credentialType, id, name);
            tell();
            FetchUserNameAndAvatar(credentialType);
        }

        void Succeed()
        {
            if (credentialType == CREDENTIAL_TYPE_FACEBOOK)
            {
                IncentivizedFacebookConnectManager.RecordFbConnected(eligibleForReward: true);
                CheckForFriendCountChange();
            }
            // From now on another device can open the account, and should find it as it is here.
            RemoteDataStore.UploadData(false, null, UploadTimeout);
            // The upload above is given no callback, so onSuccess says nothing about whether it
            // worked.
            onSuccess?.Invoke();
        }

        // Logging and onFailure happen in either case; only the modal differs. A suppressed Play
        // Games attempt just loses its processing modal, whereas a Facebook attempt with the same
        // flag still shows the error.
        void Fail()
        {
            BrindlexLogger.LoginFailure(credentialType);
            if (
                suppressPlayGamesFailModal
                && credentialType is (CREDENTIAL_TYPE_PLAY_GAMES or CREDENTIAL_TYPE_GAME_CENTER)
            )
                modals.HideProcessingModal();
            else
                modals.ShowGenericAuthErrorModal(credentialType);
            onFailure?.Invoke();
        }
    }

    public static void CheckForFriendCountChange()
    {
        if (FacebookHelper.GetAuthStatus() != FacebookAuthStatus.FullyAuthorized)
            return;
        // Taken before the fetch starts, so that an answer arriving after this player's lifetime
        // has ended is dropped instead of being counted for whoever plays next.
        var player = Lifetime.Player;
        AuthenticatedUserSocialDataManager.FetchFbFriendsCount(
            count =>
            {
                if (player.Ended)
                    return;
                var tracker = new FriendTracker(count, InviteRewardStore.AllSorted());
                // Going from 12 friends to 15 logs a progress of 3; an equal or lower count logs
                // nothing.
                if (tracker.PreviousFriendCount < count)
                    BrindlexLogger.FacebookInviteProgress(count - tracker.PreviousFriendCount);
                // A null from SendRewardsIfAny is read as no rewards.
                foreach (var reward in tracker.SendRewardsIfAny(count) ?? [])
                    BrindlexLogger.FacebookInviteComplete(reward.RewardTier, reward.Friends);
                // Raised after each successful count for a player who is still current, even when
                // the number has not changed.
                FriendsCountUpdated?.Invoke();
            },
            _ => { }
        );
    }

    public static void SignOutOfAccount(
        string credentialType,
        AuthenticationModalActions modals,
        Action? onSuccess = null
    )
    {
        modals.ShowSignOutProcessingModal();
        UnlinkCredential(
            credentialType,
            result =>
            {
                // On failure nothing local is touched, so the credential stays on the device just
                // as it does on the server. The caller is not told, because onSuccess is the only
                // callback; the player sees one of two errors, depending on whether the server
                // refused or could not be reached.
                if (result != UnlinkCredentialResultType.Success)
                {
                    BrindlexLogger.LogoutFailure(credentialType);
                    if (result == UnlinkCredentialResultType.FailureFromServer)
                        modals.ShowSignOutFromOneAccountErrorModal();
                    else
                        modals.ShowSignOutConnectionErrorModal();
                    return;
                }
                if (credentialType == CREDENTIAL_TYPE_FACEBOOK)
                    AuthenticationStore.LogOutOfLocalFacebook();
                BrindlexLogger.LogoutSuccess(credentialType);
                AuthenticationStore.SignOutOfAccount(credentialType);
                modals.ShowSignOutSuccessModal();
                onSuccess?.Invoke();
            }
        );
    }

    /// <summary>Turns the account into a guest's, if the player confirms.</summary>
    public static void OptOutOfPII(AuthenticationModalActions modals, Action<string> transitionToScene) =>
        modals.ShowPIIOptOutModal(() =>
        {
            // Made once, before the request, because the server and the local credential must
            // carry the same id.
            var guestId = $"{Guid.NewGuid()}";
            modals.ShowAuthProcessingModal();
            // These three take effect as soon as the player confirms and stay in effect if the
            // server then declines.
            Analytics.Attribution.WipePrivateData();
            Services.Pravo.Ads.Sdk.HasUserConsent = false;
            Services.Pravo.Ads.Sdk.DoNotSell = true;
            PIIOptOut(
                done =>
                {
                    if (!done)
                    {
                        modals.ShowPIIOptOutFailedModal();
                        return;
                    }
                    modals.HideProcessingModal();
                    AuthenticationStore.LogOutOfLocalFacebook();
                    // Must come before the guest's credential is added, or that one would be
                    // deleted along with the rest.
                    AuthenticationStore.DeleteAllLocalCredentials();
                    AuthenticationStore.AddCredentialStandalone(
                        CREDENTIAL_TYPE_UNIQUE_IDENTIFIER,
                        guestId,
                        AuthenticatedUserSocialDataManager.GuestName
                    );
                    AuthenticatedUserSocialDataManager.SetupUserNameForGuest();
                    AuthenticationStore.SetBestAvatar();
                    transitionToScene(SceneName.Lobby);
                },
                guestId
            );
        });

    static void WhenNothingIsUnderWay(Action then) =>
        LevelManager.Instance.WaitUntil(() => !RemoteDataStore.Syncing, then, UploadTimeout);

    /// <summary>
    /// The avatar is chosen for any credential type, but a type outside these four starts no lookup
    /// of a name.
    /// </summary>
    static void FetchUserNameAndAvatar(string credentialType)
    {
        AuthenticationStore.SetBestAvatar();
        switch (credentialType)
        {
            case CREDENTIAL_TYPE_FACEBOOK:
                AuthenticatedUserSocialDataManager.FetchAndStoreFbNameAndId();
                break;
            case CREDENTIAL_TYPE_PLAY_GAMES:
                AuthenticatedUserSocialDataManager.SetupUserNameFromGooglePlay();
                break;
            case CREDENTIAL_TYPE_GAME_CENTER:
                AuthenticatedUserSocialDataManager.SetupUserNameFromGameCenter();
                break;
            case CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE:
                AuthenticatedUserSocialDataManager.SetupUserNameFromSignInWithApple();
                break;
        }
    }
}
