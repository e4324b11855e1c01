namespace Brindlex.RefData;

public abstract class MasteryItemStore : ReferenceStore<MasteryItem>
{
    static readonly Grouping byStage = new(item => item.StageReference);

    public static List<MasteryItem> GetMasteryItems(string stageReference) => [.. byStage[stageReference]];

    public static int GetMasteryTier(string stageReference) => GetMasteryTier(byStage[stageReference]);

    /// <summary>The tier that every item of the set has reached.</summary>
    public static int GetMasteryTier(IEnumerable<MasteryItem> items)
    {
        int? lowest = null;
        foreach (var item in items)
            lowest = Math.Min(lowest ?? int.MaxValue, item.PlayerTier);
        return lowest ?? 0;
    }

    /// <summary>The items that a match on the stage may drop for a player at the tier, with their weights.</summary>
    public static Dictionary<MasteryItem, float> GetWeightedValidRewardItems(string stageReference, int tier)
    {
        var favourMissing = Feature.Enabled(Feature.StageMasteryV3Improvements);
        var weights = new Dictionary<MasteryItem, float>();
        foreach (var item in byStage[stageReference].Filter(item => item.Requirements[tier] > 0))
        {
            weights[item] =
                favourMissing && item.RequiredForTier(tier + 1) < 1
                    ? SettingStore.GetFloat("stage_mastery.weight_on_set_complete")
                    : item.RandomWeights[tier];
        }
        return weights;
    }
}
