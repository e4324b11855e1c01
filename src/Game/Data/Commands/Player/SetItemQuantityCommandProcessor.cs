/*
 * Sets a holding to an exact total by granting the difference: 3 wanted with 5 held grants −2.
 */
namespace Brindlex.Data;

public sealed class SetItemQuantityCommandProcessor : QuantityCommandProcessor
{
    protected override string? Objection(long quantity) => quantity < 0 ? "Quantity was less than zero" : null;

    protected override long Change(long quantity, long held) => quantity - held;
}
