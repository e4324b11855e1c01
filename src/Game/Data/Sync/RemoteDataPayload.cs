using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The body of an upload, and the server's copy in a download or a conflict. A list without rows is null.</summary>
public sealed class RemoteDataPayload
{
    [JsonPropertyName("player_items")]
    public List<PlayerItem>? PlayerItems { get; set; }

    [JsonPropertyName("player_offers")]
    public List<PlayerOffer>? PlayerOffers { get; set; }

    [JsonPropertyName("player_achievements")]
    public List<PlayerAchievement>? PlayerAchievements { get; set; }

    [JsonPropertyName("player_goals")]
    public List<PlayerGoal>? PlayerGoals { get; set; }

    [JsonPropertyName("player_goal_pros")]
    public List<PlayerGoalPro>? PlayerGoalPros { get; set; }

    [JsonPropertyName("player_collectibles")]
    public List<PlayerCollectible>? PlayerCollectibles { get; set; }

    [JsonPropertyName("player_data")]
    public List<UserData>? PlayerData { get; set; }

    [JsonPropertyName("player_event_participations")]
    public List<PlayerEventParticipation>? PlayerEventParticipations { get; set; }

    [JsonPropertyName("player_tournament_participations")]
    public List<PlayerTournamentParticipation>? PlayerTournamentParticipations { get; set; }

    [JsonPropertyName("player_reward_generators")]
    public List<PlayerRewardGenerator>? PlayerRewardGenerators { get; set; }

    [JsonPropertyName("player_limited_time_stage_parameters")]
    public List<PlayerLimitedTimeStageParameter>? PlayerLimitedTimeStageParameters { get; set; }

    [JsonPropertyName("stage_stats")]
    public List<StageStats>? StageStats { get; set; }

    [JsonPropertyName("mailbox_messages")]
    public List<MailboxMessage>? MailboxMessages { get; set; }

    [JsonPropertyName("last_sync")]
    public string? LastSync { get; set; }

    [JsonPropertyName("force")]
    public bool Force { get; set; }
}
