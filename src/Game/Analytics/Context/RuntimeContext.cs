namespace Brindlex.Analytics;

/// <summary>What is stamped into every record of the JSON track.</summary>
public sealed class RuntimeContext(App app, Device device, string? localeIdentifier)
{
    public const string USER_ID = "user_id";
    public const string LEVEL = "level";
    public const string XP = "xp";
    public const string SOFT_CURRENCY = "soft_currency";
    public const string HARD_CURRENCY = "hard_currency";
    public const string LIVES = "lives";
    public const string ONLINE = "online";
    public const string THIRD_PARTY = "third_party";

    public string SchemaVersion => "1";
    public App App => app;

    /// <summary>Replaced at every change and never altered: the queued records share it.</summary>
    public Device Device { get; private set; } = device;
    public string? LocaleIdentifier => localeIdentifier;
    public ThirdParty? ThirdParty { get; private set; } = new(AdjustId: null);

    public string? Adid => Device.Adid;
    public string? Idfa
    {
        get => Device.Idfa;
        set => Device = Device with { Idfa = value };
    }
    public string? Ifv
    {
        get => Device.Ifv;
        set => Device = Device with { Ifv = value };
    }
    public string? AndroidId
    {
        get => Device.AndroidId;
        set => Device = Device with { AndroidId = value };
    }
    public long MemorySizeMegabytes
    {
        get => Device.MemorySizeMegabytes;
        set => Device = Device with { MemorySizeMegabytes = value };
    }
    public long MemoryUsedByAppMegabytes
    {
        get => Device.MemoryUsedByAppMegabytes;
        set => Device = Device with { MemoryUsedByAppMegabytes = value };
    }
    public string? GraphicsCardName
    {
        get => Device.GraphicsCardName;
        set => Device = Device with { GraphicsCardName = value };
    }

    public string? UserId { get; set; }
    public int Level { get; set; }
    public long Xp { get; set; }
    public long SoftCurrency { get; set; }
    public long HardCurrency { get; set; }
    public long Lives { get; set; }

    public bool IsOnline { get; set; }

    /// <summary>Whether the game has said if it is online. Until then the system is asked.</summary>
    public bool IsOnlineFlagSet { get; set; }

    /// <summary>Whatever the game has given under a key that has no field of its own.</summary>
    public OrderedDictionary<string, object?> Context { get; } = [];
    public Dictionary<string, string> AbTests { get; } = [];

    public void SetAdid(string? adid) => Device = Device with { Adid = adid };

    public void SetThirdParty(ThirdParty? thirdParty) => ThirdParty = thirdParty;

    /// <exception cref="ArgumentException">The key is there already.</exception>
    public void SetContext(string key, object? value) => Context.Add(key, value);
}
