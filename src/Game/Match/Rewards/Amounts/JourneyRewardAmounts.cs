/*
 * Pays first place by one of three formulas, chosen by feature flags: logarithmic, fixed or linear
 * in the score. The public currency methods differ only in the item they ask for, and
 * CalculateCurrencyAmount returns 0 unless it is the stage's reward currency. A missing stake
 * counts as one without multipliers.
 */
namespace Brindlex.Match;

/// <summary>A stage of the journey pays the winner only, and only in its own currency.</summary>
public sealed class JourneyRewardAmounts(Stage stage, IBetTier? betTier) : IRewardAmounts
{
    readonly IBetTier bet = betTier ?? new NoMultiplierBetTier();

    public bool ContinuousSoftCurrencyIncreaseWithPoints => true;
    public float CurrencyRewardMultiplier => stage.RewardMultiplier * bet.SoftCurrencyMultiplier;

    public bool DropsCollectibles() => stage.DropsCollectibles;

    public int CollectibleQuantity() =>
        Math.Max(1, (bet.CollectibleMultiplier * stage.CollectibleQuantity).RoundToNearestInt());

    public long SoftCurrencyQuantity(int playerRank, int playerScore) =>
        CalculateCurrencyAmount(Item.SOFT_CURRENCY, playerRank, playerScore);

    public long HardCurrencyQuantity(int playerRank, int playerScore) =>
        CalculateCurrencyAmount(Item.HARD_CURRENCY, playerRank, playerScore);

    public int XPQuantity() => (bet.XpMultiplier * stage.XpReward).RoundToNearestInt();

    public long CalculateCurrencyAmount(string itemReference, int rank, int score)
    {
        if (rank != 1 || itemReference != stage.RewardCurrencyType)
            return 0;
        // The order matters: with both flags on, the logarithm wins over the fixed payout.
        if (Feature.Enabled(Feature.ZDPayoutLogarithm))
            return CalculateCurrencyLog(score);
        return Feature.Enabled(Feature.ZDPayoutFixed) ? CalculateCurrencyFixed() : CalculateCurrencyLinear(score);
    }

    /// <summary>
    /// Ignores the score and the stage's reward multiplier: a cost of 200 at a stake multiplier of
    /// 2 pays 400.
    /// </summary>
    public long CalculateCurrencyFixed() => (bet.SoftCurrencyMultiplier * stage.Cost(1, null).Amount).RoundTo(1);

    public long CalculateCurrencyLinear(int score) => (CurrencyRewardMultiplier * score).RoundTo(1);

    /// <summary>Two capped logarithms, one up to the base score and one beyond it.</summary>
    public long CalculateCurrencyLog(int score)
    {
        // Held as a double so that the divisions below keep their fractions.
        double scoreBase = SettingStore.GetInt("zd_payout_log_score_base");
        // The logarithm has no value for a score far below zero.
        if (score <= -scoreBase)
            return 0;
        // With a base score of 1000 and a logarithm base of 2 for "less", a score of 0 gives
        // log(1) = 0 points, and 1000 gives log(2) = 1, thus 1000 points if the cap allows. The
        // second branch starts from log(1) = 0 plus the base score, so there the two meet.
        var points =
            score <= scoreBase
                ? CappedLog(score / scoreBase + 1, "less") * scoreBase
                : CappedLog((score - scoreBase) / scoreBase + 1, "greater")
                    * SettingStore.GetInt("zd_payout_log_constant")
                    + scoreBase;
        return (points * CurrencyRewardMultiplier).RoundTo(1);
    }

    static double CappedLog(double value, string branch) =>
        Math.Min(
            Math.Log(value, SettingStore.GetFloat($"zd_payout_curve_log_base_{branch}")),
            SettingStore.GetFloat($"zd_payout_curve_log_max_{branch}")
        );
}
