namespace Brindlex.Services;

/// <summary>
/// Notifications live only while the game is in the background: every creator is asked as it goes there, and all are cancelled
/// as it comes back.
/// </summary>
public sealed class LocalNotificationManager : INotificationScheduler
{
    static readonly TimeSpan LeastDelay = TimeSpan.FromSeconds(29);

    OrderedDictionary<ILocalNotificationCreator, int>? notifications;
    Func<bool>? canScheduleNotifications;
    Action<string>? onReceiveNotification;
    Action<string>? onScheduleNotification;

    public LocalNotificationManager() => Helper = new DesktopNotificationsHelper(ReceiveNotification);

    public static LocalNotificationManager Instance => Lifetime.Run.Of<LocalNotificationManager>();

    public INativeLocalNotificationHelper Helper { get; set; }

    /// <summary>Does nothing before <see cref="Initialize"/>.</summary>
    public static void AddNotificationCreator(ILocalNotificationCreator creator, int id) =>
        Instance.notifications?.Add(creator, id);

    /// <param name="notifications">Each creator with its id, in the order in which they are asked.</param>
    public void Initialize(
        OrderedDictionary<ILocalNotificationCreator, int> notifications,
        int baseId,
        Func<bool>? canScheduleNotifications,
        LocalNotificationLoggingOptions loggingOptions
    )
    {
        Helper.Initialize(baseId);
        this.notifications = notifications;
        this.canScheduleNotifications = canScheduleNotifications;
        UpdateScheduledNotifications(appPaused: false);
        LocalNotificationLogger.Instance.Init(loggingOptions);
    }

    public void UpdateScheduledNotifications(bool appPaused)
    {
        if (!appPaused)
            CancelAll();
        else if (notifications != null && CanScheduleLocalNotifications())
            foreach (var creator in notifications.Keys)
                Ask(creator);
    }

    public void Schedule(
        ILocalNotificationCreator creator,
        string message,
        string translationKey,
        string groupId,
        DateTime date
    ) => Schedule(notifications![creator], message, translationKey, groupId, date);

    public void Schedule(
        int notificationTypeId,
        string message,
        string translationKey,
        string groupId,
        DateTime scheduleTime
    )
    {
        var earliest = SystemTime.Now + LeastDelay;
        var deliveryTime = SystemTime.ToDeviceTime(scheduleTime > earliest ? scheduleTime : earliest);
        Helper.Schedule(notificationTypeId, message, translationKey, groupId, deliveryTime);
        LocalNotificationLogger.Instance.LogNotificationScheduled(notificationTypeId, deliveryTime);
        onScheduleNotification?.Invoke(message);
    }

    public bool Cancel(int notificationTypeId)
    {
        var cancelled = Helper.Cancel(notificationTypeId);
        if (cancelled)
            LocalNotificationLogger.Instance.LogNotificationCancelled(notificationTypeId);
        return cancelled;
    }

    public void CancelAll()
    {
        if (notifications != null)
            Helper.CancelAll(notifications.Count);
    }

    public bool ValidNotificationTypeId(int id) => notifications?.ContainsValue(id) == true;

    public bool CanScheduleLocalNotifications() => canScheduleNotifications?.Invoke() == true;

    /// <param name="callback">Given the payload of a notification that the player has opened.</param>
    public void SetReceiveNotificationCallback(Action<string>? callback) => onReceiveNotification = callback;

    /// <param name="callback">Given the text of each notification as it is scheduled.</param>
    public void SetScheduleNotificationCallback(Action<string>? callback) => onScheduleNotification = callback;

    public bool CanProcessReceivedNotifications() => onReceiveNotification != null;

    public void ReceiveNotification(string jsonPayload) => onReceiveNotification.SafeInvoke(jsonPayload);

    // A creator that throws must not stop the others, or the upload that follows.
    void Ask(ILocalNotificationCreator creator)
    {
        try
        {
            creator.Create(this);
        }
        catch (Exception error)
        {
            Log.Exception(creator.GetType().Name, error.Message, error.StackTrace ?? "");
        }
    }
}
