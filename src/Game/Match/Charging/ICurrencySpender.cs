namespace Brindlex.Match;

/// <summary>Through this a match spends what the player owns.</summary>
public interface ICurrencySpender
{
    int GetHardCurrencyExpenditure(CurrencySpendReason reason);
    bool CanAfford(string itemReference, int amount);

    /// <summary>True when the amount was taken; a refused charge changes nothing.</summary>
    bool Charge(CurrencySpendReason reason, string itemReference, int amount);
}
