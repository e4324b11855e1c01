/*
 * Reduces a text to lower-case words without articles and common endings, so that ClueCheck can
 * compare names and answers by meaning rather than spelling.
 */
namespace Brindlex.ContentBuild;

/// <summary>The words of a text for comparing it with others: without articles and endings.</summary>
static class ClueWords
{
    const int ShortestStem = 4;

    /// <summary>
    /// Compared after stemming, so a word added here must be written as Stem leaves it.
    /// </summary>
    const string Common =
        "of in on at to for from with by and or but as is are was were be been its it this that these those what which "
        + "who whom whose when where why how do does did can could would will has have had you your he she his her they "
        + "their one not no so if than then out up down over into after before only just most also many";

    static readonly HashSet<string> Articles = ["a", "an", "the"],
        Fillers = [.. Common.Split(' ')];

    /// <summary>
    /// The first match wins, so "es" must precede "s": "glasses" gives "glass", not "glasse".
    /// </summary>
    static readonly string[] Endings = ["ing", "ies", "es", "ed", "ly", "s"];

    public static IEnumerable<string> All(string text) =>
        Clues.Slug(text).Split('_').Where(word => !Articles.Contains(word)).Select(Stem);

    /// <summary>Only those that say what the text is about.</summary>
    public static HashSet<string> Telling(string text) => [.. All(text).Where(word => !Fillers.Contains(word))];

    static string Stem(string word)
    {
        // "kings" becomes "king", but "king" stays whole, as cutting "ing" would leave one letter.
        var ending = Array.Find(Endings, ending => word.EndsWith(ending, StringComparison.Ordinal)) ?? "";
        return word.Length - ending.Length < ShortestStem ? word : word[..^ending.Length];
    }
}
