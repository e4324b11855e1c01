/*
 * Names what a CurrencyTransaction can add or take away.
 */
namespace Brindlex.Analytics;

public enum Currency
{
    HardCurrency,
    SoftCurrency,
    Lives,
}
