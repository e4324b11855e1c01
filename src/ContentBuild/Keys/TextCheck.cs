/*
 * Checks the translations both ways: that what records and code ask for exists, and that what
 * exists is asked for. Check first looks for missing texts, then tests each text for gaps in its
 * variant numbers and for placeholders that get no value. Only if the job has no mistakes by then
 * does RefuseUnshown look for texts that nothing names. The set of known keys grows during the
 * first step, and the later ones use it as it then stands.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Brindlex.RefData;

namespace Brindlex.ContentBuild;

/// <summary>Compares the texts with those that the game's code and the records ask for.</summary>
static partial class TextCheck
{
    /// <summary>
    /// Finds the number of a variant: "tip.12" becomes "tip" when the match is replaced with
    /// nothing.
    /// </summary>
    [GeneratedRegex(@"\.\d+$")]
    private static partial Regex VariantNumber { get; }

    /// <summary>By the older framework, which is built after the content.</summary>
    static readonly string[] AskedElsewhere = ["collectible_abilities.*", "num_players_ahead"];

    /// <param name="depots">What ships.</param>
    /// <param name="all">What may name a text.</param>
    public static void Check(
        PackingJob job,
        CodeStrings code,
        Dictionary<string, List<AuthoredRecord>> depots,
        Dictionary<string, List<AuthoredRecord>> all
    )
    {
        var texts = depots["translation"];
        // Variants are asked for by their stem, so "tip.0" makes "tip" known as well.
        var known = texts
            .Select(text => text.Reference)
            .Concat(texts.Where(text => text.Reference.EndsWith(".0")).Select(text => text.Reference[..^2]))
            .ToHashSet();

        foreach (var (depot, records) in depots)
        {
            foreach (var record in records.Where(record => !job.HasTold(record)))
            {
                // Add is true only for a key not known yet, so each missing text is reported once,
                // for the first record that needs it, and not again for the code below.
                var missing = TextsOfRecords.Of(depot, record.Fields).Where(known.Add).ToList();
                if (missing.Count == 0)
                    continue;
                // The message stands at the record, but names the file of the text whose key
                // begins most alike.
                var file = job.Relative(KeyPatterns.Neighbour(missing[0], texts).File);
                job.Mistake(
                    record.File,
                    record.Line,
                    $"\"{record.Reference}\" has no words yet. Add to {file}: \"{string.Join("\", \"", missing)}\"."
                );
            }
        }

        var optional = code.GivenTo(typeof(TranslationStore), nameof(TranslationStore.HasTranslation));
        string[] inCode =
        [
            .. code.GivenTo(typeof(TranslationStore), nameof(TranslationStore.GetTranslation)),
            .. code.GivenTo(typeof(TranslationStore), nameof(TranslationStore.GetRandomTranslationKey)),
            .. TextsOfNames.Of(code),
        ];
        // One that begins with a dot or with anything is the end of a key, on its way there.
        var asked = inCode.Where(key => key[0] is not ('.' or '*')).ToHashSet();
        // Keys with a '*' cannot be looked up as missing; they only serve later to tell which
        // texts are shown. Those asked about with HasTranslation may be absent.
        foreach (var key in asked.Where(key => !key.Contains('*')).Except(optional).Except(known).Order())
        {
            var place = KeyPatterns.Neighbour(key, texts);
            job.Mistake(place.File, place.Line, $"The game shows a text \"{key}\", which is missing. Add it here.");
        }
        foreach (var text in texts)
        {
            // The placeholders are looked at only if the number has no fault, so a text gets one
            // message at most here.
            if ((GapFault(text.Reference, known) ?? PlaceholderFault(text, code)) is { } fault)
                job.Mistake(text.File, text.Line, $"\"{text.Reference}\" {fault}");
        }
        // Whoever should name a text may have a mistake.
        if (!job.Failed)
            RefuseUnshown(job, texts, new([.. asked, .. optional, .. NamedIn(all), .. AskedElsewhere]));
    }

    static void RefuseUnshown(PackingJob job, List<AuthoredRecord> texts, KeyPatterns shown)
    {
        foreach (var text in texts)
        {
            // Either the full key or its stem will do, as the code may name "tip" for "tip.3" or
            // "tip.3" itself.
            var key = VariantNumber.Replace(text.Reference, "");
            if (!shown.Match(text.Reference) && !shown.Match(key))
                job.Mistake(
                    text.File,
                    text.Line,
                    $"The game shows no text \"{text.Reference}\".{Hint.For(key, shown.Whole)}"
                );
        }
    }

    /// <summary>
    /// Besides the texts that TextsOfRecords derives, each value of a record counts as a possible
    /// key, so a text named in any field is not refused.
    /// </summary>
    static IEnumerable<string> NamedIn(Dictionary<string, List<AuthoredRecord>> all) =>
        from depot in all
        where depot.Key != "translation"
        from record in depot.Value
        from text in TextsOfRecords.Of(depot.Key, record.Fields).Concat(record.Values().Select(value => $"{value}"))
        select text;

    /// <summary>
    /// A number at the end makes a variant only if there is a ".0" as well. With "tip.0", "tip.1"
    /// and "tip.3", the last is at fault, because "tip.2" is not known.
    /// </summary>
    static string? GapFault(string key, HashSet<string> known)
    {
        var stem = VariantNumber.Replace(key, "");
        if (stem == key || !known.Contains(stem + ".0") || key.EndsWith(".0"))
            return null;
        var former = $"{stem}.{int.Parse(key[(stem.Length + 1)..], CultureInfo.InvariantCulture) - 1}";
        return known.Contains(former)
            ? null
            : $"never comes, as there is no \"{former}\". Variants are numbered without a gap.";
    }

    /// <summary>
    /// The highest count of arguments from any call with the key or its stem is the limit. If no
    /// count is known, int.MaxValue lets every placeholder pass, and only the braces are tested.
    /// </summary>
    static string? PlaceholderFault(AuthoredRecord text, CodeStrings code)
    {
        var given = new[] { text.Reference, VariantNumber.Replace(text.Reference, "") }
            .SelectMany(key => code.ArgumentCounts[key])
            .DefaultIfEmpty(int.MaxValue)
            .Max();
        try
        {
            // This is the highest placeholder plus one: "{0} of {2}" needs 3. If the game gives 2,
            // the message names {2} and the range {0} to {1}.
            var used = CompositeFormat.Parse($"{text.Fields["value"]}").MinimumArgumentCount;
            return used <= given ? null
                : given == 0 ? $"has the placeholder {{{used - 1}}}, but the game fills in nothing there."
                : $"has the placeholder {{{used - 1}}}, but the game fills in only {{0}} to {{{given - 1}}}.";
        }
        catch (FormatException)
        {
            return "has a brace too many or too few. A placeholder is a number in braces, such as {0}.";
        }
    }
}
