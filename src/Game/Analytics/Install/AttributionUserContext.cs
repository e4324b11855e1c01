/*
 * Bundles the player's identity into an immutable value, compared by content.
 */
namespace Brindlex.Analytics;

public sealed record AttributionUserContext(string? UserId, string? UserName, string? FacebookId, bool Authenticated);
