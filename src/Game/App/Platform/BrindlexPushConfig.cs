/*
 * Derives the push address and the Firebase values from one build environment. The path is
 * appended as it is, so the environment's Url must come without a closing slash.
 */
namespace Brindlex.App;

/// <summary>How to speak to the push service.</summary>
public sealed class BrindlexPushConfig(BuildEnvironment environment) : PlayerApiConfig, IPushConfig
{
    public override string GetBaseUrl() => environment.Url + "/platform/push";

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
