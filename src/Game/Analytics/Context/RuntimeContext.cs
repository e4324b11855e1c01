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
    public Device Device { get; set; } = device;
    public string? LocaleIdentifier => localeIdentifier;
    public ThirdParty? ThirdParty { get; set; } = new(AdjustId: null);

    public string? UserId { get; set; }
    public int Level { get; set; }
    public long Xp { get; set; }
    public long SoftCurrency { get; set; }
    public long HardCurrency { get; set; }
    public long Lives { get; set; }

    /// <summary>Until the game says so, the system is asked.</summary>
    public bool? IsOnline { get; set; }

    /// <summary>Whatever the game has given under a key that has no field of its own.</summary>
    public OrderedDictionary<string, object?> Context { get; } = [];
    public Dictionary<string, string> AbTests { get; } = [];

    /// <exception cref="ArgumentException">The key is there already.</exception>
    public void SetContext(string key, object? value) => Context.Add(key, value);
}
