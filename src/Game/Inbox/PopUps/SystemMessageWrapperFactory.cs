/*
 * Turns a record into the wrapper that the queue sorts and files, reading triggers, waits and
 * priority from the body if it is a PopupMessage.
 */
using Brindlex.Protocol.Inbox;
using Google.Protobuf;

namespace Brindlex.Inbox;

public static class SystemMessageWrapperFactory
{
    /// <returns>None for a pop-up that cannot be unpacked, which is reported.</returns>
    public static SystemMessageWrapper? Create(UserSystemMessageResponse record)
    {
        // Other types get no waits and the largest number, which sorts them last.
        var plain = new SystemMessageWrapper(record, [], 0, 0, int.MaxValue);
        if (!plain.Carries(PopupMessage.Descriptor.FullName))
            return plain;
        // Catching here loses one record, not the whole fetch.
        try
        {
            var popup = record.Body.Unpack<PopupMessage>();
            return new(
                record,
                [.. popup.Triggers],
                popup.CooldownPeriodSeconds,
                popup.DisplayDelaySeconds,
                popup.Priority
            );
        }
        catch (InvalidProtocolBufferException error)
        {
            Log.Exception("UnreadablePopupMessage", $"Pop-up {record.Id} was left out: {error.Message}");
            return null;
        }
    }
}
