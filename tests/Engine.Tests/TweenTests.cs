/*
 * Runs tweens by stepping the host's time and checks the values they set and the order of their
 * callbacks. Note makes a callback that records a word, and Saw expects just the words recorded
 * since the last Saw, so its calls have to follow the steps in order.
 */
namespace Brindlex.Engine.Tests;

public sealed class TweenTests : HostedTests
{
    [Fact]
    public void ReadsItsStartWhenTheDelayEndsAndEndsExactly()
    {
        var node = World.Add(new Node());
        node.ScaleTo(3, .5f);
        node.ScaleTo(.1f, 1).After(.5f).OnStart(Note("start")).Then(Note("first")).Then(Note("second"));
        Host.Step(1);
        // The second tween starts at .5 seconds from 3, where the first ended, and is half way to
        // .1 now: 1.55. Reading the start when it was made would give .55.
        Near(1.55f, node.Scale);
        Saw("start");
        Host.Step(.5);
        Assert.Equal((Vec2).1f, node.Scale);
        Saw("first", "second");
    }

    [Fact]
    public void OneBegunInACompletionWaitsForTheNextFrame()
    {
        var node = World.Add(new Node());
        node.FadeTo(0, 0).Then(() => node.FadeTo(1, 0).Then(Note("inner")));
        Host.Step();
        // The outer fade has ended and begun the inner one, which has not run even though it lasts
        // no time.
        Saw();
        Host.Step();
        Saw("inner");
    }

    [Fact]
    public void PingPongGoesThereAndBack()
    {
        var node = World.Add(new Node());
        var tween = node.ShiftTo((100, 0), .5f).PingPong(1);
        Host.Step(.75);
        // Half a second there and a quarter back leaves it half way.
        Near((50, 0), node.Offset);
        Host.Step(.25);
        Assert.True(tween.Done);
        Assert.Equal(Vec2.Zero, node.Offset);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void CancellingCompletesOnlyWhenAskedAndOnce(bool complete, int completions)
    {
        var tween = World.Add(new Node()).FadeTo(0, 1).Then(Note("done"));
        Tween.Find(tween.Id)!.Cancel(complete);
        // The tween is already cancelled, so asking for completion now adds nothing to the count.
        tween.Cancel(callOnComplete: true);
        Host.Step(2);
        Assert.Equal(completions, Seen.Count);
        Assert.Null(Tween.Find(tween.Id));
    }

    [Theory]
    [InlineData(2, .75f)]
    [InlineData(3, .25f)]
    [InlineData(6, .875f)]
    [InlineData(14, .2929f)]
    [InlineData(18, .9688f)]
    [InlineData(24, .7656f)]
    [InlineData(27, 1.0877f)]
    public void EasesAreKnownByNumber(int number, float halfWay) =>
        Assert.Equal(halfWay, ((Ease)number).At(.5f), .0001f);

    [Fact]
    public void ASplinePassesThroughItsInnerPoints()
    {
        var node = World.Add(new Node());
        // The first and last points only shape the curve; it runs from the second to the last but
        // one, with (50, 100) at half time.
        node.MoveAlongSpline([0, 0, (50, 100), (0, 200), (0, 200)], 1);
        Host.Step(.5);
        Near((50, 100), node.LocalPosition);
        Host.Step(.5);
        Near((0, 200), node.LocalPosition);
    }
}
