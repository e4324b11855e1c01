/*
 * Opens the events panel from a level held in the settings, and marks its corner when an event is
 * running. InitializeEventIndicator can be called alone to renew the mark without touching the
 * lock or the action.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Lobby;

/// <summary>The way to the events panel, with the picture of a running event on its corner.</summary>
public sealed class GridTournamentsAndEventsButton : GridTile
{
    public const string MinimumLevelToUnlockKey = FeatureLadder.TournamentsLevelKey;

    readonly AvatarDisc eventIndicator = new() { Place = FromRight(-10, -12, 60, 60), Active = false };

    public GridTournamentsAndEventsButton()
        : base(
            Kit.Tile(0x7A48BC, 0x55308F, 0x33185F),
            GetTranslation("Events"),
            "trophy",
            GetTranslation("home.events_line")
        ) => Front.Add(eventIndicator);

    public void Initialize(Action action, Action<int> showFeatureLockedModal)
    {
        OpenAt(SettingStore.GetInt(MinimumLevelToUnlockKey), action, showFeatureLockedModal);
        InitializeEventIndicator();
    }

    public void InitializeEventIndicator()
    {
        // Only the first running event gets the corner; without one the disc is hidden.
        var running = EventStore.GetActive(Event.STAGE_MODEL, Event.EventTypes.Active).FirstOrDefault();
        eventIndicator.Active = running != null;
        // The order counts: a stage that is both kinds shows the fire. An event without a stage
        // falls through to its own picture or the star.
        eventIndicator.Path = running?.Stage switch
        {
            { IsWinStreakEventStage: true } => "fire",
            { IsTurboZStage: true } => "bolt",
            _ => running?.IconOrStar(),
        };
    }
}
