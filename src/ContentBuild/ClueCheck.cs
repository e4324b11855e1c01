using static Brindlex.ContentBuild.Clues;

namespace Brindlex.ContentBuild;

/// <summary>Refuses clues that would not fit the screen, have no single right choice, or repeat another in any file.</summary>
sealed class ClueCheck(PackingJob job, HashSet<string>? subjects)
{
    const int LongestName = 22,
        LongestClue = 130,
        LongestPictureClue = 70,
        LongestLeadIn = 36,
        LongestAnswer = 26,
        CluesPerCategory = 3,
        Choices = 4;

    /// <summary>Two clues with one answer are the same clue when they have this share of their words in common.</summary>
    const double SameClue = 0.6;

    static readonly HashSet<string> Fillers =
    [
        "a",
        "an",
        "the",
        "which",
        "what",
        "who",
        "is",
        "are",
        "of",
        "in",
        "on",
        "to",
        "it",
        "its",
        "and",
        "do",
        "does",
        "you",
        "your",
    ];

    readonly Dictionary<string, string> placeByName = [],
        placeByClue = [];
    readonly Dictionary<string, List<(HashSet<string> Words, string Place)>> cluesByAnswer = [];

    public void File(string source, AuthoredCategory[] categories)
    {
        var text = System.IO.File.ReadAllText(source);
        var position = 0;
        foreach (var category in categories)
        {
            Report(category.Name, place => Faults(category, place));
            foreach (var clue in category.Clues)
                Report(clue.Clue, place => Faults(clue, place));
        }

        void Report(string quoted, Func<string, IEnumerable<string>> faults)
        {
            position = Math.Max(
                position,
                text.IndexOf($"\"{quoted.Replace("\"", "\\\"")}\"", position, StringComparison.Ordinal)
            );
            var line = text.AsSpan(0, position).Count('\n') + 1;
            foreach (var fault in faults($"{Path.GetFileName(source)}({line})"))
                job.Mistake(source, line, $"'{quoted}' {fault}.");
        }
    }

    IEnumerable<string> Faults(AuthoredCategory category, string place)
    {
        if (LengthFault(category.Name, LongestName) is { } length)
            yield return length;
        if (subjects?.Contains(Slug(category.Subject)) == false)
            yield return $"has the subject '{category.Subject}', which is no collectible";
        if (category.LeadIn.Length > LongestLeadIn)
            yield return $"has a lead-in of more than {LongestLeadIn} characters";
        if (category.CorrectRate is <= 0 or >= 1)
            yield return "has a correct rate that is not between 0 and 1";
        if (category.Clues.Length != CluesPerCategory)
            yield return $"has {category.Clues.Length} clues instead of {CluesPerCategory}";
        if (!placeByName.TryAdd(Slug(category.Name), place))
            yield return $"is also the name at {placeByName[Slug(category.Name)]}";
    }

    IEnumerable<string> Faults(AuthoredClue clue, string place)
    {
        if (LengthFault(clue.Clue, clue.Picture == null ? LongestClue : LongestPictureClue) is { } length)
            yield return length;
        if (clue.Answers.Length != Choices)
            yield return $"has {clue.Answers.Length} choices instead of {Choices}, the right one first";
        foreach (var answer in clue.Answers)
            if (LengthFault(answer, LongestAnswer) is { } fault)
                yield return $"has the choice '{answer}', which {fault}";
        foreach (
            var twice in clue
                .Answers.GroupBy(answer => answer?.Trim(), StringComparer.OrdinalIgnoreCase)
                .Where(group => group.Count() > 1)
        )
            yield return $"has the choice '{twice.Key}' twice";
        if (Repeats(clue, place) is { } other)
            yield return $"repeats the clue at {other}";
    }

    string? Repeats(AuthoredClue clue, string place)
    {
        if (clue.Answers is not [{ } right, ..])
            return null;
        // "Which of these is a fruit?" may be asked twice with other choices.
        var whole = Slug($"{clue.Picture ?? clue.Clue} {right}");
        if (!placeByClue.TryAdd(whole, place))
            return placeByClue[whole];

        var answer = string.Join('_', Words(right));
        if (!cluesByAnswer.TryGetValue(answer, out var others))
            cluesByAnswer[answer] = others = [];
        var words = Words(clue.Picture ?? clue.Clue).ToHashSet();
        var similar = others.Find(other =>
            other.Words.Count(words.Contains) >= SameClue * other.Words.Union(words).Count()
        );
        others.Add((words, place));
        return similar.Place;
    }

    static IEnumerable<string> Words(string text) => Slug(text).Split('_').Where(word => !Fillers.Contains(word));

    static string? LengthFault(string? text, int longest) =>
        string.IsNullOrWhiteSpace(text) ? "is empty"
        : text.Length > longest ? $"has {text.Length} characters; {longest} is the most"
        : null;
}
