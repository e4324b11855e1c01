using System.Globalization;
using System.Numerics;

namespace Brindlex.Util;

public static partial class Tollver
{
    public static string Join<T>(string separator, IEnumerable<T> objects) => string.Join(separator, objects);

    public static T ParseEnum<T>(string value, bool ignoreCase = false)
        where T : struct, Enum => Enum.Parse<T>(value, ignoreCase);

    public static List<T> GetValues<T>()
        where T : struct, Enum => [.. Enum.GetValues<T>()];

    /// <summary>The value of the next name; after the last one comes the first.</summary>
    public static T NextElementInEnum<T>(T currentElement)
        where T : struct, Enum
    {
        var names = Enum.GetNames<T>();
        var next = Array.IndexOf(names, Enum.GetName(currentElement)) + 1;
        return Enum.Parse<T>(names[next % names.Length]);
    }

    public static List<T> ConcatLists<T>(params IEnumerable<T>[] lists) => lists.Flatten();

    public static string PathCombine(params string?[] path) => string.Join('/', path);

    public static string StringFromIntArray(int[] val) => string.Join(',', val);

    /// <summary>A part that is no number reads as 0.</summary>
    public static int[] IntArrayFromString(string val) =>
        Array.ConvertAll(
            val.Split(','),
            part => int.TryParse(part, NumberStyles.Integer, CultureInfo.CurrentCulture, out var number) ? number : 0
        );

    public static string PrettyJson(object? obj) => Json.Write(obj, pretty: true);

    public static bool ApproximatelyWithinRange(float number1, float number2, float allowedDifference) =>
        number1 >= number2 - allowedDifference && number1 <= number2 + allowedDifference;

    public static int IntegerMidpoint(int number1, int number2) => unchecked(number1 + number2) / 2;

    public static long LerpLong(long from, long to, float lerp, bool clamp01 = true) =>
        from + (long)((float)(to - from) * (clamp01 ? Math.Clamp(lerp, 0, 1) : lerp));

    public static long Pow(int b, int exponent)
    {
        long result = 1;
        for (; exponent > 0; exponent--)
            result = unchecked(result * b);
        return result;
    }

    /// <summary>The point at t of the cubic curve, from p0 at 0 to p3 at 1.</summary>
    public static Vector2 Calculate2DBezierPoint(float t, Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3)
    {
        if (!(t > 0))
            return p0;
        if (t >= 1)
            return p3;
        var u = 1 - t;
        return p0 * (u * u * u) + p1 * (3 * u * u * t) + p2 * (3 * u * t * t) + p3 * (t * t * t);
    }
}
