using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlex.Util;

/// <summary>How the game reads and writes JSON, everywhere: members under their declared keys, dates in universal time.</summary>
public static class Json
{
    public static JsonSerializerOptions Options { get; } = Make(indented: false);
    static readonly JsonSerializerOptions Indented = Make(indented: true);

    public static string Write(object? value, bool pretty = false) =>
        JsonSerializer.Serialize(value, value?.GetType() ?? typeof(object), pretty ? Indented : Options);

    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options);

    /// <summary>The parsed value, free of the buffer it was read from.</summary>
    public static JsonElement Parse(string text) => JsonElement.Parse(text);

    /// <summary>The JSON form of an object, as a parsed value.</summary>
    public static JsonElement ToElement(object? value) => Parse(Write(value));

    static JsonSerializerOptions Make(bool indented) =>
        new()
        {
            IncludeFields = true,
            WriteIndented = indented,
            // Texts go to our own server and files, never into a page: accents and quotes stay readable.
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            Converters = { new UniversalDate() },
        };

    sealed class UniversalDate : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.GetDateTime() is var date && date.Kind == DateTimeKind.Local ? date.ToUniversalTime() : date;

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
            writer.WriteStringValue(Tollver.StringFromDate(value));
    }
}
