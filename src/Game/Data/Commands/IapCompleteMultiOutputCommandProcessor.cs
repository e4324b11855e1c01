/*
 * Checks the payload, picks one way of delivery by the kind of purchase, and posts the result to
 * the mailbox. Process tests for a subscription first, then for a named offer choice, and only
 * then looks at the purchase's other traits. The routes other than the subscription also record
 * the purchase's cost and grant VIP points, and the limited deals end the offer that the player
 * holds. A rejected payload counts as applied, while an exception leaves the command to be
 * retried. Some steps add to stored values, so they rely on CommandStore to apply each command
 * once, inside its transaction.
 */
using System.Text.Json;

namespace Brindlex.Data;

/// <summary>Delivers a purchase that the server has confirmed. The goods come as mail, which grants them when it is opened.</summary>
public sealed class IapCompleteMultiOutputCommandProcessor : CommandProcessor
{
    const string OfferChoiceRefKey = "offer_choice_reference";

    public override void Process(Command command)
    {
        if (!ValidateCommandData(command))
            return;
        var purchase = PurchaseStore.Get(Text(command.Data, "iap_reference"));
        var choice = command.Data.SafeGetString(OfferChoiceRefKey, null);

        // The order matters: with a choice named, an unknown iap_reference is no obstacle, since
        // ProcessLimitedDeal takes the purchase from the choice. The null test has to come before
        // LimitedDeal and DripCount are read.
        if (purchase is { Subscription: true })
            ProcessSubscription(command, purchase);
        else if (choice != null)
            ProcessLimitedDeal(command, choice);
        else if (purchase == null)
            Reject(command, "IAP reference was not found");
        else if (purchase.LimitedDeal)
            ProcessOldLimitedDeals(command, purchase);
        else if (purchase.DripCount > 1)
            ProcessDripPurchase(command, purchase);
        else
            ProcessRegularPurchase(command, purchase);
    }

    public static void RecordLifetimeHighestPurchase(int realValue)
    {
        // The record only rises: with 500 stored, 300 changes nothing and 800 replaces it.
        if (UserDataStore.GetInt(UserDataStore.LIFETIME_HIGHEST_PURCHASE, 0) < realValue)
            UserDataStore.Set(UserDataStore.LIFETIME_HIGHEST_PURCHASE, realValue);
    }

    bool ValidateCommandData(Command command)
    {
        if (!Holds(command, "items", JsonValueKind.Array) || !Holds(command, "iap_reference", JsonValueKind.String))
            return false;
        // The choice is optional. When one is named, both it and its purchase must be known,
        // because ProcessLimitedDeal uses the purchase without a check of its own.
        if (command.Data.SafeGetString(OfferChoiceRefKey, null) is not { } reference)
            return true;

        if (OfferGroupStore.GetChoice(reference) is not { } choice)
            Reject(command, "Unable to find OfferChoice reference");
        else if (PurchaseStore.Get(choice.PurchaseReference) == null)
            Reject(command, $"Purchase reference ({choice.PurchaseReference}) was not found");
        else
            return true;
        return false;
    }

    bool Holds(Command command, string key, JsonValueKind kind)
    {
        // Null is told apart from the other wrong kinds only so that the report is more exact.
        if (!command.Data.TryGetProperty(key, out var value))
            Reject(command, key + " did not exist");
        else if (value.ValueKind == JsonValueKind.Null)
            Reject(command, key + " was null");
        else if (value.ValueKind != kind)
            Report($"{key} was invalid for command with id: {command.Id}. Expected {kind} but got {value.ValueKind}");
        else
            return true;
        return false;
    }

    static void ProcessLimitedDeal(Command command, string offerChoiceRef)
    {
        // When the delivery is late, the group may have started another offer. That one runs on, and what was paid is still owed.
        var held = PlayerOfferStore.GetForOfferChoice(offerChoiceRef);
        var offer = held?.Offer ?? OfferGroupStore.GetOfferForChoice(offerChoiceRef)!;
        var choice = offer.GetChoice(offerChoiceRef)!;
        var purchase = PurchaseStore.Get(choice.PurchaseReference)!;

        MailOutputs(command, purchase, offer, choice);
        // MailOutputs posts nothing for a choice without outputs, so this message is the only one
        // that such a purchase brings.
        if (choice.Outputs.Count == 0)
            Mail(
                command,
                MailboxMessage.MessageTypes.NoAdsLto,
                new
                {
                    iap_reference = choice.PurchaseReference,
                    lto_reference = offer.Reference,
                    offer_choice_reference = choice.Reference,
                }
            );
        if (held != null)
            OfferManager.EndOffer(held);
        TrackUserDataOnPurchase(purchase);
        // The points come from the choice here, whereas GrantVipPoints derives them from the
        // purchase.
        new VipPoints(new VipLogger()).GrantXpAndGiveRewards(choice.VipPointsOverride);
        if (offer.OfferGroup?.GetSetLto() is { } set)
            SetLtoHelper.IncrementOfferIndexAndMaybeGiveRewards(set);
    }

    static void ProcessSubscription(Command command, Purchase purchase)
    {
        var subscription = new PlayerSubscription(purchase);
        // A missing key, or a value such as 1 or "true" in quotes, counts as no free trial.
        var isFreeTrial =
            command.Data.TryGetProperty("free_trial", out var trial) && trial.ValueKind == JsonValueKind.True;
        // A player who has subscribed before is refreshed and gets the plain message below. A new
        // subscription that cannot be registered gets none, and one with an incentive gets the
        // message that carries it instead of the plain one.
        if (subscription.HasBeenSubscribed)
            subscription.Refresh();
        else if (!subscription.TryRegisterNew(isFreeTrial))
            return;
        else if (RewardStore.Get("subscription_incentive") is { } incentive)
        {
            var vipBonus = new PurchaseBonuses(incentive.RewardReference, incentive.Quantity).BonusHardCurrencyFromVIP;
            Mail(
                command,
                MailboxMessage.MessageTypes.IapSubscription,
                new PurchaseMailboxData(
                    "Item",
                    incentive.RewardReference,
                    purchase.Reference,
                    incentive.Quantity,
                    vipBonus,
                    "",
                    ""
                )
            );
            return;
        }
        Mail(command, MailboxMessage.MessageTypes.IapSubscription, new { iap_reference = purchase.Reference });
    }

    /// <summary>A limited deal that was bought without naming a choice.</summary>
    static void ProcessOldLimitedDeals(Command command, Purchase purchase)
    {
        // Throws instead of rejecting, so CommandStore keeps the command and tries it again on a
        // later pass.
        var held =
            PlayerOfferStore.GetForPurchase(purchase)
            ?? throw new InvalidValueException($"The player has no offer for the purchase {purchase.Reference}");
        var choices = held.Offer!.OfferChoices;
        // The first choice serves when none of them names this purchase.
        MailOutputs(
            command,
            purchase,
            held.Offer,
            choices.Find(choice => choice.PurchaseReference == purchase.Reference) ?? choices[0]
        );
        OfferManager.EndOffer(held);
        TrackUserDataOnPurchase(purchase);
        GrantVipPoints(purchase);
    }

    static void ProcessDripPurchase(Command command, Purchase purchase)
    {
        TrackUserDataOnPurchase(purchase);
        GrantVipPoints(purchase);
        // The purchase is made active before the message is posted, which carries only its
        // reference and no quantity.
        PurchaseDripHelper.SetActiveDripPurchase(purchase);
        Mail(command, MailboxMessage.MessageTypes.IapDrip, new { iap_reference = purchase.Reference });
    }

    void ProcessRegularPurchase(Command command, Purchase purchase)
    {
        foreach (var item in command.Data.GetProperty("items").EnumerateArray())
        {
            // An invalid item ends the method, so the cost and the VIP points below are not
            // recorded.
            if (!ValidateItemData(command, item))
                return;
            // The quantity is the purchase's own, with its bonuses, whatever the command says.
            if (purchase.PurchaseReward is { } reward && reward.RewardReference == Text(item, "reference"))
                CreateMailboxEntry(
                    command,
                    purchase,
                    reward.RewardReference,
                    reward.Quantity,
                    reward.BonusHardCurrencyFromVIP,
                    null,
                    null
                );
        }
        TrackUserDataOnPurchase(purchase);
        GrantVipPoints(purchase);
    }

    bool ValidateItemData(Command command, JsonElement item)
    {
        var reference = item.GetProperty("reference").GetString();
        // GetInt64 throws on a value such as 5.0, and the cast keeps only the low 32 bits, so
        // 4294967296 becomes 0 and is rejected.
        if (unchecked((int)item.GetProperty("quantity").GetInt64()) == 0)
            Reject(command, "Quantity was zero");
        else if (ItemStore.Get(reference) == null)
            Reject(command, "Item reference was not found");
        else
            return true;
        return false;
    }

    static void MailOutputs(Command command, Purchase purchase, Offer offer, OfferChoice choice)
    {
        // Each output becomes a message of its own, with 0 as its VIP bonus.
        foreach (var output in choice.Outputs)
            CreateMailboxEntry(
                command,
                purchase,
                output.RewardReference,
                output.Quantity,
                0,
                offer.Reference,
                choice.Reference
            );
    }

    static void CreateMailboxEntry(
        Command command,
        Purchase purchase,
        string itemReference,
        int quantity,
        int vipBonus,
        string? lto,
        string? offerChoiceRef
    ) =>
        Mail(
            command,
            MailboxMessage.MessageTypes.Iap,
            new PurchaseMailboxData("Item", itemReference, purchase.Reference, quantity, vipBonus, lto, offerChoiceRef)
        );

    static void TrackUserDataOnPurchase(Purchase purchase)
    {
        RecordLifetimeHighestPurchase(purchase.Cost);
        RecordUserValueFromPurchase(purchase.Cost);
    }

    static void RecordUserValueFromPurchase(int realValue)
    {
        var weight = SettingStore.GetFloat("user_value_moving_avg_coefficient");
        // A moving average: with a weight of 0.25, a stored value of 400 and a cost of 1000, the
        // result is 250 + 300 = 550. With nothing stored yet, the same purchase gives 250. Each
        // run shifts the value again, so it must happen once per purchase.
        UserDataStore.Set(
            UserDataStore.USER_VALUE,
            weight * realValue + (1 - weight) * UserDataStore.GetFloat(UserDataStore.USER_VALUE, 0)
        );
    }

    static void GrantVipPoints(Purchase purchase) => new VipPoints(new VipLogger()).GrantXpAndGiveRewards(purchase);
}
