/*
 * Carries one key and its text both as a database row and as JSON; UserDataStore indexes these
 * records by Reference.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>One small fact about the player, as text under a key.</summary>
[SQLiteTableName("user_data")]
public sealed class UserData : RemoteData
{
    public const string CUMULATIVE_XP = "cumulative_xp";
    public const string XP = "xp";
    public const string USER_CLUB_ID = "user_club_id";

    /// <summary>
    /// The setter is private, so the serializer needs JsonInclude to fill it; outside code cannot
    /// make it differ from the store's dictionary key.
    /// </summary>
    [SQLiteColumnName("reference"), JsonPropertyName("reference"), JsonInclude]
    public string Reference { get; private set; } = "";

    [SQLiteColumnName("value"), JsonPropertyName("value")]
    public string Value { get; set; } = "";

    public UserData() { }

    public UserData(string reference, string value)
    {
        Reference = reference;
        Value = value;
    }
}
