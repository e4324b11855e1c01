using System.Buffers;
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Brindlex.Server;

/// <summary>
/// Records to and from JSON. Read: a member without a default must be there and of the right kind, and keys match
/// without regard to case and underscores. Written: a record's members in snake case, an anonymous object's as they stand.
/// </summary>
static class Wire
{
    static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        Converters = { new TimeConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepAnonymousNames } },
    };

    public static string Write(object? value) => JsonSerializer.Serialize(value, Options);

    public static T Read<T>(string json) => Read<T>(JsonElement.Parse(json));

    /// <exception cref="JsonException">It is not a <typeparamref name="T"/>.</exception>
    public static T Read<T>(JsonElement json)
    {
        var buffer = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(buffer))
            Respell(json, typeof(T), writer);
        return JsonSerializer.Deserialize<T>(buffer.WrittenSpan, Options)
            ?? throw new JsonException("Null is not allowed.");
    }

    public static bool SameKey(string one, string other) =>
        one.Replace("_", "").Equals(other.Replace("_", ""), StringComparison.OrdinalIgnoreCase);

    // The game spells keys in three ways, and sends ids now as numbers and now as texts.
    static void Respell(JsonElement json, Type type, Utf8JsonWriter writer)
    {
        var shape = Options.GetTypeInfo(type);
        if (
            json.ValueKind == JsonValueKind.Object
            && (shape.Kind is JsonTypeInfoKind.Object or JsonTypeInfoKind.Dictionary)
        )
        {
            writer.WriteStartObject();
            foreach (var member in json.EnumerateObject())
            {
                var property = shape.Properties.FirstOrDefault(property => SameKey(property.Name, member.Name));
                // An upload is read as a record of its few settings, and its many rows one by one.
                if (property == null && shape.Kind == JsonTypeInfoKind.Object)
                    continue;
                writer.WritePropertyName(property?.Name ?? member.Name);
                Respell(member.Value, property?.PropertyType ?? shape.ElementType ?? typeof(JsonElement), writer);
            }
            writer.WriteEndObject();
        }
        else if (json.ValueKind == JsonValueKind.Array && shape.Kind == JsonTypeInfoKind.Enumerable)
        {
            writer.WriteStartArray();
            foreach (var item in json.EnumerateArray())
            {
                if (item.ValueKind == JsonValueKind.Null)
                    throw new JsonException("A list holds null.");
                Respell(item, shape.ElementType!, writer);
            }
            writer.WriteEndArray();
        }
        else if (json.ValueKind == JsonValueKind.Number && type == typeof(string))
            writer.WriteStringValue(json.GetRawText());
        else
            json.WriteTo(writer);
    }

    static void KeepAnonymousNames(JsonTypeInfo shape)
    {
        if (!shape.Type.Name.Contains("AnonymousType"))
            return;
        foreach (var property in shape.Properties)
            property.Name = ((MemberInfo)property.AttributeProvider!).Name;
    }

    sealed class TimeConverter : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            DateTimeOffset.TryParse(
                reader.GetString(),
                CultureInfo.InvariantCulture,
                DateTimeStyles.AssumeUniversal,
                out var time
            )
                ? time.UtcDateTime
                : throw new JsonException("A time was expected.");

        public override void Write(Utf8JsonWriter writer, DateTime time, JsonSerializerOptions options) =>
            writer.WriteStringValue(Http.Time(time));
    }
}
