using System.Globalization;
using System.Text.RegularExpressions;

namespace Brindlex.Server;

/// <summary>What people may write where others read it.</summary>
static partial class ClubWords
{
    /// <summary>A name or description, trimmed.</summary>
    /// <exception cref="Refusal">It is empty, too long, more than plain text, or holds a barred word.</exception>
    public static string Accept(Db db, string text, string lengthSetting, string refusal)
    {
        text = text.Trim();
        if (
            text.Length == 0
            || text.Length > db.Content.Number(lengthSetting)
            || text.Any(sign => IsUnseen(sign) || sign is '<' or '>')
        )
            throw new Refusal(refusal);
        var barred = ClubContent.Of(db).Authored.BarredWords;
        var found = Word()
            .Matches(text.ToLowerInvariant())
            .Select(word => word.Value)
            .Where(barred.Contains)
            .Distinct()
            .ToList();
        return found.Count == 0 ? text : throw new Refusal(refusal, new { profanity = string.Join(", ", found) });
    }

    /// <summary>The text on one line, without the signs that steer how it is drawn.</summary>
    public static string Plain(string text) =>
        string.Concat(text.Select(sign => char.IsWhiteSpace(sign) ? ' ' : sign).Where(sign => !IsUnseen(sign))).Trim();

    static bool IsUnseen(char sign) =>
        char.GetUnicodeCategory(sign)
            is UnicodeCategory.Control
                or UnicodeCategory.Format
                or UnicodeCategory.LineSeparator
                or UnicodeCategory.ParagraphSeparator;

    [GeneratedRegex(@"\p{L}+")]
    private static partial Regex Word();
}
