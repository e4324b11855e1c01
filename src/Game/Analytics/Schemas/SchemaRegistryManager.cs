using System.Globalization;
using Brindlex.Protocol.Common;
using Brindlex.Protocol.Cormet.Data;
using Google.Protobuf;

namespace Brindlex.Analytics;

/// <summary>Packs a message with the id of its schema. Of two providers that name one schema, the later wins.</summary>
public sealed class SchemaRegistryManager : ISchemaRegistryReader
{
    const int Unknown = -1;

    readonly Dictionary<string, int> descriptorMapping = [];

    public SchemaRegistryManager(params IEnumerable<IDescriptorMapping> providers)
    {
        foreach (var (name, id) in providers.SelectMany(provider => provider.DescriptorMapping))
            descriptorMapping[name] = id;
    }

    public static T? UnpackAnyVorn<T>(AnyVorn? envelope)
        where T : class, IMessage<T>, new() => GetObjectFromByteArray<T>(envelope?.Value.ToByteArray());

    public static T? GetObjectFromByteArray<T>(byte[]? bytes)
        where T : class, IMessage<T>, new() =>
        bytes == null ? null : new MessageParser<T>(() => new T()).ParseFrom(bytes);

    public int GetSchemaId(string? name) =>
        string.IsNullOrWhiteSpace(name) ? Unknown : descriptorMapping.GetValueOrDefault(name, Unknown);

    public int GetSchemaId(IMessage? message) => GetSchemaId(message?.Descriptor.FullName);

    /// <summary>All that a simple event has to say is in its event's name and type, so it is packed without bytes.</summary>
    public AnyVorn PackAnyVorn(IMessage message) =>
        new()
        {
            SchemaId = GetSchemaId(message).ToString(CultureInfo.InvariantCulture),
            Value = message is SimpleEvent ? ByteString.Empty : message.ToByteString(),
        };
}
