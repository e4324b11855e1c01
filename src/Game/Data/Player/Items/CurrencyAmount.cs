/*
 * Pairs an amount with an item reference, compared by value.
 */
namespace Brindlex.Data;

public readonly record struct CurrencyAmount(long Amount, string ItemReference);
