using Brindlex.Protocol.Common;
using Google.Protobuf;

namespace Brindlex.Analytics;

public interface ISchemaRegistryReader
{
    AnyVorn PackAnyVorn(IMessage message);

    /// <returns>-1 for a schema that is not known.</returns>
    int GetSchemaId(string? name);
}
