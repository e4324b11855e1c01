namespace Brindlex.App;

/// <summary>A player known by a user id of the game, a Facebook id, or both.</summary>
public readonly record struct PlayerIdentifier(int? UserId, string? FacebookId)
{
    public PlayerIdentifier(string? facebookId)
        : this(null, facebookId) { }

    public bool HasValue => HasUserId || HasFacebookId;
    public bool HasUserId => UserId.HasValue;
    public bool HasFacebookId => !string.IsNullOrEmpty(FacebookId);

    public bool MatchesId(int userId) => UserId == userId;

    public bool MatchesFacebookId(string? facebookId) => HasFacebookId && FacebookId == facebookId;

    public bool MatchesPartOfPlayerIdentifier(PlayerIdentifier other) =>
        other.UserId is { } id && MatchesId(id) || other.HasFacebookId && MatchesFacebookId(other.FacebookId);
}
