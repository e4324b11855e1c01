/*
 * Counts the copies of a collectible at one level and merges them upwards. Grant is where the
 * methods change the quantity, cap it and save it: Consume grants a negative amount, and Upgrade
 * takes from this record and gives to that of the next level. Records are equal when reference and
 * level agree, whatever their quantities.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The copies of one collectible that the player holds at one level.</summary>
[SQLiteTableName("player_collectibles")]
public sealed class PlayerCollectible : RemoteData, IEquatable<PlayerCollectible>
{
    /// <summary>The empty value says that nothing was upgraded.</summary>
    public readonly record struct CollectibleUpgradeResult(
        PlayerCollectible? OriginalCollectible,
        long AmountConsumed,
        int NewLevel,
        long AmountGranted
    )
    {
        public bool Success => OriginalCollectible != null;
    }

    [SQLiteColumnName("collectible_reference"), JsonPropertyName("collectible_reference")]
    public string Reference { get; set; } = "";

    [SQLiteColumnName("level"), JsonPropertyName("level")]
    public int Level { get; set; }

    [SQLiteColumnName("quantity"), JsonPropertyName("quantity")]
    public long Quantity { get; set; }

    [JsonIgnore]
    public string ReferenceWithLevel => $"{Reference}_{Level}";

    [JsonIgnore]
    public bool IsMax => Quantity >= Cap;

    [JsonIgnore]
    public Collectible? Collectible => CollectibleStore.Get(Reference);

    /// <summary>
    /// The worth, in copies of level 1, of one copy a level above the highest. With 3 copies per
    /// upgrade and 5 levels it is 3 to the power of 5, or 243, and it applies to each level alike.
    /// </summary>
    static long Cap => PlayerCollectibleStore.Tier1ValueAtTier(PlayerCollectibleStore.MaxLevel + 1);

    public PlayerCollectible() { }

    public PlayerCollectible(string reference, int level, long quantity)
    {
        Reference = reference;
        Level = level;
        Quantity = quantity;
    }

    public void Grant(long amount)
    {
        // Copies above the cap are dropped. There is no lower bound here, so a caller that passes
        // a negative amount must check the quantity first, as Consume and Upgrade do.
        Quantity = Math.Min(Quantity + amount, Cap);
        PlayerCollectibleStore.Write(this);
    }

    public bool Consume(long amount)
    {
        if (Quantity < amount)
            return false;
        Grant(-amount);
        return true;
    }

    /// <summary>Merges as many copies as possible into copies of the next level; the remainder stays.</summary>
    public CollectibleUpgradeResult Upgrade()
    {
        var needed = PlayerCollectibleStore.CollectiblesForUpgrade;
        if (Quantity < needed || Level >= PlayerCollectibleStore.MaxLevel)
            return default;
        if (PlayerCollectibleStore.Get(Reference, Level + 1) is not { } next)
            return default;
        // Whole division: 11 copies at 3 per upgrade grant 3, use up 9 and leave 2.
        var granted = Quantity / needed;

        // Both records are saved in one transaction, so that copies are not taken without their
        // replacement being stored.
        using var transaction = new Transaction();
        Grant(-needed * granted);
        next.Grant(granted);
        transaction.Commit();
        return new(this, needed * granted, Level + 1, granted);
    }

    public bool Equals(PlayerCollectible? other) =>
        other is not null && Reference == other.Reference && Level == other.Level;

    public override bool Equals(object? obj) => Equals(obj as PlayerCollectible);

    public static bool operator ==(PlayerCollectible? a, PlayerCollectible? b) => a is null ? b is null : a.Equals(b);

    public static bool operator !=(PlayerCollectible? a, PlayerCollectible? b) => !(a == b);

    /// <summary>
    /// Built from the same two values as Equals. Both can be set, so do not change them while the
    /// record is a key in a hash-based collection.
    /// </summary>
    public override int GetHashCode() => ReferenceWithLevel.GetHashCode();

    public override string ToString() => Reference;
}
