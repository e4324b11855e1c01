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
