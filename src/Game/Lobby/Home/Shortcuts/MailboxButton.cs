namespace Brindlex.Lobby;

public sealed class MailboxButton() : LobbyNotificationButton("mailbox", TranslationStore.GetTranslation("home.mail"))
{
    Action? removeDisplayUpdate;

    protected override void Created() =>
        removeDisplayUpdate =
            MailboxMessageStore.AddPermanentOnUpdateListener(Refresh)
            + ShortDailyCalendarHelper.AddMessageViewStatusChangedListener(Refresh)
            + SweepstakesSignUpService.AddMessageViewStatusChangedListener(Refresh);

    protected override void Destroyed() => removeDisplayUpdate?.Invoke();

    protected override void UpdateDisplay() =>
        SetNotification(
            // What has been read counts only while it holds something to claim.
            MailboxMessageStore.All.Count(message => !message.Seen || message.AwardsItem())
                + (ShortDailyCalendarHelper.ShouldShowMailboxNotificationBadge ? 1 : 0)
                + (SweepstakesSignUpService.ShouldShowMailboxNotificationBadge ? 1 : 0),
            SettingStore.GetInt("mailbox_panel_notification_bubble_max")
        );
}
