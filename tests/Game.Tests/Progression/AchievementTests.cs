/*
 * Covers single achievements and chains of three tiers, from recorded progress to the claimed
 * reward. Define and Chain fill the stores and return the player's side of them, which the tests
 * move on through the helpers. Every achievement pays the same prize of 5 hard currency, so the
 * balance tells how many claims went through. The TieredAchievements flag decides which of the two
 * kinds counts.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.RefData;
using static Brindlex.Data.TieredAchievementHelper;

namespace Brindlex.Game.Tests;

public sealed class AchievementTests : RulesTest
{
    public AchievementTests()
    {
        RewardStore.Add(new Reward("prize", Reward.Model.Item, Item.HARD_CURRENCY, 5));
        Set((LevelRequirementKey, 1));
    }

    /// <summary>
    /// Adds the definition first, since the player's record is then looked up by its reference.
    /// </summary>
    static PlayerAchievement Define(string reference, string action, int required)
    {
        AchievementStore.Add(
            new()
            {
                Reference = reference,
                ActionRequired = action,
                ProgressRequired = required,
                RawRewardReference = "prize",
            }
        );
        return PlayerAchievementStore.Get(reference)!;
    }

    /// <summary>
    /// The three achievements answer to the same action with rising requirements of 10, 50 and 200,
    /// and the chain ties them together by reference.
    /// </summary>
    static TieredAchievement Chain(bool cumulative)
    {
        Flags.Set(Feature.TieredAchievements, true);
        foreach (var required in new[] { 10, 50, 200 })
            Define($"cash_{required}", "win_cash", required);
        TieredAchievementStore.Add(
            new()
            {
                Reference = "cash",
                Cumulative = cumulative,
                TierOneAchievementReference = "cash_10",
                TierTwoAchievementReference = "cash_50",
                TierThreeAchievementReference = "cash_200",
            }
        );
        return TieredAchievementStore.Get("cash")!;
    }

    [Theory]
    [InlineData(false, 4, 5)]
    [InlineData(true, 0, 0)]
    public void AOneShotAchievementPaysOnceAndOnlyWhileThereAreNoTiers(bool tiered, int progress, long gems)
    {
        Flags.Set(Feature.TieredAchievements, tiered);
        var record = Define("juggler", "juggle", 3);
        // Without tiers, progress goes 2, then 4, which passes the 3 required. The third call adds
        // nothing to a completed achievement, so it stays at 4 and not 6.
        for (var i = 0; i < 3; i++)
            AchievementHelper.AddProgress("juggle", 2);
        PlayerAchievementStore.ClaimAllClaimableAchievements();
        Assert.Equal((progress, gems), (record.Progress, Vesker.User.HardCurrency));
    }

    /// <summary>
    /// Of 60 won, separate tiers use up 10, then 50, and leave 0 for the third. Cumulative tiers
    /// each count the whole 60, capped at their requirement, so the third stands at 60 of 200.
    /// </summary>
    [Theory]
    [InlineData(false, new[] { 10, 50, 0 })]
    [InlineData(true, new[] { 10, 50, 60 })]
    public void ProgressIsSharedOutOverTheTiersWhichAreClaimedOneByOne(bool cumulative, int[] shares)
    {
        var chain = Chain(cumulative);
        AddProgressForType(TieredAchievementHelper.ActionType.WinCash, 60);
        Assert.Equal(shares, chain.PlayerAchievements.Select(tier => tier!.Progress));

        var helper = new TieredAchievementHelper(chain);
        // ToList runs the three claims in order. The first two tiers pay 5 each, and the
        // unfinished third gives null.
        Assert.Equal([true, true, false], shares.Select(_ => helper.Claim() != null).ToList());
        Assert.Equal(
            (10, 3, StateType.Active),
            (Vesker.User.HardCurrency, helper.Get1BasedIndexForCurrentTier(), helper.GetState())
        );

        // Without retroactivity the two completed tiers stay completed, and only the tier in
        // progress returns to 0.
        ResetProgressForType(TieredAchievementHelper.ActionType.WinCash, retroactively: false);
        Assert.Equal((2, 0), (helper.NumOfCompletedTiers, helper.GetCurrentPlayerAchievement().Progress));
    }

    [Fact]
    public void AClaimThatFailsCanBeMadeAgain()
    {
        var record = Define("juggler", "juggle", 1);
        // Completes the achievement but holds back the automatic claim, so that the claim can be
        // made to fail below.
        record.AddProgress(1, claimIfApplicable: false);
        static void Fail()
        {
            // Unsubscribing before the throw makes only the first update fail, so the second claim
            // can succeed.
            PlayerAchievementStore.OnUpdate -= Fail;
            throw new IOException();
        }
        PlayerAchievementStore.OnUpdate += Fail;

        Assert.Throws<IOException>(() => record.Claim());
        Assert.True(PlayerAchievementStore.Get("juggler")!.Claim());
        // A balance of 5 and not 10 shows that the prize was paid once over both attempts.
        Assert.Equal(5, Vesker.User.HardCurrency);
    }
}
