/*
 * Carries the tally between two players as the server sends it, each with an id, a score and
 * decorations. Which friend is player 1 is up to the payload, so scores are looked up by id
 * through GetScore.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The running score between two friends.</summary>
public sealed class ChallengeHistory
{
    [JsonPropertyName("player_1_fb_id")]
    public string Player1FbId { get; set; } = "";

    [JsonPropertyName("player_2_fb_id")]
    public string Player2FbId { get; set; } = "";

    [JsonPropertyName("player_1_score")]
    public int Player1Score { get; set; }

    [JsonPropertyName("player_2_score")]
    public int Player2Score { get; set; }

    /// <summary>
    /// Null when the payload names no decorations for this player.
    /// </summary>
    [JsonPropertyName("player_1_equipped_decorations")]
    public PlayerDecoration? Player1EquippedDecorations { get; set; }

    [JsonPropertyName("player_2_equipped_decorations")]
    public PlayerDecoration? Player2EquippedDecorations { get; set; }

    /// <summary>−1 for somebody who is neither of the two.</summary>
    public int GetScore(string? facebookId) =>
        facebookId == Player1FbId ? Player1Score
        : facebookId == Player2FbId ? Player2Score
        : -1;
}
