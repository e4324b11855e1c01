/*
 * Checks routines, which are enumerators that the world resumes whenever their wait is over, along
 * with scheduled calls and work posted from other threads. Every test begins a bare world without
 * a host and ends it afterwards, advancing it by Step or by a single Frame. The steps write into
 * one list, whose order is compared.
 */
using System.Collections;

namespace Brindlex.Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    readonly List<string> seen = [];

    public RoutineTests() => World.Begin();

    public void Dispose() => World.End();

    [Fact]
    public void RunsAtOnceUpToTheFirstWaitThenOneWaitAtATime()
    {
        IEnumerator Inner()
        {
            seen.Add("inner");
            yield return null;
            seen.Add("inner done");
        }
        IEnumerator Steps()
        {
            seen.Add("start");
            yield return null;
            seen.Add("next frame");
            yield return Wait.Seconds(0.5);
            // Printed to one decimal, so that the exact length of a frame does not matter.
            seen.Add($"at {World.Time:0.0}");
            // Yielding an enumerator runs it to its end before this routine goes on.
            yield return Inner();
            seen.Add("after inner");
        }

        var routine = World.Run(Steps());
        Assert.Equal(["start"], seen);
        World.Step(0.1);
        Assert.Equal(["start", "next frame"], seen);
        World.Step(2);
        Assert.Equal(["start", "next frame", "at 0.5", "inner", "inner done", "after inner"], seen);
        Assert.True(routine.Done);
    }

    [Fact]
    public void AnEndOfFrameIsThisFramesOnceAFrame()
    {
        var ends = 0;
        IEnumerator Steps()
        {
            while (true)
            {
                // A wait begun at the end of a frame belongs to the next frame. If it were met in
                // the same one, this loop would not come to an end.
                yield return Wait.EndOfFrame;
                ends++;
            }
        }
        World.Run(Steps());
        // The callback runs within the frame but before its end, so the count is still 0.
        World.Frame(0.01, () => Assert.Equal(0, ends));
        Assert.Equal(1, ends);
        World.Frame(0.01);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void AnErrorOrAStopEndsThatRoutineAlone()
    {
        Routine? self = null;
        IEnumerator Fails()
        {
            yield return null;
            throw new InvalidOperationException("expected by the test");
        }
        IEnumerator StopsItself()
        {
            try
            {
                yield return null;
                // Stopping from within does not cut the code short. It runs on to its next wait,
                // and there the finally block is run instead of what follows.
                self!.Stop();
                seen.Add("still here");
                yield return null;
                seen.Add("never");
            }
            finally
            {
                seen.Add("cleaned up");
            }
        }
        IEnumerator Goes()
        {
            for (var i = 0; i < 3; i++)
                yield return null;
            seen.Add("went on");
        }

        // The failing routine is started first, so the others show that its error does not keep
        // them from running.
        World.Run(Fails());
        self = World.Run(StopsItself());
        World.Run(Goes());
        World.Step(0.1);
        Assert.Equal(["still here", "cleaned up", "went on"], seen);
    }

    [Fact]
    public void ScheduleWithNoDelayCallsBackInsideTheCall()
    {
        // With no delay there is nothing left to stop, hence null instead of a routine.
        Assert.Null(World.Schedule(0, () => seen.Add("at once")));
        Assert.Equal(["at once"], seen);
        World.Schedule(0.2, () => seen.Add("later"))!.Stop();
        World.Step(1);
        Assert.Equal(["at once"], seen);
    }

    [Fact]
    public void WhatFollowsAnAwaitAndWhatOtherThreadsPostRunsInAFrameOfTheWorldsThread()
    {
        var main = Environment.CurrentManagedThreadId;
        var elsewhere = new TaskCompletionSource();
        async Task Work()
        {
            await elsewhere.Task;
            seen.Add($"awaited {Environment.CurrentManagedThreadId == main}");
        }
        // What is posted while posted work runs waits for the next frame, so the list is still
        // empty after this step. The error of the next call must not escape from Step.
        World.Post(() => World.Post(() => seen.Add("a frame later")));
        World.Post(() => throw new InvalidOperationException("expected by the test"));
        World.Step();
        Assert.Empty(seen);

        // Started on the world's thread, so that what follows the await comes back to it.
        // Otherwise SetResult could run it at once on the other thread.
        var work = Work();
        var other = new Thread(() =>
        {
            World.Post(() => seen.Add($"posted {Environment.CurrentManagedThreadId == main}"));
            elsewhere.SetResult();
        });
        other.Start();
        // Joining makes sure that both the post and the result have arrived, so the empty list
        // shows they wait for a frame.
        other.Join();
        Assert.Empty(seen);

        World.Step();
        Assert.True(work.IsCompletedSuccessfully);
        // The order is that of posting, across threads and awaits alike.
        Assert.Equal(["a frame later", "posted True", "awaited True"], seen);
    }
}
