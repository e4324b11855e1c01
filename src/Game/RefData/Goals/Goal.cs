/*
 * Describes a task by its type, length, conditions and reward, and derives from these what the
 * player sees. Duration decides the interval, and the interval's name together with the type or
 * reference forms the translation keys. The type also decides where the go button leads and
 * whether the goal counts as a meta or club goal. GoalStore reads the interval, stage, criteria
 * and appearance limit to choose candidates for a player.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>A daily or weekly task, such as winning three matches.</summary>
public sealed class Goal : ReferenceRecord
{
    /// <summary>
    /// None comes first and so has the value 0, which a goal keeps when its data sets no criteria.
    /// </summary>
    public enum GoalCriteria
    {
        None,
        NotSignedIn,
        NotInAClub,
    }

    public enum DifficultyLevel
    {
        None,
        Easy,
        Medium,
        Hard,
    }

    /// <summary>Where the goal's go button leads.</summary>
    public enum UIDestinations
    {
        None,
        HighestUnlockedStage,
        DailyGoalStage,
        ActiveTournament,
        HomePanel,
        SocialChallengePanel,
        Bank,
        FacebookSignInModal,
        ClubPanel,
    }

    public const string TITLE_LANG_KEY_PREFIX = "goal_title";
    public const string DESCRIPTION_LANG_KEY_PREFIX = "goal_description";

    /// <summary>What the goal counts.</summary>
    public string Type { get; init; } = "";

    public int ProgressRequirement { get; init; }

    [JsonPropertyName("reward")]
    public string? RewardReference { get; init; }

    [JsonPropertyName("stage_requirement")]
    public string? StageRequirementReference { get; init; }

    /// <summary>In hours: 24 for a daily goal, 168 for a weekly one.</summary>
    public int Duration { get; init; }

    public string Category { get; init; } = "";
    public string Subcategory { get; init; } = "";
    /// <summary>
    /// GoalStore tests this and the appearance limit only while new player goals are written in the
    /// V4 format.
    /// </summary>
    public GoalCriteria Criteria { get; init; }
    public DifficultyLevel Difficulty { get; init; }

    /// <summary>How often the goal may appear within one interval; 0 for no limit.</summary>
    public int AppearanceLimit { get; init; }

    public Reward? Reward => RewardStore.Get(RewardReference);
    /// <summary>
    /// GoalStore compares the player's level with this stage's unlock level. Without a stage that
    /// comparison is false, so the goal is not offered as a candidate.
    /// </summary>
    public Stage? StageRequirement => StageStore.Get(StageRequirementReference);
    public TimeSpan DurationTimespan => Duration.Hours();

    /// <summary>
    /// Only the exact lengths count: 48 hours gives Unknown, and such a goal is not a candidate for
    /// a daily or weekly set.
    /// </summary>
    public GoalInterval Interval =>
        Duration switch
        {
            24 => GoalInterval.Daily,
            168 => GoalInterval.Weekly,
            _ => GoalInterval.Unknown,
        };

    public string Title
    {
        get
        {
            // A title written for this one goal wins over the title shared by its type. A daily
            // win_games goal with the reference g1 tries goal_title.daily.g1 first and falls back
            // to goal_title.daily.win_games.
            var own = $"{TITLE_LANG_KEY_PREFIX}.{IntervalName}.{Reference}";
            return TranslationStore.GetTranslation(
                TranslationStore.HasTranslation(own) ? own : $"{TITLE_LANG_KEY_PREFIX}.{IntervalName}.{Type}"
            );
        }
    }

    /// <summary>
    /// Built from the type alone, so goals of one type and interval share a description even where
    /// their titles differ.
    /// </summary>
    public Translateable Description => new($"{DESCRIPTION_LANG_KEY_PREFIX}.{IntervalName}.{Type}");
    /// <summary>
    /// The interval matters too: a weekly goal of this type is not a meta goal and stays
    /// shuffleable.
    /// </summary>
    public bool IsMetaGoal => Interval == GoalInterval.Daily && Type == "complete_daily_goal";
    public bool Shuffleable => !IsMetaGoal;
    public bool IsClubGoal => Type is "club_join" or "club_create";
    public bool HasNoAppearanceLimit => AppearanceLimit == 0;

    /// <summary>
    /// Matches the type exactly, including case. A type that is not listed, such as
    /// complete_daily_goal, leads to None, so a new type needs an entry here to get a destination.
    /// </summary>
    public UIDestinations UIDestination =>
        Type switch
        {
            "reach_final_brindlex"
            or "daily_double_wager_amount"
            or "daily_double_wager_total"
            or "final_brindlex_wager_amount"
            or "final_brindlex_wager_total"
            or "correct_category_clues"
            or "correct_clues"
            or "correct_clues_in_row"
            or "win_zd"
            or "win_games"
            or "win_games_in_row"
            or "collect_gems"
            or "collect_specific_gems"
            or "game_completion"
            or "high_score"
            or "use_powerups"
            or "use_specific_powerup" => UIDestinations.HighestUnlockedStage,
            "win_hus_games" or "win_hus_games_in_row" or "hus_game_completion" => UIDestinations.DailyGoalStage,
            "play_tournament_games" => UIDestinations.ActiveTournament,
            "send_challenge" => UIDestinations.SocialChallengePanel,
            "collect_bank" => UIDestinations.Bank,
            "facebook_signin" => UIDestinations.FacebookSignInModal,
            "club_create" or "club_join" => UIDestinations.ClubPanel,
            _ => UIDestinations.None,
        };

    /// <summary>
    /// Part of the translation keys: Daily becomes "daily". The invariant culture keeps the keys
    /// the same whatever the device's language.
    /// </summary>
    string IntervalName => Interval.ToString().ToLowerInvariant();
}
