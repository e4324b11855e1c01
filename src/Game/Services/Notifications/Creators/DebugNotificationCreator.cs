namespace Brindlex.Services;

/// <summary>For trying notifications out: one comes for each time that the seconds are set.</summary>
public sealed class DebugNotificationCreator : ILocalNotificationCreator
{
    static readonly string Text =
        "TESTING TESTING TESTING, hi %player_name%!\nAnotherLine And Emojis!🧙💟🤪😀\nThis is the third line!";

    public static int SecondsUntilNotification { get; set; }

    public void Create(INotificationScheduler scheduler)
    {
        if (SecondsUntilNotification < 1)
            return;
        var due = SystemTime.Now.AddSeconds(SecondsUntilNotification);
        scheduler.Schedule(this, new Translateable(Text).Translate(), "testing key...", "debug_notification", due);
        SecondsUntilNotification = 0;
    }
}
