namespace Brindlex.Services;

/// <summary>The device's side of notifications. Several may be pending under one id.</summary>
public interface INativeLocalNotificationHelper
{
    void Initialize(int baseId);

    /// <param name="scheduleTime">On the device's clock.</param>
    void Schedule(int notificationTypeId, string message, string translationKey, string groupId, DateTime scheduleTime);
    bool Cancel(int notificationTypeId);
    void CancelAll(int numberOfNotificationTypes);
}
