/*
 * Puts a returning player's reward into the mailbox as a message that carries the reward's type,
 * reference and quantity as JSON. ChurnedRewardsHelper calls it inside its transaction, so mail,
 * package count and time are committed together.
 */
using System.Text.Json.Nodes;

namespace Brindlex.Data;

public static class ChurnRewardMailGenerator
{
    public static void GenerateMailBoxMessageForChurnReward(Reward reward) =>
        MailboxMessageStore.Create(
            MailboxMessage.MessageTypes.ChurnedReward,
            new JsonObject
            {
                ["title_translation_key"] = "mailbox_title.churned_reward",
                ["body_translation_key"] = "mailbox_body.churned_reward",
                ["reward_image_reference"] = reward.RewardReference,
                ["reward_type"] = reward.RewardModel.ToString(),
                ["reference"] = reward.RewardReference,
                ["quantity"] = reward.Quantity,
            },
            SystemTime.Now
        );
}
