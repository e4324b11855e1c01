namespace Brindlex.Server;

/// <summary>
/// Draws that follow from a key (SplitMix64). Unlike <see cref="Random"/> it is cheap to make one for each resident and
/// day, and its numbers will be the same in every version of the runtime.
/// </summary>
sealed class Chance(ulong key)
{
    const ulong Step = 0x9E3779B97F4A7C15;

    ulong drawn;

    /// <summary>The chance of a part of this thing. It does not depend on what has been drawn here.</summary>
    public Chance For(long part) => new(Mix(Mix(key) ^ ((ulong)part + Step)));

    public Chance For(string part)
    {
        var hash = 0xCBF29CE484222325;
        foreach (var letter in part)
            hash = (hash ^ letter) * 0x100000001B3;
        return For((long)hash);
    }

    /// <summary>From 0 up to, but not including, 1.</summary>
    public double NextDouble() => (Mix(key + ++drawn * Step) >> 11) / (double)(1UL << 53);

    /// <summary>From 0 up to, but not including, the limit.</summary>
    public int Next(int limit) => (int)(NextDouble() * limit);

    public int Next(int from, int limit) => from + Next(limit - from);

    public double Between(double from, double to) => from + NextDouble() * (to - from);

    public bool Happens(double probability) => NextDouble() < probability;

    public T Pick<T>(IReadOnlyList<T> items) => items[Next(items.Count)];

    public List<T> Shuffled<T>(IEnumerable<T> items) => [.. items.OrderBy(_ => NextDouble())];

    static ulong Mix(ulong value)
    {
        value = (value ^ (value >> 30)) * 0xBF58476D1CE4E5B9;
        value = (value ^ (value >> 27)) * 0x94D049BB133111EB;
        return value ^ (value >> 31);
    }
}
