/*
 * Drives tweens, enter and exit animations, switches and the input block by stepping a headless
 * host through simulated seconds. Callbacks write to the seen list, so a test can compare which of
 * them ran and in what order. The host is created by a field initialiser, before the constructor
 * adds the shared node to the world, and is disposed after each test.
 */
using Brindlex.Engine;
using Brindlex.Ui;
using static Brindlex.Engine.Place;

namespace Brindlex.Game.Tests;

public sealed class AnimationTests : IDisposable
{
    readonly HeadlessHost host = new();
    readonly List<string> seen = [];
    readonly Node node;

    public AnimationTests() => node = World.Add(new Node { Place = Centre(200, 100, 10, 20) });

    public void Dispose() => host.Dispose();

    [Fact]
    public void ACollectionCompletesOnceAfterItsLastTweenAndNotWhenCancelled()
    {
        TweenHelper.PopIn(node, 1.5f, .9f).AddOnComplete(() => seen.Add("a")).AddOnComplete(() => seen.Add("b"));
        TweenHelper.PopOut(node, 2, .3f).AddOnComplete(() => seen.Add("cancelled")).Cancel();
        // At .6 s the scale stands at its 1.5 peak and no callback has run. One more second brings
        // it back to one and runs both callbacks in the order they were added.
        host.Step(.6);
        Assert.Equal(1.5f, node.Scale.X, .001f);
        Assert.Empty(seen);
        host.Step(1);
        Assert.Equal(["a", "b"], seen);
        Assert.Equal(Vec2.One, node.Scale);
    }

    [Fact]
    public void AnExitCutsTheEnterOffAndPutsItsObjectsBack()
    {
        var animator = node.AddComponent(
            new TweenAnimator
            {
                Enter = [new(node, AnimationTypes.MoveFromLeft)],
                Exit = [new(node, AnimationTypes.MoveToTop), new(node, AnimationTypes.AlphaDown)],
            }
        );
        animator.PlayEnterAnimation(() => seen.Add("entered"));
        // The starting position applies at once, before any step.
        Assert.Equal(new(-520, 20), node.LocalPosition);
        host.Step(.5);
        // The exit begins half a second into the enter, whose callback then never runs. Although
        // the exit moves and fades the node, it finishes at its resting place with full alpha.
        animator.PlayExitAnimation(() => seen.Add("left"));
        host.Step(1.1);
        Assert.Equal(["left"], seen);
        Assert.Equal((new(10, 20), 1, false), (node.LocalPosition, node.Alpha, animator.IsAnimating));
    }

    [Fact]
    public void ChildrenComeOneAfterAnotherAndAnUnknownNameCompletesAtOnce()
    {
        node.Children = Node.Make(3, _ => new Node());
        var animator = node.AddComponent(
            new TweenAnimator
            {
                Named =
                [
                    new(node, AnimationTypes.AlphaUp, .1f, DelayTime: .2f)
                    {
                        AnimationName = "cards",
                        EachChild = true,
                    },
                ],
            }
        );
        // No animation has this name, so the callback runs inside the call, without a step.
        animator.PlayAnimationByName("other", onComplete: () => seen.Add("other"));
        Assert.Equal(["other"], seen);
        animator.PlayAnimationByName("cards");
        // The children start at 0, .2 and .4 s and take .1 s each. At .35 s two have finished,
        // while the third is held at its starting alpha of 0.
        host.Step(.35);
        Assert.Equal([1, 1, 0], node.Children.Select(child => child.Alpha));
    }

    [Fact]
    public void ASwitchChangesOnlyWhenTheLastHolderLetsGo()
    {
        var bar = new GroupSwitch(false);
        var first = bar.ToggleOnAndLock();
        var second = bar.ToggleOnAndLock();
        bar.ToggleOffAndLock(() => seen.Add("off"));
        first();
        // Letting go twice releases one hold only, so the second holder still keeps the bar on and
        // the "off" callback waits.
        first();
        Assert.True(bar.CurrentlyOn);
        second();
        Assert.False(bar.CurrentlyOn);
        Assert.Equal(["off"], seen);
    }

    [Fact]
    public void InputReturnsWhenNoReasonIsLeftAndReasonsAreNotCounted()
    {
        InputManager.Initialize();
        InputManager.Disable("a");
        InputManager.Disable("a");
        // The reasons behave as a set: "a" was given twice, yet a single Enable lifts it.
        InputManager.Disable("b");
        InputManager.Enable("b");
        Assert.False(Input.Enabled);
        InputManager.Enable("a");
        Assert.True(Input.Enabled);
    }

    [Fact]
    public void InputReturnsFromABlockThatWasForgotten()
    {
        using var log = new ErrorLog { Expected = "forgotten" };
        InputManager.Initialize();
        InputManager.Disable("forgotten");
        // The steps look one second before and one second after LongestBlock; no Enable is called
        // in between.
        host.Step(InputManager.LongestBlock - 1);
        Assert.False(Input.Enabled);
        host.Step(2);
        Assert.True(Input.Enabled);
        Assert.Empty(log.Errors);
    }
}
