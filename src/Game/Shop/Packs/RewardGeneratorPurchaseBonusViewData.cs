/*
 * Works out whether a purchase comes with a gift box for a player of a given level, and which
 * template draws it.
 */
namespace Brindlex.Shop;

/// <param name="TemplateReference">Empty for a product without a gift box.</param>
public readonly record struct RewardGeneratorPurchaseBonusViewData(bool IsAvailable, string TemplateReference)
{
    public string Name => TranslationStore.GetTranslation("purchase." + TemplateReference);
}

public static class RewardGeneratorPurchaseBonusViewDataFactory
{
    /// <summary>
    /// A purchase without a bonus gives false and an empty reference. One with a bonus gets its
    /// template even when it isn't available at this level, so callers must go by IsAvailable and
    /// not by the reference.
    /// </summary>
    public static RewardGeneratorPurchaseBonusViewData GetRewardGeneratorPurchaseBonusViewData(
        Purchase purchase,
        int userLevel
    ) =>
        purchase.RewardGeneratorPurchaseBonus is { } gift
            ? new(
                RewardGeneratorPurchaseHelper.ShouldRewardGeneratorPurchasesBeAvailableAsBonus(
                    gift.EventReference,
                    userLevel
                ),
                RewardGeneratorPurchaseHelper.GetTemplateReferenceForRewardGeneratorPurchase(gift)
            )
            : new(false, "");
}
