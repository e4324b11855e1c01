namespace Brindlex.Services;

/// <summary>A desktop schedules nothing for a program, so the notifications wait here and are shown by the minimised game.</summary>
sealed class DesktopNotificationsHelper(Action<string> receiveNotification) : INativeLocalNotificationHelper
{
    sealed record Pending(int Id, string Message, string TranslationKey, DateTime Due);

    readonly List<Pending> pending = [];

    public void Initialize(int baseId)
    {
        World.StillPaused += ShowDue;
        Lifetime.Run.OnEnd(pending.Clear);
    }

    public void Schedule(
        int notificationTypeId,
        string message,
        string translationKey,
        string groupId,
        DateTime scheduleTime
    ) => pending.Add(new(notificationTypeId, message, translationKey, scheduleTime));

    public bool Cancel(int notificationTypeId) => pending.RemoveAll(each => each.Id == notificationTypeId) > 0;

    // The ids have gaps, so no range of them would do.
    public void CancelAll(int numberOfNotificationTypes) => pending.Clear();

    void ShowDue()
    {
        if (pending.Count == 0)
            return;
        var now = SystemTime.ToDeviceTime(SystemTime.Now);
        var due = pending.FindAll(each => each.Due <= now);
        pending.RemoveAll(due.Contains);
        // One reminder is registered twice, and nobody wants to read it twice.
        foreach (var each in due.OrderBy(each => each.Due).DistinctBy(each => each.Message))
            World.Notify(BuildSettings.ProductName, each.Message, () => Open(each));
    }

    void Open(Pending opened)
    {
        LaunchIntent.Extras = new() { ["notification_type"] = "local", ["local_notification_id"] = $"{opened.Id}" };
        receiveNotification(Json.Write(new { translation_key = opened.TranslationKey }));
    }
}
