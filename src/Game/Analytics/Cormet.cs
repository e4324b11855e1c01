/*
 * Builds the records of both tracks and hands them to their queues. A JSON record is stamped with
 * the runtime context and validated for the log, then queued. A typed message is validated first,
 * then packed into an envelope together with clones of the shared context, and the envelope is
 * packed once more for the queue. CormetAnalytics creates the object and keeps its contexts up to
 * date.
 */
using Brindlex.Protocol.Common;
using Google.Protobuf;
using Google.Protobuf.WellKnownTypes;
using Proto = Brindlex.Protocol.Cormet;

namespace Brindlex.Analytics;

/// <summary>Turns an event into its track's record, with the context of this moment, and queues it.</summary>
public sealed class Cormet
{
    public const string PREFS_PREFIX = "com_vorn_cormet";

    public required RuntimeContext LegacyRuntimeContext { get; init; }
    public required ProtoEventContext ProtoEventContext { get; init; }
    public required CormetController<BaseEvent> JsonController { get; init; }
    public required CormetController<AnyVorn> ProtoController { get; init; }
    public required ISchemaRegistryReader Registry { get; init; }
    public required CormetTime Time { get; init; }
    public bool LogValidationError { get; init; }

    /// <summary>The game's own message about the user, which goes with every typed event.</summary>
    public IMessage? ProtoUserContext { get; set; }

    /// <summary>It is queued whether it is valid or not.</summary>
    public void Send(
        BaseEvent record,
        Guid eventId = default,
        IReadOnlyDictionary<string, object?>? oneOffCustomContext = null
    )
    {
        record.EventTime = Time.GetDateTime();
        record.Apply(LegacyRuntimeContext, eventId, oneOffCustomContext);
        // Validate stands on the left, so it runs even when reporting is off.
        if (!record.Validate() && LogValidationError)
            Logger.Error($"Invalid Event Log: {record.Type}/{record.Name} {record.LogValidation}");
        JsonController.QueueLog(record);
    }

    /// <summary>One that is not valid is dropped.</summary>
    public void Send(IMessage message, Guid eventId = default, AnyVorn? oneOffProtoUserContext = null)
    {
        if (ProtoEventValidator.Instance.ValidateEvent(message))
            ProtoController.QueueLog(
                Registry.PackAnyVorn(CreateProtoBaseEvent(message, eventId, oneOffProtoUserContext))
            );
        else
            Logger.Warning("Trying to send an invalid event type");
    }

    /// <summary>A name that the message carries in a field of its own moves from there into the envelope.</summary>
    public Proto.BaseEvent CreateProtoBaseEvent(IMessage message, Guid eventId, AnyVorn? oneOffProtoUserContext = null)
    {
        // The name must be read before it is cleared below, and cleared before the message is
        // packed, or it would be lost or sent twice. The caller's own message is changed by this.
        var info = new Proto.EventInfo
        {
            Name = ProtobufOptionReader.GetEventName(message),
            Type = ProtobufOptionReader.GetEventType(message),
        };
        ProtobufOptionReader.SetDynamicCormetEventName(message, "");
        info.Data = Registry.PackAnyVorn(message);

        var context = ProtoEventContext;
        // The session id and placeholders below are written to a copy, so the shared user keeps
        // only what the game has set.
        var user = context.User.Clone();
        user.Country = "-";
        user.IpAddress = "-";
        user.State ??= new();
        user.State.SessionId = SessionIdManager.SessionId.ToString();
        // A context packed by the caller saves packing it again here; without either, the field
        // stays null.
        user.State.Context = oneOffProtoUserContext ?? PackUserContext();
        // An empty event id is replaced by a fresh one, so a caller that pairs two tracks must
        // pass its own. Timestamp accepts UTC times alone, hence the conversion of the local time.
        // Offline follows the game's word once it has given one: flag set and IsOnline false gives
        // true, whatever the system reports.
        return new()
        {
            EventId = (eventId == Guid.Empty ? Guid.NewGuid() : eventId).ToString(),
            EventTime = Timestamp.FromDateTime(Time.GetDateTime().ToUniversalTime()),
            EventInfo = info,
            User = user,
            Device = context.Device.Clone(),
            LogSource = Constants.CLIENT_LOG_SOURCE,
            App = context.App.Clone(),
            ThirdParty = context.ThirdParty?.Clone() ?? new(),
            Offline = !(context.IsOnlineFlagSet ? context.IsOnline : DeviceFacts.IsReachable),
            ServerReceivedTime = new(),
        };
    }

    /// <summary>
    /// CormetAnalytics calls this too, to use one packed context for both tracks.
    /// </summary>
    public AnyVorn? PackUserContext() => ProtoUserContext == null ? null : Registry.PackAnyVorn(ProtoUserContext);
}
