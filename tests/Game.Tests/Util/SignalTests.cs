/*
 * Pins down who hears a signal when listeners are added, removed, destroyed or fail around its
 * delivery. Listeners made by Note write their name and the signal's number into heard, so one
 * list comparison proves both who was reached and in which order. The later tests do the same for
 * EventManager, whose listeners are nodes, and for queues of steps that run one after another.
 */
using Brindlex.Engine;
using Brindlex.Util;

namespace Brindlex.Game.Tests;

public sealed class SignalTests
{
    readonly List<string> heard = [];

    Action<int> Note(string who) => signal => heard.Add(who + signal);

    [Fact]
    public void WhatHappensDuringADeliveryCountsFromTheNextSignal()
    {
        var signals = new BroadcastAndForget<int>();
        var removeOld = signals.AddPermanentListener(Note("old"));
        signals.AddListener(_ =>
        {
            signals.AddListener(Note("once"));
            signals.AddPermanentListener(Note("new"));
            // AddPermanentListener returns the action that removes the listener; calling it right
            // away means this one hears nothing.
            signals.AddPermanentListener(Note("never"))();
            removeOld();
            // This broadcast runs inside the delivery of 1. It reaches "once" and "new", added
            // just before, but no longer "old", and "late" is added after it and so first hears 3.
            signals.Broadcast(2);
            signals.AddListener(Note("late"));
        });
        signals.Broadcast(1);
        signals.Broadcast(3);
        Assert.Equal(["old1", "once2", "new2", "late3", "new3"], heard);
    }

    [Fact]
    public void AListenerThatThrowsJamsNothing()
    {
        var signals = new BroadcastAndForget<int>();
        signals.AddListener(_ => throw new InvalidOperationException());
        signals.AddPermanentListener(Note(""));
        // The exception reaches the caller, but the permanent listener has still heard 1. The
        // single-use listener is used up even though it threw, so the next broadcast passes.
        Assert.Throws<InvalidOperationException>(() => signals.Broadcast(1));
        signals.Broadcast(2);
        Assert.Equal(["1", "2"], heard);
    }

    [Fact]
    public void APairOfListenersHearsOnlyTheFirstOutcome()
    {
        var pair = new VocalSuccessVocalFailureBnFPair<int, int>();
        pair.AddSingleUseListenerPair(Note("good"), Note("bad"));
        pair.BroadcastFailure(1);
        // The failure has used up both halves of the pair, so this success finds nobody.
        pair.BroadcastSuccess(2);
        Assert.Equal(["bad1"], heard);
    }

    [Fact]
    public void OnlyListenersThatAreKeptHearEventsAfterAChangeOfScenes()
    {
        using var host = new HeadlessHost();
        var key = new EventKey<int>("bell");
        // Only inScene is added to the world. The second never is but is marked to outlive scenes,
        // and the third has neither, so ClearUnAwoken drops it.
        EventListeningBehaviour inScene = World.Add(new EventListeningBehaviour()),
            kept = new(),
            asleep = new();
        kept.DontDestroyOnLoad();
        inScene.Listen(key, Note("scene"));
        // This key has the same name but carries no value, and triggering the typed key must not
        // reach it.
        inScene.Listen(new EventKey("bell"), () => heard.Add("another key"));
        kept.Listen(key, Note("kept"));
        asleep.Listen(key, Note("asleep"));

        EventManager.Trigger(key, 1);
        EventManager.ClearUnAwoken();
        EventManager.Trigger(key, 2);
        EventManager.ClearAllOnSceneLoad();
        EventManager.Trigger(key, 3);
        kept.Destroy();
        host.Step();
        EventManager.Trigger(key, 4);
        Assert.Equal(["scene1", "kept1", "asleep1", "scene2", "kept3"], heard);
    }

    [Fact]
    public void AListenerThatIsDestroyedWhileAnEventIsTriggeredHearsItNoMore()
    {
        using var host = new HeadlessHost();
        var key = new EventKey("bell");
        var first = World.Add(new EventListeningBehaviour());
        var panel = World.Add(new Node());
        var second = panel.Add(new EventListeningBehaviour());
        // The first listener destroys the panel that holds the second while the event is still
        // being delivered.
        first.Listen(key, panel.Destroy);
        second.Listen(key, () => heard.Add("second"));
        EventManager.Trigger(key);
        Assert.Empty(heard);
    }

    [Fact]
    public void StepsFollowEachOtherAtOnceAfterADelayOrWhenTheySaySo()
    {
        using var host = new HeadlessHost();
        var steps = new Queue<Action>();
        steps.EnqueueImmediateConsuming(() => heard.Add("a"));
        steps.Enqueue(() => heard.Add("b"));
        steps.EnqueueDelay(World.Add(new Node()), .5f);
        steps.EnqueueImmediateConsuming(() => heard.Add("c"));
        // The first call runs "a", which moves the queue on to "b" by itself; "b" does not, so the
        // second call is needed to start the delay.
        steps.Consume();
        steps.Consume();
        host.Step(.4);
        Assert.Equal(["a", "b"], heard);
        // The delay ends at .5 s, between the two checks at .4 and .6, and then runs "c" without
        // another Consume.
        host.Step(.2);
        Assert.Equal(["a", "b", "c"], heard);
    }
}
