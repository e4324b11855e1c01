namespace Brindlex.Services;

public interface IPushConfig : IApiConfig
{
    AndroidConfigParams GetAndroidConfigParams();
}

/// <summary>The project of the messaging service that a device registers with.</summary>
public sealed record AndroidConfigParams(
    string FirebaseApiKey,
    string FirebaseMobileSdkAppId,
    string FirebaseProjectId,
    string FirebaseProjectNumber,
    string FirebaseUrl,
    string FirebaseStorageBucket
);
