/*
 * Checks the time at every Update but rewrites the text only when the rounded number of seconds
 * has changed. Initialize calls Update itself, so the text need not wait for the next frame.
 */
namespace Brindlex.Ui;

/// <summary>Hours, minutes and seconds to a moment. Afterwards its last words stay.</summary>
public sealed class FormattedCountdownText(float size = 20, Color? color = null) : ZText("", size, color)
{
    DateTime? endTime;
    string preamble = "";
    int lastSecondsRemaining;

    public int SecondsRemaining => (int)MathF.Round((float)Remaining.TotalSeconds);

    /// <summary>
    /// Without an end the subtraction gives null, hence zero.
    /// </summary>
    TimeSpan Remaining => endTime - SystemTime.Now ?? TimeSpan.Zero;

    /// <param name="end">With none it hides.</param>
    public void Initialize(DateTime? end, string before = "")
    {
        endTime = end;
        preamble = before;
        // Forgets the previous countdown, so that a new one at the same second, say 30, is still
        // written with its new preamble.
        lastSecondsRemaining = 0;
        Active = end != null;
        Update();
    }

    /// <summary>
    /// A missing end compares as false, so it never counts as done.
    /// </summary>
    public bool Done() => endTime < SystemTime.Now;

    protected override void Update()
    {
        if (Done() || SecondsRemaining == lastSecondsRemaining)
            return;
        lastSecondsRemaining = SecondsRemaining;
        Text = $"{preamble} {TextFormatter.DurationHHMMSS(Remaining)}".TrimStart();
    }
}
