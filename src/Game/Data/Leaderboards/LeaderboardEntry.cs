/*
 * Holds one ranked user or club as the server sends it, or as the device builds it for a row of
 * its own. RankChange, Reward and Type stay out of the JSON: the first two are set on the device,
 * and Type is worked out from the EntryType text.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public enum LeaderboardEntryType
{
    /// <summary>
    /// As the first member this is the default value, which Type takes to mean that nothing has
    /// been parsed yet.
    /// </summary>
    Null,
    User,
    Club,
}

/// <summary>One row of a leaderboard.</summary>
public sealed class LeaderboardEntry
{
    [JsonPropertyName("leaderboard_id")]
    public int LeaderboardId { get; set; }

    /// <summary>The id of a user, or of a club.</summary>
    [JsonPropertyName("entry_id")]
    public int EntryId { get; set; }

    [JsonPropertyName("entry_type")]
    public string? EntryType { get; set; }

    [JsonPropertyName("rank")]
    public int Rank { get; set; }

    [JsonPropertyName("level")]
    public int Level { get; set; }

    [JsonPropertyName("name")]
    public string? Name { get; set; }

    [JsonPropertyName("facebook_id")]
    public string? FacebookId { get; set; }

    [JsonPropertyName("equipped_decorations")]
    public PlayerDecoration? EquippedDecorations { get; set; }

    [JsonPropertyName("club_name")]
    public string? ClubName { get; set; }

    /// <summary>
    /// The JSON name is plain "icon", although the value is the club's.
    /// </summary>
    [JsonPropertyName("icon")]
    public string? ClubIcon { get; set; }

    [JsonPropertyName("score")]
    public long Score { get; set; }

    [JsonIgnore]
    public int RankChange { get; set; }

    [JsonIgnore]
    public StageLeaderboardReward? Reward { get; set; }

    [JsonIgnore]
    public LeaderboardEntryType Type
    {
        // Parses EntryType at the first read and keeps the result, so a later change of EntryType
        // goes unseen. A result of Null is not kept as final: the next read parses again. A value
        // that was set directly wins over the text.
        get => field != LeaderboardEntryType.Null ? field : field = EntryType.ParseEnum<LeaderboardEntryType>();
        set;
    }

    public LeaderboardEntry() { }

    public LeaderboardEntry(
        int entryId,
        int rank,
        int level,
        string? name,
        string? facebookId,
        long score,
        PlayerDecoration? decoration,
        StageLeaderboardReward? reward
    )
    {
        EntryId = entryId;
        Rank = rank;
        Level = level;
        Name = name;
        FacebookId = facebookId;
        Score = score;
        EquippedDecorations = decoration;
        Reward = reward;
    }
}
