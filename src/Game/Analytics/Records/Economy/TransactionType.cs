/*
 * Gives an item transaction its direction, written as "credit" or "debit".
 */
namespace Brindlex.Analytics;

public enum TransactionType
{
    Credit,
    Debit,
}
