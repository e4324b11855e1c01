/*
 * Checks authored clue files and reports each fault at its line in the source. File is called once
 * for every source with its parsed categories; it finds their lines, runs the two Faults methods
 * and remembers names and clues. Repeats then compares what has been remembered. One instance must
 * therefore serve all files of a run, or likeness between files goes unnoticed.
 */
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

    /// <summary>
    /// From a name's reduced words to the file and line where they first occurred, kept across
    /// files.
    /// </summary>
    readonly Dictionary<string, string> placeByName = [];
    readonly List<(AuthoredClue Clue, string Source, int Line)> asked = [];

    public void File(string source, AuthoredCategory[] categories)
    {
        // The parsed categories carry no line numbers, so the raw text is read again and searched
        // for them.
        var text = System.IO.File.ReadAllText(source);
        var position = 0;
        foreach (var category in categories)
        {
            Report(category.Name, place => Faults(category, place));
            foreach (var clue in category.Clues)
                asked.Add((clue, source, Report(clue.Clue, _ => Faults(clue))));
        }

        int Report(string quoted, Func<string, IEnumerable<string>> faults)
        {
            // The search moves only forward, so a text that also stands further up is not mistaken
            // for this one. If nothing is found, for instance because the file escapes a letter
            // differently, IndexOf gives -1 and Max keeps the last position, which still yields a
            // line nearby.
            position = Math.Max(
                position,
                text.IndexOf($"\"{quoted.Replace("\"", "\\\"")}\"", position, StringComparison.Ordinal)
            );
            var line = text.AsSpan(0, position).Count('\n') + 1;
            foreach (var fault in faults($"{Path.GetFileName(source)}({line})"))
                job.Mistake(source, line, $"'{quoted}' {fault}{(fault[^1] is '.' or '?' ? "" : ".")}");
            return line;
        }
    }

    /// <summary>Compares the clues of all files, so it comes after the last of them.</summary>
    public void Repeats()
    {
        // Must keep the order of asked, because the pairs that come back are used as indexes into
        // it. A clue without answers is compared with an empty one.
        var texts = asked.Select(each => (each.Clue.Clue, each.Clue.Answers.FirstOrDefault() ?? "")).ToArray();
        foreach (var (later, earlier) in RepeatedClues.Find(texts))
        {
            var (clue, source, line) = asked[later];
            var first = asked[earlier];
            job.Mistake(
                source,
                line,
                $"'{clue.Clue}' repeats '{first.Clue.Clue}' at {Path.GetFileName(first.Source)}({first.Line})."
            );
        }
    }

    /// <summary>
    /// Runs lazily and notes the name on its way, so it must be enumerated once per category; a
    /// second pass would report the category as too much like itself.
    /// </summary>
    IEnumerable<string> Faults(AuthoredCategory category, string place)
    {
        if (LengthFault(category.Name, LongestName) is { } length)
            yield return length;
        // With no subjects known (null) the comparison with false fails, and the check is skipped
        // instead of refusing every category.
        if (subjects?.Contains(Slug(category.Subject)) == false)
            yield return $"has the subject '{category.Subject}', which does not exist.{Hint.For(Slug(category.Subject), subjects)}";
        if (category.LeadIn.Length > LongestLeadIn)
            yield return $"has a lead-in of more than {LongestLeadIn} characters";
        if (category.CorrectRate is <= 0 or >= 1)
            yield return "has a correct_rate that is not between 0 and 1, such as 0.6";
        if (category.Clues.Length != CluesPerCategory)
            yield return $"has {category.Clues.Length} clues instead of {CluesPerCategory}";
        // "Flags of the World" and "World of Flags" both become "flag of world", so the second is
        // refused.
        var name = string.Join(' ', ClueWords.All(category.Name).Order());
        if (!placeByName.TryAdd(name, place))
            yield return $"is too much like the name at {placeByName[name]}: only articles, endings or the order differ";
        var words = ClueWords.Telling(category.Name);
        // In a category "Flags of Peru" the answer "Peru" is told. An answer made of fillers alone
        // has no telling words and is passed over, since an empty set is a subset of any other.
        foreach (var clue in category.Clues)
            if (
                clue.Answers is [{ } right, ..]
                && ClueWords.Telling(right) is { Count: > 0 } told
                && told.IsSubsetOf(words)
            )
                yield return $"tells the answer '{right}'";
        if (category.Clues.Select(clue => clue.Clue.Split(' ')[0]).Distinct().Count() == 1)
            yield return "has clues that all open with the same word";
    }

    IEnumerable<string> Faults(AuthoredClue clue)
    {
        if (LengthFault(clue.Clue, clue.Picture == null ? LongestClue : LongestPictureClue) is { } length)
            yield return length;
        if (clue.Picture != null && !System.IO.File.Exists(job.Authored(clue.Picture)))
            yield return $"has the picture '{clue.Picture}', which does not exist. Its path begins with clues/pictures/";
        if (clue.Answers.Length != Choices)
            yield return $"has {clue.Answers.Length} answers instead of {Choices}, the right one first";
        foreach (var answer in clue.Answers)
            if (LengthFault(answer, LongestAnswer) is { } fault)
                yield return $"has the choice '{answer}', which {fault}";
        // "Peru" and " peru" fall into one group, and a choice given three times is still one
        // fault.
        foreach (
            var twice in clue
                .Answers.GroupBy(answer => answer?.Trim(), StringComparer.OrdinalIgnoreCase)
                .Where(group => group.Count() > 1)
        )
            yield return $"has the choice '{twice.Key}' twice";
    }

    /// <summary>
    /// Worded to follow a quoted text or "which". A text exactly as long as the limit passes.
    /// </summary>
    static string? LengthFault(string? text, int longest) =>
        string.IsNullOrWhiteSpace(text) ? "is empty"
        : text.Length > longest ? $"has {text.Length} characters; {longest} is the most"
        : null;
}
