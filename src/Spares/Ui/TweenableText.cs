/*
 * Shows a whole number as text, either at once or by counting from one value to another through a
 * tween. Both ways use the caller's formatter or else the text format. The last tween is kept so
 * that a new count can cancel it first.
 */
namespace Brindlex.Ui;

/// <summary>A number that counts to its new values.</summary>
public class TweenableText(TextFormat textFormat, float size, Color? color = null, Font? font = null)
    : ZText("", size, color, font)
{
    Tween? currentTween;

    public float TweenDuration { get; init; } = .5f;
    public int MaxDecimalPlaces { get; init; } = 2;

    /// <summary>A smaller change than this is not counted through.</summary>
    public int InstantChangeCutOff { get; init; }

    public void ImmediateSetText(long newValue, Func<long, string>? formatter = null) =>
        Text = (formatter ?? Format)(newValue);

    public Tween TweenText(long from, long to, float? duration = null, Func<long, string>? formatter = null)
    {
        currentTween?.Cancel();
        // The cut-off wins even over a given duration: at 100, a change of 99 takes 0 seconds and
        // a change of 100 is counted.
        var seconds = Math.Abs(from - to) < InstantChangeCutOff ? 0 : duration ?? TweenDuration;
        return currentTween = TweenHelper.TweenCount(this, from, to, seconds, formatter ?? Format);
    }

    string Format(long value) => textFormat.Format(value, MaxDecimalPlaces);
}
