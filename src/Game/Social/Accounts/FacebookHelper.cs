namespace Brindlex.Social;

public enum FacebookAuthStatus
{
    FullyAuthorized,
    AuthorizedOnOtherDevice,
    NotAuthorized,
}

public static partial class FacebookHelper
{
    static readonly BoolUserData connectedInLifetime = new("auth.fb_connected_in_lifetime", false);

    public static bool FbConnectedInLifetime => connectedInLifetime.Get();

    public static void RecordFbConnected() => connectedInLifetime.Set(true);

    /// <summary>Friend features need it all: a linked account, a login on this device and a fresh token.</summary>
    public static FacebookAuthStatus GetAuthStatus() =>
        !AuthenticationStore.AuthenticatedWithFacebook ? FacebookAuthStatus.NotAuthorized
        : AuthenticationStore.FacebookTokenIsFresh() ? FacebookAuthStatus.FullyAuthorized
        : FacebookAuthStatus.AuthorizedOnOtherDevice;
}
