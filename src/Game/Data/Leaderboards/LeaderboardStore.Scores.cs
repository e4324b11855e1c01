using System.Collections;

namespace Brindlex.Data;

// Reporting the scores of a match, and what they did to the player's ranks.
public static partial class LeaderboardStore
{
    const float UploadTimeout = 10;

    public static RankChanges? LastRankChanges
    {
        get => Held.LastRankChanges;
        set => Held.LastRankChanges = value;
    }

    public static void ResetRankChanges() => Held.LastRankChanges = null;

    public static void AddRankChanges(LeaderboardRankChange change) =>
        Held.LastRankChanges = new RankChanges([.. LastRankChanges?.Changes ?? [], change]);

    /// <param name="onFbIdsFetched">Lets the caller put the friends' ids into its adjustments before they are sent.</param>
    public static void AdjustScores(
        IEnumerable<LeaderboardAdjustScoreParams?> parameters,
        Action<List<string>>? onFbIdsFetched = null
    )
    {
        var adjustments = parameters.RemoveNull();
        if (adjustments.IsEmpty())
            return;
        ResetRankChanges();
        if (onFbIdsFetched == null || FacebookHelper.GetAuthStatus() != FacebookAuthStatus.FullyAuthorized)
        {
            Send(adjustments, withFriends: false);
            return;
        }
        AuthenticatedUserSocialDataManager.FetchFbFriendsIds(
            ids =>
            {
                onFbIdsFetched(ids);
                Send(adjustments, withFriends: true);
            },
            _ => Send(adjustments, withFriends: false),
            () => Send(adjustments, withFriends: false)
        );
    }

    static void Send(List<LeaderboardAdjustScoreParams> adjustments, bool withFriends) =>
        World.Run(SendWithLevel(adjustments, withFriends));

    // The boards show a player's level by the server's copy.
    static IEnumerator SendWithLevel(List<LeaderboardAdjustScoreParams> adjustments, bool withFriends)
    {
        // The match's other updaters come first: they bring experience, and the league's begins an upload of its own.
        yield return null;
        yield return RemoteDataStore.UploadFirst(UploadTimeout);
        // As objects, so that each is written with the members of its own kind.
        var payload = new Dictionary<string, object[]> { ["leaderboard_types"] = [.. adjustments] };
        NetworkManager.SendObject(
            "LeaderboardAdjustScores",
            payload,
            onSuccess: _ =>
            {
                foreach (var key in adjustments.Map(adjustment => adjustment.Key))
                {
                    Expire(key);
                    if (withFriends)
                        Expire(key with { LeaderboardType = key.LeaderboardType + LeaderboardType.FACEBOOK_SUFFIX });
                }
            }
        );
    }
}
