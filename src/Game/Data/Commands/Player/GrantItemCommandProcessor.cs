/*
 * Hands the quantity to the grant unchanged, whatever is held, and objects to zero.
 */
namespace Brindlex.Data;

public sealed class GrantItemCommandProcessor : QuantityCommandProcessor
{
    protected override string? Objection(long quantity) => quantity == 0 ? "Quantity was zero" : null;

    protected override long Change(long quantity, long held) => quantity;
}
