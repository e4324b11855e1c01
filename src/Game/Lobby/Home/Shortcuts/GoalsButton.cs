/*
 * Badges the home panel's goals button with a count that is refreshed when goals change or an
 * achievement reward is granted.
 */
namespace Brindlex.Lobby;

public sealed class GoalsButton() : LobbyNotificationButton("target", TranslationStore.GetTranslation("home.goals"))
{
    /// <summary>
    /// The higher level wins: a setting of 5 and goals from 8 give 8, but 5 once tiered
    /// achievements are on.
    /// </summary>
    protected override int UnlockLevel =>
        Math.Max(
            SettingStore.GetInt("goals.lobby_min_level"),
            Feature.Enabled(Feature.TieredAchievements) ? 0 : GoalStore.MinLevelForGoals()
        );

    protected override void Created()
    {
        PlayerGoalStore.OnUpdate += Refresh;
        TieredAchievementHelper.OnRewardGrant += OnRewardGrant;
    }

    protected override void Destroyed()
    {
        PlayerGoalStore.OnUpdate -= Refresh;
        TieredAchievementHelper.OnRewardGrant -= OnRewardGrant;
    }

    protected override void UpdateDisplay() =>
        SetNotification(
            Locked ? 0 : GoalsModalNotification.GetTotalGoalsCount,
            SettingStore.GetInt("unclaimed_goals_notification_bubble_max")
        );

    /// <summary>
    /// Named, so that Destroyed can unsubscribe it.
    /// </summary>
    void OnRewardGrant(AchievementReward reward) => Refresh();
}
