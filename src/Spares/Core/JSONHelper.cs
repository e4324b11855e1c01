/*
 * Converts between objects and JSON text. Parse chooses by its type argument: a dictionary of
 * objects, or plain object, is built by Plain, which walks the parsed elements recursively, and
 * other types go to Json.Read. ParseLegacy is the plain route for callers that do not know whether
 * the root is an object, an array or a single value.
 */
using System.Text.Json;

namespace Brindlex.Core;

/// <summary>JSON for the older framework: bad text gives null and a warning.</summary>
public static class JSONHelper
{
    public static string ToJson(object? value, bool indented = false) => Json.Write(value, indented);

    /// <summary>Into a dictionary of plain values, nested objects become dictionaries too, and arrays lists.</summary>
    public static T? Parse<T>(string? jsonString)
        where T : class
    {
        // Null and texts under two characters give null without a warning, so a lone digit such as
        // 7 is not read.
        if (jsonString is not { Length: >= 2 })
            return null;
        try
        {
            // Nullable annotations do not exist at run time, so Dictionary<string, object?> takes
            // this branch too. If the root is an array but a dictionary was asked for, the cast
            // gives null without a warning.
            return typeof(T) == typeof(Dictionary<string, object>) || typeof(T) == typeof(object)
                ? Plain(Json.Parse(jsonString)) as T
                : Json.Read<T>(jsonString);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or NotSupportedException)
        {
            VornLogger.LogWarning("Invalid JSON:" + error.Message);
            return null;
        }
    }

    public static object? ParseLegacy(string? jsonString) => Parse<object>(jsonString);

    static object? Plain(JsonElement value)
    {
        switch (value.ValueKind)
        {
            case JsonValueKind.Object:
                var members = new Dictionary<string, object?>();
                // The indexer lets the last of several equal names win, where Add would throw.
                foreach (var member in value.EnumerateObject())
                    members[member.Name] = Plain(member.Value);
                return members;
            case JsonValueKind.Array:
                return value.EnumerateArray().Select(Plain).ToList();
            case JsonValueKind.String:
                return value.GetString();
            case JsonValueKind.Number:
                // 5 becomes a long; 1.5, and whole numbers too large for a long, become a double.
                // The cast to object keeps the long from being widened to double.
                return value.TryGetInt64(out var whole) ? whole : (object)value.GetDouble();
            case JsonValueKind.Null:
                return null;
            default:
                return value.GetBoolean();
        }
    }
}
