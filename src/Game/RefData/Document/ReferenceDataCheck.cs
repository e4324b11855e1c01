/*
 * Turns a parsed document down by throwing at the first thing wrong with it, and returns nothing
 * when it passes. ReferenceDataStore runs EnsureLoadable on the saved file before using it;
 * EnsureComplete asks for more and calls EnsureLoadable on its way. Both rest on References, which
 * gathers a depot's references into a set and rejects empty or repeated ones as it goes.
 */
namespace Brindlex.RefData;

/// <summary>Finds what would stop the stores from loading a document, before it replaces one that works.</summary>
public static class ReferenceDataCheck
{
    /// <summary>
    /// Any other depot passes the loop in EnsureComplete with no records, as long as its key is in
    /// the document.
    /// </summary>
    static readonly Type[] NeverEmpty =
    [
        typeof(Setting),
        typeof(Translation),
        typeof(Stage),
        typeof(Item),
        typeof(LevelData),
        typeof(VipTierBonus),
        typeof(CollectibleTier),
    ];

    /// <summary>Throws a <see cref="DataLoadException"/> unless the document holds every depot and enough to play on.</summary>
    public static void EnsureComplete(ReferenceData data)
    {
        foreach (var depot in Depot.All)
        {
            // The overload that takes a Type returns null for a missing depot, where All<T> would
            // return an empty list and hide the difference.
            var records =
                data.All(depot.RecordType) ?? throw new DataLoadException($"The depot {depot.Name} is missing.");
            if (records.IsEmpty() && NeverEmpty.Contains(depot.RecordType))
                throw new DataLoadException($"The depot {depot.Name} is empty.");
        }
        if (!data.All<Stage>().Exists(stage => stage is { Disabled: false, Special: false, BaseVisible: true }))
            throw new DataLoadException("The journey has no stage.");
        EnsureNumberedFrom<LevelData>(1, data);
        EnsureNumberedFrom<VipTierBonus>(0, data);
        EnsureLoadable(data);
        EnsureAll<Setting>(data, Feature.All().Map(flag => Feature.Prefix + flag));
        EnsureAll<Item>(data, [Item.SOFT_CURRENCY, Item.HARD_CURRENCY]);
        if (data.All<PowerUp>().Find(powerUp => !powerUp.IsKnown) is { } unknown)
            throw new DataLoadException($"The power-up {unknown} has an unknown type or round type.");
    }

    /// <summary>Throws a <see cref="DataLoadException"/> unless every store can index its depot.</summary>
    public static void EnsureLoadable(ReferenceData data)
    {
        foreach (var depot in Depot.All)
        {
            // Of tournaments, their buckets and leaderboard rewards, several may share a reference.
            var type = depot.RecordType;
            // References is called here for its exception alone. ReferenceStore.AddFromList
            // indexes by reference and would throw on a repeated one. A depot that the document
            // lacks counts as empty here.
            if (
                type != typeof(Tournament)
                && type != typeof(TournamentBucket)
                && type != typeof(StageLeaderboardReward)
            )
                References(data.All(type) ?? []);
        }
        // Offers sit inside their groups, so the loop above does not see them. Flattened, their
        // references must be unique across all groups, not just within one.
        References(data.All<OfferGroup>().Map(group => group.Offers).Flatten());
        EnsureNumberedFrom<CollectibleTier>(0, data);

        var achievements = References(data.All<Achievement>());
        if (
            data.All<TieredAchievement>()
                .Find(tiered => !tiered.Disabled && !achievements.Contains(tiered.TierOneAchievementReference)) is
            { } tierless
        )
            throw new DataLoadException($"The tiered achievement {tierless} names no achievement.");

        var tiers = References(data.All<RewardTier>());
        if (
            data.All<StageLeaderboardReward>().Find(reward => !tiers.Contains(reward.RewardTierReference)) is
            { } unranked
        )
            throw new DataLoadException($"The leaderboard reward {unranked} names no reward tier.");

        var rewards = References(data.All<Reward>());
        // A purchase that is hidden or not regular may name an unknown reward; it does not make
        // the document fail.
        if (
            data.All<Purchase>()
                .Find(sold => sold.Visible && sold.IsRegular && !rewards.Contains(sold.RewardReferenceReference)) is
            { } empty
        )
            throw new DataLoadException($"The purchase {empty} names no reward.");
    }

    static HashSet<string> References(IEnumerable<ReferenceRecord> records)
    {
        var references = new HashSet<string>();
        foreach (var record in records)
        {
            // Add returns false for a reference already in the set, so this one condition both
            // fills the set and finds repeats.
            if (record.Reference.IsEmpty() || !references.Add(record.Reference))
                throw new DataLoadException(
                    $"{record.GetType().Name} has a missing or repeated reference '{record.Reference}'."
                );
        }
        return references;
    }

    static void EnsureAll<T>(ReferenceData data, List<string> needed)
        where T : ReferenceRecord
    {
        var references = References(data.All<T>());
        if (needed.Find(reference => !references.Contains(reference)) is { } missing)
            throw new DataLoadException($"{typeof(T).Name} {missing} is missing.");
    }

    /// <summary>
    /// Needs as many consecutive numbers as there are records. Three records from 1 must be "1",
    /// "2" and "3" in any order; with "1", "2" and "4" the 3 is reported missing. As References
    /// rules out repeats, nothing else can be among them. An empty depot passes, which is why
    /// NeverEmpty is checked separately.
    /// </summary>
    static void EnsureNumberedFrom<T>(int first, ReferenceData data)
        where T : ReferenceRecord
    {
        var numbers = new List<string>();
        for (var left = data.All<T>().Count; left > 0; left--)
            numbers.Add((first++).ToString());
        EnsureAll<T>(data, numbers);
    }
}
