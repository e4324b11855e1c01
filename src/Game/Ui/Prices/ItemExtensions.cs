/*
 * Finds the picture, type name and description to show for an item, and the picture for rewards
 * that stand for one. The reward methods look up the item or collectible and hand it to Icon. A
 * null item gives no picture and empty texts, so callers need not check first.
 */
namespace Brindlex.Ui;

public static class ItemExtensions
{
    /// <summary>Its own picture, else the emblem of a decoration. A whole decoration is shown by <see cref="DecorationIcon"/>.</summary>
    public static string? Icon(this Item? item)
    {
        if (item == null)
            return null;
        // The first source that has a picture wins: the item's own, then the "titles" bundle, then
        // the mastery decoration of the same type from the first non-special stage. That last one
        // is tried with shipped pictures only.
        return ShippedIcon(item)
            ?? AssetBundleManager.LoadAsset("titles", item.Reference)
            ?? ShippedIcon(
                PlayerDecorationHelper.GetMasteryDecorationForStage(
                    StageStore.FirstNonSpecialStage().Reference,
                    item.Type
                )
            );

        // A file under "items/" goes before the ItemIcons entry, and a decoration's look is asked
        // last.
        static string? ShippedIcon(Item? item) =>
            item == null ? null
            : Pictures.Exists("items/" + item.Reference) ? "items/" + item.Reference
            : ItemIcons.For(item.Reference) ?? (item.IsDecoration ? DecorationLook.Of(item).Icon : null);
    }

    /// <summary>
    /// The type arrives as text and is compared with the model names, so renaming Item or
    /// Collectible there would break the match.
    /// </summary>
    public static string? RewardIcon(this MailboxReward reward) =>
        reward.RewardType switch
        {
            nameof(Reward.Model.Item) => ItemStore.Get(reward.Reference).Icon(),
            nameof(Reward.Model.Collectible) => CollectibleStore.Get(reward.Reference)?.Icon(),
            _ => null,
        };

    /// <summary>None for a reward that is no item.</summary>
    public static string? RewardIcon(this Goal goal) =>
        goal.Reward is { RewardModel: Reward.Model.Item } reward ? ItemStore.Get(reward.RewardReference).Icon() : null;

    public static string ItemTypeName(this Item? item) =>
        item == null ? "" : TranslationStore.GetTranslation("item_type." + item.Type);

    public static string Description(this Item? item)
    {
        if (item == null)
            return "";
        // Mastery rewards share one text, filled with the tier from the item's type and the name
        // of the stage from its reference; other items have a text each.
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
