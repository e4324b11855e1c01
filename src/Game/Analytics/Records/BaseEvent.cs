using static Brindlex.Analytics.EventValidator;

namespace Brindlex.Analytics;

/// <summary>
/// One event of the JSON track. Its class fixes type, name and typed fields, and the caller adds free entries; the client
/// then stamps, fills and validates it, after which it does not change and may be written on any thread.
/// </summary>
public abstract class BaseEvent(EventInfo eventInfo)
{
    byte[]? json;

    public DateTime EventTime { get; set; }
    public string? SchemaVersion { get; set; }
    public LogValidation LogValidation { get; } = new();
    public Guid EventId { get; set; }
    public string? LogSource { get; set; }
    public App? App { get; set; }
    public ThirdParty? ThirdParty { get; set; }
    public Device? Device { get; set; }
    public User? User { get; set; }
    public bool Offline { get; set; }
    public EventInfo EventInfo => eventInfo;

    public string Type => EventInfo.Type;
    public string Name => EventInfo.Name;

    /// <param name="value">A scalar: a record with a list or a map among its entries cannot be sent.</param>
    public BaseEvent AddEventData(string? key, object? value)
    {
        EventInfo.SetData(key, value);
        return this;
    }

    public object? GetEventData(string key) => EventInfo.GetKey(key);

    public void Apply(
        RuntimeContext context,
        Guid eventId = default,
        IReadOnlyDictionary<string, object?>? customContext = null
    )
    {
        SchemaVersion = context.SchemaVersion;
        EventId = eventId == Guid.Empty ? Guid.NewGuid() : eventId;
        var state = new UserState(SessionIdManager.SessionId)
            .SetLevel(context.Level)
            .SetXP(context.Xp)
            .SetSoftCurrency(context.SoftCurrency)
            .SetHardCurrency(context.HardCurrency)
            .SetLives(context.Lives)
            .SetContext(customContext ?? context.Context);
        User = new User(state).SetId(context.UserId);
        LogSource = Constants.CLIENT_LOG_SOURCE;
        App = context.App;
        ThirdParty = context.ThirdParty;
        Device = context.Device;
        Offline = !(context.IsOnlineFlagSet ? context.IsOnline : DeviceFacts.IsReachable);
        ApplyCustomData(context);
    }

    /// <summary>Marks the record and never stops it: the verdict and its reasons travel with it.</summary>
    public bool Validate() => LogValidation.ValidOnClient = IsBaseValid(this) && ValidateChild();

    /// <summary>Compact and ASCII.</summary>
    /// <exception cref="NotSupportedException">A free entry is no scalar.</exception>
    public virtual byte[] ToJson() => json ??= RecordWriter.Write(Write);

    protected virtual void ApplyCustomData(RuntimeContext context) { }

    protected virtual bool ValidateChild() => true;

    protected bool Check(bool passed, string check) => RecordCheck(passed, check, LogValidation);

    protected bool NotEmpty(string? text) => ValidateStringNotEmpty(text, LogValidation);

    protected bool NotNegative(double number) => ValidatePositiveNumber(number, LogValidation);

    void Write(RecordWriter record) =>
        record
            .Always("event_time", EventTime)
            .Always("schema_version", SchemaVersion)
            .Object("log_validation", LogValidation.Write)
            .Always("event_id", EventId)
            .Always("log_source", LogSource)
            .Object("app", App)
            .Object("third_party", ThirdParty)
            .Object("device", Device)
            .Object("user", User)
            .Always("offline", Offline)
            .Object("event_info", EventInfo);
}
