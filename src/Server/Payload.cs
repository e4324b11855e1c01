using System.Text.Json;

namespace Brindlex.Server;

/// <summary>
/// JSON as the game sent it. Keys are read without regard to case and underscores; what is absent reads as empty,
/// and what is of the wrong kind refuses the request.
/// </summary>
readonly struct Payload(JsonElement json)
{
    public bool IsAbsent => json.ValueKind is JsonValueKind.Undefined or JsonValueKind.Null;

    public Payload this[string key]
    {
        get
        {
            if (IsAbsent)
                return default;
            if (Expect(JsonValueKind.Object).TryGetProperty(key, out var exact))
                return new(exact);
            foreach (var member in json.EnumerateObject())
                if (Plain(member.Name) == Plain(key))
                    return new(member.Value);
            return default;
        }
    }

    public string Raw => IsAbsent ? "null" : json.GetRawText();
    public bool IsTrue => json.ValueKind == JsonValueKind.True;
    public IEnumerable<Payload> Items =>
        IsAbsent ? [] : Expect(JsonValueKind.Array).EnumerateArray().Select(item => new Payload(item));

    public string? Text =>
        IsAbsent ? null
        : json.ValueKind == JsonValueKind.Number ? json.GetRawText()
        : Expect(JsonValueKind.String).GetString();
    public long Number =>
        IsAbsent ? 0
        : long.TryParse(Text, out var number) ? number
        : throw Http.Bad("A whole number was expected.");

    JsonElement Expect(JsonValueKind kind) => json.ValueKind == kind ? json : throw Http.Bad($"{kind} was expected.");

    static string Plain(string key) => key.Replace("_", "").ToLowerInvariant();
}
