/*
 * Carries granted reward generators with their base and boost amounts for two origins, each with
 * its own factory. A match passes both amounts and gets an empty purchase reference, while a
 * purchase brings its reference and counts every unit as base.
 */
namespace Brindlex.Match;

/// <summary>The reward generators that a match or a purchase granted.</summary>
public sealed record RewardGeneratorEventRewards(
    Dictionary<RewardGenerator, int> RewardGenerators,
    int BaseAmount,
    int BoostAmount,
    Event? CollectionEvent,
    string PurchaseTemplateReference
)
{
    public static RewardGeneratorEventRewards ForFinalResults(
        Dictionary<RewardGenerator, int> generators,
        int baseAmount,
        int boostAmount,
        Event? collectionEvent
    ) => new(generators, baseAmount, boostAmount, collectionEvent, "");

    /// <summary>
    /// Generators holding 3 and 2 units give a base amount of 5.
    /// </summary>
    public static RewardGeneratorEventRewards ForPurchase(
        Dictionary<RewardGenerator, int> generators,
        Event? collectionEvent,
        string purchaseTemplateReference
    ) => new(generators, generators.Values.Sum(), 0, collectionEvent, purchaseTemplateReference);

    public int GetQuantityOfGrantedRewardGenerator(RewardGenerator generator) =>
        RewardGenerators.GetValueOrDefault(generator);
}
