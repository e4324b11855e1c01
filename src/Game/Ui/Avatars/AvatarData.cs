/*
 * Carries what a view needs to draw a player's picture. GetForLocalUser reads the equipped title
 * and frame, builds the value through the two more general methods and then adds the league badge.
 * As this is a value type, each variant made using "with" is a copy and leaves its source
 * unchanged.
 */
namespace Brindlex.Ui;

/// <summary>A player's picture with title, frame and league badge. Pictures are named by their paths.</summary>
public readonly record struct AvatarData(
    PlayerIdentifier Identifier,
    string? TitleReference,
    string? AvatarSprite,
    AvatarData.FrameInfo FrameData,
    string? LeagueSprite = null,
    string? BackgroundSprite = null
)
{
    public readonly record struct FrameInfo(bool IsLocalUser, string? FrameReference);

    public static AvatarData GetForLocalUser(User user) =>
        GetForCustomItems(user, TitleHelper.GetActive(), PlayerDecorationHelper.GetActiveFrame()) with
        {
            LeagueSprite = LeagueHelper.GetBadgeForTier(PlayerDecorationHelper.GetActiveLeagueBadge()),
        };

    /// <summary>As equipped, but trying one decoration on.</summary>
    public static AvatarData GetForLocalUserUpdatingOneAesthetic(User user, Item aesthetic)
    {
        // An item that is neither title nor frame changes nothing, so the equipped look comes
        // back.
        var equipped = GetForLocalUser(user);
        return aesthetic.IsTitle ? equipped with { TitleReference = aesthetic.Reference }
            : aesthetic.IsFrame ? equipped with { FrameData = new(true, aesthetic.Reference) }
            : equipped;
    }

    /// <summary>
    /// Marks the player as local and leaves out the league badge.
    /// </summary>
    public static AvatarData GetForCustomItems(User user, string? titleReference, string? frameReference) =>
        GetCompletelyCustom(user.PlayerIdentifier, true, titleReference, frameReference, null, user.Avatar);

    /// <summary>
    /// BackgroundSprite is not set here and stays null, so AvatarView takes the frame from its
    /// reference.
    /// </summary>
    public static AvatarData GetCompletelyCustom(
        PlayerIdentifier identifier,
        bool isLocalPlayer,
        string? titleReference,
        string? frameReference,
        string? leagueSprite,
        string? playerSprite
    ) => new(identifier, titleReference, playerSprite, new FrameInfo(isLocalPlayer, frameReference), leagueSprite);
}
