/*
 * Holds one club as read from the server's JSON and answers questions about its members,
 * invitations, capacity and goals. The bank and most lists replace a null from the JSON with an
 * empty object, so callers can use them unchecked. The join type is stored as the server's text
 * and translated at each access. Reading NextResetTime may change the stored time.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>One club, as the server describes it.</summary>
public sealed partial class ClubDetails
{
    /// <summary>The club of a ghost opponent, which travels as [name, icon, user id].</summary>
    public readonly record struct ClubMatchDetails(string? ClubName, string? ClubIcon, int UserId)
    {
        public static ClubMatchDetails From(List<object?>? entry)
        {
            // The third element is read through its text, so a number and a numeric string both
            // work; a missing entry, a missing element or other text gives 0.
            var userId = int.TryParse($"{entry?.ElementAtOrDefault(2)}", out var id) ? id : 0;
            // Name and icon are kept only as a pair: if either is null or absent, both become null
            // and just the user id remains.
            return entry is [{ } name, { } icon, ..] ? new($"{name}", $"{icon}", userId) : new(null, null, userId);
        }
    }

    [JsonPropertyName("id")]
    public int Id { get; init; }

    [JsonPropertyName("name")]
    public string? Name { get; init; }

    [JsonPropertyName("xp")]
    public long Xp { get; init; }

    [JsonPropertyName("level")]
    public int Level { get; init; }

    /// <summary>The player has asked to join.</summary>
    [JsonPropertyName("applied")]
    public bool Applied { get; set; }

    /// <summary>The club has invited the player.</summary>
    [JsonPropertyName("invited")]
    public bool Invited { get; init; }

    /// <summary>From 0 to 1.</summary>
    [JsonPropertyName("level_progress_percentage")]
    public float LevelProgressPercentage { get; init; }

    [JsonPropertyName("bank")]
    public ClubBank Bank
    {
        get;
        // The initial value covers an absent property; this covers one that is present but null,
        // which would otherwise overwrite it.
        init => field = value ?? new();
    } = new();

    [JsonPropertyName("league_info")]
    public ClubLeagueInfo? LeagueInfo { get; init; }

    [JsonPropertyName("bonus_game_progresses")]
    public List<ClubBonusGameProgress> BonusGameProgresses
    {
        get;
        init => field = value ?? [];
    } = [];

    [JsonPropertyName("goal_progresses")]
    public List<ClubGoalProgress> GoalProgresses
    {
        get;
        init => field = value ?? [];
    } = [];

    [JsonPropertyName("seconds_between_resets")]
    public int SecondsBetweenResets { get; init; }

    [JsonPropertyName("member_count")]
    public int MemberCount { get; set; }

    /// <summary>The player's friends among the members.</summary>
    [JsonPropertyName("facebook_friend_ids")]
    public List<string>? FacebookFriendIds { get; init; }

    [JsonPropertyName("members")]
    [JsonConverter(typeof(ReadableRows<ClubMember>))]
    public List<ClubMember> Members
    {
        get;
        init => field = value ?? [];
    } = [];

    [JsonPropertyName("purchases")]
    public List<ClubPurchase> Purchases
    {
        get;
        init => field = value ?? [];
    } = [];

    [JsonPropertyName("capacity")]
    public int Capacity { get; set; }

    [JsonPropertyName("icon")]
    public string? Icon { get; set; }

    [JsonPropertyName("join_type")]
    public string? JoinTypeString { get; set; }

    [JsonPropertyName("description")]
    public string? Description { get; set; }

    /// <summary>Reading moves a time that has passed on to the first reset after now.</summary>
    [JsonPropertyName("next_reset_time")]
    public DateTime NextResetTime
    {
        get
        {
            var passed = SystemTime.Now - field;
            // A time still ahead is returned unchanged. So is a passed one when there is no period
            // to add, which also keeps the division below from dividing by zero.
            if (passed < TimeSpan.Zero || SecondsBetweenResets <= 0)
                return field;
            var period = TimeSpan.FromSeconds(SecondsBetweenResets).Ticks;
            // Adds one period more than have fully passed, which keeps the rhythm of the resets.
            // With a period of 60 seconds and 150 seconds gone, 150 / 60 gives 2, so the time
            // moves by 180 seconds and lies 30 seconds ahead. Exactly at the reset it moves by one
            // period.
            field = field.AddTicks(period * (passed.Ticks / period + 1));
            return field;
        }
        set;
    }

    [JsonPropertyName("join_requests")]
    public List<ClubJoinRequest> JoinRequests
    {
        get;
        init => field = value ?? [];
    } = [];

    [JsonPropertyName("invite_requests")]
    public List<ClubInviteRequest> InviteRequests
    {
        get;
        init => field = value ?? [];
    } = [];

    [JsonIgnore]
    public ClubJoinType JoinType
    {
        // Text and enum are matched by name, so renaming a member of ClubJoinType changes what is
        // read from and written to the server's text.
        get => (JoinTypeString ?? "").Camelize().ParseEnum<ClubJoinType>();
        set => JoinTypeString = value.ToString().Underscore();
    }

    [JsonIgnore]
    public ClubMember? Leader => Members.Find(member => member.IsLeader);

    [JsonIgnore]
    public List<ClubMember> Coleaders => Members.Filter(member => member.IsColeader);

    [JsonIgnore]
    public bool IsOpen => JoinType == ClubJoinType.Open;

    /// <summary>
    /// Goes by MemberCount, not by the length of Members, so code that adds or removes a member has
    /// to keep the count in step.
    /// </summary>
    [JsonIgnore]
    public bool IsAtCapacity => MemberCount >= Capacity;

    [JsonIgnore]
    public bool AtLevelCap => Level >= ClubLevelStore.MaxLevel;

    public ClubMember? FindMember(int userId) => Members.Find(member => member.UserId == userId);

    public bool HasMember(string? facebookId) => Members.Exists(member => member.FacebookId == facebookId);

    public bool HasInvited(string? facebookId) => InviteRequests.Exists(invite => invite.FacebookId == facebookId);

    public void IncreaseCapacity(int amount) => Capacity += amount;

    public void UpdateGoalProgress(Dictionary<ClubProgressType, long>? progresses)
    {
        foreach (var goal in GoalProgresses)
        {
            // A goal whose reference names no type is left alone. A type without an entry, or a
            // null dictionary, adds 0.
            if (ClubProgressTypeExtensions.FromReference(goal.ClubGoalReference) is { } type)
                goal.AddProgress(progresses?.GetValueOrDefault(type) ?? 0);
        }
    }
}
