/*
 * Holds the JSON bodies that LeagueManager posts to the league service and the answers that it
 * reads back. The JsonPropertyName strings are the wire contract, so a C# property can be renamed
 * freely but its string cannot. Properties are init-only, and the initial values stand for keys
 * that a reply leaves out. A player's visible data travels as JSON text inside the outer JSON and
 * is decoded only when Entity.EntityDataObject is first read. League and Entity also offer
 * computed properties, which JsonIgnore keeps out of the exchange.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlex.Data;

// What the league service and the game exchange. Times are whole seconds since 1970.
public static partial class LeagueManager
{
    /// <summary>One player in a league.</summary>
    public sealed class Entity
    {
        /// <summary>
        /// SendEntity also puts this into the request address, so it must be set before a post.
        /// </summary>
        [JsonPropertyName("entityId")]
        public string EntityId { get; init; } = "";

        /// <summary>An <see cref="LeagueManager.EntityData"/> as JSON text.</summary>
        [JsonPropertyName("entityData")]
        public string? EntityData { get; init; }

        /// <summary>In a post, the points to add.</summary>
        [JsonPropertyName("point")]
        public long Points { get; init; }

        /// <summary>
        /// Stays 0 when the reply carries no rank.
        /// </summary>
        [JsonPropertyName("rank")]
        public int Rank { get; init; }

        /// <summary>A player whose data cannot be read shows as a nameless beginner.</summary>
        [JsonIgnore]
        public EntityData EntityDataObject => field ??= Decode() ?? new EntityData();

        /// <summary>
        /// Gives null for text that does not parse and for the JSON literal null alike;
        /// EntityDataObject then substitutes a new EntityData. That result is kept, so the text is
        /// decoded once per Entity and a failure is not tried again.
        /// </summary>
        EntityData? Decode()
        {
            try
            {
                return Json.Read<EntityData>(EntityData ?? "");
            }
            catch (JsonException)
            {
                return null;
            }
        }
    }

    /// <summary>What the others see of a player.</summary>
    public sealed class EntityData
    {
        [JsonPropertyName("facebook_id")]
        public string? FacebookId { get; init; } = "";

        /// <summary>
        /// A missing key leaves 1, which is also the level shown when the whole text was
        /// unreadable.
        /// </summary>
        [JsonPropertyName("level")]
        public int Level { get; init; } = 1;

        [JsonPropertyName("name")]
        public string? Name { get; init; } = "";

        /// <summary>
        /// Nullable despite the initial value, because an explicit null in the JSON can replace it.
        /// Check before use.
        /// </summary>
        [JsonPropertyName("equipped_decorations")]
        public PlayerDecoration? EquippedDecorations { get; init; } = new();

        [JsonPropertyName("club_name")]
        public string? ClubName { get; init; } = "";

        [JsonPropertyName("icon")]
        public string? ClubIcon { get; init; } = "";
    }

    /// <summary>
    /// GetEntities sends this as the body and also builds the address from LeagueId and EntityId,
    /// so both must be filled in even though they have defaults.
    /// </summary>
    public sealed class LeagueEntitiesRequest
    {
        [JsonPropertyName("above")]
        public long Above { get; init; }

        [JsonPropertyName("below")]
        public long Below { get; init; }

        [JsonPropertyName("top")]
        public long Top { get; init; }

        [JsonPropertyName("entityId")]
        public string EntityId { get; init; } = "";

        [JsonPropertyName("leagueId")]
        public string LeagueId { get; init; } = "";

        [JsonPropertyName("previous")]
        public bool PreviousSeason { get; init; }

        [JsonPropertyName("withEntityData")]
        public bool WithEntityData { get; init; }
    }

    /// <summary>
    /// The three lists are null when the reply leaves them out, so callers must tell a missing list
    /// from an empty one.
    /// </summary>
    public sealed class LeagueEntitiesResponse
    {
        [JsonPropertyName("topEntities")]
        public List<Entity>? TopEntities { get; init; }

        [JsonPropertyName("aboveEntities")]
        public List<Entity>? AboveEntities { get; init; }

        [JsonPropertyName("belowEntities")]
        public List<Entity>? BelowEntities { get; init; }

        /// <summary>
        /// Without this key the caller gets a blank Entity, with an empty id and rank 0, and not
        /// null.
        /// </summary>
        [JsonPropertyName("selfEntity")]
        public Entity SelfEntity { get; init; } = new();

        [JsonPropertyName("tierIndex")]
        public int TierIndex { get; init; }

        [JsonPropertyName("totalEntityNumber")]
        public int TotalEntityNumber { get; init; }

        /// <summary>
        /// Catches nothing, so a JsonException reaches the caller. GetEntities goes through
        /// LeagueManager.Read instead, which logs the error and reports failure.
        /// </summary>
        public static LeagueEntitiesResponse? Parse(string json) => Json.Read<LeagueEntitiesResponse>(json);
    }

    /// <summary>The player's standing in one season.</summary>
    public sealed class LeagueResponse
    {
        [JsonPropertyName("bucketIndex")]
        public int BucketIndex { get; init; }

        /// <summary>
        /// Raw JSON text, as in Entity, but with no decoding property here.
        /// </summary>
        [JsonPropertyName("entityData")]
        public string? EntityData { get; init; }

        [JsonPropertyName("entityId")]
        public string? EntityId { get; init; }

        [JsonPropertyName("latestRank")]
        public long LatestRank { get; init; }

        [JsonPropertyName("latestScore")]
        public long LatestScore { get; init; }

        /// <summary>
        /// League and Tier start as blank objects, so a reply without them can be read without null
        /// checks. A blank League has no id and both of its times are 0.
        /// </summary>
        [JsonPropertyName("league")]
        public League League { get; init; } = new();

        [JsonPropertyName("tier")]
        public LeagueTier Tier { get; init; } = new();

        /// <summary>
        /// Lets a JsonException through, as LeagueEntitiesResponse.Parse does.
        /// </summary>
        public static LeagueResponse? Parse(string json) => Json.Read<LeagueResponse>(json);
    }

    public sealed class League
    {
        [JsonPropertyName("curStartTime")]
        public long CurStartTime { get; init; }

        [JsonPropertyName("curEndTime")]
        public long CurEndTime { get; init; }

        [JsonPropertyName("id")]
        public string? Id { get; init; }

        [JsonPropertyName("leagueType")]
        public string? LeagueType { get; init; }

        [JsonPropertyName("name")]
        public string? Name { get; init; }

        [JsonPropertyName("postRolloverStrategy")]
        public string? PostRolloverStrategy { get; init; }

        [JsonPropertyName("preRolloverStrategy")]
        public string? PreRolloverStrategy { get; init; }

        [JsonPropertyName("season")]
        public SeasonSetting? Season { get; init; }

        [JsonPropertyName("tiers")]
        public List<LeagueTier>? Tiers { get; init; }

        /// <summary>
        /// Worked out from CurStartTime at each read: 86400 gives midnight UTC on the second day of
        /// 1970, and a missing time gives the first.
        /// </summary>
        [JsonIgnore]
        public DateTime Start => Tollver.DateTimeUtcFromSecondsSinceEpoch(CurStartTime);

        [JsonIgnore]
        public DateTime End => Tollver.DateTimeUtcFromSecondsSinceEpoch(CurEndTime);

        /// <summary>
        /// Matches the tier's own Index and not its place in the list, so a tier with Index 3 is
        /// found by 3 even when it comes first. Null when there is no list or no match; the first
        /// of two equal indexes wins.
        /// </summary>
        public LeagueTier? GetTierByIndex(int index) => Tiers?.Find(tier => tier.Index == index);
    }

    /// <summary>
    /// The promotion and demotion settings are kept as the text received, and nothing in this class
    /// interprets them.
    /// </summary>
    public sealed class LeagueTier
    {
        [JsonPropertyName("index")]
        public int Index { get; init; }

        [JsonPropertyName("bucketCapacity")]
        public long BucketCapacity { get; init; }

        [JsonPropertyName("name")]
        public string? Name { get; init; }

        [JsonPropertyName("lowerBound")]
        public long LowerBound { get; init; }

        [JsonPropertyName("upperBound")]
        public long UpperBound { get; init; }

        [JsonPropertyName("runtimeDemote")]
        public string? RuntimeDemote { get; init; }

        [JsonPropertyName("runtimePromote")]
        public string? RuntimePromote { get; init; }

        [JsonPropertyName("seasonEndDemote")]
        public string? SeasonEndDemote { get; init; }

        [JsonPropertyName("seasonEndPromote")]
        public string? SeasonEndPromote { get; init; }

        [JsonPropertyName("strategyOptions")]
        public Dictionary<string, string>? StrategyOptions { get; init; }
    }

    /// <summary>
    /// Reached through League.Season, which is null when the reply has no season block.
    /// </summary>
    public sealed class SeasonSetting
    {
        [JsonPropertyName("duration")]
        public int Duration { get; init; }

        [JsonPropertyName("initTime")]
        public int InitTime { get; init; }

        [JsonPropertyName("repeat")]
        public bool Repeat { get; init; }
    }
}
