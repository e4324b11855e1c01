/*
 * Turns records into JSON by wrapping a Utf8JsonWriter. Write creates the buffer and the outer
 * object, then hands this writer to a callback that adds keys through chained calls. Nested
 * objects, arrays and trees go through the same underlying writer, so the order of calls is the
 * order of the output, and each callback must finish its own keys before it returns.
 */
using System.Buffers;
using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Brindlex.Analytics;

/// <summary>Writes the keys of one JSON object in the forms that the collector reads. All beyond ASCII is escaped.</summary>
sealed class RecordWriter(Utf8JsonWriter json)
{
    /// <summary>
    /// Only the starting capacity in bytes; the buffer grows when a record is longer.
    /// </summary>
    const int UsualLength = 2048;

    public static byte[] Write(Action<RecordWriter> keys)
    {
        var buffer = new ArrayBufferWriter<byte>(UsualLength);
        // Disposing the JSON writer flushes it into the buffer, so the block must end before the
        // bytes are copied out.
        using (var json = new Utf8JsonWriter(buffer))
            new RecordWriter(json).WriteObject(keys);
        return buffer.WrittenSpan.ToArray();
    }

    public static string Text(IRecordPart part) => Encoding.ASCII.GetString(Write(part.Write));

    public RecordWriter Always(string key, object? scalar)
    {
        json.WritePropertyName(key);
        WriteScalar(scalar);
        return this;
    }

    public RecordWriter WhenSet(string key, object? scalar) => scalar == null ? this : Always(key, scalar);

    /// <summary>
    /// The text must be one complete JSON value, such as "\"blue\"" with its quotes; WriteRawValue
    /// throws on anything malformed.
    /// </summary>
    public RecordWriter Raw(string key, string text)
    {
        json.WritePropertyName(key);
        json.WriteRawValue(text);
        return this;
    }

    public RecordWriter Object(string key, IRecordPart? part) =>
        part == null ? Always(key, null) : Object(key, part.Write);

    public RecordWriter Object(string key, Action<RecordWriter> keys)
    {
        json.WritePropertyName(key);
        WriteObject(keys);
        return this;
    }

    public RecordWriter Objects<T>(string key, IEnumerable<T> items, Action<T> keys)
    {
        json.WriteStartArray(key);
        // The callback gets the item rather than a writer, so it has to write through the
        // RecordWriter it was made with.
        foreach (var item in items)
            WriteObject(_ => keys(item));
        json.WriteEndArray();
        return this;
    }

    /// <summary>A scalar, or lists and maps of them.</summary>
    public RecordWriter Tree(string key, object? value)
    {
        json.WritePropertyName(key);
        WriteTree(value);
        return this;
    }

    public void WriteObject(Action<RecordWriter> keys)
    {
        json.WriteStartObject();
        keys(this);
        json.WriteEndObject();
    }

    void WriteTree(object? value)
    {
        // The order of cases matters: dictionaries are also enumerable, so both map cases must
        // come before the list case, which in turn excludes strings because they would be split
        // into characters.
        switch (value)
        {
            case IEnumerable<KeyValuePair<string, object?>> entries:
                json.WriteStartObject();
                foreach (var (key, entry) in entries)
                    Tree(key, entry);
                json.WriteEndObject();
                break;
            case IDictionary map:
                // Keys become text and the pairs go back through the first case, so a map of 1 to
                // true is written as {"1":true}.
                WriteTree(map.Keys.Cast<object>().Select(key => KeyValuePair.Create($"{key}", map[key])));
                break;
            case IEnumerable list and not string:
                json.WriteStartArray();
                foreach (var item in list)
                    WriteTree(item);
                json.WriteEndArray();
                break;
            default:
                WriteScalar(value);
                break;
        }
    }

    void WriteScalar(object? value)
    {
        switch (value)
        {
            case null:
                json.WriteNullValue();
                break;
            case string text:
                json.WriteStringValue(text);
                break;
            case bool flag:
                json.WriteBooleanValue(flag);
                break;
            // An enum given directly is written as its number; records that want its name pass it
            // through Snake first.
            case int or long or short or byte or uint or Enum:
                json.WriteNumberValue(Convert.ToInt64(value, CultureInfo.InvariantCulture));
                break;
            case float or double or decimal:
                WriteFraction(Convert.ToString(value, CultureInfo.InvariantCulture)!);
                break;
            case DateTime time:
                json.WriteStringValue(time);
                break;
            case Guid id:
                json.WriteStringValue(id);
                break;
            default:
                throw new NotSupportedException($"A {value.GetType().Name} is not a scalar.");
        }
    }

    // The collector tells a fraction from a whole number by its point.
    void WriteFraction(string number)
    {
        // NaN and the infinities end in a letter and have no JSON number form, so they are written
        // as strings. Otherwise 5 becomes 5.0, while 1.5 and 1E+20 stay as they are.
        if (!char.IsAsciiDigit(number[^1]))
            json.WriteStringValue(number);
        else
            json.WriteRawValue(number.AsSpan().ContainsAny('.', 'E') ? number : number + ".0");
    }
}
