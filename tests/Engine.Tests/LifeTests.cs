/*
 * Checks when nodes are created, started, updated and destroyed, and how routines, tweens, scenes,
 * pools and pauses fit into that. Witness nodes write each call they receive into the list of the
 * test, so the expected strings give the exact order. Saw compares and empties that list, which
 * makes every comparison cover just what happened since the one before.
 */
using System.Collections;

namespace Brindlex.Engine.Tests;

public sealed class LifeTests : HostedTests
{
    class Witness(List<string> seen) : Node
    {
        protected override void Created() => Note("created");

        protected override void Activated() => Note("activated");

        protected override void Started() => Note("started");

        protected override void Deactivated() => Note("deactivated");

        protected override void Destroyed() => Note("destroyed");

        protected void Note(string call) => seen.Add($"{Name} {call}");
    }

    /// <summary>
    /// Kept apart from Witness so that the calls of each frame do not fill the lists of the other
    /// tests.
    /// </summary>
    sealed class BusyWitness(List<string> seen) : Witness(seen)
    {
        protected override void Update() => Note("update");

        protected override void LateUpdate() => Note("late");
    }

    sealed class Row : Node, IReusable
    {
        /// <summary>
        /// Clears just the tag. The pool test also expects scale and activity to be restored, so
        /// that is not left to Reset.
        /// </summary>
        public void Reset() => Tag = null;
    }

    [Fact]
    public void LivesFromItsFirstActivationToTheEndOfTheFrameThatDestroysIt()
    {
        var child = new Witness(Seen) { Name = "child" };
        var parent = World.Add(
            new Witness(Seen)
            {
                Name = "parent",
                Active = false,
                Children = [child, new Witness(Seen) { Active = false }],
            }
        );
        // Nothing is called while the parent is inactive, not even creation.
        Host.Step();
        Saw();

        parent.Active = true;
        // Children come before their parent, and activating the parent does not wake the child
        // that is inactive itself.
        Saw("child created", "child activated", "parent created", "parent activated");
        Host.Step();
        Saw("child started", "parent started");
        child.Enabled = false;
        child.Enabled = true;
        Host.Step();
        // Started is not called a second time when a node is enabled again.
        Saw("child deactivated", "child activated");

        // Taken before the destruction, which removes the node from its parent at once, while the
        // calls wait for the next step.
        var scene = parent.Parent!;
        parent.Destroy();
        Assert.Empty(scene.Children);
        Saw();
        Host.Step();
        // Deactivation runs from child to parent, destruction from parent to child.
        Saw("child deactivated", "parent deactivated", "parent destroyed", "child destroyed");
        Assert.False(child.Exists());
        Assert.Contains("child", Assert.Throws<InvalidOperationException>(() => child.Alpha = 0).Message);
    }

    [Fact]
    public void AFrameRunsInItsOrder()
    {
        IEnumerator Steps()
        {
            yield return null;
            Seen.Add("routine");
            World.Add(new Witness(Seen) { Name = "new" });
            yield return Wait.EndOfFrame;
            Seen.Add("end of frame");
        }
        // The node is created within Add, and Run carries the routine to its first wait. Clearing
        // the list afterwards leaves the notes of a single frame.
        var node = World.Add(new BusyWitness(Seen) { Name = "n" });
        node.AddComponent(new Animator { ["Empty"] = new Clip().OnEnd(Note("clip")) }).Trigger("Empty");
        node.FadeTo(0, 0).Then(Note("tween"));
        node.Run(Steps());
        World.Post(Note("posted"));
        Seen.Clear();

        // The node added by the routine misses this frame's updates but is started before drawing.
        // Even a tween and a clip of no length wait for their turn in the frame.
        World.Frame(.01, Note("drawn"));
        Saw(
            "posted",
            "n started",
            "n update",
            "n late",
            "routine",
            "new created",
            "new activated",
            "tween",
            "clip",
            "new started",
            "drawn",
            "end of frame"
        );
    }

    [Fact]
    public void DeactivationEndsRoutinesButNotTweensAndDestructionEndsBoth()
    {
        var hidden = World.Add(new Node());
        var destroyed = World.Add(new Node());
        foreach (var node in new[] { hidden, destroyed })
        {
            node.Schedule(.2, Note("routine"));
            node.FadeTo(0, .2f).Then(Note(node == hidden ? "hidden tween" : "destroyed tween"));
        }
        // Becoming active again does not revive the routine, while the tween runs to its end on an
        // inactive node.
        hidden.Active = false;
        hidden.Active = true;
        hidden.Active = false;
        destroyed.Destroy();
        Host.Step(1);
        Saw("hidden tween");
    }

    [Fact]
    public void TheOldSceneIsGoneBeforeAnythingOfTheNewOneIsMade()
    {
        var seen = Seen;
        Scenes.Register(
            "Stage",
            () =>
            {
                seen.Add("made");
                return new Witness(seen) { Name = "stage" };
            }
        );
        Scenes.Load("Stage");
        Host.Step(.1);
        var kept = World.Keep(new Node());
        Seen.Clear();

        var load = Scenes.Load("Stage", held: true);
        // A held load leaves the old scene untouched; letting go takes effect in the next step.
        Host.Step(.1);
        Saw();
        load.Held = false;
        Host.Step();
        Saw("stage deactivated", "stage destroyed", "made", "stage created", "stage activated");
        Assert.True(load.Done && kept.Exists());
        Assert.Equal("Stage", Scenes.ActiveName);
    }

    [Fact]
    public void APoolHandsBackReusableNodesAsTheyWereMadeAndDestroysOthers()
    {
        var list = World.Add(new Node());
        // Both spawns below use this same delegate, by which the pool finds the row again.
        Func<Row> template = () => new();
        var row = Pool.Spawn(template, list);
        row.Scale = 2;
        row.Tag = "used";
        row.Active = false;
        var plain = Pool.Spawn(() => new Node(), list);
        Pool.Despawn(row);
        // The second call must not put the row in the pool twice, or two later spawns would share
        // one node. The last line of the test checks that.
        Pool.Despawn(row);
        Pool.Despawn(plain);
        Host.Step();

        Assert.Empty(list.Children);
        Assert.False(plain.Exists());
        Assert.Same(row, Pool.Spawn(template, list));
        Assert.Equal((Vec2.One, null, true), (row.Scale, row.Tag, row.Active));
        Assert.NotSame(row, Pool.Spawn(template, list));
    }

    [Fact]
    public void PauseAndResumeTakeTurnsAndNoTimePassesBetween()
    {
        World.PauseChanged += paused => Seen.Add($"{paused}");
        World.Schedule(.5, Note("due"));
        Host.Pause(true);
        Host.Pause(true);
        Host.Step(1);
        Host.Pause(false);
        // The second spent paused does not count, so .4 have passed and the note due at .5 is
        // still to come.
        Host.Step(.4);
        Saw("True", "False");
    }
}
