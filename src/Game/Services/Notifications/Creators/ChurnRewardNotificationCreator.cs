/*
 * Yields one reminder, a configured number of minutes from now, if the player is eligible for the
 * churn reward.
 */
namespace Brindlex.Services;

sealed class ChurnRewardNotificationCreator() : NotificationCreator("churn_reward")
{
    protected override IEnumerable<Reminder> Reminders()
    {
        if (ChurnedRewardsHelper.EligibleForChurnReward())
            yield return FromStore("churned_reward", Now.AddMinutes(Setting(ChurnedRewardsHelper.MinChurnTimeKey)));
    }
}
