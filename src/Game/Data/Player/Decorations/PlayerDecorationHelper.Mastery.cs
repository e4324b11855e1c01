/*
 * Links stages, mastery tiers and decorations by naming rules alone: a setting gives the
 * decoration type of a tier, and type and stage together form the item's reference. The granting
 * methods look the item up that way and skip what the player owns, so they can be run repeatedly.
 */
namespace Brindlex.Data;

// Each mastery tier of a stage pays one decoration in that stage's style.
public static partial class PlayerDecorationHelper
{
    public const string ASSOCIATED_REWARD_FOR_MASTERY_SETTING = "aesthetic_item_type_for_stg_mastery_tier_";
    const int MasteryTiers = 3;

    public static Item? GetMasteryDecorationForStage(string stageReference, string decorationType) =>
        ItemStore.Get(MasteryPrefix(decorationType) + stageReference);

    public static Item? GetMasteryDecorationForStageTier(string stageReference, int tierCompleted) =>
        GetMasteryDecorationForStage(stageReference, TypeOfTier(tierCompleted));

    /// <summary>
    /// Cuts off the prefix by its length without comparing it, so pass only references of mastery
    /// decorations. An unknown item gives an empty string.
    /// </summary>
    public static string GetStageForMasteryDecoration(string decorationReference) =>
        ItemStore.Get(decorationReference) is { } item ? decorationReference[MasteryPrefix(item.Type).Length..] : "";

    /// <summary>-1 when no tier pays that type.</summary>
    public static int GetMasteryTierForDecoration(string decorationType)
    {
        // If two tiers are set to the same type, the lower one is returned.
        for (var tier = 1; tier <= MasteryTiers; tier++)
            if (TypeOfTier(tier) == decorationType)
                return tier;
        return -1;
    }

    public static bool IsStageMasteryReward(Item decoration) =>
        decoration.Reference.Contains("stage_mastery") && GetMasteryTierForDecoration(decoration.Type) > 0;

    public static void GrantStageMasteryDecorationIfNotOwned(string stageReference, int tierCompleted)
    {
        if (GetMasteryDecorationForStageTier(stageReference, tierCompleted) is not { } item || IsOwned(item))
            return;
        PlayerItemStore.Grant(item.Reference, 1);
        BrindlexLogger.MasteryDecorationReward(item, stageReference, tierCompleted);
    }

    public static void RetroactivelyGrantStageMasteryRewards()
    {
        foreach (var stage in StageStore.AllNonSpecial())
        {
            // A stage at tier 2 is checked for tiers 1 and 2; one at 0 is skipped.
            var completed = stage.MasteryTier;
            for (var tier = 1; tier <= completed; tier++)
                GrantStageMasteryDecorationIfNotOwned(stage.Reference, tier);
        }
    }

    static string MasteryPrefix(string decorationType) => decorationType + "_stage_mastery_";

    /// <summary>
    /// Tier 2 reads the setting whose key ends in "tier_2".
    /// </summary>
    static string TypeOfTier(int tier) => SettingStore.GetString(ASSOCIATED_REWARD_FOR_MASTERY_SETTING + tier);
}
