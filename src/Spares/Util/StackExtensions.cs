namespace Brindlex.Util;

public static class StackExtensions
{
    /// <summary>A new stack in the same order that lacks the lowest occurrence of the element.</summary>
    public static Stack<T> Without<T>(this Stack<T> stack, T toRemove)
    {
        var bottomFirst = new List<T>(stack);
        bottomFirst.Reverse();
        return bottomFirst.Remove(toRemove)
            ? new Stack<T>(bottomFirst)
            : throw new InvalidOperationException("The item does not exist in the stack");
    }
}
