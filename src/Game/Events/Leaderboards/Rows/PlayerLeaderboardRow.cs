/*
 * Fills a row with a player in ShowPlayer and leaves the avatar's loading to a later LoadAvatar.
 * ShowPlayer decides whether the row is the user's own, and that flag then picks the decorations
 * and the name and lets FollowName react to a new user name. The row can be filled again and
 * again; its subscription lasts from Created to Destroyed.
 */
namespace Brindlex.Events;

/// <summary>A player's row: the avatar, which waits for <see cref="LoadAvatar"/>, and a name that follows the player's own.</summary>
public abstract class PlayerLeaderboardRow() : LeaderboardRow(new RowAvatar())
{
    /// <summary>The row shows the league's badge itself, larger than an avatar would.</summary>
    sealed class RowAvatar() : GenericAvatar(clickable: true)
    {
        const float FramedScale = .8f;

        public override void Initialize(AvatarData data)
        {
            base.Initialize(data with { LeagueSprite = null });
            // A frame reaches beyond the portrait, and must stay within the row.
            Scale = DecorationLook.Of(data.FrameData.FrameReference) == null ? 1 : FramedScale;
        }
    }

    const int PlayerNameLength = 18;

    public int EntryId { get; private set; }
    public bool AvatarLoaded { get; private set; }

    public void LoadAvatar()
    {
        if (AvatarLoaded || !this.Exists())
            return;
        // Set first, so that further calls do nothing until ShowPlayer clears it for the next
        // player.
        AvatarLoaded = true;
        ((RowAvatar)Avatar).LoadAvatar();
    }

    public void UpdateUserName(string name) => PlayerName = TextFormatter.Truncate(name, PlayerNameLength);

    protected void ShowPlayer(User user, int userId, string? facebookId, string? name, PlayerDecoration? decorations)
    {
        EntryId = userId;
        You = userId == user.Id;
        AvatarLoaded = false;
        // The user's own row wears what is active now, not what was stored with the entry. Another
        // player without decorations gets an empty set, so the reads below need no null check.
        var worn = You ? PlayerDecorationHelper.GetActiveDecorations() : decorations ?? new();
        ((RowAvatar)Avatar).Initialize(
            user,
            new(userId, facebookId),
            worn.EquippedTitle,
            worn.EquippedFrame,
            worn.LeagueBadge
        );
        League = Feature.Enabled(Feature.League) ? LeagueHelper.TierOf(worn.LeagueBadge) : null;
        UpdateUserName(TextFormatter.ReplaceIfEmpty(You ? user.Name : name, $"{userId}"));
    }

    protected void ShowClub(string? name, string? icon) =>
        Club = string.IsNullOrEmpty(name) || string.IsNullOrEmpty(icon) ? null : (ClubBadge.PictureOf(icon), name);

    protected override void Created() => AuthenticationStore.OnUserNameUpdate += FollowName;

    /// <summary>
    /// Must stay paired with Created, or the event would go on calling a row that is gone, and keep
    /// it alive.
    /// </summary>
    protected override void Destroyed() => AuthenticationStore.OnUserNameUpdate -= FollowName;

    void FollowName(string name)
    {
        if (You)
            UpdateUserName(name);
    }
}
