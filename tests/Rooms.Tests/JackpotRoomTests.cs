/*
 * Checks the jackpot room from its unlocking to its closing: the announcement, the bet that brings
 * the pot into play, the recommendation after a match, and the prices. OneWinShortOfTheRoom
 * prepares a player whose next win opens the room, and the match then played does the rest. Other
 * tests set the requirements or move the clock themselves and read the state through
 * LimitedTimeStageHelper. RoomPlay.OnDay supplies the game for them all.
 */
namespace Brindlex.EventRooms.Tests;

public sealed class JackpotRoomTests
{
    static Stage Jackpot => StageStore.GetJackpotStage()!;

    [Fact]
    public void TheMatchThatOpensTheRoomAnnouncesItAndAHigherBetPlaysForThePot()
    {
        using var game = RoomPlay.OnDay(2);
        OneWinShortOfTheRoom(game.User);
        game.EnterMatch();
        game.FinishMatchUntil<JackpotRoomUnlockedModal>();
        game.Tap(game.WaitFor<RoomPlayButton>());
        game.WaitForScene(SceneName.Lobby);

        game.WaitFor<JackpotRoomInfoModal>();
        game.Tap("Got it");
        var pot = game.WaitFor<JackpotTopPrize>();
        // One step down takes the bet below the tier that unlocks the pot, and one step up returns
        // to it; the results later confirm that exactly this lowest tier was played.
        game.Tap("minus");
        Assert.False(pot.IsUnlocked);
        game.Tap("plus");
        Assert.True(pot.IsUnlocked);
        game.PressPlay();
        var results = game.FinishMatch();

        Assert.Equal(JackpotHelper.MinBetTierToUnlockJackpot, results.Bet!.TierIndex);
        Assert.NotEmpty(results.EventRewardsGranted!);
        Assert.True(World.Find<EventProgression>()!.EventRewardViews[0].Claimed);

        game.GoHome();
        game.DismissPopUps();
        // Opens the room a second time and gives it a second, in which the explanation must not
        // come up again.
        World.Find<LobbyController>()!.ViewStage(Jackpot, null, default);
        game.Step(1);
        Assert.False(game.Host.Shows(nameof(JackpotRoomInfoModal)));
        // Two hours are more than the room stays open, so its modal has to close without a tap.
        game.Clock.Now += TimeSpan.FromHours(2);
        game.Until(() => !PlayedGame.ModalIsOpen);
    }

    [Fact]
    public void TheResultsRecommendTheOpenRoomWithItsPot()
    {
        using var game = RoomPlay.OnDay(2);
        OneWinShortOfTheRoom(game.User);
        game.EnterMatch();
        game.FinishMatchUntil<JackpotRoomUnlockedModal>();
        // Closing the announcement instead of playing from it lets the match go on to its results,
        // where the recommendation stands.
        game.Tap("close");
        game.FinishMatchUntil<StageRecommendation>();
        var pot = TextFormatter.Commas(JackpotHelper.GetJackpotCurrentAmount().RemoveRemainderAfterDigits(2));
        Assert.Contains(game.WaitFor<StageRecommendation>().FindAll<Tag>(), tag => tag.Text.EndsWith($" {pot}"));
    }

    [Fact]
    public void AfterAnEveningWithTheClockAMonthAheadTheRoomStillOpensAndCloses()
    {
        using var game = RoomPlay.OnDay(2);
        game.Clock.Now += TimeSpan.FromDays(30);
        Assert.Equal(LimitedTimeStageState.Locked, State());
        // Meets every requirement at once, so the room opens while the clock is still 30 days
        // ahead.
        foreach (var requirement in PlayerLimitedTimeStageParameterStore.AllParameters)
            requirement.SetProgress(requirement.RequirementValue);
        Assert.Equal(LimitedTimeStageState.Unlocked, State());
        game.Clock.Now += TimeSpan.FromHours(2);
        Assert.Equal(LimitedTimeStageState.Cooldown, State());

        game.Clock.Now -= TimeSpan.FromDays(30);
        // Called for its effect alone: the state is worked out once at the corrected time, before
        // two more hours pass.
        State();
        game.Clock.Now += TimeSpan.FromHours(2);
        Assert.Equal(LimitedTimeStageState.Cooldown, State());
        // Two days on, the cooldown must be over, which it would not be if it still counted from
        // the date a month ahead.
        game.Clock.Now += TimeSpan.FromDays(2);
        Assert.Equal(LimitedTimeStageState.Locked, State());

        LimitedTimeStageState State() => LimitedTimeStageHelper.GetLimitedTimeStageState(Jackpot, game.User);
    }

    [Fact]
    public void AtEveryStakeTheSmallestPotIsMoreThanTheFeeAndTheLowerPrizes()
    {
        using var game = RoomPlay.OnDay(2);
        var stage = LimitedTimeStageHelper.GetHus(StageStore.JACKPOT);
        // The pot is worked out once, from the cost at 1, and must exceed the fee at every bet
        // tier.
        var pot = SettingStore.GetFloat("jackpot.jackpot_amount.base_min") * stage.Cost(1).Amount;
        foreach (var bet in new BetScaleHelper(BetScale.StageTypes.Jackpot).AllBetTiers())
        {
            Assert.True(JackpotHelper.GetJackpotStageCost(bet, game.User.Level) < pot);
            // Leaves out the last tier and compares the largest of the remaining prizes.
            Assert.True(new JackpotTiers(stage, bet).GetRewardsForAllTiers()[..^1].Max() < pot);
        }
    }

    /// <summary>
    /// Expects a room that is still locked and sets the coins won to one below the requirement,
    /// 9,999 of 10,000 for instance, so any win opens it. Single fails the test unless the stage
    /// has exactly one such rule.
    /// </summary>
    static void OneWinShortOfTheRoom(User user)
    {
        Assert.Equal(LimitedTimeStageState.Locked, LimitedTimeStageHelper.GetLimitedTimeStageState(Jackpot, user));
        var winnings = PlayerLimitedTimeStageParameterStore
            .GetPlayerLimitedTimeStageParametersForStage(Jackpot.Reference)
            .Single(rule => rule.RequirementType == LimitedTimeStageRequirementType.SoftCurrencyWon);
        winnings.SetProgress(winnings.RequirementValue - 1);
    }
}
