/*
 * Carries the synchronised tables between device and server as JSON, and is also the register of
 * those tables. SyncedTable.All reads these properties by reflection and makes a table of each one
 * that has a KeptIn attribute; its JSON name is also the key under which an upload's reply lists
 * the accepted GUIDs. Collect fills the lists for an upload, and Replace reads them when a held
 * copy is applied.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>
/// The body of an upload, and the server's copy in a download or a conflict. A list without rows is null.
/// To synchronise another table, add its list here and its name to the server's <c>PlayerCopy</c>.
/// </summary>
public sealed class RemoteDataPayload
{
    [JsonPropertyName("player_items"), KeptIn<PlayerItemStore>]
    public List<PlayerItem>? PlayerItems { get; set; }

    [JsonPropertyName("player_offers"), KeptIn<PlayerOfferStore>]
    public List<PlayerOffer>? PlayerOffers { get; set; }

    [JsonPropertyName("player_achievements"), KeptIn<PlayerAchievementStore>]
    public List<PlayerAchievement>? PlayerAchievements { get; set; }

    [JsonPropertyName("player_goals"), KeptIn<PlayerGoalStore>]
    public List<PlayerGoal>? PlayerGoals { get; set; }

    [JsonPropertyName("player_goal_pros"), KeptIn<PlayerGoalProStore>]
    public List<PlayerGoalPro>? PlayerGoalPros { get; set; }

    [JsonPropertyName("player_collectibles"), KeptIn<PlayerCollectibleStore>]
    public List<PlayerCollectible>? PlayerCollectibles { get; set; }

    /// <summary>
    /// UploadData appends the sync token's row after the tables are collected, so an upload that is
    /// sent has this list even when no other user data changed.
    /// </summary>
    [JsonPropertyName("player_data"), KeptIn<UserDataStore>]
    public List<UserData>? PlayerData { get; set; }

    [JsonPropertyName("player_event_participations"), KeptIn<PlayerEventParticipationStore>]
    public List<PlayerEventParticipation>? PlayerEventParticipations { get; set; }

    [JsonPropertyName("player_tournament_participations"), KeptIn<PlayerTournamentParticipationStore>]
    public List<PlayerTournamentParticipation>? PlayerTournamentParticipations { get; set; }

    [JsonPropertyName("player_reward_generators"), KeptIn<PlayerRewardGeneratorStore>]
    public List<PlayerRewardGenerator>? PlayerRewardGenerators { get; set; }

    [JsonPropertyName("player_limited_time_stage_parameters"), KeptIn<PlayerLimitedTimeStageParameterStore>]
    public List<PlayerLimitedTimeStageParameter>? PlayerLimitedTimeStageParameters { get; set; }

    [JsonPropertyName("stage_stats"), KeptIn<StageStatsStore>]
    public List<StageStats>? StageStats { get; set; }

    [JsonPropertyName("mailbox_messages"), KeptIn<MailboxMessageStore>]
    public List<MailboxMessage>? MailboxMessages { get; set; }

    /// <summary>
    /// Without KeptIn this is no table. ApplyDownloadData stores the copy's value as the device's
    /// own, null as empty text.
    /// </summary>
    [JsonPropertyName("last_sync")]
    public string? LastSync { get; set; }

    /// <summary>
    /// Goes with a payload of all rows except mail already read.
    /// </summary>
    [JsonPropertyName("force")]
    public bool Force { get; set; }
}
