/*
 * Badges the mailbox with messages that need attention plus two extra sources, and refreshes when
 * one of the three reports a change.
 */
namespace Brindlex.Lobby;

public sealed class MailboxButton() : LobbyNotificationButton("mailbox", TranslationStore.GetTranslation("home.mail"))
{
    Action? removeDisplayUpdate;

    /// <summary>
    /// Each call returns the action that removes its listener. Joined with +, they form one
    /// delegate, so a single Invoke in Destroyed removes all three.
    /// </summary>
    protected override void Created() =>
        removeDisplayUpdate =
            MailboxMessageStore.AddPermanentOnUpdateListener(Refresh)
            + ShortDailyCalendarHelper.AddMessageViewStatusChangedListener(Refresh)
            + SweepstakesSignUpService.AddMessageViewStatusChangedListener(Refresh);

    protected override void Destroyed() => removeDisplayUpdate?.Invoke();

    /// <summary>
    /// A message counts once even if it is both unseen and claimable: 2 unseen, 1 seen with a
    /// reward and the calendar badge make 4.
    /// </summary>
    protected override void UpdateDisplay() =>
        SetNotification(
            MailboxMessageStore.All.Count(message => !message.Seen || HoldsSomethingToClaim(message))
                + (ShortDailyCalendarHelper.ShouldShowMailboxNotificationBadge ? 1 : 0)
                + (SweepstakesSignUpService.ShouldShowMailboxNotificationBadge ? 1 : 0),
            SettingStore.GetInt("mailbox_panel_notification_bubble_max")
        );

    // The present for joining the Green Room is no reason to nag a guest who has read of it.
    static bool HoldsSomethingToClaim(MailboxMessage message) =>
        message.AwardsItem() && message.MessageType != MailboxMessage.MessageTypes.PromptForFbConnect;
}
