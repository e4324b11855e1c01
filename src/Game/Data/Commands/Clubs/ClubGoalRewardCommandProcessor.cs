/*
 * Posts the reward named in a club goal's command as one gift box message, with a title and body
 * picked by the goal's reference, and then logs what was posted.
 */
namespace Brindlex.Data;

public sealed class ClubGoalRewardCommandProcessor : CommandProcessor
{
    public override void Process(Command command)
    {
        var goal = command.DataAs<ClubGoalReward>();
        if (RewardStore.Get(goal.RewardReference) is not { } reward)
        {
            Reject(command, "Rewards did not exist");
            return;
        }
        var message = Mail(
            command,
            MailboxMessage.MessageTypes.ClubGiftBoxReward,
            new
            {
                rewards = new ClubRewards([reward]).CreateMailboxData(),
                club_name = goal.ClubName,
                club_icon = goal.ClubIcon,
                logging_source = goal.ClubGoalReference,
                title_translation_key = "mailbox.club_goal_reward_title." + goal.ClubGoalReference,
                body_translation_key = "mailbox.club_goal_reward_body." + goal.ClubGoalReference,
                club_id = goal.ClubId,
                unique_id = goal.ClubGoalProgressId,
            }
        );
        // The rewards logged are those of the message that Mail returns, not fields of the
        // payload, so the mailing has to come first.
        BrindlexLogger.ClubRewardReceive(goal.ClubGoalReference, message.Rewards, goal.ClubGoalProgressId);
    }
}
