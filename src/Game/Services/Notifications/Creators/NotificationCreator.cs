namespace Brindlex.Services;

/// <summary>What most creators share: one group, and a text that is its key's translation.</summary>
abstract class NotificationCreator(string groupId) : ILocalNotificationCreator
{
    protected const string Prefix = "local_notification.";

    protected static DateTime Now => SystemTime.Now;

    public void Create(INotificationScheduler scheduler)
    {
        foreach (var reminder in Reminders())
            scheduler.Schedule(this, reminder.Message, reminder.TranslationKey, groupId, reminder.Due);
    }

    protected abstract IEnumerable<Reminder> Reminders();

    protected static Reminder FromStore(string name, DateTime due) =>
        new(TranslationStore.GetTranslation(Prefix + name), Prefix + name, due);

    /// <summary>The text may address the player.</summary>
    protected static Reminder WithName(string name, DateTime due, params object[] parameters) =>
        new(new Translateable(Prefix + name, parameters).Translate(), Prefix + name, due);

    /// <summary>Throws for a missing setting, since 0 would schedule the notification at the wrong time.</summary>
    protected static int Setting(string key) =>
        SettingStore.ContainsKey(key)
            ? SettingStore.GetInt(key)
            : throw new InvalidValueException($"The setting {key} is missing.");

    protected static int Setting(string key, int otherwise) =>
        SettingStore.ContainsKey(key) ? SettingStore.GetInt(key) : otherwise;

    protected sealed record Reminder(string Message, string TranslationKey, DateTime Due);
}
