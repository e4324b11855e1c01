/*
 * Looks up the reward that the command names and, if it is known, posts it as one gift box message
 * whose texts are chosen by the bonus game's reference, then logs the rewards in that message.
 */
namespace Brindlex.Data;

public sealed class ClubBonusGameRewardCommandProcessor : CommandProcessor
{
    public override void Process(Command command)
    {
        var game = command.DataAs<ClubBonusGameReward>();
        // An unknown reward ends the work here: Reject only reports, so the command still counts
        // as applied and is not retried.
        if (RewardStore.Get(game.RewardReference) is not { } reward)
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
                club_name = game.ClubName,
                club_icon = game.ClubIcon,
                title_translation_key = "mailbox.club_bonus_game_reward_title." + game.ClubBonusGameReference,
                body_translation_key = "mailbox.club_bonus_game_reward_body." + game.ClubBonusGameReference,
                club_id = game.ClubId,
                unique_id = game.ClubBonusGameProgressId,
            }
        );
        BrindlexLogger.ClubRewardReceive(game.ClubBonusGameReference, message.Rewards, game.ClubBonusGameProgressId);
    }
}
