/*
 * Holds one user id, which System.Text.Json maps to the member user_id.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

public sealed record ClubKickConfirmationPayload([property: JsonPropertyName("user_id")] int UserId);
