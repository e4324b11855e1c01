namespace Brindlex.Ui;

/// <summary>Somebody's picture in a disc, be it a shipped head or a photograph.</summary>
public class Portrait : AvatarDisc
{
    Action? returnPhoto;
    int changes;

    public Portrait()
        : base(User.DefaultAvatar) { }

    public bool ShowsDefault => Path == User.DefaultAvatar && returnPhoto == null;

    public void SetPicture(string? picture)
    {
        changes++;
        var returnFormer = returnPhoto;
        returnPhoto = null;
        Path = string.IsNullOrEmpty(picture) || Photos.IsPhoto(picture) ? User.DefaultAvatar : picture;
        if (Photos.IsPhoto(picture))
            returnPhoto = Photos.Borrow(picture!, path => Photo = path);
        returnFormer?.Invoke();
    }

    /// <summary>Shows the picture of a member of the social network when it arrives, unless another was set meanwhile.</summary>
    public void Show(string? facebookId) => FetchAndPopulateAvatarFromFacebook(facebookId, [this]);

    public static void FetchAndPopulateAvatarFromFacebook(string? facebookId, IEnumerable<Portrait> portraits)
    {
        var asked = portraits.Select(portrait => (Portrait: portrait, Changes: ++portrait.changes)).ToList();
        AuthenticatedUserSocialDataManager.FetchFbProfilePictureUsingBestAuthToken(
            facebookId,
            picture =>
            {
                foreach (var (portrait, changes) in asked)
                    if (portrait.Exists() && portrait.changes == changes)
                        portrait.SetPicture(picture);
            }
        );
    }

    protected override void Destroyed() => ActionExtensions.InvokeOnce(ref returnPhoto);
}
