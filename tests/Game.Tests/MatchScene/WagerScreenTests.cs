/*
 * Works the wager screen by keys, taps and drags and compares the model's CurrentWager, the gems
 * spent and what the match hears. Each test brings a Rehearsal to a daily double or to the final
 * round before calling OpenWager. Flags and achievement records are set before the screen opens.
 */
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.RefData;
using Brindlex.Ui;

namespace Brindlex.Game.Tests;

public sealed class WagerScreenTests : ScreenTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheArrowsReachEveryStakeOfTheUsualRange(bool premium)
    {
        Flags.Set(Feature.PremiumWagers, premium);
        var match = new Rehearsal(12).Win(2).PickClue(dailyDouble: true).OpenWager();
        Host.Step(1);
        // Goes down to the lowest stake wherever the screen started. The limit of ten presses ends
        // the loop even if "down" stays tappable.
        for (var taps = 0; taps < 10 && Host.CanTap("down"); taps++)
            Host.Press(Key.Down);
        List<int> stakes = [match.Model.CurrentWager];
        while (stakes.Count < 4)
        {
            Host.TapWhenReady("up");
            stakes.Add(match.Model.CurrentWager);
        }
        Assert.Equal([200, 400, 600, 800], stakes);
        // At 800 the arrow is gone in the usual range, but with premium wagers it remains, as
        // higher stakes can still be bought.
        Assert.Equal(premium, Host.Shows("up"));

        Host.Press(Key.Enter);
        // The second Enter must not place the wager twice.
        Host.Press(Key.Enter);
        Assert.Equal(["Wager 800"], match.Heard);
    }

    [Fact]
    public void AStakeAboveTheScoreCostsWhatItShows()
    {
        Flags.Set(Feature.PremiumWagers, true);
        var match = new Rehearsal(12, gems: 100).ReachFinalRound().OpenWager();
        Host.StepUntil(() => Host.CanTap("Lock it in"));
        var slider = match.Wager.Find<ZSlider>()!;
        // Dragging by the slider's whole width takes it to its far end, above MaxWager, where the
        // stake has a price.
        Host.Drag(slider, (slider.Width, 0));
        // The price is read off the button before the tap, so the charge is held against what the
        // player saw.
        var price = int.Parse(
            match.Wager.FindAll<ZButton>().Single(button => button.Text == "Lock it in").Cost!.Value.Text
        );
        Assert.True(match.Model.CurrentWager > match.Model.MaxWager && price > 0);

        Host.TapWhenReady("Lock it in");
        Assert.Equal(100 - price, Gems);
    }

    [Fact]
    public void TheFinalCategoryCanBeShuffled()
    {
        var match = new Rehearsal(8).ReachFinalRound().OpenWager();
        var before = match.Model.SelectedCategory!.Name;
        Host.TapWhenReady("ShuffleCategory");
        // The button can be tapped again once the shuffle is over, and only then are the names
        // compared.
        Host.StepUntil(() => Host.CanTap("ShuffleCategory"));
        Assert.False(Host.Shows(before));
        Assert.True(Host.Shows(match.Model.SelectedCategory!.Name));
    }

    [Fact]
    public void TheFirstDailyDoubleIsExplainedUntilTheWagerIsPlaced()
    {
        var match = new Rehearsal().PickClue(dailyDouble: true);
        // Puts the achievement on record as not yet completed, before the screen opens, so that
        // the explanation is due.
        PlayerAchievementStore.Add(AchievementType.GameFirstDailyDouble, false);
        match.OpenWager();
        Host.Step(1);
        Assert.True(Host.Shows("DailyDoubleFTUEOverlay"));
        Assert.False(PlayerAchievementStore.HasCompleted(AchievementType.GameFirstDailyDouble));

        Host.TapWhenReady("Lock it in");
        Host.StepUntil(() => !Host.Shows("DailyDoubleFTUEOverlay"));
        Assert.True(PlayerAchievementStore.HasCompleted(AchievementType.GameFirstDailyDouble));
        Assert.Single(match.Heard);
    }
}
