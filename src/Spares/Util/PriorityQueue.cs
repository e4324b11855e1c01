/*
 * Keeps its items in a list read as a binary tree: the children of index i are at 2i + 1 and 2i +
 * 2, and no item may be smaller than its parent. Enqueue lifts a new item towards the root and
 * Dequeue lets one sink, which keeps that rule; IsConsistent checks it.
 */
namespace Brindlex.Util;

/// <summary>A binary heap: the smallest element comes first, equal ones in no particular order.</summary>
public sealed class PriorityQueue<T>
    where T : IComparable<T>
{
    readonly List<T> data = [];

    public int Count => data.Count;

    public T Peek() => data[0];

    public void Clear() => data.Clear();

    public void Enqueue(T item)
    {
        data.Add(item);
        for (var child = Count - 1; child > 0 && Less(child, Parent(child)); child = Parent(child))
            Swap(child, Parent(child));
    }

    public T Dequeue()
    {
        // The last item takes the root's place and then sinks. From 1, 3, 2, 5 the 5 goes to the
        // root and changes places with 2, leaving 2, 3, 5.
        Swap(0, Count - 1);
        var smallest = data.PopAt(Count - 1);
        for (int parent = 0, child = 1; child < Count; parent = child, child = 2 * parent + 1)
        {
            // The smaller child has to move up, or it would end up below a larger sibling.
            if (child + 1 < Count && Less(child + 1, child))
                child++;
            if (!Less(child, parent))
                break;
            Swap(parent, child);
        }
        return smallest;
    }

    public bool IsConsistent()
    {
        for (var child = 1; child < Count; child++)
            if (Less(child, Parent(child)))
                return false;
        return true;
    }

    public override string ToString() => string.Concat(data.Select(item => item + " ")) + "count = " + Count;

    static int Parent(int child) => (child - 1) / 2;

    bool Less(int a, int b) => data[a].CompareTo(data[b]) < 0;

    void Swap(int a, int b) => (data[a], data[b]) = (data[b], data[a]);
}
