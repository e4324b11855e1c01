namespace Brindlex.Data;

/// <summary>The player's collectibles. Copies of one level (tier) merge into copies of the next.</summary>
public sealed class PlayerCollectibleStore : PlayerStore<PlayerCollectibleStore, PlayerCollectible>
{
    const string FirstCompleteSet = "collectible_first_complete_set";

    List<PlayerCollectible> all = [];

    /// <summary>Slot i holds the record of level i + 1.</summary>
    Dictionary<string, PlayerCollectible?[]> slotsByReference = [];

    /// <summary>Called after every write.</summary>
    public static Action? OnCollectiblesUpdate { get; set; }

    /// <summary>The store's own list, in the order in which the records were loaded or made.</summary>
    public static List<PlayerCollectible> AllCollectibles => Held.all;

    public static int MaxLevel => SettingStore.GetInt("max_collectible_level");
    public static int CollectiblesForUpgrade => SettingStore.GetInt("collectibles_for_upgrade");
    public static bool HasAtLeastOneCollectible => AllCollectibles.Exists(collectible => collectible.Quantity >= 1);

    /// <summary>The highest tier that every collectible has reached; 0 until the first set was claimed.</summary>
    public static int HighestCompleteTier
    {
        get
        {
            if (!PlayerAchievementStore.HasCompleted(FirstCompleteSet))
                return 0;
            var tiers = CollectibleStore.AllKeys().Map(HighestTierForReference);
            tiers.Sort();
            return tiers.FirstOrDefault();
        }
    }

    /// <summary>A record that the player does not have yet is made, and saved with its first grant.</summary>
    public static PlayerCollectible? Get(string? reference, int level)
    {
        if (reference == null || SlotsHolding(reference, level) is not { } slots)
            return null;
        if (slots[level - 1] is { } held)
            return held;
        var made = slots[level - 1] = new PlayerCollectible(reference, level, 0);
        AllCollectibles.Add(made);
        return made;
    }

    public static void Grant(string? collectibleReference, long quantity, int level) =>
        Get(collectibleReference, level)?.Grant(quantity);

    /// <summary>How many copies of level 1 one copy of that level is worth.</summary>
    public static long Tier1ValueAtTier(int level) => level < 1 ? 0 : Tollver.Pow(CollectiblesForUpgrade, level - 1);

    /// <summary>The copies of level 1 that lead from one copy of that level to one of the next.</summary>
    public static long RequiredForTier(int level) =>
        level == MaxLevel ? 0 : Tier1ValueAtTier(level + 1) - Tier1ValueAtTier(level);

    /// <summary>All that is held of a collectible, in copies of level 1, beyond one copy of that level.</summary>
    public static long SurplusFromTier(string subject, int level)
    {
        long held = 0;
        for (int tier = 1, highest = HighestTierForReference(subject); tier <= highest; tier++)
            held += (Get(subject, tier)?.Quantity ?? 0) * Tier1ValueAtTier(tier);
        return held - Tier1ValueAtTier(level);
    }

    public static int HighestTierForReference(string subject) =>
        Held.slotsByReference.TryGetValue(subject, out var slots)
            ? Array.FindLastIndex(slots, slot => slot?.Quantity > 0) + 1
            : 0;

    public static int HighestTierForCollectible(Collectible collectible) =>
        HighestTierForReference(collectible.Reference);

    public static int HighestTierWithCollectibles() =>
        AllCollectibles.Filter(held => held.Quantity > 0).MaxOrDefault(held => held.Level);

    public static PlayerCollectible? AnyCollectibleAtHighestTier()
    {
        var highest = HighestTierWithCollectibles();
        return AllCollectibles.Find(held => held.Level == highest && held.Quantity > 0);
    }

    public static bool CanCompleteNextTier()
    {
        var tier = HighestCompleteTier;
        return tier != MaxLevel
            && CollectibleStore.AllKeys().All(reference => SurplusFromTier(reference, tier) >= RequiredForTier(tier));
    }

    /// <summary>One result for each level and collectible, lowest level first, so that new copies merge further.</summary>
    public static List<PlayerCollectible.CollectibleUpgradeResult> UpgradeAll()
    {
        PlayerAchievementStore.Get(FirstCompleteSet)?.MarkComplete(true);
        var results = new List<PlayerCollectible.CollectibleUpgradeResult>();
        for (var level = 1; level <= MaxLevel; level++)
            foreach (var reference in CollectibleStore.AllKeys())
                results.Add(Upgrade(level, reference));
        return results;
    }

    public static PlayerCollectible.CollectibleUpgradeResult Upgrade(int tier, string subjectReference) =>
        Get(subjectReference, tier)?.Upgrade() ?? default;

    public static void ConsumeAll() => AllCollectibles.ToList().ForEach(held => held.Consume(held.Quantity));

    /// <summary>Takes over only the GUIDs.</summary>
    public static void Refresh(IEnumerable<PlayerCollectible> playerCollectibles)
    {
        foreach (var given in playerCollectibles)
            if (Get(given.Reference, given.Level) is { } held)
                held.Guid = given.Guid;
    }

    protected override void LoadSources(bool force)
    {
        CollectibleStore.Load(force);
        SettingStore.Load(force);
        UserDataStore.Load(force);
        PlayerAchievementStore.Load(force);
    }

    protected override void Fill(List<PlayerCollectible> records)
    {
        all = [];
        slotsByReference = [];
        foreach (var row in records)
        {
            if (SlotsHolding(row.Reference, row.Level) is not { } slots)
                continue;
            slots[row.Level - 1] = row;
            all.Add(row);
        }
    }

    protected override void OnWrite(PlayerCollectible collectible) => OnCollectiblesUpdate.SafeInvoke();

    internal override void OnGuidsSet(List<PlayerCollectible> records) => Refresh(records);

    static PlayerCollectible?[]? SlotsHolding(string reference, int level)
    {
        if (CollectibleStore.Get(reference) == null)
            return null;
        if (!Held.slotsByReference.TryGetValue(reference, out var slots))
            Held.slotsByReference[reference] = slots = new PlayerCollectible?[MaxLevel];
        return level >= 1 && level <= slots.Length ? slots : null;
    }
}
