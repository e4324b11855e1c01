/*
 * Holds the images and text replacements that changeables draw on when they create their
 * assignments.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed class TemplateResourceData
{
    public List<ImageResource> Images { get; } = [];
    public Dictionary<string, string> StringReplacements { get; } = [];

    public string FormatString(string initialValue, IEnumerable<string> parameterKeys)
    {
        List<object> values = [];
        foreach (var key in parameterKeys)
        {
            // Values keep the order of the keys, so the first one found fills {0} and the second
            // {1}; a key without a replacement is logged and adds no value.
            if (StringReplacements.TryGetValue(key, out var value))
                values.Add(value);
            else
                Log.Warning($"For string {initialValue}, could not find parameter with key: {key}");
        }
        // The string is read as a format even when there are no keys, so a literal brace in it has
        // to be doubled.
        return string.Format(System.Globalization.CultureInfo.InvariantCulture, initialValue, [.. values]);
    }
}
