/*
 * Cuts a tagged text into pieces, each with the colour, size and boldness that hold for it. Parse
 * goes from one "<" to the next, and its local functions share its state: ApplyTag changes the
 * stacks and the bold count, and Current reads them. So "a<b>c</b>" gives "a" plain, then "c"
 * bold.
 */
using System.Globalization;

namespace Brindlex.Engine;

/// <summary>Reads the tags color=, size= and b. A "&lt;" that opens none of them is just text.</summary>
public static class TextMarkup
{
    public readonly record struct Piece(string Text, Color? Color = null, float? Size = null, bool Bold = false);

    /// <summary>The text as it is read on the screen.</summary>
    public static string Plain(string text) =>
        text.Contains('<') ? string.Concat(Parse(text).Select(piece => piece.Text)) : text;

    public static List<Piece> Parse(string text)
    {
        List<Piece> pieces = [];
        Stack<Color?> colors = [];
        Stack<float?> sizes = [];
        var bold = 0;
        var start = 0;
        for (var open = text.IndexOf('<'); open >= 0; open = text.IndexOf('<', open + 1))
        {
            var close = text.IndexOf('>', open);
            if (close < 0)
                break;
            // Taken before the tag is applied, since the text up to here still has the old style.
            var before = Current(open);
            // A refused tag leaves start where it is, so its characters stay in the running piece;
            // the search resumes just after its "<".
            if (!ApplyTag(text[(open + 1)..close]))
                continue;
            if (before.Text != "")
                pieces.Add(before);
            start = close + 1;
        }
        if (start < text.Length)
            pieces.Add(Current(text.Length));
        return pieces;

        // A stack lists its newest entry first, so the innermost tag wins and an empty stack gives
        // null.
        Piece Current(int end) => new(text[start..end], colors.FirstOrDefault(), sizes.FirstOrDefault(), bold > 0);

        bool ApplyTag(string tag)
        {
            switch (tag.Split('='))
            {
                case ["b"]:
                    bold++;
                    return true;
                case ["/b"] when bold > 0:
                    bold--;
                    return true;
                case ["color", var value] when Color.TryParse(value.Trim('"'), out var color):
                    colors.Push(color);
                    return true;
                case ["size", var value]
                    when float.TryParse(value, CultureInfo.InvariantCulture, out var size) && size is > 0 and < 1000:
                    sizes.Push(size);
                    return true;
                // With nothing open to close, TryPop fails and the tag stays as text.
                case ["/color"]:
                    return colors.TryPop(out _);
                case ["/size"]:
                    return sizes.TryPop(out _);
                default:
                    return false;
            }
        }
    }
}
