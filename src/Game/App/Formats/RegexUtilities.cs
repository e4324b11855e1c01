/*
 * Checks the form of an email address in two steps: the domain is put into ASCII, then the whole
 * text is matched against the address pattern.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Brindlex.App;

public static partial class RegexUtilities
{
    public static bool IsValidEmail(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return false;
        try
        {
            return Address()
                .IsMatch(Domain().Replace(text, match => "@" + new IdnMapping().GetAscii(match.Groups[2].Value)));
        }
        catch (Exception error) when (error is ArgumentException or RegexMatchTimeoutException)
        {
            // GetAscii throws for a domain it cannot convert, such as one with an empty label;
            // that and a timeout count as invalid.
            return false;
        }
    }

    [GeneratedRegex("(@)(.+)$")]
    private static partial Regex Domain();

    // The domain's labels can be matched in very many ways: without a limit a long one would freeze the form.
    [GeneratedRegex(
        """^(?(")("[^"]+?"@)|(([0-9a-z]((\.(?!\.))|[-!#\$%&'\*\+/=\?\^`\{\}\|~\w])*)(?<=[0-9a-z])@))"""
            + """(?(\[)(\[(\d{1,3}\.){3}\d{1,3}\])|(([0-9a-z][-\w]*[0-9a-z]*\.)+[a-z0-9]{2,17}))$""",
        RegexOptions.IgnoreCase,
        matchTimeoutMilliseconds: 250
    )]
    private static partial Regex Address();
}
