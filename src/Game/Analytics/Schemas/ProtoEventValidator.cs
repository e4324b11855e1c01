/*
 * Decides whether a protobuf message may be sent as an event. ValidateEvent treats simple events
 * by their own name and type, and checks others by options, package name and a schema id from the
 * registry. Each test goes through Require, which logs the reason, and the first failure ends the
 * chain.
 */
using System.Text.RegularExpressions;
using Brindlex.Protocol.Cormet.Data;
using Google.Protobuf;

namespace Brindlex.Analytics;

/// <summary>Whether the collector could read a message as an event or as a user's context. A refusal says why in the log.</summary>
public sealed partial class ProtoEventValidator
{
    /// <summary>
    /// Starts without any mapping, so events other than SimpleEvent are refused until
    /// UpdateSchemaRegistryManager supplies a registry that knows them.
    /// </summary>
    ISchemaRegistryReader registry = new SchemaRegistryManager();

    public static ProtoEventValidator Instance => Lifetime.Run.Of<ProtoEventValidator>();

    [GeneratedRegex(@"^[a-zA-Z0-9\s_]*$")]
    private static partial Regex AlphaNumeric { get; }

    [GeneratedRegex(@"vorn\.client\.cormet\.games\..+\.context.")]
    private static partial Regex GamesContext { get; }

    /// <summary>
    /// The lookahead refuses packages that begin with "common" after the prefix;
    /// EventPackageNameIsValid lets "common.data" in separately.
    /// </summary>
    [GeneratedRegex(@"vorn\.client\.cormet\.(?!common).")]
    private static partial Regex OwnPackage { get; }

    public static bool ValidEventNameAndType(IMessage message) =>
        Require(ProtobufOptionReader.GetEventType(message) != "", "Event doesn't have an event type")
        && Require(ProtobufOptionReader.GetEventName(message) != "", "Event doesn't have an event name");

    public static bool EventPackageNameIsValid(string fullName) =>
        fullName.Contains("vorn.client.cormet.common.data", StringComparison.Ordinal) || OwnPackage.IsMatch(fullName);

    /// <summary>
    /// The pattern also matches empty text and spaces, hence the whitespace test before it.
    /// </summary>
    public static bool IsNonEmptyAlphaNumeric(string? text) =>
        !string.IsNullOrWhiteSpace(text) && AlphaNumeric.IsMatch(text);

    public void UpdateSchemaRegistryManager(ISchemaRegistryReader replacement) => registry = replacement;

    public bool ValidateEvent(IMessage? message)
    {
        if (message == null)
            return Require(false, "Event is null");
        if (message is SimpleEvent simple)
            return Require(
                IsNonEmptyAlphaNumeric(simple.EventName) && IsNonEmptyAlphaNumeric(simple.EventType),
                "Simple event doesn't have a name or type"
            );
        var fullName = message.Descriptor.FullName;
        // A games context message needs no event type or name, but its package and schema id are
        // still checked.
        return (GamesContext.IsMatch(fullName) || ValidEventNameAndType(message))
            && Require(EventPackageNameIsValid(fullName), "Event package name is invalid")
            && Require(registry.GetSchemaId(fullName) >= 0, "Schema ID not found for the event");
    }

    static bool Require(bool condition, string otherwise)
    {
        if (!condition)
            Logger.Warning("Validation Failed: " + otherwise);
        return condition;
    }
}
