/*
 * Builds the tiers from settings, the reference stage's cost and average score, and the stake. A
 * score is compared with each tier's requirement, and Reached gives the tiers it meets, from which
 * the reward and the index are taken.
 */
namespace Brindlex.Match;

/// <summary>The score tiers of the jackpot room, set by how the player does on a reference stage. The last is the jackpot.</summary>
public sealed class JackpotTiers
{
    /// <summary>
    /// At least 1, so that a setting of 0 or less cannot become the rounding step.
    /// </summary>
    readonly int roundUpTo = Math.Max(1, SettingStore.GetInt("jackpot.score_requirement_round_up_to"));
    readonly Tier[] tiers = new Tier[SettingStore.GetInt("jackpot.num_tiers")];

    public JackpotTiers(Stage referenceStage, IBetTier bet)
    {
        var cost = referenceStage.Cost(1, null).Amount;
        // Tiers count from 1, as their setting names do, so tier 1 sits at array index 0.
        for (var i = 1; i <= tiers.Length; i++)
            tiers[i - 1] = new Tier(i, cost, referenceStage.Stats.AverageScore, bet, isJackpot: i == tiers.Length);
    }

    public int GetNumTiers() => tiers.Length;

    public int[] GetScoreRequirementsForAllTiers() =>
        Array.ConvertAll(tiers, tier => tier.GetScoreRequirement(roundUpTo));

    public long[] GetRewardsForAllTiers() => Array.ConvertAll(tiers, tier => tier.GetReward());

    /// <summary>
    /// Takes the largest reward among the tiers reached, not that of the last one.
    /// </summary>
    public long GetRewardAmountBasedOnScore(int score) => Reached(score).MaxOrDefault(tier => tier.GetReward());

    public int GetTierIndexBasedOnScore(int score) => Reached(score).MaxOrDefault(tier => tier.Index);

    List<Tier> Reached(int score) => tiers.Filter(tier => score >= tier.GetScoreRequirement(roundUpTo));

    sealed class Tier(int index, int husCost, float husAvgScore, IBetTier bet, bool isJackpot)
    {
        readonly float rewardMultiplier = SettingStore.GetFloat($"jackpot.tier_{index}.reward_multiplier");
        readonly float scoreRequirementMultiplier = SettingStore.GetFloat(
            $"jackpot.tier_{index}.score_requirement_multiplier"
        );
        readonly int maxScoreRequirement = SettingStore.GetInt($"jackpot.tier_{index}.max_score_requirement");
        readonly int minScoreRequirement = SettingStore.GetInt($"jackpot.tier_{index}.min_score_requirement");

        public int Index => index;

        /// <summary>
        /// The bounds apply after the rounding, and the minimum wins over the maximum. An average
        /// of 1040 at 1.5 is 1560, rounded up by steps of 100 to 1600; a maximum of 1550 then makes
        /// it 1550.
        /// </summary>
        public int GetScoreRequirement(int roundUpTo) =>
            Math.Max(
                minScoreRequirement,
                Math.Min(maxScoreRequirement, (husAvgScore * scoreRequirementMultiplier).Ceiling(roundUpTo))
            );

        public long GetReward() =>
            isJackpot
                ? JackpotHelper.GetJackpotCurrentAmount(husCost)
                : (rewardMultiplier * husCost * bet.SoftCurrencyMultiplier).RoundTo(1);
    }
}
