namespace Brindlex.Social;

/// <summary>Shares a moment, after signing the player in to the social network if that is still to do.</summary>
public sealed class ShareButton : ZButton
{
    public ShareButton()
        : base(Kit.Secondary, icon: Glyph.Share)
    {
        Name = "share";
        IconSize = 34;
    }

    public static void Share(ShareableMoment moment, ShareableMoment.Location location) => moment.Share(location);

    public void Initialize(ShareableMoment moment, ShareableMoment.Location location)
    {
        if (FacebookHelper.GetAuthStatus() == FacebookAuthStatus.FullyAuthorized)
        {
            SetAction(() => Share(moment, location));
            return;
        }
        if (World.Find<ModalHost>() is not { } modals)
            return;
        FacebookHelper.SetUpSignInOrAuthorizeButton(
            this,
            modals.AuthModalActions,
            Vesker.TransitionToScene,
            () =>
            {
                // A second click must not sign in again.
                if (this.Exists())
                    SetAction(() => Share(moment, location));
                Share(moment, location);
            }
        );
    }
}
