namespace Brindlex.Util;

public static class ArrayExtensions
{
    public static T? First<T>(this T[]? list) => list is { Length: > 0 } ? list[0] : default;

    public static T Last<T>(this T[] list) => list[^1];

    public static T? Find<T>(this T[] array, Predicate<T> match) => Array.Find(array, match);

    public static void ForEach<T>(this T[] array, Action<T> action) => Array.ForEach(array, action);

    public static bool Contains<T>(this T[] array, T element) => Array.IndexOf(array, element) >= 0;

    public static List<T> ToList<T>(this T[]? array) => array == null ? [] : [.. array];

    public static T[] Append<T>(this T[]? array, T element) => [.. array ?? [], element];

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

    /// <summary>Consecutive pieces of the given size, the last one shorter when it does not divide evenly.</summary>
    public static List<T[]> SplitArray<T>(this T[] array, int chunkSize)
    {
        var pieces = new List<T[]>();
        for (var i = 0; i < array.Length; i += chunkSize) pieces.Add(array[i..Math.Min(i + chunkSize, array.Length)]);
        return pieces;
    }
}
