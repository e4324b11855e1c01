using System.Collections;

namespace Brindlex.App;

/// <summary>How to speak to the push service.</summary>
public sealed class BrindlexPushConfig(BuildEnvironment environment) : IPushConfig
{
    const int PUSH_TIMEOUT_SECONDS = 30;

    public string GetBaseUrl() => environment.Url + "/platform/push";

    public string? GetAuthorizationToken() => Settings.AuthToken;

    public int GetTimeoutSeconds() => PUSH_TIMEOUT_SECONDS;

    public Dictionary<string, object> GetHeaders() =>
        new()
        {
            ["Authorization"] = Settings.HasToken ? "Token " + Settings.AuthToken : "",
            ["User-Agent"] = Device.UserAgent,
            ["X-Vorn-Request-Id"] = $"{Guid.NewGuid()}",
        };

    public void StartRoutine(IEnumerator routine) => World.Run(routine);

    public AndroidConfigParams GetAndroidConfigParams() =>
        new(
            environment.FirebaseApiKey,
            environment.FirebaseMobileSdkAppId,
            environment.FirebaseProjectId,
            environment.FirebaseProjectNumber,
            environment.FirebaseUrl,
            environment.FirebaseStorageBucket
        );
}
