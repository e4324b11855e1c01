/*
 * Answers how many copies of each collectible were granted, in total, from chosen reward sources
 * or from all but those. The queries read one nested dictionary, keyed by reference and then by
 * source, and missing entries count as 0.
 */
namespace Brindlex.Match;

/// <summary>The copies that were granted, by collectible and by what earned them.</summary>
public sealed class CollectiblesGrantedBySource(Dictionary<string, Dictionary<RewardSource, int>> collectibles)
{
    public static CollectiblesGrantedBySource Empty { get; } = new([]);

    public List<string> GrantedReferences => [.. collectibles.Keys];

    /// <summary>
    /// Adds up the overload below over all references; an empty set gives 0.
    /// </summary>
    public int TotalQuantity() => collectibles.Keys.Map(TotalQuantity).Sum();

    public int TotalQuantity(string reference) => collectibles.GetValueOrDefault(reference)?.Values.Sum() ?? 0;

    public int FromSource(RewardSource source, string reference) =>
        collectibles.GetValueOrDefault(reference)?.GetValueOrDefault(source) ?? 0;

    public Dictionary<string, int> FromSource(RewardSource source) => FromSources(source);

    /// <summary>Has every granted reference, also those with nothing from these sources.</summary>
    public Dictionary<string, int> FromSources(params IReadOnlyList<RewardSource> sources) =>
        collectibles.Keys.ToDictionary(reference => reference, reference => Quantity(reference, sources));

    /// <summary>
    /// One number across all references, where FromSources keeps them apart.
    /// </summary>
    public int TotalQuantityFromSources(params IReadOnlyList<RewardSource> sources) =>
        FromSources(sources).Values.Sum();

    /// <summary>
    /// With 7 copies in total and 3 from the given sources, the result is 4. A total of 0 or less
    /// is returned as it is, with nothing subtracted.
    /// </summary>
    public int TotalQuantityExcludingSources(string reference, params IReadOnlyList<RewardSource> sources)
    {
        var total = TotalQuantity(reference);
        return total <= 0 ? total : total - Quantity(reference, sources);
    }

    public int TotalQuantityExcludingSources(params IReadOnlyList<RewardSource> sources) =>
        collectibles.Keys.Map(reference => TotalQuantityExcludingSources(reference, sources)).Sum();

    /// <summary>
    /// Sums source by source, so a source listed twice is counted twice.
    /// </summary>
    int Quantity(string reference, IReadOnlyList<RewardSource> sources) =>
        sources.Map(source => FromSource(source, reference)).Sum();
}
