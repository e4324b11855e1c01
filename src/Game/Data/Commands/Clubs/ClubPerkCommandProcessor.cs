/*
 * Looks up the club item behind a perk, works out its rewards and posts them as one gift box
 * message. CreateRewards picks the kind by the item's own type: a currency gives a single entry,
 * collectibles give one entry per share. The rewards come from the stored item, while the payload
 * supplies the item's reference, the club's name and icon and the suffix of the body text's key.
 */
using System.Text.Json;

namespace Brindlex.Data;

public sealed class ClubPerkCommandProcessor : CommandProcessor
{
    public override void Process(Command command)
    {
        var perk = command.DataAs<ClubPerk>();
        if (ClubItemStore.Get(perk.ClubItemReference) is not { } item)
        {
            Reject(command, "Club item did not exist");
            return;
        }
        var message = Mail(
            command,
            MailboxMessage.MessageTypes.ClubGiftBoxReward,
            new ClubReward
            {
                Rewards = CreateRewards(item),
                ClubName = perk.ClubName,
                ClubIcon = perk.ClubIcon,
                ClubReference = item.Reference,
                TitleTranslationKey = "mailbox.club_perk_title",
                BodyTranslationKey = "mailbox.club_perk_body." + perk.ClubItemType,
            }
        );
        // The 0 stands where the goal and bonus game processors log a progress id.
        BrindlexLogger.ClubRewardReceive(item.Reference, message.Rewards, 0);
    }

    /// <summary>
    /// A type that is not listed gives null, and Process puts that null into the message.
    /// </summary>
    static JsonElement? CreateRewards(ClubItem item) =>
        item.ItemType switch
        {
            "soft_currency_perk" => CreateCurrencyRewardData(item, Item.SOFT_CURRENCY),
            "hard_currency_perk" => CreateCurrencyRewardData(item, Item.HARD_CURRENCY),
            "collectible_perk" => CreateCollectibleRewardData(item),
            _ => null,
        };

    static JsonElement CreateCurrencyRewardData(ClubItem item, string currency) =>
        Json.ToElement(
            new[] { new MailboxReward(currency, nameof(Reward.Model.Item), ClubRewards.CalculatePerkQuantity(item)) }
        );

    static JsonElement CreateCollectibleRewardData(ClubItem item)
    {
        // The shares are drawn while the command is applied, so a retry after an error draws them
        // afresh.
        var shares = Tollver.RandomizeQuantities(
            CollectibleStore.AllKeys(),
            ClubRewards.CalculateTotalCollectibles(item.Value),
            SettingStore.GetInt("clubs.collectible_perk_minimum")
        );
        return Json.ToElement(
            shares.Map(share =>
                MailboxReward.Create(
                    share.Key,
                    Reward.Model.Collectible,
                    nameof(Reward.Model.Collectible),
                    share.Value,
                    MailboxReward.COLLECTIBLE_LEVEL
                )
            )
        );
    }
}
