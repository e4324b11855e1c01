/*
 * Puts a promotion's reward into the mailbox as a message that carries the reward and its event as
 * JSON.
 */
using System.Text.Json.Nodes;

namespace Brindlex.Data;

public static class EventPromotionRewardMailGenerator
{
    /// <summary>
    /// The text keys are built from the reward's own Reference, so each such reward needs
    /// translations under that name. The model is stored as its number, so renumbering the enum
    /// would change what stored messages mean.
    /// </summary>
    public static void GenerateMailBoxMessageForPromotionReward(string eventReference, Reward reward) =>
        MailboxMessageStore.Create(
            MailboxMessage.MessageTypes.SponsoredReward,
            new JsonObject
            {
                ["reference"] = reward.Reference,
                ["reward_model"] = (int)reward.RewardModel,
                ["reward_reference"] = reward.RewardReference,
                ["reward_quantity"] = reward.RewardQuantity,
                ["title_translation_key"] = $"mailbox.{reward.Reference.Underscore()}_title",
                ["body_translation_key"] = $"mailbox.{reward.Reference.Underscore()}_body",
                ["event_reference"] = eventReference,
                ["reward_image_reference"] = reward.Reference,
                ["hyperlink"] = reward.RewardReference,
            },
            SystemTime.Now
        );
}
