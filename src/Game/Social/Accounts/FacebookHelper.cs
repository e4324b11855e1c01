namespace Brindlex.Social;

public enum FacebookAuthStatus
{
    FullyAuthorized,
    AuthorizedOnOtherDevice,
    NotAuthorized,
}

public static partial class FacebookHelper
{
    public enum InviteLocation
    {
        LeaderBoard,
        ChallengeLobby,
        ChallengeMenu,
    }

    /// <summary>Friend features need it all: a linked account, a login on this device and a fresh token.</summary>
    public static FacebookAuthStatus GetAuthStatus() =>
        !AuthenticationStore.AuthenticatedWithFacebook ? FacebookAuthStatus.NotAuthorized
        : AuthenticationStore.FacebookTokenIsFresh() ? FacebookAuthStatus.FullyAuthorized
        : FacebookAuthStatus.AuthorizedOnOtherDevice;
}
