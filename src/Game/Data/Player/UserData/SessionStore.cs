/*
 * Keeps texts by key in memory, inside a State that is looked up from the player lifetime on each
 * access. Typed reads and writes go through the nested Values, which gives the parsing in
 * TextValues a dictionary to work on. ClearTimedDataIfApplicable compares LastPlayedTime with the
 * clock, so it has to run before LastPlayedTime is moved forward to the present.
 */
namespace Brindlex.Data;

/// <summary>Values that live only as long as the current session of play.</summary>
public static class SessionStore
{
    public const string BET_TIER_KEY = "bet_tier_stage_{0}";
    public const string SELECTED_BET_TIER_KEY = "selected_bet_tier_stage_{0}";
    public const string CLUB_AUTO_JOIN_KEY = "club_auto_join";

    sealed class State
    {
        public Dictionary<string, string> EntriesDictionary { get; set; } = [];
        public DateTime LastPlayedTime { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    /// <summary>
    /// Holds no entries of its own; it asks Held each time, so one instance keeps working after the
    /// dictionary is replaced.
    /// </summary>
    static readonly Values values = new();

    /// <summary>When the player last left the game.</summary>
    public static DateTime LastPlayedTime
    {
        get => Held.LastPlayedTime;
        set => Held.LastPlayedTime = value;
    }

    /// <summary>
    /// Lives in the user data and not in State, so clearing the session leaves it alone.
    /// </summary>
    public static int SessionCount
    {
        get => UserDataStore.GetInt("session_count", 0);
        set => UserDataStore.Set("session_count", value);
    }

    public static List<string> AllKeys() => [.. Held.EntriesDictionary.Keys];

    public static bool Contains(string key) => Held.EntriesDictionary.ContainsKey(key);

    /// <summary>
    /// Throws for a missing key when no default is given; a given default is stored first.
    /// </summary>
    public static string TryGetValue(string key, object? defaultValue = null) => values.Get(key, defaultValue);

    public static string GetString(string key, string? defaultValue = null) => values.Get(key, defaultValue);

    public static int GetInt(string key, int? defaultValue = null) => values.GetInt(key, defaultValue);

    public static float GetFloat(string key, float? defaultValue = null) => values.GetFloat(key, defaultValue);

    public static bool GetBool(string key, bool? defaultValue = null) => values.GetBool(key, defaultValue);

    public static void Set(string key, object value) => values.Set(key, value);

    /// <summary>Begins a new session when the player was away for long enough.</summary>
    public static void ClearTimedDataIfApplicable()
    {
        // With a setting of 30 and a last play at 12:00, the entries stay at exactly 12:30 and go
        // just after it.
        if (LastPlayedTime.AddMinutes(SettingStore.GetInt("mins_before_new_timed_session")) < SystemTime.Now)
            Held.EntriesDictionary = [];
    }

    sealed class Values : TextValues
    {
        public override string? Find(string key) => Held.EntriesDictionary.GetValueOrDefault(key);

        public override void Store(string key, string text) => Held.EntriesDictionary[key] = text;
    }
}
