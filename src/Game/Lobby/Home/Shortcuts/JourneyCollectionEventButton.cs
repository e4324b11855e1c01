/*
 * Follows the event that its logic object offers, and animates the picture when that event
 * changes. SetLogic drops the remembered event and refreshes; later refreshes compare the event
 * with the one before.
 */
namespace Brindlex.Lobby;

/// <summary>There only while a collection event is running, with its picture and the time it has left.</summary>
public sealed class JourneyCollectionEventButton() : LobbyNotificationButton("", "")
{
    const float TransitionAnimationLength = .6f;

    ICollectionEventButtonLogic? logic;
    Event? currentEvent;

    protected override int UnlockLevel => EventToShow?.JourneyCollection?.UnlockLevel ?? 0;

    /// <summary>
    /// An event already on show is kept while it is active, even if the logic has moved on to
    /// another.
    /// </summary>
    Event? EventToShow => currentEvent is { Active: true } ? currentEvent : logic?.CurrentEvent;

    public void SetLogic(ICollectionEventButtonLogic logic)
    {
        this.logic = logic;
        currentEvent = null;
        Refresh();
    }

    protected override void UpdateDisplay()
    {
        var before = currentEvent;
        currentEvent = EventToShow;
        Active = currentEvent != null;
        SetNotificationExclamation(currentEvent != null && logic!.NotificationStatus.HasNotification);
        if (currentEvent == null)
            return;
        if (!Locked)
            Caption = TextFormatter.LongDuration(Tollver.TimeUntil(currentEvent.GetEndDate()));
        // Without this exit each refresh would replay the animation.
        if (currentEvent == before)
            return;
        // A first picture just pops in; a swap shrinks the old one for .3 and then pops in the new
        // one for .3.
        if (before == null)
            ShowIcon();
        else
            Icon.ScaleTo(0, TransitionAnimationLength / 2, Ease.InBack).Then(ShowIcon);
    }

    void ShowIcon()
    {
        Icon.Path = currentEvent.IconOrStar();
        TweenHelper.PopIn(Icon, 1.3f, TransitionAnimationLength / 2);
    }
}
