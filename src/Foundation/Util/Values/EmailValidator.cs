/*
 * Checks the form of an e-mail address against one pattern; null and empty text fail before it.
 */
using System.Text.RegularExpressions;

namespace Brindlex.Util;

public static partial class EmailValidator
{
    public static bool IsValidEmail(string? email) =>
        !string.IsNullOrEmpty(email) && CreateValidEmailRegex().IsMatch(email);

    [GeneratedRegex(
        """
            ^(?!\.) ( "([^"\r\\]|\\["\r\\])*" | ([-a-z0-9!\#$%&'*+/=?^_`{|}~]|(?<!\.)\.)* ) (?<!\.)
            @ [a-z0-9][\w.-]*[a-z0-9] \. [a-z][a-z.]*[a-z] \z
            """,
        RegexOptions.IgnoreCase | RegexOptions.IgnorePatternWhitespace | RegexOptions.ExplicitCapture
    )]
    private static partial Regex CreateValidEmailRegex();
}
