/*
 * Decides whether one condition of an offer holds for a player. IsFulfilled calls Test, which
 * picks the comparison by Criteria and parses Value only in the branch that needs it. The figures
 * come from the user passed in, and from stores and helpers for VIP standing, highest purchase,
 * club and subscription. A criterion that cannot be parsed is logged and counts as unmet, so one
 * bad record does not stop other offers from being checked.
 */
using System.Globalization;

namespace Brindlex.RefData;

/// <summary>A condition on the player, or on the date, for an offer to be made.</summary>
public sealed class OfferCriteria
{
    /// <summary>
    /// Minimum and maximum bounds are both inclusive: a minimum level of 5 with a maximum level of
    /// 5 admits just level 5. A type added here also needs a branch in Test, or its criterion is
    /// never met.
    /// </summary>
    public enum CriteriaType
    {
        /// <summary>
        /// The value when Criteria is not set. It falls to the last branch of Test, so such a
        /// criterion keeps its offer from being eligible.
        /// </summary>
        None,
        MinimumDate,
        MaximumDate,
        MaximumLifetimeHighestPurchase,
        MinimumLifetimeHighestPurchase,
        MinimumVipLevel,
        MaximumVipPoints,
        MaximumUserValue,
        MaximumVipLevel,
        MinimumVipPoints,
        MaximumLevel,
        CannotAffordHighestStage,
        MinimumLevel,
        MinimumUserValue,
        MaximumLifetimeSpend,
        MinutesSincePurchase,
        MinimumLifetimeSpend,
        InAClub,
        SubscriptionActive,
        MinimumGBWallet,
        MaximumGBWallet,
    }

    public CriteriaType Criteria { get; init; }

    /// <summary>The bound: a number, a date, or "true" or "false".</summary>
    public string Value { get; init; } = "";

    /// <summary>
    /// Commas are dropped and the fraction is cut off, so "1,250.75" gives 1250. The invariant
    /// culture keeps the dot as decimal sign whatever the device's language.
    /// </summary>
    long Number => (long)float.Parse(Value.Replace(",", ""), CultureInfo.InvariantCulture);
    DateTime Date => Tollver.DateFromString(Value);
    /// <summary>
    /// Ignores case; other text, such as "1", throws the FormatException that IsFulfilled catches.
    /// </summary>
    bool BoundAsBool => bool.Parse(Value);
    static int HighestPurchase => UserDataStore.GetInt(UserDataStore.LIFETIME_HIGHEST_PURCHASE, 0);

    /// <summary>A bound that cannot be read is reported and never met.</summary>
    public bool IsFulfilled(User user)
    {
        try
        {
            return Test(user);
        }
        catch (FormatException error)
        {
            // A criterion does not know its offer, so the store is searched for it, for the log
            // alone.
            var offer = OfferGroupStore.FindOffer(offer => offer.OfferCriterias.Contains(this));
            Log.Exception(
                "OfferCriteria",
                "Failed to properly parse offer criteria's value.\n"
                    + $"Offer Reference:\t{offer?.Reference}\nOffer Criteria:\t{Criteria}\nOffer Value:\t{Value}\n{error.Message}"
            );
            return false;
        }
    }

    /// <summary>
    /// Both date criteria fail while the server's time is unknown, and MinutesSincePurchase fails
    /// for a player who has never spent. InAClub and SubscriptionActive compare the state with the
    /// bound, so "false" asks for players without a club or subscription.
    /// </summary>
    bool Test(User user) =>
        Criteria switch
        {
            CriteriaType.MinimumDate => SystemTime.HasServerTime && SystemTime.Now >= Date,
            CriteriaType.MaximumDate => SystemTime.HasServerTime && SystemTime.Now <= Date,
            CriteriaType.MinimumLifetimeHighestPurchase => HighestPurchase >= Number,
            CriteriaType.MaximumLifetimeHighestPurchase => HighestPurchase <= Number,
            CriteriaType.MinimumVipLevel => LevelFactory.GetVipTier().GetBonusGrantingLevel() >= Number,
            CriteriaType.MaximumVipLevel => LevelFactory.GetVipTier().GetBonusGrantingLevel() <= Number,
            CriteriaType.MinimumVipPoints => LevelFactory.GetVipTier().GetCumulativeXp() >= Number,
            CriteriaType.MaximumVipPoints => LevelFactory.GetVipTier().GetCumulativeXp() <= Number,
            CriteriaType.MinimumUserValue => user.UserValue >= Number,
            CriteriaType.MaximumUserValue => user.UserValue <= Number,
            CriteriaType.MinimumLevel => user.Level >= Number,
            CriteriaType.MaximumLevel => user.Level <= Number,
            CriteriaType.MinimumLifetimeSpend => user.TotalAmountSpent >= Number,
            CriteriaType.MaximumLifetimeSpend => user.TotalAmountSpent <= Number,
            CriteriaType.MinimumGBWallet => user.HardCurrency >= Number,
            CriteriaType.MaximumGBWallet => user.HardCurrency <= Number,
            CriteriaType.CannotAffordHighestStage => !CanAffordHighestStage(user),
            CriteriaType.MinutesSincePurchase => user.HasSpent
                && Tollver.TimeSince(user.LastPaymentDate).TotalMinutes >= Number,
            CriteriaType.InAClub => BoundAsBool == (PlayerClub.Status == ClubJoinStatus.InAClub),
            CriteriaType.SubscriptionActive => BoundAsBool == PlayerSubscriptionHelper.Active,
            _ => false,
        };

    /// <summary>
    /// Prices the last unlocked stage at the player's own level and checks it in the currency that
    /// the cost names.
    /// </summary>
    static bool CanAffordHighestStage(User user)
    {
        var cost = StageStore.LastUnlockedStage(user.Level).Cost(user.Level);
        return user.CanAfford(cost.Amount, cost.ItemReference);
    }
}
