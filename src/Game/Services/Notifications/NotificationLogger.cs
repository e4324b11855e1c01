using Brindlex.Analytics;
using Google.Protobuf;
using Google.Protobuf.WellKnownTypes;

namespace Brindlex.Services;

/// <summary>Tells both tracks of the analytics what became of notifications. Its times are the device's, uncorrected.</summary>
public abstract class NotificationLogger
{
    string? lastMessageId;
    bool watching;

    /// <summary>Runs the check now and whenever the game comes back to the front.</summary>
    protected void Watch(Action check)
    {
        if (!watching)
            World.PauseChanged += paused =>
            {
                if (!paused)
                    check();
            };
        watching = true;
        check();
    }

    /// <summary>Whether the game was brought to the front by a notification of this kind that has not been logged yet.</summary>
    protected bool IsNewlyOpened(string kindExtra, string kind, string? id)
    {
        if (LaunchIntent.Extras.GetValueOrDefault(kindExtra) != kind || id == lastMessageId)
            return false;
        lastMessageId = id;
        return true;
    }

    /// <summary>The record takes its type and name from the message's schema.</summary>
    protected static void Send(IMessage message, object? id, params (string Key, Timestamp Time)[] times)
    {
        var record = new GenericEvent(
            ProtobufOptionReader.GetEventType(message),
            ProtobufOptionReader.GetEventName(message)
        );
        record.AddEventData("message_id", id);
        foreach (var (key, time) in times)
            record.AddEventData(key, time.ToDateTime().ToString("o"));
        CormetAnalytics.Instance.Send(message, record);
    }

    protected static Timestamp Now() => DateTime.UtcNow.ToTimestamp();
}
