/*
 * Wraps activity entries keyed by player id; the map may be null.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class ChallengesFriendsStats
{
    [JsonPropertyName("friend_activity")]
    public Dictionary<string, ChallengesFriendActivitiesPayload>? ActivityRecord { get; set; }
}
