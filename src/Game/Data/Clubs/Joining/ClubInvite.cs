/*
 * Carries the data of an invitation: the club's id, name and icon, and the Facebook id of the
 * referer.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class ClubInvite
{
    [JsonPropertyName("club_id")]
    public int ClubId { get; set; }

    [JsonPropertyName("referer_facebook_id")]
    public string? RefererFacebookId { get; set; }

    [JsonPropertyName("club_icon")]
    public string? ClubIcon { get; set; }

    [JsonPropertyName("club_name")]
    public string? ClubName { get; set; }
}
