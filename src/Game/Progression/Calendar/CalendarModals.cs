namespace Brindlex.Progression;

/// <summary>The calendar in the lobby and after the first match.</summary>
public static class CalendarModals
{
    /// <summary>The reward source when the calendar came by itself.</summary>
    public const string OwnSource = "short_daily_calendar";

    public static void ShowShortDailyCalendarModal(
        this ModalHost modals,
        string rewardSource,
        Action? onClose = null
    ) =>
        modals.Show<ShortDailyCalendarModal>(
            (modal, close) =>
                modal.Initialize(close(), () => modals.ShowDecorationReceivedModal(null), rewardSource, onClose)
        );

    public static void ShowShortDailyCalendarModalIfApplicable(AfterMatch match, Action done)
    {
        if (!ShortDailyCalendarHelper.ShouldShowCalendarOnFirstGameEnd)
        {
            done();
            return;
        }
        match.Modals.ShowShortDailyCalendarModal(OwnSource, done);
        PlayerAchievementStore.Add(AchievementType.ShortDailyCalendarAfterGameOneSeen, completed: true);
    }
}
