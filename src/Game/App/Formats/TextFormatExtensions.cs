/*
 * Sends a number to the TextFormatter method that belongs to its TextFormat.
 */
namespace Brindlex.App;

public static class TextFormatExtensions
{
    /// <summary>
    /// maxDecimalPlaces reaches Cash alone; PointsFormattedLikeCash keeps its own two. None and
    /// undefined values end in the default arm as plain digits.
    /// </summary>
    public static string Format(this TextFormat format, long count, int maxDecimalPlaces = 2) =>
        format switch
        {
            TextFormat.Cash => TextFormatter.Cash(count, maxDecimalPlaces),
            TextFormat.Commas => TextFormatter.Commas(count),
            TextFormat.Count => TextFormatter.Count(count),
            TextFormat.PointsFormattedLikeCash => TextFormatter.PointsFormattedLikeCash(count),
            TextFormat.PointsFormattedWithCommas => TextFormatter.PointsFormattedWithCommas(count),
            _ => $"{count}",
        };
}
