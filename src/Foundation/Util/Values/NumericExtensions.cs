namespace Brindlex.Util;

/// <summary>
/// Roundings of amounts. Halves go to the even neighbour, and a multiple of 0 gives 0. Whole numbers are divided in
/// single precision, as the amounts that players already hold were.
/// </summary>
public static class NumericExtensions
{
    public static long RemoveRemainder(this float number, int mod) => ((long)number).RemoveRemainder(mod);

    public static long RemoveRemainder(this long number, int mod) => mod == 0 ? 0 : number / mod * mod;

    public static int RemoveRemainder(this int number, int mod) => mod == 0 ? 0 : number / mod * mod;

    public static int Ceiling(this float number, int mod) => ((int)number).Ceiling(mod);

    public static int Ceiling(this int number, int mod) => (int)((long)number).Ceiling(mod);

    public static long Ceiling(this long number, long mod)
    {
        if (mod == 0)
            return 0;
        var remainder = number % mod;
        return remainder == 0 ? number : number + mod - remainder;
    }

    /// <summary>Keeps the leading digits and zeroes the rest: 12345 to 2 digits is 12000.</summary>
    public static long RemoveRemainderAfterDigits(this long number, int digits)
    {
        if (number < 1)
            return number;
        long unit = 1;
        for (var rest = number / Tollver.Pow(10, digits); rest > 0; rest /= 10)
            unit *= 10;
        return number / unit * unit;
    }

    public static int RemoveRemainderAfterDigits(this int number, int digits) =>
        (int)((long)number).RemoveRemainderAfterDigits(digits);

    public static long RoundTo(this long number, int mod) => mod == 0 ? 0 : Nearest((float)number / mod) * mod;

    public static int RoundTo(this int number, int mod) => (int)((long)number).RoundTo(mod);

    public static long RoundTo(this float number, int mod) => mod == 0 ? 0 : Nearest(number / mod) * mod;

    public static long RoundTo(this double number, int mod) => mod == 0 ? 0 : Nearest(number / mod) * mod;

    static long Nearest(double number) => (long)Math.Round(number, MidpointRounding.ToEven);

    public static int RoundToNearestInt(this float number) => (int)number.RoundTo(1);

    public static int RoundToNearestInt(this double number) => (int)number.RoundTo(1);

    public static int FloorToInt(this float number) => (int)MathF.Floor(number);

    public static int FloorToInt(this double number) => (int)Math.Floor(number);

    /// <summary>The minimum wins when it is above the maximum.</summary>
    public static int Clamp(this int number, int min, int max) =>
        number < min ? min
        : number > max ? max
        : number;

    public static TimeSpan Days(this int number) => TimeSpan.FromDays(number);

    public static TimeSpan Hours(this int number) => TimeSpan.FromHours(number);

    public static TimeSpan Minutes(this int number) => TimeSpan.FromMinutes(number);

    public static TimeSpan Seconds(this int number) => TimeSpan.FromSeconds(number);

    /// <summary>A price at 0.75 of the full one is a 25 % discount.</summary>
    public static int AsDiscountPercentage(this float fraction) => ((1 - fraction) * 100).RoundToNearestInt();

    public static bool IsEven(this int number) => (number & 1) == 0;
}
