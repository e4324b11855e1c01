/*
 * Builds the row of four goal tabs, tells the owner which tab was chosen and keeps the badges in
 * step with the notification counts. Tab indices are cast straight to and from DisplayMode, so a
 * label out of place would open the wrong goals. A choice reaches Select through the bar's Chosen
 * event; Select runs the owner's callback, updates the count of new goals and then redraws the
 * badges.
 */
using static Brindlex.Progression.GoalsModal;
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Progression;

/// <summary>The goals modal's tabs, in the order of <see cref="DisplayMode"/>, each with its count of what is new or claimable.</summary>
public sealed class GoalsModalTabContainer : Node
{
    readonly ToggleBar tabs;
    readonly Action<DisplayMode> selectAction;

    public GoalsModalTabContainer(Action<DisplayMode> selectAction)
    {
        this.selectAction = selectAction;
        tabs = Add(
            new ToggleBar(
                GetTranslation("goal.tab.daily"),
                GetTranslation("goal.tab.weekly"),
                GetTranslation("goal.tab.club"),
                GetTranslation("goal.tab.achievements")
            )
            {
                Shares = [122, 134, 116, 204],
            }
        );
        tabs.Chosen += tab => Select((DisplayMode)tab);
    }

    public void OnOpen()
    {
        tabs.SetVisible((int)DisplayMode.ClubGoals, Feature.Enabled(Feature.ClubGoalsInGoalsModal));
        tabs.SetVisible((int)DisplayMode.TieredAchievements, Feature.Enabled(Feature.TieredAchievements));
        // Select is called directly when the daily tab is already chosen, as there is no change to
        // report; otherwise the assignment is relied on to reach Select through Chosen.
        if (tabs.Choice == (int)DisplayMode.DailyPlayerGoals)
            Select(DisplayMode.DailyPlayerGoals);
        else
            tabs.Choice = (int)DisplayMode.DailyPlayerGoals;
    }

    public void UpdateNotificationBubbles()
    {
        Show(DisplayMode.DailyPlayerGoals, GoalsModalNotification.GetTotalDailyGoalsCount);
        Show(DisplayMode.WeeklyPlayerGoals, GoalsModalNotification.GetTotalWeeklyGoalsCount);
        Show(DisplayMode.ClubGoals, GoalsModalNotification.GetTotalClubGoalsCount());
        Show(DisplayMode.TieredAchievements, GoalsModalNotification.GetClaimableTieredAchievementsCount());
    }

    void Show(DisplayMode tab, int count)
    {
        var bubble = tabs.Badge((int)tab);
        bubble.Text = $"{count}";
        bubble.Active = count != 0;
    }

    void Select(DisplayMode mode)
    {
        // Runs before the counts below change, so the owner's callback still sees the old ones.
        selectAction(mode);
        // Achievements have no count to reset here, since their badge shows what can be claimed. A
        // mode that is neither club, achievements nor daily is taken as weekly.
        if (mode == DisplayMode.ClubGoals)
            GoalsModalNotification.UpdateNewClubGoalCount();
        else if (mode != DisplayMode.TieredAchievements)
            GoalsModalNotification.ResetNewGoalCount(
                mode == DisplayMode.DailyPlayerGoals ? GoalInterval.Daily : GoalInterval.Weekly
            );
        UpdateNotificationBubbles();
    }
}
