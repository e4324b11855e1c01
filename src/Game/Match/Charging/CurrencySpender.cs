/*
 * Passes affordability checks and charges on to the user, and adds up the hard currency taken for
 * each reason. The totals live only in this object, so one instance has to serve a whole match for
 * them to be complete.
 */
namespace Brindlex.Match;

/// <summary>Spends for one match, and remembers what its hard currency went to.</summary>
public sealed class CurrencySpender(User user) : ICurrencySpender
{
    readonly Dictionary<CurrencySpendReason, int> hardCurrencyExpenditures = [];

    /// <summary>
    /// A reason that took nothing gives 0, not an error.
    /// </summary>
    public int GetHardCurrencyExpenditure(CurrencySpendReason reason) =>
        hardCurrencyExpenditures.GetValueOrDefault(reason);

    public bool CanAfford(string itemReference, int amount) => user.CanAfford(amount, itemReference);

    public bool Charge(CurrencySpendReason reason, string itemReference, int amount)
    {
        if (!user.UseCurrency(amount, itemReference))
            return false;
        // Reached only once the user has paid, so a refused charge is not counted.
        if (itemReference == Item.HARD_CURRENCY)
            hardCurrencyExpenditures[reason] = GetHardCurrencyExpenditure(reason) + amount;
        return true;
    }
}
