/*
 * Decides whether the daily double finder can be used, what it costs and how it is paid. GetStatus
 * combines the unlock level, the round and the mode for display, and Charge takes the price from
 * GetCost out of the player's hard currency. Two things make a use free: the first-use offer,
 * tracked by an achievement, and a flag on the match model.
 */
namespace Brindlex.Match;

/// <summary>Prices and charges the tool that shows where the round's daily double is.</summary>
public static class DailyDoubleFinderHelper
{
    public enum Status
    {
        Active = 0,
        Inactive = 1,
        Depleted = 2,
    }

    /// <summary>
    /// The offer lasts until Charge stores the achievement, and the setting can switch it off.
    /// </summary>
    public static bool IsFreeFirstTimeUseAvailable =>
        !PlayerAchievementStore.HasCompleted(AchievementType.FreeDailyDoubleFinderUsed)
        && SettingStore.GetBool("daily_double_finder_enable_free_first_use");

    public static bool IsUnlocked(int userLevel) =>
        Feature.Enabled(Feature.DailyDoubleFinder) && userLevel >= SettingStore.GetInt("daily_double_finder_level_req");

    public static bool IsActiveForRound(Logic.RoundType round) =>
        round is Logic.RoundType.Brindlex or Logic.RoundType.DoubleBrindlex;

    public static ICost GetCost(Logic.RoundType round, bool isFreeDailyDoubleFinderAvailable)
    {
        var price = 0;
        if (round == Logic.RoundType.Brindlex)
            price = SettingStore.GetInt("daily_double_finder_cost_round_brindlex");
        else if (round == Logic.RoundType.DoubleBrindlex)
            price = SettingStore.GetInt("daily_double_finder_cost_round_double_brindlex");
        else
            Log.Exception("GetDailyDoubleFinderCostException", "Invalid DailyDoubleFinder Round");
        // The full price is kept beside the final cost, which is 0 when either free use applies.
        return new SimpleCost(price, IsFreeFirstTimeUseAvailable || isFreeDailyDoubleFinderAvailable ? 0 : price);
    }

    /// <summary>When it succeeds, the caller fixes the daily double with <see cref="Logic.SetFoundDailyDouble"/>.</summary>
    public static bool Charge(Logic model)
    {
        // Must be read before the model's free flag is cleared below, or a free use would be
        // billed at the full price.
        var price = GetCost(model.CurrentRoundType, model.FreeDailyDoubleFinderAvailable).FinalCost;
        var charged = model.CurrencySpender.Charge(CurrencySpendReason.DailyDoubleFinder, Item.HARD_CURRENCY, price);
        model.FreeDailyDoubleFinderAvailable = false;
        // While the offer is open the price was 0 because of it, so a successful charge ends the
        // offer here.
        if (charged && IsFreeFirstTimeUseAvailable)
            PlayerAchievementStore.Add(AchievementType.FreeDailyDoubleFinderUsed, true);
        return charged;
    }

    /// <summary>
    /// The order of the checks matters: a locked tool is Inactive even if it is used up, and a
    /// used-up one is Depleted whatever the mode or round.
    /// </summary>
    public static Status GetStatus(IModeRules mode, Logic model)
    {
        if (!IsUnlocked(model.User.Level))
            return Status.Inactive;
        if (model.CurrentRoundDailyDoubleFinderDepleted)
            return Status.Depleted;
        return mode.DailyDoubleFinderActive && IsActiveForRound(model.CurrentRoundType)
            ? Status.Active
            : Status.Inactive;
    }
}
