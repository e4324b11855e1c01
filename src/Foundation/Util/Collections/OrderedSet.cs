using System.Collections;

namespace Brindlex.Util;

/// <summary>A small set kept in the comparer's order. The comparer is also its only notion of equality.</summary>
public sealed class OrderedSet<T>(IComparer<T> comparer) : IReadOnlyList<T>
{
    readonly List<T> list = [];

    public OrderedSet(Comparison<T> comparison)
        : this(Comparer<T>.Create(comparison)) { }

    public int Count => list.Count;
    public T this[int index] => list[index];

    public void Add(T item)
    {
        if (Contains(item))
            return;
        list.Add(item);
        Sort();
    }

    public bool Contains(T item) => list.Exists(element => comparer.Compare(element, item) == 0);

    public void Remove(T item)
    {
        var index = list.FindIndex(element => comparer.Compare(element, item) == 0);
        if (index < 0)
            return;
        list.RemoveAt(index);
        Sort();
    }

    /// <summary>Takes out the first element of the order; the empty value when there is none.</summary>
    public T? PopMax()
    {
        if (list.Count == 0)
            return default;
        var first = list.PopAt(0);
        Sort();
        return first;
    }

    public void Clear() => list.Clear();

    /// <summary>The list itself, not a copy: changes made through it bypass the set's rules.</summary>
    public List<T> GetList() => list;

    public List<T> GetListCopy() => [.. list];

    /// <summary>To be called when an element changed in a way that moves it.</summary>
    public void Sort() => list.Sort(comparer);

    public IEnumerator<T> GetEnumerator() => list.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
