/*
 * Describes a club's member, whose role arrives as text and is parsed anew at each read.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

/// <summary>
/// The numbers do not follow rank, as Coleader is 2 and Leader 1, so test for named roles as
/// IsUpperManagement does, not with greater or less.
/// </summary>
public enum ClubMemberRole
{
    Member,
    Leader,
    Coleader,
}

public sealed class ClubMember
{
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

    [JsonPropertyName("role")]
    public string? RoleString { get; init; }

    [JsonIgnore]
    public ClubMemberRole Role => (RoleString ?? "").Camelize().ParseEnum<ClubMemberRole>();

    [JsonIgnore]
    public bool IsUpperManagement => Role is ClubMemberRole.Leader or ClubMemberRole.Coleader;
}
