using System.Diagnostics.CodeAnalysis;

namespace Brindlex.Core;

/// <summary>How a <see cref="ServerRequest"/> ended.</summary>
public class ServerAnswer(ServerOutcome outcome, List<NetworkDataEvent> events)
{
    /// <summary>Events that may ride on any reply, and answer nothing.</summary>
    static readonly HashSet<string> Riders = ["GetCommands", "ForceUpdate", "DeviceMutex"];

    public ServerOutcome Outcome => outcome;
    public virtual bool Replied => outcome == ServerOutcome.Replied;

    /// <summary>The name of the event with which the server refused; null for every other outcome.</summary>
    public string? Refusal => outcome == ServerOutcome.Refused ? RefusalAmong(events) : null;

    /// <summary>An event of this very reply, such as the refusal with its payload.</summary>
    public NetworkDataEvent? Event(string name) => events.Find(data => data.Command == name);

    internal static string? RefusalAmong(List<NetworkDataEvent> events) =>
        events.Find(data => !Riders.Contains(data.Command))?.Command;
}

public sealed class ServerAnswer<T>(ServerOutcome outcome, List<NetworkDataEvent> events, T? reply)
    : ServerAnswer(outcome, events)
    where T : class
{
    /// <summary>The payload of the event that was asked for; null for every other outcome.</summary>
    public T? Reply => reply;

    [MemberNotNullWhen(true, nameof(Reply))]
    public override bool Replied => Reply != null;
}
