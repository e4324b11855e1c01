/*
 * Checks an authored record against a .NET type before it is used, and words each difference for
 * the author. Check starts Faults at the root, which descends through lists, dictionaries and, by
 * way of FaultsOfPart, the fields of classes, until Fits judges single values. Each fault carries
 * the node where it was found, from which Check gets the line. Check reports the faults itself, so
 * callers need only drop the records for which it returns false.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Brindlex.RefData;
using Brindlex.Util;

namespace Brindlex.ContentBuild;

/// <summary>Compares what was written with the type that the game reads it as.</summary>
static class Shape
{
    static readonly RecordReader Reader = new();

    public static bool Check(PackingJob job, AuthoredRecord record, Type type)
    {
        // The faults are produced lazily; the list keeps the record from being walked a second
        // time for the count.
        var faults = Faults(type, record.Fields, "It", record.Fields).ToList();
        foreach (var (place, fault) in faults)
            job.Mistake(record.File, record.LineOf(place), fault);
        return faults.Count == 0;
    }

    /// <summary>
    /// A JSON null has no node of its own, so a null is placed at within, the object or list that
    /// holds it.
    /// </summary>
    static IEnumerable<(JsonNode Place, string Fault)> Faults(Type type, JsonNode? node, string name, JsonNode within)
    {
        if (node == null)
            return [(within, $"{name} must not be null. Leave it out.")];
        // The last type argument is what a container holds: string[] for Dictionary<string,
        // string[]>, where the first is only the key.
        var element =
            type.IsArray ? type.GetElementType()
            : type.IsGenericType ? type.GenericTypeArguments[^1]
            : null;
        // The nullable case must come first: int? is generic too, and Fits would refuse it unless
        // unwrapped. List elements keep the name of their field, table entries go by their own
        // key. Whatever matches no case, such as an object where a text belongs, ends in the last
        // one.
        return node switch
        {
            _ when Nullable.GetUnderlyingType(type) is { } inner => Faults(inner, node, name, within),
            JsonArray list when element != null && !IsTable(type) => list.SelectMany(each =>
                Faults(element, each, name, list)
            ),
            JsonObject table when element != null && IsTable(type) => table.SelectMany(each =>
                Faults(element, each.Value, $"\"{each.Key}\"", table)
            ),
            JsonObject part when element == null && type.IsClass && type != typeof(string) => FaultsOfPart(type, part),
            JsonValue value when Fits(type, value) => [],
            _ => [(node, $"{name} must be {Describe(type)}, not {Shorten(node)}.")],
        };
    }

    static IEnumerable<(JsonNode, string)> FaultsOfPart(Type type, JsonObject part)
    {
        var fields = Reader.FieldsOf(type);
        var kind = type.Name.Replace("Authored", "").Underscore().Replace('_', ' ');
        foreach (var (name, value) in part)
        {
            if (!fields.TryGetValue(name, out var field))
                yield return (value ?? part, $"There is no \"{name}\" in this {kind}.{Hint.For(name, fields.Keys)}");
            else
            {
                foreach (var fault in Faults(field.FieldType, value, $"\"{name}\"", part))
                    yield return fault;
            }
        }
        // Only our own formats have constructors; a record of the catalogue may leave out anything but its name.
        var required = type.GetConstructors()
            .SelectMany(constructor => constructor.GetParameters())
            .Where(parameter => !parameter.HasDefaultValue && parameter.ParameterType != type)
            .Select(parameter => parameter.Name!.Underscore().TrimStart('_'));
        if (type.IsAssignableTo(typeof(ReferenceRecord)))
            required = ["reference"];
        // A misspelt field has been told already.
        var unknown = part.Select(field => field.Key).Where(name => !fields.ContainsKey(name)).ToList();
        // With "pictur" written for "picture", only the unknown name is told if Hint.Nearest pairs
        // the two. A required field that is present but null is not missing here, as Faults has
        // already refused the null.
        foreach (var name in required.Where(name => !part.ContainsKey(name) && Hint.Nearest(name, unknown) == null))
            yield return (part, $"\"{name}\" is missing in this {kind}.");
    }

    /// <summary>
    /// Any other generic type is treated as a list.
    /// </summary>
    static bool IsTable(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>);

    static bool Fits(Type type, JsonValue value)
    {
        var kind = value.GetValueKind();
        if (type == typeof(string))
            return kind == JsonValueKind.String;
        if (type == typeof(bool))
            return kind is JsonValueKind.True or JsonValueKind.False;
        if (type == typeof(DateTime))
            return kind == JsonValueKind.String && value.TryGetValue<DateTime>(out _);
        if (type.IsEnum)
            return kind == JsonValueKind.String && Enum.TryParse(type, value.ToString(), ignoreCase: true, out _);
        // The limit applies to the absolute value, so for int -2147483648 is refused while
        // -2147483647 fits.
        var largest = type == typeof(int) ? int.MaxValue : long.MaxValue;
        // Whole numbers are judged by value, not spelling: 5.0 and 1e3 fit an int, 2.5 does not. A
        // float or double must still fit a decimal, so 1e40 is refused.
        return type.IsPrimitive
            && kind == JsonValueKind.Number
            && decimal.TryParse(value.ToJsonString(), NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            && (
                type == typeof(float)
                || type == typeof(double)
                || Math.Abs(number) <= largest && decimal.IsInteger(number)
            );
    }

    static string Describe(Type type) =>
        type == typeof(string) ? "a text in quotes"
        : type == typeof(bool) ? "true or false"
        : type == typeof(float) || type == typeof(double) ? "a number"
        : type == typeof(int) || type == typeof(long) ? "a whole number"
        : type == typeof(DateTime) ? "a time such as \"2027-01-31T20:00:00Z\""
        : type.IsEnum ? "one of " + string.Join(", ", Enum.GetNames(type))
        : type.IsArray || type.IsGenericType && !IsTable(type) ? "a list in square brackets"
        : "an object in braces";

    /// <summary>
    /// Single values are shown as JSON, so the text "5" keeps its quotes and differs visibly from
    /// the number 5.
    /// </summary>
    static string Shorten(JsonNode node) =>
        node is JsonValue ? node.ToJsonString()
        : node is JsonArray ? "a list"
        : "an object";
}
