/*
 * Checks small parts of the match screen one at a time: how a wager label shortens its number and
 * shows its coin, when a shield may sound its breaking, and whether the ordinary stages bring a
 * look of their own.
 */
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.MatchViews;
using Brindlex.RefData;
using Brindlex.Ui;
using static Brindlex.Match.GameWager.WagerCurrency;

namespace Brindlex.Game.Tests;

public sealed class MatchWidgetTests : ScreenTest
{
    [Theory]
    [InlineData(SoftCurrency, 1590, "1.5K", true)]
    [InlineData(Score, 1590, "1,590", false)]
    public void MoneyIsShortenedAndHasItsCoin(GameWager.WagerCurrency currency, long amount, string text, bool coin)
    {
        var view = World.Add(new GameWagerView());
        // The tween lasts half a second and the host steps a whole one, so the end value is read.
        // 1590 becomes "1.5K", cut off and not rounded up to 1.6K.
        view.TweenCount(new(currency, 0), new(currency, amount), .5f);
        Host.Step(1);
        Assert.Equal((text, coin), (view.Label.Text, view.Find<Picture>()!.Active));
    }

    [Fact]
    public void OnlyAShieldThatIsShownBreaks()
    {
        var wager = World.Add(new QuestionWager());
        wager.BreakShield();
        Assert.Empty(Sounds);
        wager.DisplayShield();
        wager.BreakShield();
        Assert.Equal(["powerupNoPenalty"], Sounds);
    }

    [Fact]
    public void EveryStageOfTheJourneyBringsItsColoursAndPictures() =>
        Assert.All(
            StageStore.All().Where(stage => !stage.Special),
            stage =>
            {
                // A new StageLook carries the default colours, so a stage that forgot to set its
                // own would equal it and fail.
                Assert.NotEqual(new StageLook().BorderColors, stage.Look.BorderColors);
                Assert.NotEqual(new StageLook().FloorColors, stage.Look.FloorColors);
                Assert.Equal([true, true], stage.Look.Corners.Select(Pictures.Exists));
            }
        );
}
