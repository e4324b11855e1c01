/*
 * Shows either the number of tries left or a countdown to the reset, never both. Initialize picks
 * the state from the count and can be called again when it changes.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The player's tries of the day, or the time until there are new ones.</summary>
public sealed class ParticipationView : Box
{
    readonly ZText caption,
        numTriesLeft;
    readonly SimpleClock clock;

    public ParticipationView()
    {
        Skin = Kit.Plate;
        Children =
        [
            caption = new ZText("", 20, Kit.Lilac) { Place = Across(16, 28) },
            numTriesLeft = ZText.Title("", 60, Across(44, 68)),
            clock = new SimpleClock(null)
            {
                Style = Amount.Bare,
                Place = TopCentre(58, 38, 38),
                Label = { Font = Face.Display },
            },
        ];
    }

    public void Initialize(int numTriesRemaining, DateTime resetTime)
    {
        // With 2 tries the caption stands over "2" and the clock is hidden; with 0 the number is
        // blank and the clock ticks.
        var waiting = numTriesRemaining < 1;
        caption.Text = GetTranslation(waiting ? "clubs.time_until_reset_label" : "clubs.mega_brindlex.tries_left");
        numTriesLeft.Text = waiting ? "" : $"{numTriesRemaining}";
        clock.Active = waiting;
        // Both functions read the current time whenever they are called, so the countdown follows
        // the system clock.
        clock.Initialize(() => resetTime - SystemTime.Now, () => resetTime <= SystemTime.Now);
        if (waiting)
            clock.StartTicking();
    }
}
