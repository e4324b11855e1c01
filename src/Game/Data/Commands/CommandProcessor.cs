using System.Text.Json;

namespace Brindlex.Data;

/// <summary>What the processors share: how they reject a payload and how they post to the mailbox.</summary>
public abstract class CommandProcessor : ICommandProcessor
{
    protected virtual string ReportName => GetType().Name + "Exception";

    public abstract void Process(Command command);

    protected void Report(string message) => Log.Exception(ReportName, message);

    protected void Reject(Command command, string reason) => Report($"{reason} for command with id: {command.Id}");

    protected static MailboxMessage Mail(Command command, MailboxMessage.MessageTypes type, object data) =>
        MailboxMessageStore.Create(type, data, command.UpdatedAt);

    /// <summary>Null for a value of another kind. A missing key is an error.</summary>
    protected static string? Text(JsonElement data, string key) =>
        data.GetProperty(key) is { ValueKind: JsonValueKind.String } value ? value.GetString() : null;

    /// <summary>Null for a value of another kind, such as 5.0. A missing key is an error.</summary>
    protected static int? Whole(JsonElement data, string key) =>
        data.GetProperty(key) is { ValueKind: JsonValueKind.Number } value && value.TryGetInt64(out var number)
            ? unchecked((int)number)
            : null;
}
