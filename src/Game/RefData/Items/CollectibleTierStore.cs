namespace Brindlex.RefData;

public abstract class CollectibleTierStore : ReferenceStore<CollectibleTier>
{
    public static CollectibleTier? Get(int level) =>
        Get(Math.Min(level, SettingStore.GetInt("max_collectible_level")).ToString());

    /// <summary>Every tier at the index of its set level.</summary>
    public static List<CollectibleTier> AllByLevel()
    {
        var tiers = All();
        tiers.Sort((a, b) => a.SetLevel.CompareTo(b.SetLevel));
        return tiers;
    }
}
