/*
 * Follows a chain of lookups, from the choice's reference to its offer, the offer's group and the
 * club members' gift, and posts one message once they have all succeeded. The first lookup that
 * fails is reported and ends the work.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>Delivers the gift that comes to every member when one of them buys a club's offer.</summary>
public sealed class ClubLtoRewardCommandProcessor : CommandProcessor
{
    /// <summary>
    /// The purchaser's name and the club's name and icon may be null, and they go into the message
    /// as they are.
    /// </summary>
    sealed class CommandData
    {
        [JsonPropertyName("purchaser_name")]
        public string? PurchaserName { get; set; }

        [JsonPropertyName("purchaser_user_id")]
        public int PurchaserUserId { get; set; }

        [JsonPropertyName("offer_choice_reference")]
        public string OfferChoiceReference { get; set; } = "";

        [JsonPropertyName("club_name")]
        public string? ClubName { get; set; }

        [JsonPropertyName("club_icon")]
        public string? ClubIcon { get; set; }
    }

    public override void Process(Command command)
    {
        var data = command.DataAs<CommandData>();
        var choice = data.OfferChoiceReference;
        // The order of the tests matters: each binds a variable that a later test or the message
        // needs, so offer, group and gift are all set in the last branch.
        if (OfferGroupStore.GetOfferForChoice(choice) is not { } offer)
            Reject(command, "Unable to find PlayerOffer.Offer with given OfferChoice Reference " + choice);
        else if (offer.OfferGroup is not { } group)
            Reject(command, "Unable to find OfferGroup for given OfferChoice Reference " + choice);
        else if (ClubLtoHelper.GetClubMemberGift(offer) is not { } gift)
            Reject(command, "Could not find club LTO gift");
        else
            Mail(
                command,
                MailboxMessage.MessageTypes.ClubLtoReward,
                new ClubLtoReward(
                    data.PurchaserName,
                    data.PurchaserUserId,
                    offer.GetChoice(choice)?.PurchaseReference,
                    offer.Reference,
                    data.ClubName,
                    data.ClubIcon,
                    group.Translation,
                    gift.RewardReference,
                    gift.RewardModel.ToString(),
                    gift.Quantity
                )
            );
    }
}
