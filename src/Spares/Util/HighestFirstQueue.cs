namespace Brindlex.Util;

/// <summary>Things by priority, the highest first. It holds one thing for each priority: a newcomer to a taken one is dropped.</summary>
public sealed class HighestFirstQueue<TPriority, TThing>
    where TPriority : IComparable<TPriority>
{
    readonly OrderedSet<Pair<TPriority, TThing>> queue = new((a, b) => b.First.CompareTo(a.First));

    public bool Empty => queue.Count == 0;
    public TThing Top => queue[0].Second;

    public void Enqueue(TPriority priority, TThing thing) => queue.Add(Pair.Create(priority, thing));

    public TThing Dequeue() => (queue.PopMax() ?? throw new InvalidOperationException("The queue is empty.")).Second;

    public void Clear() => queue.Clear();
}
