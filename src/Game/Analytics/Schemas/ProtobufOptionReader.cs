/*
 * Finds the event name and type of a message, and sets fields by name. SimpleEvent carries both
 * itself; for others the name comes from a field when filled, else from the options of the schema
 * file, as the type does.
 */
using Brindlex.Protocol.Cormet.Data;
using Brindlex.Protocol.Cormet.Metadata;
using Google.Protobuf;

namespace Brindlex.Analytics;

/// <summary>Which event a message reports: its schema's file says, unless the message has a field for its name.</summary>
public static class ProtobufOptionReader
{
    const string CORMET_EVENT_NAME = "cormet_event_name";

    public static string GetEventName(IMessage message)
    {
        if (message is SimpleEvent simple)
            return simple.EventName;
        var dynamicName = GetDynamicCormetEventName(message);
        return string.IsNullOrEmpty(dynamicName)
            ? GetOptionValue(message, VornExtensionsExtensions.EventName)
            : dynamicName;
    }

    public static string GetEventType(IMessage message) =>
        (message as SimpleEvent)?.EventType ?? GetOptionValue(message, VornExtensionsExtensions.EventType);

    /// <summary>
    /// Gives null when the message has no such field or it is not text, which sends GetEventName on
    /// to the file option.
    /// </summary>
    public static string? GetDynamicCormetEventName(IMessage message) =>
        message.Descriptor.FindFieldByName(CORMET_EVENT_NAME)?.Accessor.GetValue(message) as string;

    public static void SetDynamicCormetEventName(IMessage message, string? value = null) =>
        SetFieldValue(message, CORMET_EVENT_NAME, value);

    public static void SetFieldValue(IMessage message, string fieldName, object? value)
    {
        // An int or long goes in as a wrapper message, so the target field must have that wrapper
        // type; other values pass unchanged.
        var wrapped = value switch
        {
            int number => ProtoWrapper.CreateIntWrapper(number),
            long number => ProtoWrapper.CreateLongWrapper(number),
            _ => value,
        };
        // Null leaves the field as it was rather than clearing it, so SetDynamicCormetEventName
        // without a value does nothing.
        if (wrapped == null)
            return;
        try
        {
            // A field name that the message lacks is skipped silently; a value of the wrong type
            // throws and is logged below.
            message.Descriptor.FindFieldByName(fieldName)?.Accessor.SetValue(message, wrapped);
        }
        catch (Exception error)
        {
            Logger.Error("Could not set a dynamic field value: " + error.Message);
        }
    }

    public static string GetOptionValue(
        IMessage message,
        Extension<Google.Protobuf.Reflection.FileOptions, string> option
    ) => message.Descriptor.File.GetOptions()?.GetExtension(option) ?? "";

    public static string GetEventAsJson(Protocol.Cormet.BaseEvent envelope) => JsonFormatter.Default.Format(envelope);
}
