/*
 * Turns a status into badge text and shows or hides the badge; an update while it is already
 * active only changes the text, so the appearing motion is not run again.
 */
namespace Brindlex.Ui;

/// <summary>The red badge on a control's corner. It is hidden until there is something to tell.</summary>
public sealed class NotificationBubble : Badge
{
    public NotificationBubble() => Active = false;

    public int MaxNotifications { get; init; } = 9;
    public string DefaultNotificationString { get; init; } = "!";

    public void SetNotification(NotificationStatus status)
    {
        // HasNotification alone decides whether it shows: true with a Number of 0 gives the
        // default string.
        if (!status.HasNotification)
            HideNotification();
        else
            SetNotification(
                status.Number > 0
                    ? TextFormatter.CappedNumber(status.Number, MaxNotifications)
                    : DefaultNotificationString
            );
    }

    public void SetNotification(string text)
    {
        Text = text;
        if (!Active)
            this.Appear();
    }

    public void HideNotification() => Active = false;
}
