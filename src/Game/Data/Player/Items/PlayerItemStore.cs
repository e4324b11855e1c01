namespace Brindlex.Data;

/// <summary>The player's currencies, decorations and tokens. A synchronisation may swap the records: look them up each time.</summary>
public static class PlayerItemStore
{
    sealed class State
    {
        public Dictionary<string, PlayerItem> Items { get; set; } = [];
        public bool Loaded { get; set; }
        public string? LastGrantedDecoration { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    /// <summary>The decoration that waits to be shown to the player; empty when none does.</summary>
    public static string? LastGrantedDecoration
    {
        get => Held.LastGrantedDecoration;
        set => Held.LastGrantedDecoration = value;
    }

    public static List<PlayerItem> AllItems => [.. Held.Items.Values];

    public static IReadOnlyCollection<PlayerItem> GetAll() => Held.Items.Values;

    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        Held.Loaded = false;
        Database.Load();
        ItemStore.Load(force);
        UserDataStore.Load(force);
        Held.Items = [];
        Refresh(Database.All<PlayerItem>());
        Held.Loaded = true;
    }

    public static void Unload() => Held.Loaded = false;

    /// <summary>Every item of the reference data has a record; one that was never granted lives only in memory.</summary>
    public static PlayerItem? Get(string? reference)
    {
        if (reference == null)
            return null;
        if (Held.Items.TryGetValue(reference, out var held))
            return held;
        return ItemStore.Get(reference) == null ? null : Held.Items[reference] = new PlayerItem(reference, 0);
    }

    public static void Write(PlayerItem item) => PlayerTable.Write(item);

    public static void Grant(string? itemReference, long quantity) => Get(itemReference)?.Grant(quantity);

    public static void ConsumeAll(string? itemReference)
    {
        if (Get(itemReference) is { } item)
            item.Consume(item.Quantity);
    }

    public static void ClearLastGrantedDecoration() => Held.LastGrantedDecoration = "";

    public static void Replace(List<PlayerItem>? newItems)
    {
        PlayerTable.Replace(newItems);
        Held.Items = [];
        Refresh(newItems ?? []);
    }

    public static void Refresh(IEnumerable<PlayerItem> playerItems)
    {
        foreach (var item in playerItems)
            Held.Items[item.ItemReference] = item;
    }
}
