/*
 * Describes a finished challenge by its winner, loser, scores, stage and time. The opponent
 * lookups work out the other side from the id of the player who asks, and CompareTo orders results
 * by creation time.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>A challenge that was played out. Results sort newest first.</summary>
public sealed class ChallengeResult : IComparable
{
    [JsonPropertyName("winner_fb_id")]
    public string WinnerFbId { get; set; } = "";

    [JsonPropertyName("winner_equipped_decorations")]
    public PlayerDecoration? WinnerEquippedDecorations { get; set; }

    [JsonPropertyName("loser_fb_id")]
    public string LoserFbId { get; set; } = "";

    [JsonPropertyName("loser_equipped_decorations")]
    public PlayerDecoration? LoserEquippedDecorations { get; set; }

    [JsonPropertyName("winner_score")]
    public int WinnerScore { get; set; }

    [JsonPropertyName("loser_score")]
    public int LoserScore { get; set; }

    [JsonPropertyName("stage_reference")]
    public string StageReference { get; set; } = "";

    [JsonPropertyName("created_at")]
    public DateTime CreatedAt { get; set; }

    /// <summary>
    /// System.Text.Json builds the object through this constructor and then sets the properties.
    /// </summary>
    public ChallengeResult() { }

    /// <summary>
    /// Leaves both decorations null; they come only from JSON or a later assignment.
    /// </summary>
    public ChallengeResult(
        string winnerFbId,
        string loserFbId,
        int winnerScore,
        int loserScore,
        string stageReference,
        DateTime createdAt
    )
    {
        WinnerFbId = winnerFbId;
        WinnerScore = winnerScore;
        LoserFbId = loserFbId;
        LoserScore = loserScore;
        StageReference = stageReference;
        CreatedAt = createdAt;
    }

    /// <summary>
    /// Only the winner's own id yields the loser. A null or unknown id yields the winner.
    /// </summary>
    public string GetOpponentFbId(string? playerFbId) => WinnerFbId != playerFbId ? WinnerFbId : LoserFbId;

    public PlayerDecoration? GetOpponentDecoration(string? playerFbId) =>
        WinnerFbId != playerFbId ? WinnerEquippedDecorations : LoserEquippedDecorations;

    /// <summary>
    /// The negated comparison puts the later result first; an object of another type counts as
    /// equal.
    /// </summary>
    public int CompareTo(object? other) => other is ChallengeResult result ? -CreatedAt.CompareTo(result.CreatedAt) : 0;
}
