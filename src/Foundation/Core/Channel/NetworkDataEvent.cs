using System.Text.Json;

namespace Brindlex.Core;

/// <summary>One event of a reply, as its listeners get it.</summary>
/// <param name="Command">The event's name.</param>
/// <param name="Payload">The payload as JSON text; null when there is none.</param>
/// <param name="JsonPayload">The payload parsed; null when there is none.</param>
public sealed record NetworkDataEvent(string Command, string? Payload, JsonElement? JsonPayload)
{
    public static NetworkDataEvent FromJsonData(string command, JsonElement payload) =>
        payload.ValueKind is JsonValueKind.Null or JsonValueKind.Undefined
            ? new(command, null, null)
            : new(command, Json.Write(payload), payload);

    /// <summary>An event made on the device.</summary>
    public static NetworkDataEvent FromObject(string command, object obj)
    {
        var text = Json.Write(obj);
        return new(command, text, Json.Parse(text));
    }

    public T? ToObject<T>() => Payload == null ? default : Json.Read<T>(Payload);
}
