/*
 * Holds the quantity of one item and changes it through Grant, which Consume also uses with a
 * negative amount. Each change is written to PlayerItemStore at once.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>How many of one item the player holds.</summary>
[SQLiteTableName("player_items")]
public sealed class PlayerItem : RemoteData
{
    [SQLiteColumnName("reference"), JsonPropertyName("item_reference")]
    public string ItemReference { get; set; } = "";

    [SQLiteColumnName("quantity"), JsonPropertyName("quantity")]
    public long Quantity { get; set; }

    [JsonIgnore]
    public Item? Item => ItemStore.Get(ItemReference);

    [JsonIgnore]
    public bool Owned => Quantity > 0;

    /// <summary>
    /// A negative quantity counts as unowned too.
    /// </summary>
    [JsonIgnore]
    public bool Unowned => Quantity < 1;

    public PlayerItem() { }

    public PlayerItem(string reference, long quantity)
    {
        ItemReference = reference;
        Quantity = quantity;
        SetGuid();
    }

    /// <summary>The amount may be negative.</summary>
    public void Grant(long amount)
    {
        Quantity += amount;
        PlayerItemStore.Write(this);
        // The notices below are only for an item that is known to ItemStore and still held after
        // the change.
        if (Item is not { } item || Unowned)
            return;
        if (item.IsTitle)
            TitleHelper.UnseenTitles = true;
        if (item.IsDecoration)
            PlayerItemStore.LastGrantedDecoration = ItemReference;
    }

    public bool Consume(long amount)
    {
        // Nothing is taken in part: consuming 5 of 3 returns false and leaves 3.
        if (Quantity < amount)
            return false;
        Grant(-amount);
        return true;
    }
}
