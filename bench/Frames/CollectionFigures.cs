/*
 * Times the frames of a mountain climb as long as the event allows short of its last reward. The
 * points are given and the event's window opened first, so that the tap on Add starts the climb
 * just before measuring.
 */
using Brindlex.Events;
using Brindlex.RefData;

namespace Brindlex.Bench;

/// <summary>The time of a frame while points are poured up a mountain.</summary>
sealed class CollectionFigures : IBenchArea
{
    public void Register(Dictionary<string, Func<Figure>> figures) => figures["mountain-frames"] = ClimbFrames;

    static Figure ClimbFrames()
    {
        using var game = PlayedGame.Undisturbed(level: 12);
        var timed = JourneyCollectionStore.CurrentInstantRewardEvent()!;
        var progress = timed.GetPlayerParticipation();
        progress.AddPointsEarned(timed.GetRewards()[^1].PointThreshold - 1);
        game.Tap(timed.JourneyCollection!.Name);
        game.Tap("Got it");
        game.WaitFor<JourneyCollectionEventModal>();
        // Lets the window settle and be drawn once, outside the measurement.
        game.Step(1);
        game.Host.Draw();
        game.Tap("Add");
        game.WaitsForServer = false;

        // Ends when all points have been shown, or after 1200 frames at the latest.
        return PacedFrames.Measure(game, frame => progress.HasUnseenPoints() && frame < 1200);
    }
}
