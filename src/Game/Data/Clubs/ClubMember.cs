/*
 * Describes one club member, either read from JSON or made from an approved join request. The role
 * is stored as the server's text in RoleString; Role translates it at each access, and the
 * leadership checks build on Role.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class ClubMember
{
    public ClubMember() { }

    /// <summary>
    /// The request's last online time is not taken over, so it stays null, as do the donation time
    /// and the requested item.
    /// </summary>
    public ClubMember(ClubJoinRequest approved)
    {
        UserId = approved.UserId;
        Level = approved.Level;
        FacebookId = approved.FacebookId;
        Name = approved.Name;
        EquippedDecorations = approved.EquippedDecorations;
        // Goes through the setter, which fills RoleString, the form that JSON carries.
        Role = ClubMemberRole.Member;
    }

    [JsonPropertyName("user_id")]
    public int UserId { get; init; }

    [JsonPropertyName("level")]
    public int Level { get; init; }

    [JsonPropertyName("facebook_id")]
    public string? FacebookId { get; init; }

    [JsonPropertyName("name")]
    public string? Name { get; init; }

    [JsonPropertyName("equipped_decorations")]
    public PlayerDecoration? EquippedDecorations { get; init; }

    [JsonPropertyName("last_online_time")]
    public DateTime? LastOnlineTime { get; init; }

    [JsonPropertyName("role")]
    public string? RoleString { get; set; }

    [JsonPropertyName("last_donation_time")]
    public DateTime? LastDonationTime { get; set; }

    /// <summary>The item that the member has asked the leaders to buy.</summary>
    [JsonPropertyName("requested_club_item_reference")]
    public string? RequestedClubItemReference { get; set; }

    [JsonIgnore]
    public ClubMemberRole Role
    {
        get => (RoleString ?? "").Camelize().ParseEnum<ClubMemberRole>();
        set => RoleString = value.ToString().Underscore();
    }

    [JsonIgnore]
    public bool IsLeader => Role == ClubMemberRole.Leader;

    [JsonIgnore]
    public bool IsColeader => Role == ClubMemberRole.Coleader;

    [JsonIgnore]
    public bool IsUpperManagement => IsLeader || IsColeader;
}
