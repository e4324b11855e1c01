/*
 * Follows the bar of three players from the scores before a turn to the settled standings after
 * it. Bar sets up the widget on a rehearsed match, and Shown reads back each view's score text,
 * displayed rank and height. The tests compare these before, during and after AnimatePlayers, also
 * when the bar is hidden midway. A last test goes on to the standings screen and its button.
 */
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.MatchViews;
using Brindlex.Ui;

namespace Brindlex.Game.Tests;

public sealed class PlayersBarTests : ScreenTest
{
    /// <summary>
    /// With this setting at 0 a total may fall below zero, which the expected -200 relies on.
    /// </summary>
    public PlayersBarTests() => Brindlex.RefData.SettingStore.Set("ab_test.no_negative_score", 0);

    [Fact]
    public void ChangesAreToldThenCountedThenThePlayersChangePlaces()
    {
        // The second Score call adds to the first: 400 + 1000 = 1,400, 1200 + 0 = 1,200 and 600 -
        // 800 = -200.
        var match = new Rehearsal().Score(400, 1200, 600).Score(1000, 0, -800);
        match.Model.Players[1].LastTurnInfo = new() { Passed = true };
        var bar = Bar(match);
        Assert.Equal([("400", 3, -70.5f), ("1,200", 1, 51.5f), ("600", 2, -70.5f)], Shown(bar));

        var ends = 0;
        bar.AnimatePlayers(() => ends++);
        Host.StepUntil(() => Host.Shows("Pass") && Host.Shows("-800"));
        // While the changes are on show the old total still stands, so counting has not begun.
        Assert.Equal("400", Shown(bar)[0].Score);

        Host.Step(5);
        Assert.Equal([("1,400", 1, 51.5f), ("1,200", 2, -70.5f), ("-200", 3, -70.5f)], Shown(bar));
        Assert.Equal((1, 1), (ends, Sounds.Count(sound => sound == "playerPointsUpdating")));
        Assert.False(match.Model.Players[1].LastTurnInfo.Passed);
    }

    [Theory]
    [InlineData(.2)]
    [InlineData(.8)]
    [InlineData(1.2)]
    public void ABarThatIsHiddenHalfwayComesBackSettled(double after)
    {
        // The first two players tie at 1,400, so the check below goes by each model's rank and not
        // by a fixed order.
        var bar = Bar(new Rehearsal().Score(400, 1200, 600).Score(1000, 200, -800));
        bar.AnimatePlayers();
        Host.Step(after);
        bar.Active = false;
        Host.Step(3);
        bar.Active = true;

        Assert.Equal(["1,400", "1,400", "-200"], Shown(bar).Select(player => player.Score));
        Assert.All(
            bar.PlayersList,
            view => Assert.Equal(PlayerLayout.Triangular[view.PlayerModel.Rank], view.Position)
        );
        Assert.All(bar.FindAll<RankDisc>(), disc => Assert.Equal(Vec2.One, disc.Scale));
    }

    [Fact]
    public void TheStandingsNameTheRoundThatEndedAndLeadToTheNext()
    {
        var match = new Rehearsal().Win(5);
        match.OpenStandings();
        Host.StepUntil(() => Host.Shows("Opening scores") && Host.Shows("Double round"));
        Host.TapWhenReady("Next round");
        Assert.Equal(["Next round"], match.Heard);
    }

    static Players Bar(Rehearsal match)
    {
        var bar = match.Add(new Players());
        bar.Initialize(
            PlayerMode.Category,
            match.Model.Players,
            useCrowns: false,
            new PassthroughScoreGameWagerTransformer()
        );
        // Leaves the bar on the scores and places from before the last turn, the starting point of
        // the animation.
        bar.PrepareToAnimatePlayers();
        return bar;
    }

    static List<(string Score, int Rank, float Y)> Shown(Players bar) =>
        bar.PlayersList.ConvertAll(view =>
            (view.Find<GameWagerView>()!.Label.Text, view.CurrentlyDisplayedRank, view.Position.Y)
        );
}
