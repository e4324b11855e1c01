/*
 * Boxes plain numbers in wrapper messages, as ProtobufOptionReader needs for setting fields.
 */
using Brindlex.Protocol.Common;

namespace Brindlex.Analytics;

static class ProtoWrapper
{
    public static SInt32Value CreateIntWrapper(int value) => new() { Value = value };

    public static SInt64Value CreateLongWrapper(long value) => new() { Value = value };
}
