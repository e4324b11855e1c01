using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>All of the player's challenges. Two are equal when their JSON is; a list that the server left out is empty.</summary>
public sealed class ChallengeLoadPayload
{
    [JsonPropertyName("challenge_histories")]
    public List<ChallengeHistory> ChallengeHistories
    {
        get;
        set => field = value ?? [];
    } = [];

    [JsonPropertyName("completed_challenges")]
    public List<ChallengeResult> CompletedChallenges
    {
        get;
        set => field = value ?? [];
    } = [];

    [JsonPropertyName("pending_outbound_challenges")]
    public List<Challenge> PendingOutboundChallenges
    {
        get;
        set => field = value ?? [];
    } = [];

    [JsonPropertyName("pending_inbound_challenges")]
    public List<Challenge> PendingInboundChallenges
    {
        get;
        set => field = value ?? [];
    } = [];

    /// <summary>Those who challenged the player, then those whom the player challenged; an id may come twice.</summary>
    public List<string> GetChallengedFbIds() =>
        [
            .. PendingInboundChallenges.Map(challenge => challenge.SenderFbId),
            .. PendingOutboundChallenges.Map(challenge => challenge.ReceiverFbId),
        ];

    public int GetNumChallengesWon(string? facebookId) =>
        ChallengeHistories.Map(history => history.GetScore(facebookId)).Sum();

    public override bool Equals(object? obj) =>
        obj is ChallengeLoadPayload other && Json.Write(this) == Json.Write(other);

    public override int GetHashCode() => Json.Write(this).GetHashCode();

    public static bool operator ==(ChallengeLoadPayload? a, ChallengeLoadPayload? b) =>
        a is null ? b is null : a.Equals(b);

    public static bool operator !=(ChallengeLoadPayload? a, ChallengeLoadPayload? b) => !(a == b);
}
