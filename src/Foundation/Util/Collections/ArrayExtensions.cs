namespace Brindlex.Util;

public static class ArrayExtensions
{
    public static T? Find<T>(this T[] array, Predicate<T> match) => Array.Find(array, match);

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
}
