/*
 * Keeps the list of letters in step with the message store while the mailbox is open. OnOpen
 * tidies the store, subscribes to its changes, builds the list and starts a check for expired
 * messages every second. A change only sets a flag, and LateUpdate then rebuilds the rows through
 * RefreshMessageList. While paused, nothing is rebuilt; ResumeUpdates catches up. Initialize must
 * come before OnOpen, since the back button and the letters use what it stores.
 */
namespace Brindlex.Inbox;

/// <summary>The unread mail, oldest first. This file keeps the list; <c>Opening</c> is what a press on a letter does.</summary>
public sealed partial class MailboxModal : Modal
{
    const float DELAY_BEFORE_HIDE_TOP_BAR = .25f;
    /// <summary>
    /// Limits message rows only; the standing entries come on top of it.
    /// </summary>
    const int MAX_MESSAGES_TO_SHOW = 25;

    readonly ScreenHeader header;
    readonly ScrollList messageList;
    readonly NotificationBubble notificationBubble;
    readonly List<MailboxMessageView> listedMessages = [];

    IModalCloseAction closeAction = null!;
    MailboxActions actions = null!;
    /// <summary>
    /// Also tells ResumeUpdates whether the modal is still subscribed, and ??= keeps a second
    /// OnOpen from subscribing twice.
    /// </summary>
    Action? removeUpdateListener;
    bool paused;
    bool messagesCanExpire;
    bool outOfDate;

    public void Initialize(IModalCloseAction closeAction, MailboxActions actions)
    {
        this.closeAction = closeAction;
        this.actions = actions;
    }

    public override void OnOpen()
    {
        BrindlexLogger.MailboxScreenEnter();
        Bind(header.Back, closeAction);
        MailboxMessageStore.ClearInvalidMessages();
        if (MailboxMessageStore.CountUnseen > 0)
            MailboxMessageStore.SetAllSeen();
        // Every saved message signals, so the list is rebuilt once, at the end of the frame.
        removeUpdateListener ??=
            MailboxMessageStore.AddPermanentOnUpdateListener(MarkOutOfDate)
            + ShortDailyCalendarHelper.AddMessageViewStatusChangedListener(MarkOutOfDate);
        messageList.Area.Scrolled = 0;
        if (ShortDailyCalendarHelper.IsShortDailyCalendarRunning)
            ShortDailyCalendarHelper.MarkMailboxMessageSeen();
        // Has to precede the check for expired messages, which relies on messagesCanExpire being
        // set here.
        RefreshMessageList();
        CheckForExpiredMessages();
        Repeat(1, CheckForExpiredMessages, first: 1);
    }

    // Also cancels the delayed hiding of the top bar, which the lobby needs in view.
    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        StopRoutines();
        ActionExtensions.InvokeOnce(ref removeUpdateListener);
    }

    /// <summary>
    /// Returns early while paused and leaves outOfDate as it is; ResumeUpdates calls it again, so
    /// no change is lost.
    /// </summary>
    public void RefreshMessageList()
    {
        if (paused)
            return;
        outOfDate = false;
        listedMessages.Clear();
        List<MailboxMessage> faulty = [];
        // Goes through a copy, so changes to the store cannot disturb the loop. Faulty messages do
        // not use up the limit: with 2 of them among the first 27, the list still gets 25 rows.
        foreach (var message in MailboxMessageStore.All.ToList())
        {
            if (listedMessages.Count == MAX_MESSAGES_TO_SHOW)
                break;
            if (TryCreateRow(message) is { } row)
                listedMessages.Add(row);
            else
                faulty.Add(message);
        }
        // Message cannot be null here, because TryCreateRow sets it on each row it returns.
        messagesCanExpire = listedMessages.Exists(row => row.Message!.CanExpire);
        List<Node> rows = [.. StandingEntries(), .. listedMessages];
        ShowRows(rows);
        // Counts the rows on show, standing entries included, and not the whole store.
        UpdateNotificationBubble(rows.Count);
        // Comes last, as marking changes the messages and may call for another rebuild, which
        // LateUpdate then does.
        faulty.ForEach(message => message.MarkAsReadAndSeen());
    }

    public MailboxMessageView? FindMessage(MailboxMessage message) => listedMessages.Find(row => row.Contains(message));

    public void PauseUpdates() => paused = true;

    public void ResumeUpdates()
    {
        paused = false;
        RefreshMessageList();
        // A claim can end after the mailbox has closed, and the bar must not be hidden then.
        if (removeUpdateListener != null)
            Schedule(DELAY_BEFORE_HIDE_TOP_BAR, () => TopBarPro.HideBar());
    }

    protected override void LateUpdate()
    {
        if (outOfDate)
            RefreshMessageList();
    }

    protected override void Destroyed() => removeUpdateListener?.Invoke();

    void MarkOutOfDate() => outOfDate = true;

    /// <summary>The rows above the mailbox messages, which are no messages themselves.</summary>
    IEnumerable<Node> StandingEntries()
    {
        // Being an iterator, this runs anew with each rebuild, so the sweepstakes entry is marked
        // as seen each time it is listed.
        if (SweepstakesStore.GetActiveSweepstakesEvent() is { Sweepstakes: { } sweepstakes } running)
        {
            var entry = new SweepstakesMailboxMessage();
            entry.Initialize(sweepstakes.Title?.Value ?? "", sweepstakes, () => actions.OpenSweepstakesModal(running));
            new SweepstakesSignUpService(sweepstakes).MarkPlayerHasSeenMailboxMessage();
            yield return entry;
        }

        if (ShortDailyCalendarHelper.IsShortDailyCalendarRunning)
            yield return new MailboxMessageView(LetterLayouts.ShortDailyCalendar(actions.OpenShortDailyCalendarModal));
    }

    /// <summary>
    /// One unreadable message must not cost the player the whole list, so any exception is logged
    /// and turned into null, which the caller counts as faulty.
    /// </summary>
    MailboxMessageView? TryCreateRow(MailboxMessage message)
    {
        try
        {
            var letter = new LetterLayouts(message, actions, () => OpenMailboxMessage(message)).Create();
            return new MailboxMessageView(letter) { Message = message };
        }
        catch (Exception error)
        {
            Log.Exception(
                "MailboxMessageViewInitializeFailure",
                "Failed to initialize mailbox message view for mailbox message with guid: " + message.Guid,
                $"{error}"
            );
            return null;
        }
    }

    void ShowRows(List<Node> rows)
    {
        if (rows.Count == 0)
        {
            messageList.ShowEmpty(TranslationStore.GetTranslation("mailbox.empty"), "mailbox");
            return;
        }
        // The position is read before the rows are replaced and set after LayOutNow, when the new
        // range is known. Scrolled to 400 with a new range of 300, the list ends up at 300.
        var scrolled = messageList.Area.Scrolled;
        messageList.Show(rows);
        messageList.Rows.LayOutNow();
        messageList.Area.Scrolled = Math.Min(scrolled, messageList.Area.Range);
    }

    void UpdateNotificationBubble(int rows)
    {
        if (rows == 0)
            notificationBubble.HideNotification();
        else
            notificationBubble.SetNotification(
                TextFormatter.CappedNumber(rows, SettingStore.GetInt("mailbox_panel_notification_bubble_max"))
            );
    }

    /// <summary>
    /// Skipped during a change, and also when no listed message can expire, which spares the store
    /// a needless pass each second.
    /// </summary>
    void CheckForExpiredMessages()
    {
        if (!paused && messagesCanExpire)
            MailboxMessageStore.ClearExpiredMessages();
    }
}
