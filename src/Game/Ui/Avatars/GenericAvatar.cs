/*
 * Shows any player's avatar and keeps the local player's up to date. While the view exists it
 * listens to changes of title, frame, league badge and picture; each handler copies Data with one
 * value replaced and hands it to Follow. Follow initialises the view again only if its data is
 * marked as the local player's, so other avatars ignore the events.
 */
namespace Brindlex.Ui;

/// <summary>The avatar of lists. The local player's follows what they put on.</summary>
public class GenericAvatar(bool showTitle = false, bool clickable = false) : AvatarView(showTitle, clickable)
{
    public void Initialize(
        User actualUser,
        PlayerIdentifier identifier,
        string? titleReference,
        string? frameReference,
        string? leagueBadgeReference
    )
    {
        // For the local player the active title and the user's own picture replace what the caller
        // passed; others get no picture here.
        var local = identifier.MatchesPartOfPlayerIdentifier(actualUser.PlayerIdentifier);
        Initialize(
            AvatarData.GetCompletelyCustom(
                identifier,
                local,
                local ? TitleHelper.GetActive() : titleReference,
                frameReference,
                LeagueHelper.GetBadgeForTier(leagueBadgeReference),
                local ? actualUser.Avatar : null
            )
        );
    }

    public void LoadAvatar() => LoadAvatarIfNeeded();

    protected override void Created()
    {
        base.Created();
        TitleHelper.OnChange += OnTitle;
        PlayerDecorationHelper.OnFrameChange += OnFrame;
        PlayerDecorationHelper.OnLeagueBadgeChange += OnLeagueBadge;
        AuthenticatedUserSocialDataManager.OnAvatarSaved += OnPicture;
    }

    /// <summary>
    /// Must mirror Created: the events are static, so a handler left behind would keep this view in
    /// memory and still be called.
    /// </summary>
    protected override void Destroyed()
    {
        base.Destroyed();
        TitleHelper.OnChange -= OnTitle;
        PlayerDecorationHelper.OnFrameChange -= OnFrame;
        PlayerDecorationHelper.OnLeagueBadgeChange -= OnLeagueBadge;
        AuthenticatedUserSocialDataManager.OnAvatarSaved -= OnPicture;
    }

    void OnTitle(string title) => Follow(Data with { TitleReference = title });

    /// <summary>
    /// Marks the new frame data as local, or Follow would ignore later changes.
    /// </summary>
    void OnFrame(string frame) => Follow(Data with { FrameData = new(true, frame) });

    void OnLeagueBadge(string tier) => Follow(Data with { LeagueSprite = LeagueHelper.GetBadgeForTier(tier) });

    void OnPicture(string picture) => Follow(Data with { AvatarSprite = picture });

    void Follow(AvatarData changed)
    {
        if (Data.FrameData.IsLocalUser)
            Initialize(changed);
    }
}
