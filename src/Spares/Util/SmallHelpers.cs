using System.Text;
using System.Text.Json;

namespace Brindlex.Util;

/// <summary>Operations on arrays, lists, numbers, texts, callbacks and dates that the game does without.</summary>
public static class SmallHelpers
{
    public static void ForEach<T>(this T[] array, Action<T> action) => Array.ForEach(array, action);

    public static T[] CopyWith<T>(this T[]? array, T element) => [.. array ?? [], element];

    /// <summary>Both ends are included. A negative index counts from the end; an end before the start wraps around.</summary>
    public static T[] Slice<T>(this T[] self, long fromIndex, long toIndex)
    {
        long length = self.Length;
        if (toIndex >= length || fromIndex >= length || toIndex < -length || fromIndex < -length)
            throw new IndexOutOfRangeException("Array.Slice argument out of bounds");
        var from = (int)(fromIndex < 0 ? fromIndex + length : fromIndex);
        var to = (int)(toIndex < 0 ? toIndex + length : toIndex);
        return to >= from ? self[from..(to + 1)] : [.. self[from..], .. self[..(to + 1)]];
    }

    /// <summary>True for an element that is not in the list at all: its successor is the first one.</summary>
    public static bool HasElementAfter<T>(this IReadOnlyList<T> list, T element) =>
        list.PositionOf(element) < list.Count - 1;

    public static bool HasElementBefore<T>(this IReadOnlyList<T> list, T element) => list.PositionOf(element) > 0;

    public static T ElementAfter<T>(this IReadOnlyList<T> list, T element) => list[list.PositionOf(element) + 1];

    public static T ElementBefore<T>(this IReadOnlyList<T> list, T element) => list[list.PositionOf(element) - 1];

    static int PositionOf<T>(this IReadOnlyList<T> list, T element)
    {
        for (var i = 0; i < list.Count; i++)
            if (EqualityComparer<T>.Default.Equals(list[i], element))
                return i;
        return -1;
    }

    /// <summary>Every occurrence after the first.</summary>
    public static List<T> GetDuplicateElements<T>(this IEnumerable<T> list)
    {
        var seen = new HashSet<T>();
        return list.Filter(item => !seen.Add(item));
    }

    /// <summary>
    /// Folds from the left. An initial value that equals the type's empty value counts as none: the fold then starts
    /// with the first element, so that a product started at 0 is the plain product.
    /// </summary>
    public static T? Reduce<T>(this IReadOnlyList<T> list, Func<T, T, T> fn, T? initialValue = default)
    {
        if (list.Count == 0)
            return initialValue;
        var fromFirst = EqualityComparer<T?>.Default.Equals(initialValue, default);
        var result = fromFirst ? list[0] : initialValue!;
        for (var i = fromFirst ? 1 : 0; i < list.Count; i++)
            result = fn(result, list[i]);
        return result;
    }

    /// <summary>A factor of 1.5 is a 50 % bonus.</summary>
    public static int AsBonusPercentage(this float factor) => ((factor - 1) * 100).RoundToNearestInt();

    public static bool IsOdd(this int number) => (number & 1) == 1;

    public static T SwitchOnEven<T>(this int number, T evenChoice, T oddChoice) =>
        number.IsEven() ? evenChoice : oddChoice;

    public static string DecapitalizeFirst(this string text) =>
        text.Length == 0 ? text : char.ToLowerInvariant(text[0]) + text[1..];

    /// <summary>Transparent black for a text that names no colour.</summary>
    public static Color ToColor(this string text) =>
        Engine.Color.TryParse(text, out var colour) ? colour : Engine.Color.Clear;

    public static string DecodeFromBase64(this string? text) =>
        string.IsNullOrEmpty(text) ? "" : Encoding.UTF8.GetString(Convert.FromBase64String(text));

    /// <summary>The value of a hexadecimal digit, −1 for any other character.</summary>
    public static int ToHexValue(this char character) =>
        char.IsAsciiHexDigit(character) ? Convert.ToInt32(character.ToString(), 16) : -1;

    public static bool SafeInvoke<T1, T2>(this Action<T1, T2>? action, T1 parameter1, T2 parameter2)
    {
        action?.Invoke(parameter1, parameter2);
        return action != null;
    }

    public static bool SafeInvoke<T1, T2, T3>(
        this Action<T1, T2, T3>? action,
        T1 parameter1,
        T2 parameter2,
        T3 parameter3
    )
    {
        action?.Invoke(parameter1, parameter2, parameter3);
        return action != null;
    }

    /// <summary>The time left by the game's clock, never negative.</summary>
    public static TimeSpan GetRemainingTime(this DateTime time)
    {
        var left = time - SystemTime.Now;
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    public static float SafeGetFloat(this JsonElement data, string key, float defaultVal) =>
        !data.TryGetProperty(key, out var value) || value.ValueKind == JsonValueKind.Null ? defaultVal
        : value.TryGetInt64(out _)
            ? throw new InvalidOperationException($"'{key}' holds a whole number, not a real one.")
        : (float)value.GetDouble();
}
