namespace Brindlex.Core;

/// <summary>
/// Speaks to a service as the signed-in player. The token is read for each call, so that nothing goes out under a former
/// account.
/// </summary>
public abstract class PlayerApiConfig : IApiConfig
{
    const int TimeoutSeconds = 30;

    public abstract string GetBaseUrl();

    public string? GetAuthorizationToken() => Settings.AuthToken;

    public int GetTimeoutSeconds() => TimeoutSeconds;

    public Dictionary<string, object> GetHeaders() =>
        new()
        {
            ["Authorization"] = Settings.HasToken ? "Token " + Settings.AuthToken : "",
            ["User-Agent"] = Device.UserAgent,
            ["X-Vorn-Request-Id"] = $"{Guid.NewGuid()}",
        };
}
