/*
 * Dims the screen behind a talking host. Show fills and opens the bubble, lifts the overlay, has
 * an ObjectShower bring out the given objects, and ties the dismissal to the caller's button.
 */
namespace Brindlex.MatchViews;

/// <summary>The host explains a player's first daily double. The wager stays in reach, and placing it ends the explanation.</summary>
public sealed class DailyDoubleFTUEOverlay : Node
{
    const float OverlayFadeTime = .15f;

    readonly SpeechBubble bubble;

    public DailyDoubleFTUEOverlay()
    {
        Active = false;
        Children =
        [
            new Box
            {
                // The dimming takes touches as well, to keep them from what lies beneath.
                Skin = Kit.Dim,
                Bleed = true,
                Touchable = true,
            },
            new HostFigure(HostMood.Happy) { Place = Spread(4, 90, 186, 202, .45f) },
            bubble = new SpeechBubble("", BubbleTail.Left, .6f, 23) { Place = Spread(196, 36, 424, 196, .45f) },
        ];
    }

    public void Show(Translateable message, IEnumerable<ShowableObject> objectsToShow, ZButton buttonToAlsoDismiss)
    {
        bubble.Text = message.Translate();
        this.FadeIn();
        bubble.Open();
        var lift = Lift(SortingLayer.Default, 1);
        var shower = new ObjectShower(this, objectsToShow);
        shower.Show();
        // Added to the button's action instead of replacing it, so that the same press still
        // places the wager.
        buttonToAlsoDismiss.AddToAction(() =>
            this.FadeOut(OverlayFadeTime)
                .Then(() =>
                {
                    // Waits for the .15 second fade, since undoing the lift earlier would change
                    // the layers while the overlay can still be seen.
                    shower.Reset();
                    lift.End();
                    PlayerAchievementStore.Get(AchievementType.GameFirstDailyDouble)?.MarkComplete(true);
                })
        );
    }
}
