/*
 * Carries the data of a reward from a club's bonus game: the club's id, name and icon, the
 * progress entry it belongs to, and the reference of the reward itself.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class ClubBonusGameReward
{
    [JsonPropertyName("club_id")]
    public int ClubId { get; set; }

    [JsonPropertyName("club_bonus_game_progress_id")]
    public int ClubBonusGameProgressId { get; set; }

    [JsonPropertyName("club_bonus_game_reference")]
    public string? ClubBonusGameReference { get; set; }

    [JsonPropertyName("reward_reference")]
    public string? RewardReference { get; set; }

    [JsonPropertyName("club_name")]
    public string? ClubName { get; set; }

    [JsonPropertyName("club_icon")]
    public string? ClubIcon { get; set; }
}
