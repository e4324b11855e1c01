/*
 * Decorates, shortens and rearranges short texts for labels. These are plain string operations,
 * apart from BrindlexResult and EndsIn, which look up translations.
 */
namespace Brindlex.App;

public static partial class TextFormatter
{
    public static string Parenthesize(string text) => $"({text})";

    public static string TrailingParen(string text) => $"{text})";

    public static string LeadingParen(string text) => $"({text}";

    public static string Dashes(string text) => $"- {text} -";

    public static string LeadingDash(string text) => $"-{text}";

    public static string TrailingMult(string text) => $"{text}x";

    public static string LeadingPlus(string text) => $"+{text}";

    public static string TrailingPlus(string text) => $"{text}+";

    public static string Colour(string text, Color colour) => text.Color(colour.ToHex());

    /// <summary>
    /// The length does not count the dots, so the result can be three characters longer: "Notebook"
    /// cut to 4 is "Note...". Null becomes an empty text.
    /// </summary>
    public static string Truncate(string? text, int length) =>
        text?.Length > length ? text[..length] + "..." : text ?? "";

    /// <summary>Keeps a word that is written from right to left from turning the sentence around it.</summary>
    public static string Isolate(string text) =>
        text.AsSpan().IndexOfAnyInRange('\u0590', '\u08FF') < 0 ? text : $"\u2068{text}\u2069";

    public static string ReplaceIfEmpty(string? text, string replacement) =>
        string.IsNullOrEmpty(text) ? replacement : text;

    /// <summary>
    /// The split is at single spaces, so a text that starts with a space gives an empty word.
    /// </summary>
    public static string FirstWordOnly(string? fullName) => fullName?.Split(' ')[0] ?? "";

    /// <summary>
    /// "Ann" and "Lee" give "Ann L". Without a first name the last name is not shown either.
    /// </summary>
    public static string FirstNameLastInitial(string? first, string? last) =>
        string.IsNullOrEmpty(first) ? ""
        : string.IsNullOrEmpty(last) ? first
        : $"{first} {last[0]}";

    public static string ReverseLines(string text)
    {
        // Both kinds of line end are split, but the result is joined with "\n" alone. Empty lines
        // are kept.
        var lines = text.Split(["\r\n", "\n"], StringSplitOptions.None);
        Array.Reverse(lines);
        return string.Join('\n', lines);
    }

    /// <summary>
    /// The key is built from the enum member's name in lower case, so renaming a member changes the
    /// key that is looked up.
    /// </summary>
    public static string BrindlexResult(Logic.RoundType round) =>
        TranslationStore.GetTranslation($"{round.ToString().ToLowerInvariant()}_result");

    public static string EndsIn(Translateable name) =>
        $"{name.Translate()} {TranslationStore.GetTranslation("ends_in")}";
}
