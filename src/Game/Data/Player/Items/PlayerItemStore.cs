namespace Brindlex.Data;

/// <summary>The player's currencies, decorations and tokens. A synchronisation may swap the records: look them up each time.</summary>
public sealed class PlayerItemStore : PlayerStore<PlayerItemStore, PlayerItem>
{
    static readonly StringUserData putOffDecorations = new("put_off_decorations", "");

    Dictionary<string, PlayerItem> items = [];
    string? lastGrantedDecoration;

    /// <summary>The decoration that waits to be shown to the player, one put off if there is no newer; empty when none does.</summary>
    public static string? LastGrantedDecoration
    {
        get =>
            string.IsNullOrEmpty(Held.lastGrantedDecoration)
                ? PutOffDecorations.FirstOrDefault(Held.lastGrantedDecoration)
                : Held.lastGrantedDecoration;
        set => Held.lastGrantedDecoration = value;
    }

    static string[] PutOffDecorations => putOffDecorations.Get().Split(',', StringSplitOptions.RemoveEmptyEntries);

    public static List<PlayerItem> AllItems => [.. Held.items.Values];

    public static IReadOnlyCollection<PlayerItem> GetAll() => Held.items.Values;

    /// <summary>Every item of the reference data has a record; one that was never granted lives only in memory.</summary>
    public static PlayerItem? Get(string? reference)
    {
        if (reference == null)
            return null;
        if (Held.items.TryGetValue(reference, out var held))
            return held;
        return ItemStore.Get(reference) == null ? null : Held.items[reference] = new PlayerItem(reference, 0);
    }

    public static void Grant(string? itemReference, long quantity) => Get(itemReference)?.Grant(quantity);

    public static void ConsumeAll(string? itemReference)
    {
        if (Get(itemReference) is { } item)
            item.Consume(item.Quantity);
    }

    public static void ClearLastGrantedDecoration()
    {
        if (string.IsNullOrEmpty(Held.lastGrantedDecoration) && PutOffDecorations is { Length: > 0 } waiting)
            putOffDecorations.Set(string.Join(',', waiting[1..]));
        Held.lastGrantedDecoration = "";
    }

    /// <summary>It waits for a quieter moment, also after a restart and behind others.</summary>
    public static void PutOffLastGrantedDecoration()
    {
        if (string.IsNullOrEmpty(Held.lastGrantedDecoration))
            return;
        putOffDecorations.Set(string.Join(',', PutOffDecorations.Append(Held.lastGrantedDecoration).Distinct()));
        Held.lastGrantedDecoration = "";
    }

    public static void Refresh(IEnumerable<PlayerItem> playerItems)
    {
        foreach (var item in playerItems)
            Held.items[item.ItemReference] = item;
    }

    protected override void LoadSources(bool force)
    {
        ItemStore.Load(force);
        UserDataStore.Load(force);
    }

    protected override void Fill(List<PlayerItem> records)
    {
        items = [];
        Refresh(records);
    }

    protected override void OnReplace(List<PlayerItem> records) => Fill(records);

    internal override void OnGuidsSet(List<PlayerItem> records) => Refresh(records);
}
