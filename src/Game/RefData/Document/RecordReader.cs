/*
 * Turns JSON into record objects through reflection. ReferenceData.Parse moves a JSON reader to a
 * record and calls Read, which picks a branch by the wanted type and is called again by ReadRecord
 * and ReadList for nested values. Read starts on a value's first token and leaves the reader on
 * its last, and both loops count on that. The field tables and the key buffer belong to the
 * instance, so two threads must not share one.
 */
using System.Reflection;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>
/// Fills records from JSON. The general serializer needs several hundred milliseconds to prepare fifty record types, which
/// every start would pay; this one only looks up their fields.
/// </summary>
public sealed class RecordReader
{
    /// <summary>
    /// Counts UTF-8 bytes, as ValueSpan does. A text never has more UTF-16 characters than UTF-8
    /// bytes, so a key within this limit fits the buffer that CopyString fills.
    /// </summary>
    const int LongestKey = 128;

    readonly Dictionary<Type, Dictionary<string, FieldInfo>> shapes = [];
    readonly char[] key = new char[LongestKey];

    /// <summary>The fields of a record type by their keys in the document.</summary>
    public Dictionary<string, FieldInfo> FieldsOf(Type type)
    {
        if (shapes.TryGetValue(type, out var fields))
            return fields;
        // Starts from a copy of the base type's table, because reflection on a type does not
        // return the private fields of its base. Being a copy, it keeps the derived keys out of
        // the base's cached table.
        fields =
            type.BaseType == typeof(object)
                ? new(StringComparer.Ordinal)
                : new(FieldsOf(type.BaseType!), StringComparer.Ordinal);
        const BindingFlags own = BindingFlags.Instance | BindingFlags.DeclaredOnly;
        foreach (var property in type.GetProperties(own | BindingFlags.Public))
        {
            if (
                !property.CanWrite
                || type.GetField($"<{property.Name}>k__BackingField", own | BindingFlags.NonPublic) is not { } field
            )
                continue;
            // An init accessor makes the backing field read-only, so IsInitOnly tells it from a
            // plain setter, which needs the attribute to be read. Two properties with the same key
            // make Add throw.
            if (property.GetCustomAttribute<JsonPropertyNameAttribute>() is { } named)
                fields.Add(named.Name, field);
            else if (field.IsInitOnly)
                fields.Add(property.Name.Underscore(), field);
        }
        return shapes[type] = fields;
    }

    public object Read(Type type, string json)
    {
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(json));
        reader.Read();
        return Read(type, ref reader);
    }

    /// <summary>Reads the value that the reader stands on. Anything that does not fit the type is a <see cref="JsonException"/>.</summary>
    public object Read(Type type, ref Utf8JsonReader reader)
    {
        var token = reader.TokenType;
        var isNumber = token == JsonTokenType.Number;
        var isText = token == JsonTokenType.String;
        object? value;
        if (type == typeof(string))
            value = isText ? reader.GetString() : null;
        else if (type == typeof(int))
            value = isNumber && reader.TryGetInt32(out var small) ? small : null;
        else if (type == typeof(long))
            value = isNumber && reader.TryGetInt64(out var large) ? large : null;
        else if (type == typeof(float))
            value = isNumber && reader.TryGetSingle(out var fraction) ? fraction : null;
        else if (type == typeof(bool))
            value = token is JsonTokenType.True or JsonTokenType.False ? reader.GetBoolean() : null;
        else if (type == typeof(DateTime))
            value = isText && reader.TryGetDateTime(out var date) ? Universal(date) : null;
        else if (type.IsEnum)
            value = ReadEnum(type, ref reader);
        else if (type.IsArray || type.IsGenericType)
            value = token == JsonTokenType.StartArray ? ReadList(type, ref reader) : null;
        else
            value = token == JsonTokenType.StartObject ? ReadRecord(type, ref reader) : null;
        // Null from any branch means a misfit, so a JSON null inside a list fails here too. For an
        // int, 3.5 gives "'3.5' is not a valid Int32."
        return value
            ?? throw new JsonException($"'{Encoding.UTF8.GetString(reader.ValueSpan)}' is not a valid {type.Name}.");
    }

    object ReadRecord(Type type, ref Utf8JsonReader reader)
    {
        var record = Activator.CreateInstance(type)!;
        var fields = FieldsOf(type).GetAlternateLookup<ReadOnlySpan<char>>();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            if (
                reader.ValueSpan.Length > LongestKey
                || !fields.TryGetValue(key.AsSpan(0, reader.CopyString(key)), out var field)
            )
            {
                // Called on a key, Skip passes over its whole value, nested ones included, so the
                // loop goes on at the next key.
                reader.Skip();
                continue;
            }
            reader.Read();
            // A null or absent key leaves what the constructor set, such as the empty text of
            // Reference.
            if (reader.TokenType != JsonTokenType.Null)
                field.SetValue(record, Read(field.FieldType, ref reader));
        }
        return record;
    }

    object ReadList(Type type, ref Utf8JsonReader reader)
    {
        var elementType = type.IsArray ? type.GetElementType()! : type.GenericTypeArguments[0];
        // An array's length is unknown until its end, so its elements are gathered in a list and
        // copied over afterwards.
        var list = type.IsArray ? new List<object>() : (System.Collections.IList)Activator.CreateInstance(type)!;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            list.Add(Read(elementType, ref reader));
        if (!type.IsArray)
            return list;
        var array = Array.CreateInstanceFromArrayType(type, list.Count);
        list.CopyTo(array, 0);
        return array;
    }

    /// <summary>
    /// A number is taken even when the enum has no member for it; a name must match one, whatever
    /// its case.
    /// </summary>
    static object? ReadEnum(Type type, ref Utf8JsonReader reader) =>
        reader.TokenType switch
        {
            JsonTokenType.Number when reader.TryGetInt32(out var number) => Enum.ToObject(type, number),
            JsonTokenType.String when Enum.TryParse(type, reader.GetString(), ignoreCase: true, out var named) => named,
            _ => null,
        };

    /// <summary>
    /// 12:00 with the offset +02:00 arrives as local time and becomes 10:00 UTC; 12:00 without an
    /// offset stays 12:00 and is taken as UTC.
    /// </summary>
    static DateTime Universal(DateTime date) =>
        date.Kind == DateTimeKind.Local ? date.ToUniversalTime() : date.SetKind(DateTimeKind.Utc);
}
