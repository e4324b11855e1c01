/*
 * Checks what power-ups do to a clue in play, what they cost, and how the slots before a match are
 * drawn, unlocked and respun. The clue tests use a started match or a bare Question, and the slot
 * tests use the fetcher and slot logic without a match. Prices are followed through the gems left
 * after each use.
 */
using Brindlex.App;
using Brindlex.Match;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class PowerUpTests : RulesTest
{
    [Fact]
    public void DoubleChanceForgivesOneWrongAnswer()
    {
        var match = StartMatch();
        match.SelectCategoryAndQuestion(0, 2);
        Assert.True(match.UsePowerUp(PowerUp(PowerUpType.DoubleChance)));
        // A second power-up on the same clue is refused here; the next test switches on the flag
        // that allows several.
        Assert.False(match.UsePowerUp(PowerUp(PowerUpType.Bomb)));

        var first = Wrong(match);
        Assert.False(match.AnswerQuestion(first).ShouldClueStreakBreak);
        // The wrong answer disappears but the clue stays open, with no penalty and no step to the
        // next question.
        Assert.True(first.Hidden && match.WaitingForNewAnswer);
        Assert.Equal((0, 1), (match.CurrentPlayer.Winnings, match.CurrentQuestionNumber));

        match.AnswerQuestion(Wrong(match));
        Assert.Equal((-600, 2), (match.CurrentPlayer.Winnings, match.CurrentQuestionNumber));
    }

    [Fact]
    public void BombsDoubleInPriceAndOneWithNothingToHitIsNotSold()
    {
        Flags.Set(Feature.MultiplePowerupsPerClue, true);
        Set(("multiple_powerups_per_clue_unlock_level", 1));
        var match = StartMatch();
        match.SelectCategoryAndQuestion(0, 0);
        var bomb = PowerUp(PowerUpType.Bomb);
        // The first bomb is free, the next cost 20 and 40, and the fourth is refused without
        // payment. The query runs while it is compared, so the answers must be inspected after
        // that.
        var uses = Enumerable.Range(0, 4).Select(_ => (match.UsePowerUp(bomb), Gems.Left));
        Assert.Equal([(true, 1000), (true, 980), (true, 940), (false, 940)], uses);
        Assert.True(Assert.Single(match.SelectedQuestion!.Answers, answer => !answer.Hidden).Correct);
    }

    [Fact]
    public void ExtraTimeOnAFrozenClueIsAddedToWhatWasLeft()
    {
        var clue = new Question();
        clue.InitializeTimer(15);
        clue.FreezeQuestionTimeIndefinitely();
        Engine.World.Frame(60);
        // Freezing again must not restart or spend the clock: the 15 from before plus 10 give 25.
        clue.FreezeQuestionTimeIndefinitely();
        clue.ExtendQuestionTime(10);
        clue.UnFreezeQuestionTime();
        Assert.Equal(25, clue.TimeRemaining, 6);
    }

    [Fact]
    public void AReelIsUnlockedFreeOnceAndRespunAtDoublingPrices()
    {
        Set(("num_locked_powerup_reels", 1), ("powerup_respin_cost", 10), ("ftue.free_slot_unlock", 1));
        var fetcher = new RegularPowerUpFetcher(1);
        var reels = Reels();
        // Enough for respins at 10 and 20, which leaves 39, one short of the 40 for the third. The
        // unlock before them costs nothing.
        Gems.Left = 69;
        var hidden = reels.PowerUpInSlot(2);
        Assert.True(reels.RespinOrUnlock(2));
        Assert.Same(hidden, reels.UnlockedPowerups[2]);
        Assert.Equal(
            [(true, 59), (true, 39), (false, 39)],
            Enumerable.Range(0, 3).Select(_ => (reels.RespinOrUnlock(2), Gems.Left))
        );
        // The free unlock is used up for good, even for newly drawn reels.
        Assert.False(Reels().IsSlotFree(2));

        PregamePowerUpSlotsLogic Reels() =>
            new(Gems, fetcher.GetRegularPowerups(), StageStore.LastUnlockedStage(1), fetcher);
    }

    [Fact]
    public void ARiggedSlotWithoutARecordIsDrawnAtRandom()
    {
        Set(("ftue_rigged_powerups_game_1_powerup_1", "bomb"), ("ftue_rigged_powerups_game_1_powerup_2", "no_penalty"));
        // The first slot's rigged power-up now has no record, so it is filled by chance while the
        // second keeps its own.
        PowerUpStore.Remove("bomb");
        var drawn = PowerUpFetcherFactory.Get(Vesker.User).GetRegularPowerups();
        Assert.Equal((PowerUpStore.NumPowerupSlots, PowerUpType.NoPenalty), (drawn.Count, drawn[1].Type));
    }
}
