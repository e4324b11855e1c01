/*
 * Exercises the screen of a single clue: answering, the clock, power-ups and the paid retry of a
 * daily double. PickClue selects a clue in the model and OpenClue builds its screen, so whatever
 * the screen reads on opening is set between the two. The screen reports outcomes such as Correct,
 * Pass or TimeOut, which collect in match.Heard; comparing that whole list shows both their order
 * and that none came twice. Steps are in seconds of simulated time.
 */
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.MatchViews;
using Brindlex.RefData;
using Brindlex.Ui;
using static Brindlex.RefData.PowerUpType;

namespace Brindlex.Game.Tests;

public sealed class ClueScreenTests : ScreenTest
{
    [Theory]
    [InlineData(true, "Correct", "answerCorrect", AnswerLook.Right)]
    [InlineData(false, "Wrong", "answerIncorrect", AnswerLook.Revealed)]
    public void AnAnswerIsShownAtOnceAndSubmittedOnce(
        bool right,
        string heard,
        string sound,
        AnswerLook rightAnswerLook
    )
    {
        var match = new Rehearsal().PickClue().OpenClue();
        Host.TapWhenReady(match.Answer(right));
        // Taps the other answer in the same instant, without waiting for it to be usable. The
        // single entry in Heard shows that this tap was ignored.
        Host.TapAt(match.Answer(!right).CanvasCentre);
        Assert.Contains(sound, Sounds);
        // The sound comes at once but the result is reported later, after the answer has been
        // shown.
        Assert.Empty(match.Heard);

        Host.Step(15);
        Assert.Equal([heard], match.Heard);
        Assert.Equal(rightAnswerLook, match.Answer(right: true).Look);
    }

    [Fact]
    public void TheNumberKeysAnswerOnlyWhenTheAnswersCanBeTapped()
    {
        var match = new Rehearsal().PickClue().OpenClue();
        // Answer keys follow the order of the answers: index 0 is Key.One, index 1 the key after
        // it.
        var key = Key.One + match.Model.SelectedQuestion!.Answers.FindIndex(answer => answer.Correct);
        // Pressed during the entrance, before the answers can be tapped. The next press comes
        // while a modal covers them, and neither may reach the match.
        Host.Press(key);
        Host.Step(2);
        match.Modals.ShowPowerUpSlotsInfoModal();
        Host.Press(key);
        Host.TapWhenReady("OK");
        Host.Step(1);
        Assert.Empty(match.Heard);

        Host.Press(key);
        Host.Step(1);
        Assert.Equal(["Correct"], match.Heard);
    }

    [Fact]
    public void TheBarStaysFullDuringTheEntranceThenWarnsAndRunsOut()
    {
        var match = new Rehearsal().PickClue().OpenClue();
        var clue = match.Model.SelectedQuestion!;
        var timer = match.Clue.View.Timer;
        var glow = match.Find<WarningGlow>()!;
        // The answering time is the last 10 seconds, and this stops 0.1 before it. The next 5.1
        // seconds therefore use up 5 of the 10, which puts the bar at .5.
        Host.Step(clue.TotalTimeAllowed - 10.1);
        Assert.Equal(1, timer.Value);

        Host.Step(5.1);
        Assert.Equal(.5, timer.Value, .01);
        Assert.Equal(WarningGlow.GlowState.Low, glow.CurrentState);

        // One long frame, as after the window has been away.
        World.Frame(3);
        Assert.Equal(WarningGlow.GlowState.VeryLow, glow.CurrentState);
        // About 2 seconds are left after the long frame, so the clock runs out in here, once.
        Host.Step(5);
        Assert.Equal(["TimeOut"], match.Heard);
        Assert.False(Host.CanTap(match.Answer(right: true)));
    }

    [Fact]
    public void ExtraTimeHoldsTheBar()
    {
        var match = new Rehearsal(1, 0, ExtraTime).PickClue().OpenClue();
        Host.Step(4);
        Host.TapWhenReady(match.PowerUp(ExtraTime));
        var held = match.Clue.View.Timer.Value;
        // The hold lasts 10 seconds. The bar has not moved after 9.5; by 11 one second has run, a
        // tenth of the bar.
        Host.Step(9.5);
        Assert.Equal(held, match.Clue.View.Timer.Value);
        Host.Step(1.5);
        Assert.Equal(held - .1, match.Clue.View.Timer.Value, .01);
    }

    /// <summary>
    /// A pass closes the clue, so no time-out follows it. A wrong answer under DoubleChance leaves
    /// the clue open, so the time-out still comes, but after the answer.
    /// </summary>
    [Theory]
    [InlineData(false, "Pass")]
    [InlineData(true, "Wrong", "TimeOut")]
    public void WhatIsTappedInTheLastMomentArrivesBeforeTheTimeOut(bool doubleChance, params string[] heard)
    {
        var match = new Rehearsal(1, 0, DoubleChance).PickClue().OpenClue();
        if (doubleChance)
            Host.TapWhenReady(match.PowerUp(DoubleChance));
        // Leaves less than a tenth of a second, so the clock would run out while the tapped choice
        // is still being shown.
        Host.StepUntil(() => match.Model.SelectedQuestion!.TimeRemaining < .1);
        if (doubleChance)
            Host.TapWhenReady(match.Answer(right: false));
        else
            Host.TapWhenReady("Pass");
        Host.Step(3);
        Assert.Equal(heard, match.Heard);
    }

    [Fact]
    public void AnEnlargedPhotoShrinksToShowTheRightAnswer()
    {
        var match = new Rehearsal().PickClue();
        // Set between picking and opening, so that the screen is built with a photo.
        match.Model.SelectedQuestion!.PhotoClue = true;
        match.OpenClue();
        var photo = match.Find<PhotoClue>()!;
        var frame = photo.Find<Box>()!;
        Host.TapWhenReady(photo.Find<IconButton>()!);
        Host.StepUntil(() => frame.Scale.X > 2);

        Host.TapWhenReady("Pass");
        // Waits for the photo to return to normal size; left enlarged, it could cover the answer
        // being revealed.
        Host.StepUntil(() => frame.Scale == 1);
        Assert.Equal((AnswerLook.Revealed, 1), (match.Answer(right: true).Look, match.Answer(right: true).Scale));
    }

    [Fact]
    public void BombAndDoubleChanceEachTakeAnAnswerAway()
    {
        Flags.Set(Feature.MultiplePowerupsPerClue, true);
        var match = new Rehearsal(10, 0, Bomb, DoubleChance).PickClue().OpenClue();
        Host.TapWhenReady(match.PowerUp(Bomb));
        Host.TapWhenReady(match.PowerUp(DoubleChance));
        Host.TapWhenReady(match.Answer(right: false));
        Host.Step(1);
        Assert.DoesNotContain("answerIncorrect", Sounds);
        // One answer was removed by the bomb, the other by the wrong tap that DoubleChance
        // forgave. That is also why no sound of a wrong answer was played.
        Assert.Equal(
            2,
            match.FindAll<AnswerView>().Count(answer => answer is { Look: AnswerLook.TakenAway, Usable: false })
        );

        Host.TapWhenReady(match.Answer(right: true));
        Host.Step(1);
        Assert.Equal(["Wrong", "Correct"], match.Heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AUsedPowerUpDisablesItsOwnKindOrAllOthers(bool several)
    {
        Flags.Set(Feature.MultiplePowerupsPerClue, several);
        var match = new Rehearsal(10, 0, Bomb, Bomb, NoPenalty).PickClue().OpenClue();
        Host.TapWhenReady(match.PowerUp(Bomb));
        // With several allowed, the second Bomb is refused as a repeat and NoPenalty stays usable.
        // With one per clue, nothing is left.
        Assert.Equal(
            several ? [NoPenalty] : [],
            match.Clue.View.PowerUps.Slots.Where(slot => slot.Usable).Select(slot => slot.Type)
        );
    }

    [Fact]
    public void TheFirstPowerUpTipStopsTheClockUntilThatPowerUpIsUsed()
    {
        var match = new Rehearsal(1, 0, Bomb, ExtraTime).Win(2).PickClue();
        // Reopens the tip before the clue screen is built, so that the screen finds it still due.
        PlayerAchievementStore.Add(AchievementType.PowerupsFirstUse, false);
        match.OpenClue();
        // Longer than the whole clue would last. With the clock running this would end in a
        // time-out; instead it stands at 5 seconds until the Bomb is used.
        Host.Step(30);
        Assert.False(Host.CanTap(match.PowerUp(ExtraTime)));

        Host.TapWhenReady(match.PowerUp(Bomb));
        Assert.True(match.Model.PowerUpPool.HasPowerUp(Bomb));
        Assert.Equal(5, match.Model.SelectedQuestion!.TimeRemaining, .2);
        Assert.Empty(match.Heard);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 10)]
    public void ARetryIsPaidForAndGivesTheFullTimeAgain(bool free, int gemsLeft)
    {
        var match = MissADailyDouble(gems: 10, free);
        // The offer stays open for longer than the answering time, so waiting over it must neither
        // time out nor use up the retry.
        Host.Step(20);
        TopBarPro.UpdateContents();
        Host.TapWhenReady("Try again");
        Assert.Equal((gemsLeft, gemsLeft), (Gems, TopBarPro.HardCurrencyShown));
        Assert.Equal(10, match.Model.SelectedQuestion!.TimeRemaining, .1);

        // There is only one.
        Host.TapWhenReady(match.Answer(right: false));
        // The second miss is submitted without another offer. Heard holds a single Wrong, so the
        // first miss was not reported.
        Host.Step(20);
        Assert.Equal(["Wrong"], match.Heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARetryThatIsTooDearLeadsToTheStoreAndDecliningSubmitsTheWrongAnswer(bool backKey)
    {
        // One gem short of the price of 10. The offer survives the way to the store, and declining
        // by button or back key submits the miss without a charge.
        var match = MissADailyDouble(gems: 9, free: false);
        Host.TapWhenReady("Try again");
        if (backKey)
            match.Modals.CloseModalViaBackButton();
        else
            Host.TapWhenReady("No thanks");
        Host.Step(20);
        Assert.Equal(["Store", "Wrong"], match.Heard);
        Assert.Equal(9, Gems);
    }

    /// <summary>
    /// Brings the match to the point where the retry is offered: a wrong answer has been tapped but
    /// not yet reported. The flag and the price come before the Rehearsal, and the retry is made
    /// available before the screen opens.
    /// </summary>
    Rehearsal MissADailyDouble(int gems, bool free)
    {
        Flags.Set(Feature.FreeDailyDoubleRetry, free);
        SettingStore.Set("daily_double_retry.cost", 10);
        var match = new Rehearsal(10, gems).PickClue(dailyDouble: true);
        match.Model.IsDailyDoubleRetryAvailable = true;
        Host.TapWhenReady(match.OpenClue().Answer(right: false));
        return match;
    }
}
