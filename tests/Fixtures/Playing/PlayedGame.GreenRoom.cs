using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Social;
using Brindlex.Ui;

namespace Brindlex.Fixtures;

public sealed partial class PlayedGame
{
    /// <summary>Joins through the sheet, from the lobby, and comes back to it.</summary>
    /// <returns>The pass.</returns>
    public string JoinGreenRoom(string name = "Nova")
    {
        OpenGreenRoom().Find<TextField>()!.Text = name;
        Tap("Join");
        Tap("Done");
        Until(() => User.Name == name);
        DismissPopUps();
        return GreenRoomAdmission.Kept!.Pass;
    }

    /// <summary>Spares a test the invitation to sign in, its letter and its reward.</summary>
    static void SkipInvitationsToSignIn()
    {
        SocialTutorialManager.DoAfterFacebookSignInPrompted();
        IncentivizedFacebookConnectManager.RecordFbConnected(eligibleForReward: false);
    }

    /// <summary>As any button that asks for a sign-in would.</summary>
    public GreenRoomSheet OpenGreenRoom()
    {
        StandaloneAuthenticationHelper.SignInToAccount(
            AuthState.CREDENTIAL_TYPE_FACEBOOK,
            World.Find<ModalHost>()!.AuthModalActions,
            BaseController.TransitionToScene
        );
        return WaitFor<GreenRoomSheet>();
    }
}
