/*
 * Computes at the end of a match how much the player got back for what it cost, and gives that
 * ratio to the stage's statistics with the result and the total winnings. Hard currency is
 * converted to soft currency at the player's level, so that both sides of the ratio share a unit.
 * With AddHardCurrencyToRtp enabled, weighted hard currency spending raises the cost.
 */
namespace Brindlex.Match;

/// <summary>Keeps the stage's win rate, average score and return to the player, by which later opponents are set.</summary>
public sealed class StageStatsUpdater(
    Stage stage,
    ICurrencySpender currencySpender,
    Rewards? rewards,
    GameCost gameCost
) : DefaultModelSubscriber
{
    const string ExceptionName = "StageStatsUpdaterException";

    /// <summary>
    /// Only spending for these reasons enters the cost. A reason added here also needs a weight in
    /// the settings, or it is logged and counts as 0.
    /// </summary>
    static readonly CurrencySpendReason[] InterestingSpendReasons =
    [
        CurrencySpendReason.CategoryShuffle,
        CurrencySpendReason.PremiumShuffle,
        CurrencySpendReason.PowerUpPurchase,
        CurrencySpendReason.PowerUpShuffle,
        CurrencySpendReason.DdAndFzPowerUps,
        CurrencySpendReason.DdAndFzRetry,
        CurrencySpendReason.PremiumWager,
        CurrencySpendReason.DailyDoubleFinder,
        CurrencySpendReason.PreGameDailyDoubleFinder,
        CurrencySpendReason.PreGamePremiumShuffle,
        CurrencySpendReason.PreGameEventPointDoubler,
    ];

    public override void EndGame(Logic model)
    {
        var level = model.User.Level;
        var won =
            (rewards?.TotalSoftCurrencyGranted ?? 0)
            + StageStore.HardToSoftCurrencyConversion(rewards?.TotalHardCurrencyGranted ?? 0, level);
        // The cost is a float so that the ratio keeps its fraction: 150 won at a cost of 200 gives
        // 0.75.
        var cost = CalculateGameCost(level);
        if (gameCost.Amount == 0)
            Log.Exception(ExceptionName, $"Game cost was zero for {stage.Reference}: RTP will be infinite.");

        stage.Stats.Update(model.PlayerWon(), won / cost, model.CurrentPlayer.TotalWinnings);
        StageMasteryHelper.ClearCache();
    }

    float CalculateGameCost(int level)
    {
        float amount = gameCost.IsSoftCurrency
            ? gameCost.Amount
            : StageStore.HardToSoftCurrencyConversion(gameCost.Amount, level);
        return Feature.Enabled(Feature.AddHardCurrencyToRtp) ? CalculateGameCostIncludingHardCurrency(amount) : amount;
    }

    float CalculateGameCostIncludingHardCurrency(float softCost)
    {
        var spent = InterestingSpendReasons.Map(reason =>
            GetExpenditureWeight(reason) * currencySpender.GetHardCurrencyExpenditure(reason)
        );
        // The weighted spending becomes a share of the fixed cost, and that share of the soft cost
        // is added on top. Spending 50 against a fixed cost of 100 turns a soft cost of 1000 into
        // 1500.
        return spent.SumInSinglePrecision() / SettingStore.GetFloat("hard_currency_game_rtp_fixed_cost") * softCost
            + softCost;
    }

    static float GetExpenditureWeight(CurrencySpendReason reason)
    {
        // CategoryShuffle, for example, is looked up with the ending "category_shuffle", so
        // renaming an enum member also changes its setting key.
        var key = "hard_currency_game_rtp_weight." + reason.ToString().Underscore();
        if (SettingStore.ContainsKey(key))
            return SettingStore.GetFloat(key);
        Log.Exception(ExceptionName, $"Trying to include {reason} in RTP calculation but no weight was set.");
        return 0;
    }
}
