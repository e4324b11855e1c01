using System.Text.RegularExpressions;

namespace Brindlex.ContentBuild;

/// <summary>The keys that the game's code asks for: whole ones, and those of which only a part is written there.</summary>
sealed class KeyPatterns(IEnumerable<string> keys)
{
    readonly Regex partial = new(
        "^(?:"
            + string.Join(
                '|',
                keys.Where(key => key.Contains('*') && key.Any(char.IsLetter))
                    .Select(key => Regex.Escape(key).Replace("\\*", ".+"))
            )
            + ")$"
    );

    public HashSet<string> Whole { get; } = [.. keys.Where(key => !key.Contains('*'))];

    public bool Match(string key) => Whole.Contains(key) || partial.IsMatch(key);

    /// <summary>The record to write a new one beside: its key begins most alike.</summary>
    public static AuthoredRecord Neighbour(string key, IEnumerable<AuthoredRecord> records) =>
        records
            .Where(record => record.IsWritten)
            .MaxBy(record => record.Reference.Zip(key).TakeWhile(pair => pair.First == pair.Second).Count())!;
}
