/*
 * Holds another player's figures, decorations and club as plain data without any logic. Numbers
 * come in two forms: level, games, streak and best scores are nullable texts that the reader has
 * to parse, while ids, challenges won and the leaderboard score are integers.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>Another player's profile. The figures from the user data arrive as texts.</summary>
public sealed class PlayerProfilePayload
{
    [JsonPropertyName("id")]
    public int UserId { get; set; }

    [JsonPropertyName("name")]
    public string? Name { get; set; }

    /// <summary>
    /// Null when the server left it out, so test it before parsing.
    /// </summary>
    [JsonPropertyName("level")]
    public string? Level { get; set; }

    [JsonPropertyName("number_of_games_completed")]
    public string? NumGamesCompleted { get; set; }

    [JsonPropertyName("longest_win_streak")]
    public string? LongestWinStreak { get; set; }

    [JsonPropertyName("best_score")]
    public string? BestScore { get; set; }

    [JsonPropertyName("soft_currency_best_score")]
    public string? SoftCurrencyBestScore { get; set; }

    [JsonPropertyName("equipped_decorations")]
    public PlayerDecoration? EquippedDecorations { get; set; }

    [JsonPropertyName("all_time_leaderboard_score")]
    public long AllTimeLeaderboardScore { get; set; }

    [JsonPropertyName("facebook_id")]
    public string? FacebookID { get; set; }

    [JsonPropertyName("num_challenges_won")]
    public int NumChallengesWon { get; set; }

    [JsonPropertyName("club_name")]
    public string? ClubName { get; set; }

    [JsonPropertyName("club_icon")]
    public string? ClubIcon { get; set; }

    /// <summary>
    /// An omitted number stays 0 and cannot be told from a 0 that was sent.
    /// </summary>
    [JsonPropertyName("club_id")]
    public int ClubId { get; set; }

    [JsonPropertyName("club_role")]
    public string? ClubRole { get; set; }

    /// <summary>
    /// The values are texts, too, and the map itself may be null.
    /// </summary>
    [JsonPropertyName("subject_stats")]
    public Dictionary<string, string>? SubjectStats { get; set; }
}
