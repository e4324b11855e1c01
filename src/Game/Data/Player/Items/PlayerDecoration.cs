/*
 * Carries five optional item references under fixed JSON names, so a property can be renamed
 * without changing the data.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>What a player wears, as item references.</summary>
public sealed class PlayerDecoration
{
    [JsonPropertyName("equipped_title")]
    public string? EquippedTitle { get; set; }

    [JsonPropertyName("equipped_frame")]
    public string? EquippedFrame { get; set; }

    [JsonPropertyName("equipped_board")]
    public string? EquippedBoard { get; set; }

    [JsonPropertyName("equipped_stamp")]
    public string? EquippedStamp { get; set; }

    [JsonPropertyName("league_badge")]
    public string? LeagueBadge { get; set; }

    /// <summary>
    /// The JSON serializer creates the object through this constructor and then fills the
    /// properties.
    /// </summary>
    public PlayerDecoration() { }

    /// <summary>
    /// All parameters are strings, so arguments in the wrong order still compile.
    /// </summary>
    public PlayerDecoration(string? title, string? frame, string? board, string? stamp, string? leagueBadge)
    {
        EquippedTitle = title;
        EquippedFrame = frame;
        EquippedBoard = board;
        EquippedStamp = stamp;
        LeagueBadge = leagueBadge;
    }
}
