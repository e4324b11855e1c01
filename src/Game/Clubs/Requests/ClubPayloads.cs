/*
 * Wraps the JSON bodies of club replies; members are nullable because a missing key reads as null.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

public sealed record ClubDetailsPayload([property: JsonPropertyName("club")] ClubDetails? Club);

public sealed record ClubsListPayload([property: JsonPropertyName("clubs")] List<ClubDetails>? Clubs);

public sealed record ClubInviteInfoPayload([property: JsonPropertyName("users")] List<ClubInviteInfo>? Users);
