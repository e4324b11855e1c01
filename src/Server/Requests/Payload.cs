using System.Text.Json;

namespace Brindlex.Server;

/// <summary>JSON as the game sent it. It is read as a record, but for rows that the server keeps without knowing their shape.</summary>
readonly struct Payload(JsonElement json)
{
    static readonly JsonElement Empty = JsonElement.Parse("{}");

    public bool IsAbsent => json.ValueKind is JsonValueKind.Undefined or JsonValueKind.Null;

    public Payload this[string key]
    {
        get
        {
            if (IsAbsent)
                return default;
            if (Expect(JsonValueKind.Object).TryGetProperty(key, out var exact))
                return new(exact);
            return new(json.EnumerateObject().FirstOrDefault(member => Wire.SameKey(member.Name, key)).Value);
        }
    }

    public string Raw => IsAbsent ? "null" : json.GetRawText();

    public IEnumerable<Payload> Items =>
        IsAbsent ? [] : Expect(JsonValueKind.Array).EnumerateArray().Select(item => new Payload(item));

    public string? Text =>
        IsAbsent ? null
        : json.ValueKind == JsonValueKind.Number ? json.GetRawText()
        : Expect(JsonValueKind.String).GetString();

    /// <summary>Refuses the request when a member is missing or of the wrong kind.</summary>
    public T As<T>()
    {
        try
        {
            return Wire.Read<T>(IsAbsent ? Empty : json);
        }
        catch (JsonException error)
        {
            throw Http.Bad(error.Message);
        }
    }

    JsonElement Expect(JsonValueKind kind) => json.ValueKind == kind ? json : throw Http.Bad($"{kind} was expected.");
}
