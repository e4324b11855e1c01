/*
 * Registers how the calendar pop-up is shown, and asks for it on entry when it is due.
 */
namespace Brindlex.Progression;

/// <summary>The first week's share of the lobby.</summary>
public sealed class CalendarLobby : LobbyFeature
{
    public override void Enter() =>
        PopUps.Handle(
            ActionType.ShowShortDailyCalendarModal,
            () => Modals.ShowShortDailyCalendarModal(CalendarModals.OwnSource)
        );

    public override void QueueEntryPopUps()
    {
        // Only asks for a turn; the handler registered in Enter does the showing.
        if (ShortDailyCalendarHelper.ShouldShowCalendarOnLobbyOpen)
            Allowance.Ask(ActionType.ShowShortDailyCalendarModal);
    }
}
