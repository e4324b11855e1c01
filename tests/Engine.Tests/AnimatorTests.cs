/*
 * Checks how an Animator plays named Clips on a node: which notes they raise and when, how
 * triggers are held, and what values their tracks write. Each test triggers clips by name,
 * advances the hosted world, then compares the notes in order through Saw, which also empties the
 * list. The node made in the constructor is shared by the test and its clips.
 */
namespace Brindlex.Engine.Tests;

public sealed class AnimatorTests : HostedTests
{
    readonly Node node;

    public AnimatorTests() => node = World.Add(new Node());

    [Theory]
    [InlineData(0, 1)]
    [InlineData(.02f, 1)]
    [InlineData(.5f, 1)]
    [InlineData(5, 1000)]
    public void AClipRaisesItsEventsAndItsEndOnceHoweverShortOrFast(float seconds, float speed)
    {
        var clip = new Clip(seconds)
            .Fade(node, 1, .25f)
            .At(seconds / 2, Note("a"))
            .At(seconds * .9f, Note("b"))
            .OnEnd(Note("end"));
        // At speed 1000 the clip of 5 seconds lasts 0.005, so a single frame of 3 passes both
        // events and the end. They must still come in order, with the trigger's own callback last.
        node.AddComponent(new Animator { Speed = speed, ["Go"] = clip }).Trigger("Go", Note("told"));
        Saw();
        for (var i = 0; i < 10; i++)
            World.Frame(3);
        Saw("a", "b", "end", "told");
        Assert.Equal(.25f, node.Alpha);
    }

    [Fact]
    public void AClipThatIsCutOffRaisesNoEnd()
    {
        var animator = node.AddComponent(
            new Animator { ["A"] = new Clip(1).OnEnd(Note("a")), ["B"] = new Clip(1).OnEnd(Note("b")) }
        );
        var first = animator.Trigger("A");
        Host.Step(.5);
        animator.Trigger("B");
        // Done is also true of a trigger whose clip was cut off, here at .5 of 1, although its end
        // is not raised.
        Assert.True(first.Done);
        Host.Step(.9);
        node.Active = false;
        Host.Step(2);
        Saw();
    }

    [Fact]
    public void TriggersAreHeldUntilTheyCanBeUsedAndActivationEntersAnew()
    {
        node.Active = false;
        var animator = node.AddComponent(
            new Animator
            {
                Entry = "Rest",
                ["Rest"] = new(),
                ["Spin"] = new Clip(1).PlayOut().Loop().OnEnd(Note("turn")),
                ["Reveal"] = new Clip().OnEnd(Note("revealed")),
            }
        );
        animator.Trigger("Reveal");
        animator.ResetTrigger("Reveal");
        animator.Trigger("Spin");
        node.Active = true;
        Host.Step(1.5);
        // The time is now 1.5 in a clip that plays out, so Reveal waits for the turn to end at 2.
        // At 1.9 there is still one turn.
        animator.Trigger("Reveal");
        Host.Step(.4);
        Saw("turn");
        Host.Step(2);
        Saw("turn", "revealed");

        node.Active = false;
        node.Active = true;
        Assert.Equal("Rest", animator.State);
    }

    [Fact]
    public void TracksOnOneValueTakeTurnsFromTheMomentOfEntering()
    {
        // The later track is listed first, so a scale of 0 on entering shows that times decide,
        // not the order of the list. At 1.5 the scale is halfway from 4 to 1, which is 2.5.
        var animator = node.AddComponent(
            new Animator { ["Visible"] = new Clip(2).Scale(node, 4, 1, start: 1).Scale(node, 0, 4, end: 1) }
        );
        animator.Trigger("Visible");
        Near(0, node.Scale);
        Host.Step(.5);
        Near(2, node.Scale);
        Host.Step(1);
        Near(2.5f, node.Scale);
    }
}
