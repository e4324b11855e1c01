/*
 * Array.Find as an extension; no match gives default, 0 for int.
 */
namespace Brindlex.Util;

public static class ArrayExtensions
{
    public static T? Find<T>(this T[] array, Predicate<T> match) => Array.Find(array, match);
}
