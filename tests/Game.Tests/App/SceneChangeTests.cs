/*
 * Runs scene changes on a test host with three identical stages, each offering a "play" control
 * and noting back presses in a shared list. The constructor registers the stages, loads First and
 * steps until "play" can be tapped, so every test begins in a scene that takes input. The last
 * test needs only the running world, in which it animates a text.
 */
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Ui;

namespace Brindlex.Game.Tests;

public sealed class SceneChangeTests : ScreenTest
{
    readonly List<string> seen = [];

    sealed class Stage(List<string> seen) : MasterController
    {
        protected override void Created() => Add(new Pressable { Name = "play" });

        protected override void HandleBackButtonPressed() => seen.Add($"back in {Scenes.ActiveName}");
    }

    public SceneChangeTests()
    {
        foreach (var name in new[] { "First", "Second", "Third" })
            Scenes.Register(name, () => new Stage(seen));
        Scenes.Load("First");
        Host.StepUntil(() => Host.CanTap("play"));
    }

    [Fact]
    public void AChangeCoversTheSceneDropsOtherRequestsAndArrivesWithInputOn()
    {
        BaseController.TransitionToScene("Second");
        BaseController.TransitionToScene("Third");
        Assert.False(Host.CanTap("play"));
        // Nothing here enables input again, so the wait for "play" below succeeds only if arriving
        // in Second lifts this disable too.
        InputManager.Disable("left behind");
        Host.Press(Key.Escape);
        Host.Step(.7);
        Assert.Equal("First", Scenes.ActiveName);

        Host.StepUntil(() => Host.CanTap("play"));
        Host.Press(Key.Escape);
        Assert.Equal(["back in Second"], seen);
        Assert.False(LevelManager.Instance.IsTransitioning);
    }

    [Fact]
    public void ADeadEndIsNotLeftByAChangeThatWasUnderWay()
    {
        BaseController.TransitionToScene("Second");
        Host.Step(.3);
        Vesker.LoadScene("Third");
        Host.Step(3);
        Assert.Equal(("Third", false), (Scenes.ActiveName, LevelManager.Instance.IsTransitioning));
    }

    [Fact]
    public void ACountEndsOnTheExactAmountEvenIfItsCompletionIsReplaced()
    {
        var text = World.Add(new TweenableText(default, 20));
        // 20,000,001 lies above 2^24, where a float cannot hold every whole number: it would
        // become 20,000,000. The exact end amount must therefore be set even when OnComplete has
        // been cleared.
        text.TweenText(0, 20_000_001, formatter: TextFormatter.Commas).OnComplete = null;
        Host.Step(1);
        Assert.Equal("20,000,001", text.Text);
    }
}
