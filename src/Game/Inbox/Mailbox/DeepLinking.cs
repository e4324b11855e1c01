using System.Text.Json.Nodes;

namespace Brindlex.Inbox;

/// <summary>
/// One gift by mail for a player whom the promotion's network has brought. The mailbox message, read or not, records
/// that it was given.
/// </summary>
public static class DeepLinking
{
    const MailboxMessage.MessageTypes Letter = MailboxMessage.MessageTypes.DeepLinkingReward;

    public static string DeepLinkPromotionNetwork => SettingStore.GetString("deep_link_promotion_network");
    public static Reward? DeepLinkPromotionReward => RewardStore.Get("deep_link_promotion_reward");

    public static void CheckForRewards()
    {
        if (
            MailboxMessageStore.AllMessagesOfType(Letter).Count
                + MailboxMessageStore.AllReadMessagesOfType(Letter).Count
            > 0
        )
            return;
        if (InstallAttribution.Source?.Network == DeepLinkPromotionNetwork && DeepLinkPromotionReward is { } reward)
            MailboxMessageStore.Create(Letter, CreateRewardData(reward), SystemTime.Now);
    }

    static JsonNode CreateRewardData(Reward reward)
    {
        var data = JsonNode.Parse(Json.Write(MailboxReward.Create(reward)))!;
        data["title_translation_key"] = "mailbox.deep_link_reward_message_title";
        data["body_translation_key"] = "mailbox.deep_link_reward_message_body";
        return data;
    }
}
