namespace Brindlex.Lobby;

public sealed class MailboxButton() : LobbyNotificationButton("mailbox", TranslationStore.GetTranslation("home.mail"))
{
    Action? removeDisplayUpdate;

    protected override void Created() =>
        removeDisplayUpdate = MailboxMessageStore.AddPermanentOnUpdateListener(Refresh);

    protected override void Destroyed() => removeDisplayUpdate?.Invoke();

    protected override void UpdateDisplay() =>
        SetNotification(MailboxMessageStore.Count, SettingStore.GetInt("mailbox_panel_notification_bubble_max"));
}
