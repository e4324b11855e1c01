using System.Diagnostics.CodeAnalysis;

namespace Brindlex.Util;

/// <summary>List operations that LINQ lacks. Those that give a list build it at once.</summary>
public static class ListExtensions
{
    public static bool IsEmpty<T>(this IReadOnlyCollection<T> list) => list.Count == 0;

    public static bool IsDefinedAndHasElements<T>([NotNullWhen(true)] this IReadOnlyCollection<T>? list) =>
        list is { Count: > 0 };

    public static bool IsSubsetOf<T>(this IEnumerable<T> ourList, IEnumerable<T> otherList) =>
        new HashSet<T>(ourList).IsSubsetOf(new HashSet<T>(otherList));

    /// <summary>Compares as multisets: order does not matter, the number of repeats does.</summary>
    public static bool HasSameElementsAs<T>(this IEnumerable<T>? ourList, IEnumerable<T>? otherList)
        where T : notnull
    {
        if (ourList == null || otherList == null)
            return ourList == null && otherList == null;
        var ours = ElementsInListByCount(ourList);
        var others = ElementsInListByCount(otherList);
        if (ours.Count != others.Count)
            return false;
        foreach (var (element, count) in ours)
            if (!others.TryGetValue(element, out var other) || other != count)
                return false;
        return true;
    }

    static Dictionary<T, int> ElementsInListByCount<T>(IEnumerable<T> list)
        where T : notnull
    {
        var counts = new Dictionary<T, int>();
        foreach (var item in list)
            counts[item] = counts.GetValueOrDefault(item) + 1;
        return counts;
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

    public static T PopAt<T>(this IList<T> list, int index)
    {
        var item = list[index];
        list.RemoveAt(index);
        return item;
    }

    public static T? Pop<T>(this IList<T> list, Func<T, bool> predicate)
    {
        for (var i = 0; i < list.Count; i++)
            if (predicate(list[i]))
                return list.PopAt(i);
        return default;
    }

    public static List<T> Filter<T>(this IEnumerable<T> list, Func<T, bool> fn)
    {
        var kept = new List<T>();
        foreach (var item in list)
            if (fn(item))
                kept.Add(item);
        return kept;
    }

    public static List<T> RemoveNull<T>(this IEnumerable<T?> list)
    {
        var kept = new List<T>();
        foreach (var item in list)
            if (item is not null)
                kept.Add(item);
        return kept;
    }

    public static List<T> DistinctPreservingOrder<T>(this IEnumerable<T> list) => [.. list.Distinct()];

    /// <summary>Every occurrence after the first.</summary>
    public static List<T> GetDuplicateElements<T>(this IEnumerable<T> list)
    {
        var seen = new HashSet<T>();
        return list.Filter(item => !seen.Add(item));
    }

    public static List<T> Flatten<T>(this IEnumerable<IEnumerable<T>> lists)
    {
        var all = new List<T>();
        foreach (var list in lists)
            all.AddRange(list);
        return all;
    }

    /// <summary>LINQ adds floats in double precision, which rounds differently.</summary>
    public static float SumInSinglePrecision(this IEnumerable<float> sequence)
    {
        var sum = 0f;
        foreach (var number in sequence)
            sum += number;
        return sum;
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

    public static T PickOne<T>(this IReadOnlyList<T> thingsToPickFrom) =>
        thingsToPickFrom.Count == 0
            ? throw new InvalidValueException("Tried to pick an element from an empty list.")
            : thingsToPickFrom[Tollver.Rand.Next(0, thingsToPickFrom.Count)];

    /// <summary>Distinct positions at random, later ones first. Asked for all or more, it gives the list itself.</summary>
    public static List<T> Pick<T>(this List<T> thingsToPickFrom, int quantity)
    {
        if (quantity >= thingsToPickFrom.Count)
            return thingsToPickFrom;
        var picked = new List<T>();
        var random = Tollver.Rand;
        for (var i = thingsToPickFrom.Count - 1; i >= 0 && picked.Count < quantity; i--)
            if (random.NextDouble() < (double)(quantity - picked.Count) / (i + 1))
                picked.Add(thingsToPickFrom[i]);
        return picked;
    }

    /// <summary>
    /// Swaps each position with any position. The draws are fixed: players of one club shuffle by a shared seed and
    /// must see the same board.
    /// </summary>
    public static void ShuffleInPlace<T>(this IList<T> list, Random? random = null)
    {
        random ??= Tollver.Rand;
        for (var i = 0; i < list.Count; i++)
        {
            var j = random.Next(list.Count);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary>A new list, lowest key first. Equal keys keep their order.</summary>
    public static List<T> SortedBy<T, TKey>(this IEnumerable<T> list, Func<T, TKey> key) => [.. list.OrderBy(key)];
}
