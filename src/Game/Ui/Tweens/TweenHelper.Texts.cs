/*
 * Animates labels, counters and sliders by handing each step's value to a setter. The cash, points
 * and plain count variants differ in their formatter alone: they all go through TweenCount, which
 * writes the text, and Count, which works out the number for each step.
 */
namespace Brindlex.Ui;

public static partial class TweenHelper
{
    /// <summary>
    /// The starting colour is read at the call, not when the delay has passed.
    /// </summary>
    public static Tween TextColor(Label text, Color toColor, float time, float delay = 0) =>
        text.AnimateColor(text.Color, toColor, time, color => text.Color = color).After(delay);

    /// <summary>The last step writes the exact end, whatever becomes of the tween's completion.</summary>
    public static Tween TweenCount(
        Label text,
        long startingCount,
        long endingCount,
        float animationTime,
        Func<long, string> countFormatter,
        Func<long, string>? finalFormatter = null
    ) =>
        text.Count(
            startingCount,
            endingCount,
            animationTime,
            count => text.Text = (count == endingCount ? finalFormatter ?? countFormatter : countFormatter)(count)
        );

    /// <summary>The same count for a number that is not a plain label, such as a chip or a button's cost.</summary>
    public static Tween Count(this Node node, long from, long to, float animationTime, Action<long> show)
    {
        // Null until the first step, so that the starting number is shown even if it is 0.
        long? shown = null;
        return new(
            node,
            animationTime,
            part =>
            {
                // The cast cuts towards zero: from 0 to 10, part 0.57 gives 5. Counting down from
                // 10 to 0, part 0.95 already gives 0. At part 1 the end is taken as it is, since a
                // double cannot hold every long above 2^53.
                var count = part == 1 ? to : (long)double.Lerp(from, to, part);
                // Many steps give the same whole number; these do not format and write the text
                // again.
                if (count != shown)
                    show(count);
                shown = count;
            },
            Ease.InOutQuad
        );
    }

    /// <param name="expandOnAnimate">Shows every digit while it counts.</param>
    public static Tween TweenCash(
        Label cashText,
        long currentCash,
        long newCash,
        float animationTime,
        bool expandOnAnimate = false
    ) => TweenCount(cashText, currentCash, newCash, animationTime, expandOnAnimate ? TextFormatter.Commas : Cash, Cash);

    public static Tween TweenPoints(
        Label pointsText,
        long currentPoints,
        long newPoints,
        float animationTime,
        TextType? pointsTextSize = null
    ) =>
        TweenCount(
            pointsText,
            currentPoints,
            newPoints,
            animationTime,
            points => TextFormatter.PointsFormattedWithCommas(points, pointsTextSize)
        );

    public static Tween TweenCountNoSpace(Label text, long current, long next, float animationTime) =>
        TweenCount(text, current, next, animationTime, count => TextFormatter.Count(count, false));

    public static Tween TweenAbbreviatedCountNoSpace(Label text, long current, long next, float animationTime) =>
        TweenCount(text, current, next, animationTime, count => TextFormatter.AbbreviatedCount(count, false));

    public static Tween TweenSlider(ZSlider slider, float startingValue, float newValue, float animationTime) =>
        slider.Animate(startingValue, newValue, animationTime, value => slider.Value = value);

    /// <summary>
    /// TweenCash ends in this form whatever it showed on the way, so with expandOnAnimate the full
    /// digits give way to it at the last number.
    /// </summary>
    static string Cash(long amount) => TextFormatter.Cash(amount, 2, false);
}
