/*
 * Adds static helpers to Tollver for text, enums, JSON, tolerant comparison, interpolation, curves
 * and time. They keep no state and do not depend on one another.
 */
using System.Globalization;
using System.Numerics;

namespace Brindlex.Util;

public static class TollverExtensions
{
    extension(Tollver)
    {
        public static string Join<T>(string separator, IEnumerable<T> objects) => string.Join(separator, objects);

        public static T ParseEnum<T>(string value, bool ignoreCase = false)
            where T : struct, Enum => Enum.Parse<T>(value, ignoreCase);

        public static List<T> GetValues<T>()
            where T : struct, Enum => [.. Enum.GetValues<T>()];

        // Only joins with slashes: a null part still leaves its separators, so "a", null, "b"
        // gives "a//b".
        public static string PathCombine(params string?[] path) => string.Join('/', path);

        public static string StringFromIntArray(int[] val) => string.Join(',', val);

        /// <summary>A part that is no number reads as 0.</summary>
        public static int[] IntArrayFromString(string val) =>
            Array.ConvertAll(
                val.Split(','),
                part =>
                    int.TryParse(part, NumberStyles.Integer, CultureInfo.CurrentCulture, out var number) ? number : 0
            );

        public static string PrettyJson(object? obj) => Json.Write(obj, pretty: true);

        // Both limits count as within: around 10 with a difference of 2, both 8 and 12 pass.
        public static bool ApproximatelyWithinRange(float number1, float number2, float allowedDifference) =>
            number1 >= number2 - allowedDifference && number1 <= number2 + allowedDifference;

        // The scaled difference is cut towards zero, so a quarter of the way from 0 to 10 gives 2,
        // and from 10 to 0 gives 8. Without clamping, a factor outside 0 to 1 goes past the ends.
        public static long LerpLong(long from, long to, float lerp, bool clamp01 = true) =>
            from + (long)((float)(to - from) * (clamp01 ? Math.Clamp(lerp, 0, 1) : lerp));

        /// <summary>The point at t of the cubic curve, from p0 at 0 to p3 at 1.</summary>
        public static Vector2 Calculate2DBezierPoint(float t, Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3)
        {
            // Written as a negation so that NaN, which fails any such comparison, also gives p0.
            if (!(t > 0))
                return p0;
            if (t >= 1)
                return p3;
            var u = 1 - t;
            // The four weights add up to 1; at t = .5 they are 1/8, 3/8, 3/8 and 1/8.
            return p0 * (u * u * u) + p1 * (3 * u * u * t) + p2 * (3 * u * t * t) + p3 * (t * t * t);
        }

        /// <summary>To the nearest second, halves to the even one; the date-time's kind is not looked at.</summary>
        public static long SecondsSinceEpoch(DateTime dateTime) =>
            (long)Math.Round((dateTime - Tollver.Epoch).TotalSeconds, MidpointRounding.ToEven);
    }
}
