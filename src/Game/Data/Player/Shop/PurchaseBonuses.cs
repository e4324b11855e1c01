namespace Brindlex.Data;

/// <summary>What the player's VIP tier and collection add to a bought quantity.</summary>
public sealed class PurchaseBonuses(string itemReference, float baseQuantity)
{
    readonly VipPoints vipPoints = new(null);

    public int BonusHardCurrencyFromVIP =>
        vipPoints.CalculateBonusHardCurrencyFromVip(itemReference, (long)baseQuantity);
    public int BonusSoftCurrencyFromVIP =>
        vipPoints.CalculateBonusSoftCurrencyFromVip(itemReference, (long)baseQuantity);

    /// <summary>In the store, soft currency gets the collection's conversion bonus and hard currency the VIP bonus.</summary>
    public int Apply()
    {
        var converted =
            itemReference == Item.SOFT_CURRENCY
                ? PurchaseStore.ApplyCurrencyConversionBonus(baseQuantity)
                : baseQuantity;
        return (int)(converted + BonusHardCurrencyFromVIP);
    }

    /// <summary>In an offer, both currencies get the VIP bonus and nothing else.</summary>
    public int ApplyLtoBonuses() => (int)(baseQuantity + BonusHardCurrencyFromVIP + BonusSoftCurrencyFromVIP);
}
