/*
 * Carries a player's mastery tier over from a stage's first items to its current ones.
 * CreateMigrater gathers the stats and both item lists; Migrate reads the tier from the old items,
 * tops up the new ones and stores it.
 */
namespace Brindlex.Data;

/// <summary>Lets a player keep, under the current mastery items of a stage, the tier earned under those first released.</summary>
public sealed class StageMasteryTierMigrater(
    StageStats stats,
    List<MasteryItem> oldMasteryItems,
    List<MasteryItem> newMasteryItems
)
{
    const string OriginalItemsPath = "data/original_stage_mastery_data.json";

    /// <summary>
    /// Parsed on first use and shared by later calls.
    /// </summary>
    static List<MasteryItem>? originalItems;

    public static StageMasteryTierMigrater CreateMigrater(string stageReference)
    {
        originalItems ??=
            (List<MasteryItem>)
                new RecordReader().Read(typeof(List<MasteryItem>), Shipped.Text(OriginalItemsPath) ?? "[]");
        return new StageMasteryTierMigrater(
            StageStatsStore.Get(stageReference)!,
            originalItems.Filter(item => item.StageReference == stageReference),
            MasteryItemStore.GetMasteryItems(stageReference)
        );
    }

    public void Migrate()
    {
        // A stored tier of 0 or more stops a second top-up.
        if (stats.MigratedMasteryTier)
            return;
        var tier = MasteryItemStore.GetMasteryTier(oldMasteryItems);
        StageMasteryHelper.TopUp(newMasteryItems, tier);
        stats.UpdateMasteryTier(tier);
    }
}
