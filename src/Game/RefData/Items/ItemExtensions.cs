/*
 * Builds the translated texts for an item's type and description, giving an empty text for a null
 * item.
 */
namespace Brindlex.RefData;

public static class ItemExtensions
{
    public static string ItemTypeName(this Item? item) =>
        item == null ? "" : TranslationStore.GetTranslation("item_type." + item.Type);

    public static string Description(this Item? item)
    {
        if (item == null)
            return "";
        // Ordinary items have a text of their own, keyed by reference; stage mastery rewards share
        // one, filled in with the mastery tier and the stage's name.
        if (!PlayerDecorationHelper.IsStageMasteryReward(item))
            return TranslationStore.GetTranslation($"item.{item.Reference}.description");
        var stage = StageStore.Get(PlayerDecorationHelper.GetStageForMasteryDecoration(item.Reference));
        return TranslationStore.GetTranslation(
            "stage_mastery.complete_stars",
            PlayerDecorationHelper.GetMasteryTierForDecoration(item.Type),
            stage?.Name
        );
    }
}
