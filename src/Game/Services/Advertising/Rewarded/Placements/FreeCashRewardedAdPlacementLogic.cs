/*
 * Works out a soft currency reward from settings and the first stage's cost, anew at each read.
 */
namespace Brindlex.Services;

/// <summary>Gives a share of the first stage's entry fee.</summary>
public sealed class FreeCashRewardedAdPlacementLogic : IRewardedAdPlacementLogic
{
    public Reward RewardToGrant
    {
        get
        {
            var share = SettingStore.GetFloat("rewarded_ads.percent_of_first_stage_cost_to_reward");
            // The cast drops fractions: a share of 0.25 and a cost of 450 give 112. The bonus
            // below is applied to that whole number.
            var amount = (int)(share * StageStore.FirstNonSpecialStage().Cost(1, null).Amount);
            if (Feature.Enabled(Feature.ZDRewardedAdsScale))
                amount = (int)PurchaseStore.ApplyCurrencyConversionBonus(amount);
            return new Reward("this_reference_doesnt_matter", Reward.Model.Item, Item.SOFT_CURRENCY, amount);
        }
    }

    public bool AllowedToWatch() => true;

    public void GrantReward() => RewardToGrant.Grant();
}
