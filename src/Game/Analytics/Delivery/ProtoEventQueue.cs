using Brindlex.Protocol.Common;
using Brindlex.Protocol.Ingestion;
using Google.Protobuf;

namespace Brindlex.Analytics;

/// <summary>The queue of the typed track. Its file is one batch with its length in front.</summary>
public sealed class ProtoEventQueue() : TrackQueue<AnyVorn>(FileName)
{
    public const string FileName = "unsent_cormets_proto.bin";

    protected override void Announce(AnyVorn item) => CallbackManager.CallCallbacks(item);

    protected override byte[] Serialize(List<AnyVorn> events) => new EventBatch { Events = { events } }.ToByteArray();

    protected override byte[] SerializeForFile(List<AnyVorn> events)
    {
        using var content = new MemoryStream();
        new EventBatch { Events = { events } }.WriteDelimitedTo(content);
        return content.ToArray();
    }

    protected override List<AnyVorn> ParseFile(byte[] content) =>
        [.. EventBatch.Parser.ParseDelimitedFrom(new MemoryStream(content)).Events];
}
