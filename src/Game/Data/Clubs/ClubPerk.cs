/*
 * Carries the data of a perk from a club: the club's id, name and icon, and the reference, type
 * and value of the club item behind it.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class ClubPerk
{
    [JsonPropertyName("club_id")]
    public int ClubId { get; set; }

    [JsonPropertyName("club_name")]
    public string? ClubName { get; set; }

    [JsonPropertyName("club_icon")]
    public string? ClubIcon { get; set; }

    [JsonPropertyName("club_item_reference")]
    public string? ClubItemReference { get; set; }

    [JsonPropertyName("club_item_type")]
    public string? ClubItemType { get; set; }

    [JsonPropertyName("club_item_value")]
    public float ClubItemValue { get; set; }
}
