/*
 * Keeps the contexts of the two tracks in step. Entries from the game and identifiers from the
 * device both go through UpdateEventContext to Route, which writes each known key to the JSON
 * context and the typed one. The two Create methods build those contexts during Init, the typed
 * one from the JSON one. Later updates do nothing to the contexts until the cormet field is set.
 */
using Google.Protobuf;
using Proto = Brindlex.Protocol.Cormet;

namespace Brindlex.Analytics;

// What both tracks know of application, device and user.
public sealed partial class CormetAnalytics
{
    const string Adid = "adid";
    const string Idfa = "idfa";
    const string Ifv = "ifv";
    const string AndroidId = "android_id";

    /// <summary>A key that has no field of its own reaches the JSON track only, in its custom context.</summary>
    /// <exception cref="InvalidCastException">A value is not of its field's very type: a level is an int, amounts are long.</exception>
    public void UpdateEventContext(IEnumerable<KeyValuePair<string, object?>> entries)
    {
        // Entries given before Init are dropped and not kept for later.
        if (cormet == null)
            return;
        // Entries are applied one by one: if one throws, those before it stay applied and those
        // after it are not reached.
        foreach (var (key, value) in entries)
            Route(key, value, cormet.LegacyRuntimeContext, cormet.ProtoEventContext);
    }

    public bool UpdateUserContext(IMessage userContext)
    {
        if (cormet == null || !ProtoEventValidator.Instance.ValidateEvent(userContext))
        {
            Logger.Error("Trying to assign invalid user context");
            return false;
        }
        // The reference is kept, not a copy. It is packed anew at each send, so a later change to
        // the message shows in later events.
        cormet.ProtoUserContext = userContext;
        return true;
    }

    /// <summary>
    /// Replaces the attribution in both contexts; before Init neither is touched.
    /// </summary>
    public void UpdateThirdParty(Proto.ThirdParty protoThirdParty, ThirdParty legacyThirdParty)
    {
        cormet?.ProtoEventContext.ThirdParty = protoThirdParty;
        cormet?.LegacyRuntimeContext.SetThirdParty(legacyThirdParty);
    }

    public void UpdateDeviceInfo()
    {
        Core.Device.Native.ForceUpdateInfo();
        // No follow-up is passed, so refreshing the device does not start the attribution fetch
        // again.
        FetchIdentifiers(null);
    }

    /// <summary>
    /// Both contexts get the same reading, in whole megabytes rounded down: 157,286,400 bytes give
    /// 150. Each public Send calls this before the record is stamped.
    /// </summary>
    static void RefreshMemory(Cormet cormet)
    {
        var used = AllocatedAppMemory.Value;
        cormet.LegacyRuntimeContext.MemoryUsedByAppMegabytes = used;
        cormet.ProtoEventContext.Device.MemoryUsedByAppMegabytes = used;
    }

    // Only these four: a desktop's own identifier signs its guest in, and must never be in an event.
    void FetchIdentifiers(Action? then) =>
        Core.Device.Native.FetchAsyncIdentifiersIfNecessary(identifiers =>
        {
            // The identifiers are stored before the follow-up runs, so what it starts finds them
            // in the contexts.
            UpdateEventContext(identifiers.Where(entry => entry.Key is Adid or Idfa or Ifv or AndroidId)!);
            then?.Invoke();
        });

    /// <summary>
    /// Writes one entry to both contexts. Numbers are checked before anything is assigned, so a
    /// wrong type leaves that field as it was in both.
    /// </summary>
    void Route(string key, object? value, RuntimeContext legacy, ProtoEventContext proto)
    {
        var state = proto.User.State;
        switch (key)
        {
            case RuntimeContext.USER_ID:
                proto.User.Id = legacy.UserId = (string?)value;
                break;
            case RuntimeContext.LEVEL:
                // The boxed type must match exactly: a level of 5L throws, and so does an xp of 5,
                // because an unboxing pattern does not convert numbers.
                legacy.Level = Exactly<int>();
                state.Level = ProtoWrapper.CreateIntWrapper(legacy.Level);
                break;
            case RuntimeContext.XP:
                legacy.Xp = Exactly<long>();
                state.Xp = ProtoWrapper.CreateLongWrapper(legacy.Xp);
                break;
            case RuntimeContext.SOFT_CURRENCY:
                legacy.SoftCurrency = Exactly<long>();
                state.SoftCurrency = ProtoWrapper.CreateLongWrapper(legacy.SoftCurrency);
                break;
            case RuntimeContext.HARD_CURRENCY:
                legacy.HardCurrency = Exactly<long>();
                state.HardCurrency = ProtoWrapper.CreateLongWrapper(legacy.HardCurrency);
                break;
            case RuntimeContext.LIVES:
                legacy.Lives = Exactly<long>();
                state.Lives = ProtoWrapper.CreateLongWrapper(legacy.Lives);
                break;
            case Adid:
                // Adid has no setter on the JSON context, so it is set by method and read back for
                // the typed one.
                legacy.SetAdid((string?)value);
                proto.Device.Adid = legacy.Adid;
                break;
            case Idfa:
                proto.Device.Idfa = legacy.Idfa = (string?)value;
                break;
            case Ifv:
                proto.Device.Ifv = legacy.Ifv = (string?)value;
                break;
            case AndroidId:
                proto.Device.AndroidId = legacy.AndroidId = (string?)value;
                break;
            case RuntimeContext.ONLINE:
                proto.IsOnline = legacy.IsOnline = Exactly<bool>();
                // From here on Cormet uses the game's answer and no longer asks DeviceFacts.
                proto.IsOnlineFlagSet = legacy.IsOnlineFlagSet = true;
                break;
            case RuntimeContext.THIRD_PARTY:
                // A null value, or one without an AdjustId, leaves the earlier attribution in
                // place.
                if ((ThirdParty?)value is { AdjustId: { } id } given)
                    UpdateThirdParty(new Proto.ThirdParty { AdjustId = id }, given);
                break;
            default:
                // The indexer overwrites, so a key may be updated repeatedly; SetContext would
                // throw the second time.
                legacy.Context[key] = value;
                break;
        }

        // Null matches no type here, so a null number or flag throws as well.
        T Exactly<T>() => value is T typed ? typed : throw new InvalidCastException($"{key} is no {typeof(T).Name}.");
    }

    /// <summary>
    /// Needs the options that Init has stored. Obtaining the device id may write a new one to disk.
    /// </summary>
    RuntimeContext CreateRuntimeContext()
    {
        var native = Core.Device.Native;
        var app = new App(
            EnumMapper.MapProtoGameNameToCormetGameName(options.GameName),
            EnumMapper.MapProtoEnvToCormetEnv(options.EnvironmentName),
            BuildSettings.Version,
            native.AnalyticsReference
        );
        var device = new Device(DeviceFacts.Platform, DeviceFacts.Type)
        {
            UserAgent = Core.Device.UserAgent,
            DeviceId = CormetDeviceId.Obtain(),
            MemorySizeMegabytes = DeviceInfoHelper.MemoryOnDevice,
            MemoryUsedByAppMegabytes = AllocatedAppMemory.Value,
            GraphicsCardName = World.GraphicsName,
        };
        return new(app, device, native.LocaleIdentifier);
    }

    /// <summary>
    /// Version, device id and memory are taken from the JSON context, so the tracks agree from the
    /// start. A missing reference becomes an empty text because protobuf string fields refuse null.
    /// </summary>
    ProtoEventContext CreateProtoRuntimeContext(RuntimeContext legacy) =>
        new(
            new Proto.App
            {
                Name = options.GameName,
                Environment = options.EnvironmentName,
                Version = legacy.App.Version,
                AnalyticsReference = legacy.App.AnalyticsReference ?? "",
            },
            new Proto.Device
            {
                Platform = Proto.Device.Types.PlatformName.Android,
                UserAgent = legacy.Device.UserAgent,
                DeviceId = legacy.Device.DeviceId,
                MemorySizeMegabytes = legacy.Device.MemorySizeMegabytes,
                MemoryUsedByAppMegabytes = legacy.Device.MemoryUsedByAppMegabytes,
                GraphicsCardName = legacy.Device.GraphicsCardName,
            }
        );
}
