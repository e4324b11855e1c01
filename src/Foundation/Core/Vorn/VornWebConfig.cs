namespace Brindlex.Core;

/// <param name="KeyPoint">The signing key. Requests are signed only with it and a user identifier.</param>
/// <param name="Success">Hears of every request that succeeds, before any hook.</param>
public sealed record VornWebConfig(
    string Host,
    string? NetworkStatusUrl = null,
    int SecondsBetweenAttempts = 0,
    string? KeyPoint = null,
    string? UserIdentifier = null,
    Action<VornRequest>? Success = null
);
