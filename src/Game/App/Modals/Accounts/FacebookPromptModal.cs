/*
 * Asks the player to sign in with Facebook, now or later. Initialize must run before the modal
 * opens: it stores the callbacks and chooses the text, and OnOpen then binds them to the buttons.
 * The sign-in itself is left to StandaloneAuthenticationHelper.
 */
namespace Brindlex.App;

/// <summary>Invites the player to sign in with the social network.</summary>
public sealed class FacebookPromptModal : Modal
{
    readonly NoticeBox box;
    readonly ZButton laterButton,
        signInButton;
    /// <summary>
    /// This and signIn are null until Initialize sets them, and OnOpen needs both.
    /// </summary>
    IModalCloseAction laterAction = null!;
    Action signIn = null!;
    Action? onClose;

    public FacebookPromptModal()
    {
        UIEventName = "fb_benefits";
        Content.Children =
        [
            box = new NoticeBox(HostMood.Happy, "facebook_prompt_modal.title")
            {
                Pictures = [new Picture(GreenRoomLook.Mark) { Place = Centre(112, 112) }],
                Children =
                [
                    laterButton = NoticeBox.SideButton("later", NoticeBox.ButtonAt(40, 180)),
                    signInButton = NoticeBox.MainButton("auth.sign_in", NoticeBox.ButtonAt(236, 284)),
                ],
            },
        ];
    }

    /// <param name="yesAction">Follows a sign-in that succeeds.</param>
    public void Initialize(
        Action? onClose,
        IModalCloseAction yesAction,
        IModalCloseAction laterAction,
        AuthenticationModalActions authModalActions,
        Action<string> transitionToScene
    )
    {
        this.onClose = onClose;
        this.laterAction = laterAction;
        // Wrapped so that nothing starts before the press. yesAction is handed on as the success
        // callback and does not run on the press itself.
        signIn = () =>
            StandaloneAuthenticationHelper.SignInToAccount(
                AuthState.CREDENTIAL_TYPE_FACEBOOK,
                authModalActions,
                transitionToScene,
                yesAction.Invoke
            );
        // The reward and its amount are mentioned just to players who have not connected before;
        // the others read about leaderboards.
        box.Text = IncentivizedFacebookConnectManager.FbConnectedInLifetime
            ? TranslationStore.GetTranslation("facebook_prompt_modal.leaderboards")
            : TranslationStore.GetTranslation(
                "facebook_prompt_modal.reward",
                IncentivizedFacebookConnectManager.RewardAmount
            );
    }

    public override void OnOpen()
    {
        Bind(laterButton, laterAction);
        // A press beside the box counts as "later".
        Bind(Overlay, laterAction);
        // The combined delegate runs in this order: the sign-in is started, then the click is
        // logged.
        Bind(signInButton, signIn + BrindlexLogger.FBPromptSignInClick);
    }

    /// <summary>
    /// The callback is optional, and null does nothing.
    /// </summary>
    public override void OnClose() => onClose?.Invoke();
}
