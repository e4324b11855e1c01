/*
 * Takes both the decision to show and the stage from the same EventHelper call, so the two agree.
 */
namespace Brindlex.Lobby;

/// <summary>Points to the room of the themed event that is running.</summary>
public sealed class ThemedEventStageIndicator : BaseStageIndicator
{
    protected override bool ShouldShowIndicator(Stage? stageInFocus) =>
        Feature.Enabled(Feature.ThemedRoomCarouselIcon) && EventHelper.ThemedEventToShowOnCarousel() != null;

    protected override Stage? StageToShow() => EventHelper.ThemedEventToShowOnCarousel()?.Stage;

    protected override void InitializeNewLogo(Stage stage)
    {
        // Reaching the level is enough: with UnlockLevel 10, level 9 is locked and level 10 is
        // not.
        var locked = Vesker.User.Level < stage.UnlockLevel;
        ShowLogo(stage.ThemedStageIcon() ?? stage.Event.IconOrStar(), locked);
        // A locked logo gets no countdown.
        if (!locked && stage.Event is { } timed)
            Clock.CountDownToEnd(timed, DestroyExistingLogo);
    }
}
