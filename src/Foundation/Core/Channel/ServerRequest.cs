using System.Text.Json;

namespace Brindlex.Core;

/// <summary>
/// One question to the game server, which ends in exactly one <see cref="ServerAnswer"/>: in a later frame, after the
/// listeners have had the reply's events, and also when nobody is signed in. The answer is dropped when the request is
/// cancelled, when its owner is gone, or when another player has signed in meanwhile.
/// </summary>
/// <example><code>
/// new ServerRequest("PlayerProfile", new { user_id = 7 }) { Owner = this }
///     .Ask&lt;PlayerProfilePayload&gt;("PlayerProfileLoadSuccess", answer => Show(answer.Reply));
/// </code></example>
public sealed class ServerRequest(string name, object? payload = null)
{
    /// <summary>Time for three tries and the pauses between them.</summary>
    const float SecondsForAllTries = 30;

    bool ended;

    public Behaviour? Owner { get; init; }

    /// <summary>Failures that may pass are tried again, under the same request id.</summary>
    public bool Retried { get; init; }

    /// <summary>Seconds of game time for a request that is not <see cref="Retried"/>.</summary>
    public float Timeout { get; init; } = 10;

    /// <summary>For a reply whose payload is of no interest.</summary>
    public ServerRequest Ask(string replyEvent, Action<ServerAnswer> answered) =>
        Send((outcome, events) => answered(new ServerAnswer(Judge(outcome, events, replyEvent), events)));

    public ServerRequest Ask<T>(string replyEvent, Action<ServerAnswer<T>> answered)
        where T : class =>
        Send(
            (outcome, events) =>
            {
                outcome = Judge(outcome, events, replyEvent);
                var reply = outcome == ServerOutcome.Replied ? Read<T>(events, replyEvent) : null;
                if (outcome == ServerOutcome.Replied && reply == null)
                    outcome = ServerOutcome.Offline;
                answered(new ServerAnswer<T>(outcome, events, reply));
            }
        );

    /// <summary>The server may still carry the request out, and its events still reach their listeners.</summary>
    public void Cancel() => ended = true;

    ServerRequest Send(Action<ServerOutcome, List<NetworkDataEvent>> answered)
    {
        if (!Settings.HasToken)
        {
            World.Post(() => End(ServerOutcome.Offline, []));
            return this;
        }

        var token = Settings.AuthToken;
        NetworkManager.SendObject(name, payload, Heard, Heard, Retried ? null : TimedOut, Timeout);
        if (Retried)
            World.Schedule(SecondsForAllTries, TimedOut);
        return this;

        void Heard(HTTPResponse response)
        {
            if (Settings.AuthToken != token)
                Cancel();
            End(ServerOutcome.Replied, EventsOf(response));
        }

        void TimedOut()
        {
            if (Settings.AuthToken != token)
                Cancel();
            End(ServerOutcome.TimedOut, []);
        }

        void End(ServerOutcome outcome, List<NetworkDataEvent> events)
        {
            if (ended)
                return;
            ended = true;
            if (Owner == null || Owner.Exists())
                answered(outcome, events);
        }
    }

    static ServerOutcome Judge(ServerOutcome outcome, List<NetworkDataEvent> events, string replyEvent)
    {
        if (outcome != ServerOutcome.Replied || events.Exists(data => data.Command == replyEvent))
            return outcome;
        return ServerAnswer.RefusalAmong(events) == null ? ServerOutcome.Offline : ServerOutcome.Refused;
    }

    static List<NetworkDataEvent> EventsOf(HTTPResponse response)
    {
        try
        {
            return response.Body.Length == 0 ? [] : NetworkEventManager.ReadEvents(response.Body);
        }
        catch (JsonException)
        {
            // The channel has reported it already, when it tried to dispatch the same body.
            return [];
        }
    }

    static T? Read<T>(List<NetworkDataEvent> events, string replyEvent)
        where T : class
    {
        try
        {
            return events.Find(data => data.Command == replyEvent)!.ToObject<T>();
        }
        catch (JsonException error)
        {
            Log.Exception("NetworkCallback", $"{replyEvent}: {error.Message}");
            return null;
        }
    }
}
