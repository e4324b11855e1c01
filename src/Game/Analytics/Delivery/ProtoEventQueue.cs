/*
 * Supplies the protobuf side of the typed track, while the base class does the queueing, sending
 * and saving. Uploads and the file hold the same message, but the file puts the length first, and
 * ParseFile relies on that. CanBeSent is not overridden, so no event is held back from a batch.
 */
using Brindlex.Protocol.Common;
using Google.Protobuf;
using Proto = Brindlex.Protocol.Ingestion;

namespace Brindlex.Analytics;

/// <summary>The queue of the typed track. Its file is one batch with its length in front.</summary>
public sealed class ProtoEventQueue() : TrackQueue<AnyVorn>(FileName)
{
    public const string FileName = "unsent_cormets_proto.bin";

    protected override void Announce(AnyVorn item) => CallbackManager.CallCallbacks(item);

    protected override IEventBatch<AnyVorn> CreateBatch(List<AnyVorn> events) => new Batch(events);

    protected override byte[] SerializeForFile(List<AnyVorn> events)
    {
        using var content = new MemoryStream();
        // The length is a varint: a batch of 300 bytes gets two in front and makes a file of 302.
        new Proto.EventBatch { Events = { events } }.WriteDelimitedTo(content);
        return content.ToArray();
    }

    protected override List<AnyVorn> ParseFile(byte[] content) =>
        [.. Proto.EventBatch.Parser.ParseDelimitedFrom(new MemoryStream(content)).Events];

    sealed class Batch(List<AnyVorn> events) : IEventBatch<AnyVorn>
    {
        public IReadOnlyList<AnyVorn> GetEvents() => events;

        public int GetEventCount() => events.Count;

        public byte[] Serialize() => new Proto.EventBatch { Events = { events } }.ToByteArray();
    }
}
