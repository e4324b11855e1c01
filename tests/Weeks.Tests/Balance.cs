/*
 * Pairs coins with gems, so that shown and owned balances compare by value.
 */
namespace Brindlex.Weeks.Tests;

readonly record struct Balance(long Coins, long Gems)
{
    public static Balance OnTheTopBar => new(TopBarPro.SoftCurrencyShown, TopBarPro.HardCurrencyShown);

    public static Balance Of(User user) => new(user.SoftCurrency, user.HardCurrency);
}
