/*
 * Wraps the protocol's MessageRequest: the setters write through to it, and ToByteArray serializes
 * what has been set by then.
 */
using Brindlex.Protocol.Inbox;
using Google.Protobuf;
using Google.Protobuf.WellKnownTypes;

namespace Brindlex.Inbox;

/// <summary>A message to other players.</summary>
public sealed class SendMessageRequest
{
    /// <summary>
    /// 7 * 24 * 3600 seconds, used unless Ttl is set.
    /// </summary>
    const int SevenDays = 604800;

    readonly MessageRequest messageRequest = new() { Ttl = SevenDays };

    /// <summary>Each setting adds recipients; reading gives only the last.</summary>
    public List<string> UserIdsTo
    {
        get;
        set
        {
            field = value;
            // The ids are copied now, so one added to the list afterwards is not sent.
            messageRequest.UserIdsTo.AddRange(value);
        }
    } = [];

    public string Subject
    {
        get => messageRequest.Subject;
        set => messageRequest.Subject = value;
    }

    public IMessage? Body
    {
        get;
        set
        {
            field = value;
            // Packing takes a snapshot together with the type's name; later changes to the body do
            // not reach the message.
            messageRequest.Body = value == null ? null : Any.Pack(value);
        }
    }

    /// <summary>In seconds.</summary>
    public int Ttl
    {
        get => messageRequest.Ttl;
        set => messageRequest.Ttl = value;
    }

    public byte[] ToByteArray() => messageRequest.ToByteArray();
}
