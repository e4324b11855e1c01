namespace Brindlex.Util;

public static partial class Tollver
{
    /// <summary>The generator that all choices share. Main thread only; tests may put a seeded one here.</summary>
    public static Random Rand { get; set; } = GetRand();

    public static Random GetRand() => new SeededRandom(DateTime.Now.Ticks & 0xFFFF);

    /// <summary>Keys of weight 0 are never chosen, unless every weight is 0.</summary>
    public static T? ChooseByWeight<T>(IEnumerable<KeyValuePair<T, float>> weights)
    {
        var sum = 0f;
        foreach (var (_, weight) in weights)
            sum += weight;
        var rest = (float)(Rand.NextDouble() * sum);
        var last = default(T);
        foreach (var (key, weight) in weights)
        {
            if (rest < weight)
                return key;
            rest -= weight;
            last = key;
        }
        return last;
    }

    /// <summary>An index of a list of that length, any but the excluded one.</summary>
    public static int ChooseFromListWhileExcluding(int thingToExclude, int listLength) =>
        (thingToExclude + 1 + Rand.Next(0, listLength - 1)) % listLength;

    public static T ChooseFromListWhileExcluding<T>(T thingToExclude, IReadOnlyList<T> things) =>
        things.Filter(thing => !EqualityComparer<T>.Default.Equals(thing, thingToExclude)).PickOne();

    /// <summary>Removes the excluded things from the list that it is given, and picks one of the rest.</summary>
    public static T ChooseFromListWhileExcluding<T>(IReadOnlyCollection<T> thingsToExclude, List<T> things)
    {
        things.RemoveAll(new HashSet<T>(thingsToExclude).Contains);
        return things.PickOne();
    }

    /// <summary>Splits a total: the minimum to each key while it lasts, what is left one by one at random.</summary>
    public static Dictionary<T, int> RandomizeQuantities<T>(IEnumerable<T> keys, int total, int minimum)
        where T : notnull
    {
        var result = new Dictionary<T, int>();
        var list = keys.ToList();
        if (list.IsEmpty())
            return result;
        list.ShuffleInPlace();
        foreach (var key in list)
        {
            var share = Math.Min(total, minimum);
            if (share < 1)
                break;
            result[key] = share;
            total -= share;
        }
        for (; total > 0; total--)
        {
            var key = list[Rand.Next(0, list.Count)];
            result[key] = result.GetValueOrDefault(key) + 1;
        }
        return result;
    }
}
