/*
 * Keeps a player's activity times as the texts that came in JSON and parses them whenever a date
 * is read. A missing text is parsed as an empty one, so RecommendedFriendsLogic tests the
 * challenge texts for content before it uses their dates.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>When one friend was last active.</summary>
public sealed class ChallengesFriendActivitiesPayload
{
    [JsonPropertyName("last_data_upload")]
    public string? LastDataUpload { get; set; }

    [JsonPropertyName("last_challenge_sent")]
    public string? LastChallengeSent { get; set; }

    [JsonPropertyName("last_challenge_participation")]
    public string? LastChallengeParticipation { get; set; }

    /// <summary>A stranger whom the server suggests, not a friend.</summary>
    [JsonPropertyName("is_random")]
    public bool IsRandom { get; set; }

    /// <summary>
    /// Computed from the text on each read and kept out of the JSON, where the text alone counts.
    /// </summary>
    [JsonIgnore]
    public DateTime LastDataUploadDate => Tollver.DateFromString(LastDataUpload ?? "");

    [JsonIgnore]
    public DateTime LastChallengeSentDate => Tollver.DateFromString(LastChallengeSent ?? "");

    [JsonIgnore]
    public DateTime LastChallengeParticipationDate => Tollver.DateFromString(LastChallengeParticipation ?? "");

    /// <summary>
    /// Needed for deserialization and for new() where no values are at hand.
    /// </summary>
    public ChallengesFriendActivitiesPayload() { }

    public ChallengesFriendActivitiesPayload(
        string? lastDataUpload,
        string? lastChallengeSent,
        string? lastChallengeParticipation,
        bool isRandom
    )
    {
        LastDataUpload = lastDataUpload;
        IsRandom = isRandom;
        // An empty challenge text is left as null, while the upload text is taken as it comes.
        if (!string.IsNullOrEmpty(lastChallengeSent))
            LastChallengeSent = lastChallengeSent;
        if (!string.IsNullOrEmpty(lastChallengeParticipation))
            LastChallengeParticipation = lastChallengeParticipation;
    }
}
