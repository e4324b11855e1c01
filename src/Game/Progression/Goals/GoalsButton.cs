/*
 * Shows the lobby's goals button with a count of goals that want attention. It listens for changes
 * to goals, clubs and achievement rewards, and answers each with Refresh.
 */
namespace Brindlex.Progression;

public sealed class GoalsButton() : LobbyNotificationButton("target", TranslationStore.GetTranslation("home.goals"))
{
    protected override int UnlockLevel => GoalStore.MinLevelForGoals();

    protected override void Created()
    {
        GoalsModalNotification.OnClubGoalsTabClick += OnClubGoalsSeen;
        ClubManager.ClubJoinSuccess += Refresh;
        ClubManager.ClubLeaveSuccess += Refresh;
        ClubStore.ClubDetailsLoadSuccessEvent += OnClubLoaded;
        PlayerGoalStore.OnUpdate += Refresh;
        TieredAchievementHelper.OnRewardGrant += OnRewardGrant;
    }

    /// <summary>
    /// Must mirror Created line by line: a handler left behind would keep a destroyed button
    /// subscribed and refreshing.
    /// </summary>
    protected override void Destroyed()
    {
        GoalsModalNotification.OnClubGoalsTabClick -= OnClubGoalsSeen;
        ClubManager.ClubJoinSuccess -= Refresh;
        ClubManager.ClubLeaveSuccess -= Refresh;
        ClubStore.ClubDetailsLoadSuccessEvent -= OnClubLoaded;
        PlayerGoalStore.OnUpdate -= Refresh;
        TieredAchievementHelper.OnRewardGrant -= OnRewardGrant;
    }

    protected override void UpdateDisplay() =>
        SetNotification(
            Locked ? 0 : GoalsModalNotification.GetTotalGoalsCount,
            SettingStore.GetInt("unclaimed_goals_notification_bubble_max")
        );

    void OnClubGoalsSeen()
    {
        // Comes before Refresh, so that the count is taken after the club goals are marked seen.
        ClubGoalsManager.RefreshSeenClubGoals();
        Refresh();
    }

    void OnClubLoaded(ClubDetailsPayload payload) => Refresh();

    void OnRewardGrant(AchievementReward reward) => Refresh();
}
