namespace Brindlex.App;

/// <summary>How to speak to the push service. A desktop has no push token to register there.</summary>
public sealed class BrindlexPushConfig(BuildEnvironment environment) : IApiConfig
{
    const int PushTimeoutSeconds = 30;

    public string GetBaseUrl() => environment.Url + "/platform/push";

    public string? GetAuthorizationToken() => Settings.AuthToken;

    public int GetTimeoutSeconds() => PushTimeoutSeconds;

    public Dictionary<string, object> GetHeaders() =>
        new()
        {
            ["Authorization"] = Settings.HasToken ? "Token " + Settings.AuthToken : "",
            ["User-Agent"] = Device.UserAgent,
            ["X-Vorn-Request-Id"] = $"{Guid.NewGuid()}",
        };
}
