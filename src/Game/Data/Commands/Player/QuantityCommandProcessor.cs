/*
 * Finds the collectible or item that a command refers to and grants it an amount worked out by the
 * subclass. Process asks Objection first, and calls Change only once the holding is found.
 */
namespace Brindlex.Data;

/// <summary>Changes how many the player holds of an item, or of a collectible at level 1.</summary>
public abstract class QuantityCommandProcessor : CommandProcessor
{
    /// <summary>
    /// Gives the reason to reject the quantity, or null to accept it.
    /// </summary>
    protected abstract string? Objection(long quantity);
    /// <summary>
    /// The result goes to Grant, so it is a difference to apply and not the new total.
    /// </summary>
    protected abstract long Change(long quantity, long held);

    public override void Process(Command command)
    {
        var reference = command.Data.SafeGetString("reference", null);
        var quantity = command.Data.SafeGetNatural("quantity", 0);
        var type = command.Data.SafeGetString("type", "");

        if (reference == null)
            Reject(command, "Reference was null");
        else if (Objection(quantity) is { } objection)
            Reject(command, objection);
        else if (type.Equals("collectible", StringComparison.OrdinalIgnoreCase))
        {
            if (PlayerCollectibleStore.Get(reference, 1) is { } collectible)
                collectible.Grant(Change(quantity, collectible.Quantity));
            else
                Reject(command, "Collectible reference was not found");
        }
        else if (PlayerItemStore.Get(reference) is { Item: not null } item)
            item.Grant(Change(quantity, item.Quantity));
        else
            Reject(command, "Item reference was not found");
    }
}
