/*
 * Prices and labels a category shuffle in a normal round. The cost is looked up at each access,
 * and this shuffler names a tutorial achievement besides the one that ends free use.
 */
namespace Brindlex.Match;

public sealed class NormalRoundShuffleParameters : IShuffleParameters
{
    public int BaseCost => SettingStore.GetInt("category_shuffle_cost");
    public string FtueAchievementType => AchievementType.CategoryShuffleUsed;
    public string FtueTutorialAchievementType => AchievementType.CategoryShufflerSeen;
    public string AchievementAction => AchievementActions.SHUFFLE_CATEGORIES;
    public bool SubscriptionFreeUseAvailable => false;
    public JourneyMultiplier.BonusTypes DiscountType => JourneyMultiplier.BonusTypes.CategoryShufflerDiscount;
    public CurrencySpendReason SpendReason => CurrencySpendReason.CategoryShuffle;
}
