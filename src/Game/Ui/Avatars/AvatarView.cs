namespace Brindlex.Ui;

/// <summary>A player's picture with frame, league badge and, if wanted, title. Give it a square place of any size.</summary>
public class AvatarView : Portrait
{
    readonly Box ring = new() { Place = new(-.05f, 1.05f, 0, 0) };
    readonly Picture frameArt = new() { Place = new(-.3f, 1.3f, 0, 0) };
    readonly Picture emblem = new() { Place = new((-.14f, .66f), (.3f, 1.1f), 0, 0) };
    readonly Picture leagueBadge = new() { Place = new((.7f, -.02f), (1.02f, .3f), 0, 0) };
    readonly ZButton button = new() { Name = "avatar", Active = false };
    string frameReference = "";

    public AvatarView(bool showTitle = false, bool clickable = false)
    {
        Title = new TitleHolder { Place = new((-.42f, -.28f), (1.42f, .12f), 0, 0), Active = false };
        Children = [ring, frameArt, emblem, leagueBadge, Title, button];
        ring.ToBack();
        button.SetAction(() => PlayerProfileManager.InvokeOnAvatarClickedEvent(Data.Identifier));
        ShowTitle = showTitle;
        SetButtonClickable(clickable);
    }

    public AvatarData Data { get; private set; }
    public TitleHolder Title { get; }
    public bool ShowTitle { get; set; }

    /// <summary>For a picture whose foot is covered by a name plate.</summary>
    public bool LeagueBadgeAtSide
    {
        init => leagueBadge.Place = value ? new((.8f, .33f), (1.1f, .63f), 0, 0) : leagueBadge.Place;
    }

    /// <summary>Such a frame reaches three tenths of the picture's width beyond it.</summary>
    public bool HasWideFrame => frameArt.Path != null;

    Node[] FrameParts => [ring, frameArt, emblem];

    public virtual void Initialize(AvatarData data)
    {
        Data = data;
        if (ShowTitle)
            Title.Initialize(data.TitleReference);
        SetPicture(data.AvatarSprite);
        SetFrame(data);
        leagueBadge.Path = Feature.Enabled(Feature.League) ? data.LeagueSprite : null;
        leagueBadge.Offset = ShowTitle && Title.Active && Title.Parent == this ? (0, Height * .16f) : Vec2.Zero;
    }

    public void SetFrame(AvatarData data)
    {
        var look = data.BackgroundSprite == null ? DecorationLook.Of(data.FrameData.FrameReference) : null;
        var drawn = look is { Art: null } ? look : null;
        frameReference = look == null ? "" : data.FrameData.FrameReference!;
        Ring = data.FrameData.IsLocalUser ? AvatarRing.You : AvatarRing.Other;
        frameArt.Path = data.BackgroundSprite ?? look?.Art;
        ring.Skin = drawn?.Frame;
        emblem.Path = drawn?.Emblem;
    }

    /// <summary>A click asks for the player's profile.</summary>
    public void SetButtonClickable(bool clickable) => button.Active = clickable;

    /// <summary>Asks the social network for a picture while only the default is shown.</summary>
    public void LoadAvatarIfNeeded()
    {
        if (ShowsDefault && Data.Identifier.HasFacebookId)
            Show(Data.Identifier.FacebookId);
    }

    public void ToggleFrameLocked(bool locked)
    {
        foreach (var part in FrameParts)
            part.Alpha = AvatarAnimationHelper.GetAlphaForLockedState(locked);
    }

    public virtual void AnimateChange(AvatarData data)
    {
        if (frameReference == (data.FrameData.FrameReference ?? ""))
            return;
        foreach (var part in FrameParts)
            AvatarAnimationHelper.AnimateChangeWithAlpha(part, () => SetFrame(data), fadeOutFirst: true);
    }
}
