namespace Brindlex.Util;

public static class IEnumeratorExtensions
{
    /// <summary>The element at the next step; the caller knows that there is one.</summary>
    public static T First<T>(this IEnumerator<T> enumerator)
    {
        enumerator.MoveNext();
        return enumerator.Current;
    }
}
