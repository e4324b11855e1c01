/*
 * Prices and labels the premium shuffle, which takes no journey discount and reports no
 * achievement action, but can be free through a subscription, as asked at each access.
 */
namespace Brindlex.Match;

public sealed class PremiumShuffleParameters : IShuffleParameters
{
    public int BaseCost => SettingStore.GetInt("category_premium_shuffle_cost");
    public string FtueAchievementType => AchievementType.PremiumShufflerUsed;
    public string FtueTutorialAchievementType => "";
    public string AchievementAction => "";
    public bool SubscriptionFreeUseAvailable => PlayerSubscriptionHelper.FreePremiumShuffleAvailable;
    public JourneyMultiplier.BonusTypes DiscountType => JourneyMultiplier.BonusTypes.None;
    public CurrencySpendReason SpendReason => CurrencySpendReason.PremiumShuffle;
}
