/*
 * Converts between slider positions and stakes, and prices the part of a stake above the normal
 * maximum. The instance methods work on the range given to the constructor, where half of
 * maxSliderIndex stands for maxNonPremiumWager. The static methods take level limits, default bets
 * and prices from the settings.
 */
namespace Brindlex.Match;

/// <summary>
/// The arithmetic of the wager slider. With premium wagers its left half is the normal range and its right half costs hard currency.
/// </summary>
public sealed class WageringLogic(int minWager, int maxNonPremiumWager, int wagerIncrement, float maxSliderIndex)
{
    public static int MinimumSliderSize => SettingStore.GetInt("premium_wager.min_slider_size");
    public static int PremiumWagerIncrement => SettingStore.GetInt("premium_wager.wager_increment");

    public static bool PremiumWagerEnabled(int level, bool isFinal) =>
        Feature.Enabled(Feature.PremiumWagers)
        && level
            >= SettingStore.GetInt(
                isFinal
                    ? "premium_wager_level_requirement_final_brindlex"
                    : "premium_wager_level_requirement_daily_double"
            );

    public static int DefaultPremiumBet(Logic.RoundType round) =>
        SettingStore.GetInt(
            round switch
            {
                Logic.RoundType.Brindlex => "default_premium_bet.first_round_daily_double",
                Logic.RoundType.DoubleBrindlex => "default_premium_bet.second_round_daily_double",
                _ => "default_premium_bet.final_brindlex",
            }
        );

    /// <summary>
    /// The premium range reaches at least the round's default and, if that is more, the best
    /// competitor's score. With a normal maximum of 1000 and a default of 500, a competitor at 1800
    /// gives 1800 and one at 1200 gives 1500.
    /// </summary>
    public static int CalculateMaximumPremiumBet(
        Logic.RoundType round,
        int highestCompetitorScore,
        int maxNonPremium
    ) => maxNonPremium + Math.Max(DefaultPremiumBet(round), highestCompetitorScore - maxNonPremium);

    /// <summary>Points that only close the gap to the leader have another price than those beyond it.</summary>
    public static int CalculatePremiumGbCost(int bet, int maxNonPremium, int playerScore, int competitorScore)
    {
        var premium = bet - maxNonPremium;
        if (premium <= 0)
            return 0;
        // A premium of 800 for a player at 1000 against a competitor at 1500 splits into 500
        // points behind and 300 in the lead. A player already ahead has 0 behind. The early return
        // keeps the upper bound of the clamp above zero.
        var behind = Math.Clamp(competitorScore - playerScore, 0, premium);
        return (SettingStore.GetFloat("premium_wager.gb_cost_per_point_behind") * behind).RoundToNearestInt()
            + (SettingStore.GetFloat("premium_wager.gb_cost_per_point_lead") * (premium - behind)).RoundToNearestInt();
    }

    /// <summary>The normal range has so few steps that it is stretched over its half of the slider.</summary>
    public bool ScaledBetZone() =>
        (wagerIncrement == 0 ? 0 : maxNonPremiumWager.Ceiling(wagerIncrement) / wagerIncrement) < MinimumSliderSize;

    /// <summary>
    /// Doubling the share makes the middle of the slider the full normal range. Index 5 of 20 with
    /// a maximum of 1000 gives 500, which an increment of 200 rounds up to 600. The outer minimum
    /// stops that rounding from passing the normal maximum.
    /// </summary>
    public int ScaledIndexToNormalBet(float index) =>
        Math.Min(
            RoundBet((index / maxSliderIndex * 2 * maxNonPremiumWager).RoundToNearestInt(), wagerIncrement),
            maxNonPremiumWager
        );

    public int IndexToPremiumBet(float index, int maxWagerWithPremium)
    {
        var half = maxSliderIndex / 2;
        // Spreads the premium range over the right half: with a maximum index of 20 and limits of
        // 1000 and 2000, index 15 gives 1500. The result is then rounded up to the premium
        // increment.
        var bet = (index - half) / half * (maxWagerWithPremium - maxNonPremiumWager) + maxNonPremiumWager;
        return RoundBet(bet.RoundToNearestInt(), PremiumWagerIncrement);
    }

    /// <summary>
    /// Reverses ScaledIndexToNormalBet for the left half: a stake of 500 out of 1000 on a slider of
    /// 20 gives index 5.
    /// </summary>
    public int BetToScaledIndex(int wager) =>
        (maxSliderIndex * 0.5f / maxNonPremiumWager * RoundNearestIncrement(wager, wagerIncrement)).FloorToInt();

    public int RoundBet(int bet, int roundTo) => bet.Ceiling(roundTo);

    /// <summary>
    /// Rounds down rather than to the nearest step, but not below the minimum: at an increment of
    /// 100 and a minimum of 5, 270 gives 200 and 50 gives 5.
    /// </summary>
    public int RoundNearestIncrement(int bet, int roundTo) => Math.Max(bet.RemoveRemainder(roundTo), minWager);
}
