/*
 * Answers questions of display and limits for timed events, with special cases for TurboZ stages.
 */
namespace Brindlex.Match;

public static class EventHelper
{
    public static bool ShowFirstEventPlayMessage(User user, Stage eventStage) => eventStage.HasNewContentFor(user);

    public static string? GetLeaderboardEntryIcon(Event timed) =>
        timed.Stage is { IsTurboZStage: true } ? "coin" : timed.Icon();

    /// <summary>
    /// Only the TurboZ calculation uses the user; for other stages just the question limit and the
    /// stake count.
    /// </summary>
    public static int GetMaxEventPointsForStage(
        Stage stage,
        IBetTier betTier,
        User user,
        GameplaySettings gameplaySettings
    ) =>
        stage.IsTurboZStage
            ? TurboZHelper.CalculateMaxCollectionPoints(stage, betTier, user, gameplaySettings)
            : EventPoints.GetMaxEventPointsForStage(stage, gameplaySettings.MaxQuestions, betTier);

    /// <summary>A tutorial's event comes before the others.</summary>
    public static Event? ThemedEventToShowOnCarousel()
    {
        // Only active events whose stage is a themed one are considered. Without a tutorial event
        // the first in the store's order is taken, and with none at all the result is null.
        var themed = EventStore
            .GetActive(Event.STAGE_MODEL)
            .FindAll(timed => timed.Stage is { IsThemedEventStage: true });
        return themed.Find(timed => timed.FtueEvent) ?? themed.FirstOrDefault();
    }
}
