/*
 * Prices and labels a shuffle of the final round. The cost is looked up at each access, and
 * discount type and spend reason are the same as for a normal round's shuffle.
 */
namespace Brindlex.Match;

public sealed class FinalBrindlexShuffleParameters : IShuffleParameters
{
    public int BaseCost => SettingStore.GetInt("final_brindlex_shuffle_cost");
    public string FtueAchievementType => AchievementType.FinalBrindlexShuffleUsed;
    public string FtueTutorialAchievementType => "";
    public string AchievementAction => AchievementActions.SHUFFLE_FINAL_BRINDLEX;
    public bool SubscriptionFreeUseAvailable => false;
    public JourneyMultiplier.BonusTypes DiscountType => JourneyMultiplier.BonusTypes.CategoryShufflerDiscount;
    public CurrencySpendReason SpendReason => CurrencySpendReason.CategoryShuffle;
}
