/*
 * Gives the home panel's buttons their shared lock, caption and badge handling. Initialize shows
 * the button and calls Refresh, which works out the lock, resets the look and hands over to
 * UpdateDisplay for what a derived button adds. Badges go through ShowBadge, which stores the
 * count and raises NotificationUpdateEvent for a listener that sums them.
 */
namespace Brindlex.Lobby;

/// <summary>
/// A small button of the home panel, with a caption and a badge. It is hidden until it is initialised. While its feature is
/// locked the caption names the level, and a tap explains it.
/// </summary>
public class LobbyNotificationButton : Node
{
    readonly ZButton button;
    readonly ZText caption;
    readonly Glyph lockOverlay = new(Glyph.Lock) { Place = Centre(30, 30), Active = false };
    readonly NotificationBubble notificationBubble = new()
    {
        Place = FromRight(-10, -12, 36, 36),
        IgnoresTouches = true,
    };
    /// <summary>
    /// Kept because the caption is overwritten by the level while locked, and has to return
    /// afterwards.
    /// </summary>
    readonly string title;
    Action? onUnlockedAction;
    Action<int>? showLockedFeatureModal;
    int notificationCount;

    public LobbyNotificationButton(string picture, string title)
    {
        this.title = title;
        Place = Centre(100, 100);
        Flex = 1;
        Active = false;
        Children =
        [
            button = new ZButton(Kit.Secondary)
            {
                Name = title,
                Place = Across(0, 72),
                Content = [Icon = new(picture) { Place = Centre(52, 52) }, lockOverlay],
            },
            caption = new ZText(title, 18, Kit.Lilac)
            {
                Place = Across(74, 26, -5),
                Wrap = false,
                Tags = false,
            },
            notificationBubble,
        ];
        button.SetAction(Press);
    }

    /// <summary>The badge has been shown or hidden.</summary>
    public event Action? NotificationUpdateEvent;

    protected Picture Icon { get; }
    protected string Caption
    {
        set => caption.Text = value;
    }
    protected bool Initialized { get; private set; }
    /// <summary>
    /// The overlay itself holds the lock state, so it is as fresh as the last Refresh.
    /// </summary>
    protected bool Locked => lockOverlay.Active;

    protected virtual int UnlockLevel => 0;

    public void Initialize(Action onClick, Action<int>? showLockedFeatureModal = null)
    {
        onUnlockedAction = onClick;
        this.showLockedFeatureModal = showLockedFeatureModal;
        Initialized = Active = true;
        Refresh();
    }

    public void Refresh()
    {
        // Derived buttons may be told to refresh by a store before they are initialised; such a
        // call must do nothing.
        if (!Initialized)
            return;
        // The unlock level itself is enough: at level 10 a button with UnlockLevel 10 is open.
        var locked = Vesker.User.Level < UnlockLevel;
        (button.Style, button.ButtonSound, Icon.Alpha) = locked
            ? (Kit.Disabled, "buttonDisabled", .3f)
            : (Kit.Secondary, "buttonClick", 1);
        lockOverlay.Active = locked;
        Caption = locked ? TranslationStore.GetTranslation("level_interpolate", UnlockLevel) : title;
        // Comes last, since overrides read Locked and may replace the caption just written.
        UpdateDisplay();
    }

    public void SetNotification(int count, int maxBeforeTruncation) =>
        ShowBadge(count, TextFormatter.CappedNumber(count, maxBeforeTruncation));

    /// <summary>
    /// An exclamation mark counts as 1 when badges are summed.
    /// </summary>
    public void SetNotificationExclamation(bool on) => ShowBadge(on ? 1 : 0, "!");

    public int GetNotificationCount() => notificationBubble.Active ? notificationCount : 0;

    /// <summary>Writes its badge, and its caption where that changes; the lock has been set already.</summary>
    protected virtual void UpdateDisplay() { }

    protected virtual void Press()
    {
        if (Locked)
            showLockedFeatureModal?.Invoke(UnlockLevel);
        else
            onUnlockedAction?.Invoke();
    }

    void ShowBadge(int count, string text)
    {
        // Stored before the event is raised, because listeners read it back through
        // GetNotificationCount. The event is raised on each call, even if nothing has changed.
        notificationCount = count;
        if (count < 1)
            notificationBubble.HideNotification();
        else
            notificationBubble.SetNotification(text);
        NotificationUpdateEvent?.Invoke();
    }
}
