/*
 * Holds the player's records in a dictionary by Reference and saves changes to the database. The
 * static typed calls go through the nested Values, whose Store marks a record as new or updated,
 * gives it a guid and saves it. Fill and Refresh take records in without marking or saving them.
 * After loading, the level is copied once as the starting level.
 */
namespace Brindlex.Data;

/// <summary>
/// The player's small facts: a table of texts by key, held in memory and synchronised. Reading with a default stores
/// the default as a new row.
/// </summary>
public sealed class UserDataStore : PlayerStore<UserDataStore, UserData>
{
    public const string LIFETIME_HIGHEST_PURCHASE = "lifetime_highest_purchase";
    public const string USER_VALUE = "user_value";
    public const string TOTAL_AMOUNT_SPENT = "total_amount_spent";
    public const string TOTAL_PURCHASE_COUNT = "total_purchase_count";
    public const string AD_FREE_USERDATA_UNLOCKED = "ad_free";
    public const string USER_CREATED_AT = "user_created_at";
    /// <summary>
    /// The placeholder must be formatted in before this can serve as a key.
    /// </summary>
    public const string ACTIVE_PURCHASE_DRIP = "active_{0}_purchase_drip";
    public const string LAST_SHORT_DAILY_CALENDAR_REWARD_CLAIMED_AT = "last_short_daily_calendar_reward_claimed_at";
    public const string REWARD_GENERATOR_PURCHASE_KEY = "{0}_{1}_bought_count";
    public const string COUNTRY_CODE = "user_country_code";
    public const string SWEEPSTAKES_PLAYER_SIGNED_UP = "sweepstakes_player_signed_up";

    static readonly Values values = new();

    readonly Dictionary<string, UserData> data = [];
    /// <summary>
    /// A copy taken in OnLoad, so it stays put while Level follows the stored value.
    /// </summary>
    int levelAtStartOfGame;

    public static int LevelAtStartOfGame
    {
        get => Held.levelAtStartOfGame;
        set => Held.levelAtStartOfGame = value;
    }

    /// <summary>
    /// The first read for a player without a level stores 1.
    /// </summary>
    public static int Level => GetInt("level", 1);

    public static bool Exists(string key) => Held.data.ContainsKey(key);

    /// <summary>
    /// A copy, so a caller can go through it while reads with defaults or writes add keys.
    /// </summary>
    public static List<string> AllKeys() => [.. Held.data.Keys];

    /// <summary>
    /// The list is new but the records are the held ones; changing a Value on them directly skips
    /// the status and the save done in Store.
    /// </summary>
    public static List<UserData> AllData => [.. Held.data.Values];

    public static UserData GetData(string key) =>
        Held.data.TryGetValue(key, out var record)
            ? record
            : throw new InvalidValueException($"The key '{key}' was not found");

    /// <summary>
    /// Throws InvalidValueException when the key is missing and no default is given.
    /// </summary>
    public static string TryGetValue(string key, object? defaultValue = null) => values.Get(key, defaultValue);

    public static string GetString(string key, string? defaultValue = null) => values.Get(key, defaultValue);

    public static int GetInt(string key, int? defaultValue = null) => values.GetInt(key, defaultValue);

    public static long GetLong(string key, long? defaultValue = null) => values.GetLong(key, defaultValue);

    public static float GetFloat(string key, float? defaultValue = null) => values.GetFloat(key, defaultValue);

    /// <summary>Null for a missing or damaged date. Stores no default.</summary>
    public static DateTime? GetDate(string key) => Exists(key) ? StoredDate.Read(GetString(key)) : null;

    public static bool GetBool(string key, bool? defaultValue = null) => values.GetBool(key, defaultValue);

    /// <summary>Stores the text form of any value; one that is already there is not written again.</summary>
    public static void Set(string key, object value) => values.Set(key, value);

    /// <summary>Takes the records into memory without writing them.</summary>
    public static void Refresh(IEnumerable<UserData> records)
    {
        // A later record with the same Reference replaces the earlier one, and keys not among the
        // records stay.
        foreach (var record in records)
            Held.data[record.Reference] = record;
    }

    /// <summary>
    /// A stored true wins before the VIP tier is asked. VipPoints stores the result of this method
    /// after granting points, so a yes given once outlasts a later drop in tier. With the temporary
    /// feature on, only the permanent claim can turn a stored false into a yes.
    /// </summary>
    public static bool IsAdFreeOrShouldBePermanently() =>
        GetBool(AD_FREE_USERDATA_UNLOCKED, false)
        || (Feature.Enabled(Feature.TemporaryAdFree) ? VipPoints.ShouldBePermanentlyAdFree : VipPoints.ShouldBeAdFree);

    public static void DeleteForTestOnly(string key)
    {
        // Memory and database are both cleared; otherwise the key would still be found now or come
        // back from its row.
        Held.data.Remove(key);
        Database.Delete<UserData>("reference", key);
    }

    protected override void Fill(List<UserData> records)
    {
        // Clearing first drops keys that are absent from the new records, which Refresh alone
        // would keep.
        data.Clear();
        Refresh(records);
    }

    /// <summary>
    /// Needs the records in memory already, or the default of 1 would be stored and taken as the
    /// starting level.
    /// </summary>
    protected override void OnLoad() => LevelAtStartOfGame = Level;

    protected override void OnReplace(List<UserData> records) => Fill(records);

    /// <summary>
    /// Merges instead of refilling, so records outside this list are kept.
    /// </summary>
    internal override void OnGuidsSet(List<UserData> records) => Refresh(records);

    sealed class Values : TextValues
    {
        public override string? Find(string key) => Held.data.TryGetValue(key, out var record) ? record.Value : null;

        public override void Store(string key, string text)
        {
            if (Held.data.TryGetValue(key, out var record))
            {
                // Returns before the status is touched, so writing the same text again neither
                // marks the record as updated nor saves it.
                if (record.Value == text)
                    return;
                record.Value = text;
                record.Status = SyncStatus.Updated;
            }
            else
                Held.data[key] = record = new UserData(key, text) { Status = SyncStatus.New };
            // Both branches meet here; the guid is set before the save so that the row includes
            // it.
            record.SetGuid();
            Database.Save(record);
        }
    }
}
