namespace Brindlex.Ui;

/// <summary>A player's picture with frame, league badge and, if wanted, title. Give it a square place of any size.</summary>
public class AvatarView : AvatarDisc
{
    readonly Box frame = new();
    readonly Picture emblem = new() { Place = new((-.06f, -.04f), (.32f, .34f), 0, 0) };
    readonly Picture leagueBadge = new() { Place = new((.7f, -.02f), (1.02f, .3f), 0, 0) };
    readonly ZButton button = new() { Name = "avatar", Active = false };
    string frameReference = "";

    public AvatarView(bool showTitle = false, bool clickable = false)
    {
        Title = new TitleHolder { Place = new((-.3f, -.2f), (1.3f, .02f), 0, 0), Active = false };
        Children = [frame, emblem, leagueBadge, Title, button];
        frame.ToBack();
        button.SetAction(() => PlayerProfileManager.InvokeOnAvatarClickedEvent(Data.Identifier));
        ShowTitle = showTitle;
        SetButtonClickable(clickable);
    }

    public AvatarData Data { get; private set; }
    public TitleHolder Title { get; }
    public bool ShowTitle { get; set; }

    public virtual void Initialize(AvatarData data)
    {
        Data = data;
        if (ShowTitle)
            Title.Initialize(data.TitleReference);
        SetPicture(data.AvatarSprite);
        SetFrame(data);
        leagueBadge.Path = Feature.Enabled(Feature.League) ? data.LeagueSprite : null;
    }

    public void SetFrame(AvatarData data)
    {
        var look = DecorationLook.Of(data.FrameData.FrameReference);
        frameReference = look == null ? "" : data.FrameData.FrameReference!;
        Ring = data.FrameData.IsLocalUser ? AvatarRing.You : AvatarRing.Other;
        frame.Skin = look?.Frame;
        emblem.Path = look?.Emblem;
    }

    /// <summary>A click asks for the player's profile.</summary>
    public void SetButtonClickable(bool clickable) => button.Active = clickable;

    /// <summary>Asks the social network for a picture while only the default is shown.</summary>
    public void LoadAvatarIfNeeded()
    {
        if (Path != User.DefaultAvatar || Data.Identifier is not { HasFacebookId: true } asked)
            return;
        AuthenticatedUserSocialDataManager.FetchFbProfilePictureUsingBestAuthToken(
            asked.FacebookId,
            picture =>
            {
                if (this.Exists() && Data.Identifier == asked)
                    SetPicture(picture);
            }
        );
    }

    public void ToggleFrameLocked(bool locked) => Alpha = AvatarAnimationHelper.GetAlphaForLockedState(locked);

    public virtual void AnimateChange(AvatarData data)
    {
        if (frameReference == (data.FrameData.FrameReference ?? ""))
            return;
        foreach (var part in (Node[])[frame, emblem])
            AvatarAnimationHelper.AnimateChangeWithAlpha(part, () => SetFrame(data), fadeOutFirst: true);
    }

    // Shipped heads are named without an ending; a photograph is a file on this device.
    void SetPicture(string? picture)
    {
        if (!System.IO.Path.HasExtension(picture))
            Path = string.IsNullOrEmpty(picture) ? User.DefaultAvatar : picture;
        else if (LoadPhoto(picture))
            Photo = picture;
        else
            Path = User.DefaultAvatar;
    }

    static bool LoadPhoto(string name)
    {
        var file = System.IO.Path.Combine(DataFolder.Path, name);
        return File.Exists(file) && Pictures.Add(name, File.ReadAllBytes(file));
    }
}
