/*
 * Sequence helpers that take null as empty; MaxOrDefault gets that from Map.
 */
namespace Brindlex.Util;

public static class IEnumerableExtensions
{
    /// <summary>
    /// Runs fn on every item at once, so later changes to the source do not show.
    /// </summary>
    public static List<TResult> Map<T, TResult>(this IEnumerable<T>? list, Func<T, TResult> fn)
    {
        var mapped = new List<TResult>();
        if (list != null)
            foreach (var item in list)
                mapped.Add(fn(item));
        return mapped;
    }

    /// <summary>The largest value, or the type's empty value when there is no element.</summary>
    public static TValue? MaxOrDefault<T, TValue>(this IEnumerable<T>? list, Func<T, TValue> valueGetter)
    {
        var values = list.Map(valueGetter);
        // Sorts Map's new list, not the caller's; 3, 9, 5 ends in 9.
        values.Sort();
        return values.LastOrDefault();
    }

    public static IEnumerable<T> AsNotNull<T>(this IEnumerable<T>? enumerable) => enumerable ?? [];
}
