namespace Brindlex.Data;

/// <summary>The player's currencies, decorations and tokens. A synchronisation may swap the records: look them up each time.</summary>
public static class PlayerItemStore
{
    static Dictionary<string, PlayerItem> items = [];
    static bool loaded;

    /// <summary>The decoration that waits to be shown to the player; empty when none does.</summary>
    public static string? LastGrantedDecoration { get; set; }

    public static List<PlayerItem> AllItems => [.. items.Values];

    public static IReadOnlyCollection<PlayerItem> GetAll() => items.Values;

    public static void Load(bool force = false)
    {
        if (loaded && !force)
            return;
        loaded = false;
        Database.Load();
        ItemStore.Load(force);
        UserDataStore.Load(force);
        items = [];
        Refresh(Database.All<PlayerItem>());
        loaded = true;
    }

    static PlayerItemStore() => Vesker.ShutDown += ClearLastGrantedDecoration;

    public static void Unload() => loaded = false;

    /// <summary>Every item of the catalogue has a record; one that was never granted lives only in memory.</summary>
    public static PlayerItem? Get(string? reference)
    {
        if (reference == null)
            return null;
        if (items.TryGetValue(reference, out var held))
            return held;
        return ItemStore.Get(reference) == null ? null : items[reference] = new PlayerItem(reference, 0);
    }

    public static void Write(PlayerItem item) => PlayerTable.Write(item);

    public static void Grant(string? itemReference, long quantity) => Get(itemReference)?.Grant(quantity);

    public static void ConsumeAll(string? itemReference)
    {
        if (Get(itemReference) is { } item)
            item.Consume(item.Quantity);
    }

    public static void ClearLastGrantedDecoration() => LastGrantedDecoration = "";

    public static void Replace(List<PlayerItem>? newItems)
    {
        PlayerTable.Replace(newItems);
        items = [];
        Refresh(newItems ?? []);
    }

    public static void Refresh(IEnumerable<PlayerItem> playerItems)
    {
        foreach (var item in playerItems)
            items[item.ItemReference] = item;
    }
}
