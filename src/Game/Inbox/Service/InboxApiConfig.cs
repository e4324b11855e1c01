namespace Brindlex.Inbox;

public sealed class InboxApiConfig(BuildEnvironment environment) : IApiConfig
{
    const int TIMEOUT_SECONDS = 30;

    /// <summary>From the host as it is stored, without the port and subdomain that other services add.</summary>
    public string GetBaseUrl() => environment.Host + "/platform/inbox";

    public string? GetAuthorizationToken() => Settings.AuthToken;

    public int GetTimeoutSeconds() => TIMEOUT_SECONDS;

    public Dictionary<string, object> GetHeaders() =>
        new()
        {
            ["Authorization"] = "Token " + Settings.AuthToken,
            ["User-Agent"] = Device.UserAgent,
            ["X-Vorn-Request-Id"] = $"{Guid.NewGuid()}",
        };
}
