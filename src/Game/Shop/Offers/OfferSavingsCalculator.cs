namespace Brindlex.Shop;

/// <summary>What an offer is worth against the store's own packs.</summary>
public static class OfferSavingsCalculator
{
    /// <summary>A bonus on the price if the offer's group shows one, else a discount off the value. 0 if it has no value.</summary>
    public static float Get(OfferChoice deal, User user)
    {
        var value = deal.OldPurchase?.DollarCost ?? FindDollarValue(deal, user);
        var price = deal.Purchase?.DollarCost ?? 0;
        var savings = (value - price) / (deal.Offer?.OfferGroup is { ShowBonus: true } ? price : value);
        return value > 0 && double.IsFinite(savings) ? (float)savings : 0;
    }

    /// <summary>The dearest pack of gems that costs no more than the deal, or else the cheapest.</summary>
    public static Purchase? FindIAPClosestButLessInPriceComparedTo(OfferChoice deal, User user)
    {
        var packs = PurchaseHelper
            .RetrievePurchasesWithItemReference(Item.HARD_CURRENCY, user)
            .Where(pack => !pack.IsPurchaseDrip);
        return packs.TakeWhile(pack => pack.Cost <= deal.Purchase?.Cost).LastOrDefault() ?? packs.FirstOrDefault();
    }

    public static List<string> FindNonHardCurrencyOutputs(OfferChoice deal) =>
        [
            .. deal
                .Outputs.Append<Reward?>(deal.ClubLtoGiftOutput)
                .OfType<Reward>()
                .Select(output => output.RewardReference)
                .Where(item => item != Item.HARD_CURRENCY)
                .Distinct(),
        ];

    /// <summary>0 for an item that no purchase sells.</summary>
    public static double FindDollarValueOfItemInDeal(
        string itemReference,
        OfferChoice deal,
        double dollarPerHardCurrency,
        User user
    ) =>
        PurchaseHelper.RetrievePurchasesWithItemReference(itemReference, user).FirstOrDefault() is { } pack
            ? (float)pack.Cost
                / pack.HighestRewardQuantity
                * dollarPerHardCurrency
                * FindOutputQuantity(deal, itemReference)
            : 0;

    public static double FindDollarValueOfHardCurrencyInDeal(OfferChoice deal, double dollarPerHardCurrency) =>
        FindOutputQuantity(deal, Item.HARD_CURRENCY) * dollarPerHardCurrency;

    public static int FindOutputQuantity(OfferChoice deal, string itemReference) =>
        (deal.Outputs.Find(output => output.RewardReference == itemReference)?.Quantity ?? 0)
        + (deal.ClubLtoGiftOutput is { } gift && gift.RewardReference == itemReference ? gift.Quantity : 0);

    static double FindDollarValue(OfferChoice deal, User user)
    {
        if (FindIAPClosestButLessInPriceComparedTo(deal, user) is not { } pack)
            return 0;
        var dollarPerHardCurrency = pack.DollarCost / pack.HighestRewardQuantity;
        return FindNonHardCurrencyOutputs(deal)
                .Sum(item => FindDollarValueOfItemInDeal(item, deal, dollarPerHardCurrency, user))
            + FindDollarValueOfHardCurrencyInDeal(deal, dollarPerHardCurrency);
    }
}
