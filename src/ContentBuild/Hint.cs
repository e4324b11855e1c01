namespace Brindlex.ContentBuild;

/// <summary>Tells an author which names there are, where a wrong one was written.</summary>
static class Hint
{
    const int Few = 16;

    /// <summary>The name that was probably meant, or else all of them if they are few. It goes behind a sentence.</summary>
    public static string For(string wrong, IEnumerable<string> names)
    {
        var known = names.Distinct().Order(StringComparer.Ordinal).ToList();
        if (Nearest(wrong, known) is { } near)
            return $" Did you mean \"{near}\"?";
        return known.Count is > 0 and <= Few ? $" There are {string.Join(", ", known)}." : "";
    }

    /// <summary>Null if none is alike.</summary>
    public static string? Nearest(string wrong, IEnumerable<string> names) =>
        names
            .Select(name => (Name: name, Edits: Edits(wrong, name)))
            .Where(near => near.Edits <= (wrong.Length < 5 ? 1 : Math.Max(2, wrong.Length / 4)))
            .OrderBy(near => near.Edits)
            .Select(near => near.Name)
            .FirstOrDefault();

    /// <summary>How many letters must be added, dropped or replaced to make one of the other.</summary>
    static int Edits(string one, string other)
    {
        var row = Enumerable.Range(0, other.Length + 1).ToArray();
        for (var i = 1; i <= one.Length; i++)
        {
            var diagonal = row[0];
            row[0] = i;
            for (var j = 1; j <= other.Length; j++)
            {
                var replaced = diagonal + (one[i - 1] == other[j - 1] ? 0 : 1);
                diagonal = row[j];
                row[j] = Math.Min(replaced, Math.Min(row[j], row[j - 1]) + 1);
            }
        }
        return row[^1];
    }
}
