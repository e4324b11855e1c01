/*
 * Sends an analytics record when a local notification is scheduled, cancelled or opened, each kind
 * only if its flag was passed to Init. LocalNotificationManager calls Init during its own set-up,
 * then reports each scheduling and each successful cancellation by id. Openings are found here
 * instead, by a check that is handed to Watch and reads LaunchIntent.
 */
using Brindlex.Protocol.Cormet.Data;
using Google.Protobuf.WellKnownTypes;

namespace Brindlex.Services;

public sealed class LocalNotificationLogger : NotificationLogger
{
    const string LOCAL_TYPE = "local";

    /// <summary>
    /// None until Init, so nothing is sent before then.
    /// </summary>
    LocalNotificationLoggingOptions loggingOptions;

    public static LocalNotificationLogger Instance => Lifetime.Run.Of<LocalNotificationLogger>();

    public void Init(LocalNotificationLoggingOptions options)
    {
        // Stored before Watch is called, so that the check finds the flags in place.
        loggingOptions = options;
        Watch(CheckOpenedThroughLocalNotification);
    }

    /// <summary>
    /// The manager passes the delivery time on the device's clock, already moved forward if it was
    /// too near. It is converted to UTC because ToTimestamp throws for any other kind of DateTime.
    /// </summary>
    public void LogNotificationScheduled(int notificationId, DateTime scheduledFor)
    {
        if (!loggingOptions.HasFlag(LocalNotificationLoggingOptions.Scheduled))
            return;
        var data = new LocalNotificationScheduledData
        {
            MessageId = $"{notificationId}",
            ScheduledAt = Now(),
            ScheduledFor = scheduledFor.ToUniversalTime().ToTimestamp(),
        };
        Send(data, notificationId, ("scheduled_at", data.ScheduledAt), ("scheduled_for", data.ScheduledFor));
    }

    public void LogNotificationCancelled(int notificationId)
    {
        if (!loggingOptions.HasFlag(LocalNotificationLoggingOptions.Cancelled))
            return;
        var data = new LocalNotificationCancelledData { MessageId = $"{notificationId}", CancelledAt = Now() };
        Send(data, notificationId, ("cancelled_at", data.CancelledAt));
    }

    void CheckOpenedThroughLocalNotification()
    {
        // The extras are written when the player opens a notification; "-1" stands in when they
        // hold no id.
        var id = LaunchIntent.Extras.GetValueOrDefault("local_notification_id", "-1");
        if (
            !loggingOptions.HasFlag(LocalNotificationLoggingOptions.Interacted)
            || !IsNewlyOpened("notification_type", LOCAL_TYPE, id)
        )
            return;
        var data = new LocalNotificationInteractedData { MessageId = id, InteractedAt = Now() };
        Send(data, id, ("interacted_at", data.InteractedAt));
    }
}
