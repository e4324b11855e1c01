namespace Brindlex.Services;

/// <summary>Registers the device's token with the push service, for the topics that it is to hear of.</summary>
public sealed class Push
{
    readonly TokenFetchCallbackExecutor executor;
    readonly PushApiClient apiClient;
    readonly INotificationProvider notificationProvider;

    public Push(IPushConfig config, INotificationProvider? provider = null)
    {
        executor = new(config);
        apiClient = new(config);
        notificationProvider = provider ?? new DesktopNotificationProvider(config.GetAndroidConfigParams());
        PushEventLogger.Instance.Init();
    }

    public void RequestPermission() => notificationProvider.RequestPermission();

    /// <summary>It takes the place of one that still waits for the token. Without a token it never calls back.</summary>
    public void SubscribeToTopics(bool createUserTopic, List<string> topics, Action<bool> callback)
    {
        executor.Initialize(token =>
        {
            if (token == "" || !notificationProvider.ShouldDispatchToken())
                callback(false);
            else
                apiClient.SubscribeToTopics(
                    new(notificationProvider.GetPlatformString(), token, createUserTopic, topics),
                    callback
                );
        });
        notificationProvider.RequestPermissionAndRetrieveToken(token => executor.FetchedToken = token);
    }
}
