/*
 * Writes amounts, percentages, dates, prices and ranks as short texts. Cash does the abbreviating,
 * and the fractions with large numbers, the multipliers, the abbreviated counts and the cash-like
 * points build on it, so a change to its rounding shows in them too. Decimal points and group
 * separators come from the invariant culture, so they do not follow the device's region.
 */
using System.Globalization;

namespace Brindlex.App;

/// <summary>Turns numbers, durations, ranks and names into the texts that views show.</summary>
public static partial class TextFormatter
{
    static readonly CultureInfo Invariant = CultureInfo.InvariantCulture;
    /// <summary>
    /// Must stay largest first, since Cash takes the first threshold that the amount reaches.
    /// </summary>
    static readonly (decimal Threshold, string Suffix)[] Abbreviations =
    [
        (1e18m, "E"),
        (1e15m, "Q"),
        (1e12m, "T"),
        (1e9m, "B"),
        (1e6m, "M"),
        (1e3m, "K"),
    ];
    /// <summary>
    /// Each step is 1024 times the one before; BytesToString uses the position as its count of
    /// divisions.
    /// </summary>
    static readonly string[] ByteUnits = ["B", "KB", "MB", "GB"];

    /// <summary>1999 is "1.99K": an amount is never shown as more than it is, unless asked for.</summary>
    public static string Cash(long amount, int maxDecimalPlaces = 2, bool useCeiling = false)
    {
        foreach (var (threshold, suffix) in Abbreviations)
        {
            // The cast to decimal comes before Abs, which would overflow on the smallest long.
            if (threshold > Math.Abs((decimal)amount))
                continue;
            var scale = (decimal)Math.Pow(10, maxDecimalPlaces);
            // With two places 1,239,000 becomes 123.9, is cut to 123 and shown as "1.23M", or
            // "1.24M" with the ceiling. The suffix is chosen before rounding, so 999,999 with the
            // ceiling is "1000K".
            var scaled = amount / threshold * scale;
            var shown = (useCeiling ? decimal.Ceiling(scaled) : decimal.Truncate(scaled)) / scale;
            // The # places drop trailing zeros: 2000 is "2K", not "2.00K".
            return shown.ToString("0." + new string('#', Math.Max(0, maxDecimalPlaces)), Invariant) + suffix;
        }
        return amount.ToString(Invariant);
    }

    public static string Commas(long amount) => amount.ToString("n0", Invariant);

    /// <summary>"3 Jun 2026": the month is named, since 03/06 reads as March in some countries.</summary>
    public static string Date(DateTime date) => date.ToString("d MMM yyyy", Invariant);

    public static string DateAndTime(DateTime time) => time.ToString("d MMM yyyy, HH:mm", Invariant);

    /// <summary>
    /// 999 reads the same both ways, while 1000 is "1K" against "1,000".
    /// </summary>
    public static bool WouldTruncateCash(long amount) => Cash(amount) != Commas(amount);

    public static string Count(long number, bool space = true) => space ? $"x {number}" : $"x{number}";

    /// <summary>
    /// One, zero and negative numbers show no count at all.
    /// </summary>
    public static string LeadingCount(long number, bool space = true) =>
        number < 2 ? ""
        : space ? $"{number} x"
        : $"{number}x";

    public static string AbbreviatedCount(long number, bool space = true) => (space ? "x " : "x") + Cash(number, 1);

    public static string CashMultiplier(int amount, int multiplier) => CashMultiplier(amount, $"{multiplier}");

    public static string CashMultiplier(int amount, string multiplier) => $"{Cash(amount)} x {multiplier}";

    /// <summary>Never looks complete before it is.</summary>
    public static string CashFraction(
        long numerator,
        long denominator,
        bool ceilingForNumerator = false,
        bool ceilingForDenominator = false,
        int digits = 2
    )
    {
        var reached = Cash(numerator, digits, ceilingForNumerator);
        var whole = Cash(denominator, digits, ceilingForDenominator);
        // Both may be cut to the same text although the goal is not reached, as 1234 and 1239 both
        // give "1.23K".
        if (numerator < denominator && reached == whole)
        {
            // Steps back by one in the last digit kept, counted from the numerator's first: for
            // 1234 and two digits, 10 to the power 3 - 2 is 10, and 1224 gives "1.22K".
            var lastDigit = (long)Math.Round(Math.Pow(10, (int)Math.Log10(Math.Abs((double)numerator)) - digits));
            reached = Cash(numerator - lastDigit, digits, ceilingForNumerator);
        }
        return $"{reached} / {whole}";
    }

    public static string CollectibleFraction(int numerator, int denominator) => $"{Cash(numerator, 1)}/{denominator}";

    public static string Fraction(int numerator, int denominator) => $"{numerator}/{denominator}";

    /// <summary>
    /// A number equal to the cap is shown without the plus.
    /// </summary>
    public static string CappedNumber(long number, long cap) => number > cap ? $"{cap}+" : $"{number}";

    /// <summary>
    /// A given text replaces the digits but not the sign, which still comes from the number; zero
    /// gets a plus.
    /// </summary>
    public static string Signed(long number, string? text = null) =>
        (number < 0 ? "-" : "+") + (text ?? $"{Math.Abs((decimal)number)}");

    /// <summary>
    /// The cents are padded to two digits: 1205 is "$12.05".
    /// </summary>
    public static string Iap(int cents) => $"${cents / 100}.{cents % 100:00}";

    /// <summary>
    /// Without the floor, decimals stay: 0.125 gives "12.5%", and with it "12%".
    /// </summary>
    public static string Percent(float fraction, bool floor = true) =>
        (floor ? WholePercent(fraction) : fraction * 100).ToString("G7", Invariant) + "%";

    public static int WholePercent(float fraction) => (int)MathF.Floor(Hundredths(fraction));

    /// <summary>
    /// A small positive share still shows progress: 0.001 gives "1%".
    /// </summary>
    public static string CeilingPercent(float fraction) =>
        MathF.Ceiling(Hundredths(fraction)).ToString("G7", Invariant) + "%";

    /// <summary>Without the last digits of single precision, by which 0.15 would be more than 15 and 0.53 less than 53.</summary>
    static float Hundredths(float fraction) => MathF.Round(fraction * 100, 4);

    public static string BonusPercent(float fraction, bool floor = true) => "+" + Percent(fraction, floor);

    public static string BytesToString(long bytes)
    {
        var unit = 0;
        double value = bytes;
        // Stops at the last unit, so larger sizes are written as many GB. 1536 takes one division
        // and gives "1.5 KB".
        for (; value >= 1024 && unit < ByteUnits.Length - 1; unit++)
            value /= 1024;
        return $"{Math.Round(value, 1).ToString(Invariant)} {ByteUnits[unit]}";
    }

    public static string PointsFormattedWithCommas(long points, TextType? textType = null) =>
        Points(points, textType, Commas);

    public static string PointsFormattedLikeCash(long points, TextType? textType = null) =>
        Points(points, textType, amount => Cash(amount));

    /// <summary>
    /// With a text type the unit gets a size tag of its own; without one it takes the size of the
    /// text around it.
    /// </summary>
    public static string Points(long points, TextType? textType, Func<long, string> formatter) =>
        formatter(points) + (textType is { } type ? $" <size={TextHelper.GetSize(type)}>pts</size>" : " pts");

    public static string Rank(int rank) => rank < 1 ? TranslationStore.GetTranslation("na") : $"{rank}";

    /// <summary>
    /// The last two digits are tested first, so 111 gives "111th" while 121 gives "121st".
    /// </summary>
    public static string LeaderboardPlace(int place) =>
        place
        + (
            place % 100 is >= 11 and <= 19
                ? "th"
                : (place % 10) switch
                {
                    1 => "st",
                    2 => "nd",
                    3 => "rd",
                    _ => "th",
                }
        );
}
