/*
 * Logs that a push message brought the game to the front: Init has Watch run the check at once and
 * at later returns, and IsNewlyOpened drops a repeat of the last id.
 */
using Brindlex.Protocol.Cormet.Data;

namespace Brindlex.Services;

public sealed class PushEventLogger : NotificationLogger
{
    const string PUSH_ORIGIN = "vorn";

    public static PushEventLogger Instance => Lifetime.Run.Of<PushEventLogger>();

    public void Init() => Watch(CheckOpenedThroughPush);

    void CheckOpenedThroughPush()
    {
        var id = LaunchIntent.Extras.GetValueOrDefault("uid");
        if (!IsNewlyOpened("origin", PUSH_ORIGIN, id))
            return;
        // One timestamp serves both the message and the record, so the two agree.
        var data = new NotificationInteractedData { MessageId = id, InteractedAt = Now() };
        Send(data, id, ("interacted_at", data.InteractedAt));
    }
}
