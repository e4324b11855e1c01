namespace Brindlex.GameAnalytics;

/// <summary>
/// The game's analytics: one operation for each event. None of them ever throws: an operation that reads into its
/// arguments does so within <see cref="Safely"/>.
/// </summary>
public static partial class BrindlexLogger
{
    const string GameIdKey = "game_id";

    sealed class State
    {
        /// <summary>Made when a match starts; none in the lobby.</summary>
        public string? GameId { get; set; }
        public Dictionary<string, object>? ContextDataOverrides { get; set; }

        /// <summary>Ties the events of one advertisement together. Interstitial and rewarded ones share it.</summary>
        public string? AdId { get; set; }
        public string? IapSourceSink { get; set; }

        /// <summary>Tie each purchase request to its result, by the transaction of the till: two may be under way.</summary>
        public Dictionary<string, string> IapTransactionIds { get; } = [];
    }

    static State Held => Lifetime.Player.Of<State>();

    /// <summary>Hears every event with the context of its moment.</summary>
    public static event Action<CormetEvent, IReadOnlyDictionary<string, object?>>? Dispatched;

    public static bool Disabled { get; set; }

    /// <summary>What the next purchase request names as its source.</summary>
    public static string? IapSourceSink => Held.IapSourceSink;

    /// <summary>Values that stand in for the live context until they are reset. Only "win_streak" is read.</summary>
    public static void SetContextDataOverrides(Dictionary<string, object>? overrides) =>
        Held.ContextDataOverrides = overrides;

    public static void ResetContextDataOverrides() => Held.ContextDataOverrides = null;

    static void NewGameId()
    {
        Held.GameId = Guid.NewGuid().ToString();
        Preferences.Set(GameIdKey, Held.GameId);
    }

    static BrindlexLog Event(string category, string type, params ReadOnlySpan<(string Key, object? Value)> fields) =>
        new BrindlexLog(category, type).With(fields);

    static void Send(string category, string type, params ReadOnlySpan<(string Key, object? Value)> fields) =>
        Event(category, type, fields).Dispatch();

    static void SendUi(string type, params ReadOnlySpan<(string Key, object? Value)> fields) =>
        Send("ui", type, fields);

    static void SendApplication(string type, params ReadOnlySpan<(string Key, object? Value)> fields) =>
        Send("application", type, fields);

    static string Snake(Enum value) => value.ToString().Underscore();

    /// <summary>A failure goes to the crash reports only: as an analytics event it could fail again.</summary>
    internal static void Safely(Action logging)
    {
        try
        {
            logging();
        }
        catch (Exception error)
        {
            CrashReports.Add(new CrashlyticsException(nameof(BrindlexLogger), error.Message, error.StackTrace ?? ""));
        }
    }
}
