/*
 * Tests the jackpot amount and the jackpot stage as functions of time. The clock is frozen and
 * moves only through Wait, so amounts and states can be foretold to the second. Both tests walk
 * through a table of steps in order, and each step builds on the time and the state left by those
 * before it.
 */
using Brindlex.App;
using Brindlex.Match;
using Brindlex.RefData;
using static Brindlex.Match.JackpotHelper;
using static Brindlex.Match.LimitedTimeStageState;

namespace Brindlex.Game.Tests;

public sealed class LimitedTimeStageTests : RulesTest
{
    public LimitedTimeStageTests()
    {
        // Starting at midnight leaves a whole day ahead, far more than the waits of either test
        // add up to.
        SystemTime.Freeze();
        SystemTime.Travel(SystemTime.NextMidnight - SystemTime.Now);
    }

    static void Wait(double seconds) => SystemTime.Travel(TimeSpan.FromSeconds(seconds));

    [Fact]
    public void TheJackpotGrowsOutsideItsGamesAndStartsOverPastItsCap()
    {
        // Equal minimum and maximum leave no room for chance. At a cost of 1000 the jackpot starts
        // at 2000 and is capped at 3000.
        foreach (var (factor, value) in new[] { ("base", "2"), ("increase", "0.5"), ("maximum", "3") })
            Set(($"jackpot.jackpot_amount.{factor}_min", value), ($"jackpot.jackpot_amount.{factor}_max", value));
        (Action Then, long Amount)[] steps =
        [
            (ResumeJackpotIncrease, 2000),
            (() => Wait(-100), 2000),
            (() => Wait(401), 2150),
            (PauseJackpotIncrease, 2150),
            (() => Wait(500), 2150),
            (ResumeJackpotIncrease, 2150),
            (() => Wait(99), 2200),
            (MarkJackpotWon, 2200),
            (() => ResetJackpotAmountAndTimeIfApplicable(false), 2000),
            (ResumeJackpotIncrease, 2000),
            (() => Wait(2000), 3000),
            (() => Wait(2), 2000),
            (() => Wait(100), 2000),
        ];
        foreach (var (then, amount) in steps)
        {
            then();
            Assert.Equal(amount, GetJackpotCurrentAmount(husCost: 1000));
        }
    }

    [Fact]
    public void AStageOpensClosesCoolsDownAndAsksAgain()
    {
        // The stage asks for winnings of three times a base cost, then stays open for 600 seconds
        // and cools down for 900.
        var stage = StageStore.GetJackpotStage()!;
        (string Type, string Requirement, float Value)[] rules =
        [
            ("unlock_requirement", "soft_currency_won", 3),
            ("play_restriction", "elapsed_seconds", 600),
            ("cooldown_condition", "elapsed_seconds", 900),
        ];
        LimitedTimeStageParameterStore.AddFromList(
            rules.Select(rule => new LimitedTimeStageParameter
            {
                StageReference = stage.Reference,
                ParameterTypeString = rule.Type,
                RequirementTypeString = rule.Requirement,
                RequirementValue = rule.Value,
                Reference = rule.Type,
            })
        );
        // Works out the state anew at each call, so it follows both the clock and the player's
        // progress.
        LimitedTimeStageState State() => LimitedTimeStageHelper.GetLimitedTimeStageState(stage, Vesker.User);
        SystemTime.SetServerTime(Repeatable.Now);
        Assert.Equal(Locked, State());

        // Creates the player's record for the unlock rule. The same object is kept to pay the
        // requirement now and to see it cleared at the end.
        var winnings = Assert.Single(
            LimitedTimeStageHelper.FindOrCreatePlayerLimitedTimeStageParametersForType(
                Vesker.User,
                LimitedTimeStageParameterStore.All(),
                LimitedTimeStageParameterType.UnlockRequirement
            )
        );
        Assert.Equal(3 * Vesker.User.HighestUnlockedStage.BaseCost, winnings.RequirementValue);
        winnings.SetProgress(winnings.RequirementValue);

        // Deadlines are kept in single precision, which is good to about a minute.
        foreach (
            var (seconds, state) in new[]
            {
                (0, Unlocked),
                (450, Unlocked),
                (300, Cooldown),
                (750, Cooldown),
                (300, Locked),
                (0, Locked),
            }
        )
        {
            // The waits add up: 450 is within the 600 seconds of play, 750 is past them, 1500 is
            // still cooling down and 1800 is locked again. The waits of 0 read the state without
            // moving the clock.
            Wait(seconds);
            Assert.Equal(state, State());
        }
        // Locking again wipes the winnings, so the stage has to be earned anew.
        Assert.Equal(0, winnings.CurrentProgress);
    }
}
