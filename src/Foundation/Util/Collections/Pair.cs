/*
 * Holds two values as one, equal to another pair when both values are equal. Equality and hash
 * follow the current values, so a pair must not change while it is a key in a dictionary or set.
 */
namespace Brindlex.Util;

/// <summary>Two values that can be changed, compared by value.</summary>
public sealed class Pair<T1, T2>(T1 first, T2 second) : IEquatable<Pair<T1, T2>>
{
    public T1 First { get; set; } = first;
    public T2 Second { get; set; } = second;

    public bool Equals(Pair<T1, T2>? other) =>
        other is not null
        && EqualityComparer<T1>.Default.Equals(First, other.First)
        && EqualityComparer<T2>.Default.Equals(Second, other.Second);

    public override bool Equals(object? obj) => Equals((Pair<T1, T2>?)obj);

    public static bool operator ==(Pair<T1, T2>? a, Pair<T1, T2>? b) => a is null ? b is null : a.Equals(b);

    public static bool operator !=(Pair<T1, T2>? a, Pair<T1, T2>? b) => !(a == b);

    /// <summary>
    /// A null counts as 0. The sum ignores order: (1, 2) and (2, 1) share the hash 3 but are not
    /// equal.
    /// </summary>
    public override int GetHashCode() => unchecked((First?.GetHashCode() ?? 0) + (Second?.GetHashCode() ?? 0));

    public override string ToString() => $"Pair({First}, {Second})";
}

public static class Pair
{
    public static Pair<T1, T2> Create<T1, T2>(T1 first, T2 second) => new(first, second);
}
