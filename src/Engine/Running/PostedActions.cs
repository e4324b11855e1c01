/*
 * Serves as the synchronization context of a world's thread. Post only queues, from any thread,
 * and Run later calls what has gathered, swapping two lists so that the lock is not held during
 * the calls. Install and Uninstall put the context in place and restore the one before it.
 */
namespace Brindlex.Engine;

/// <summary>
/// Actions from other threads, and what follows an await: run once a frame on the world's own thread.
/// What they queue in turn waits for the next frame.
/// </summary>
sealed class PostedActions : SynchronizationContext
{
    readonly Lock gate = new();
    readonly Thread thread = Thread.CurrentThread;
    List<(SendOrPostCallback Call, object? State)> queued = [],
        taken = [];
    SynchronizationContext? before;

    public void Add(Action action) => Post(static action => ((Action)action!)(), action);

    public override void Post(SendOrPostCallback call, object? state)
    {
        lock (gate)
            queued.Add((call, state));
    }

    public override void Send(SendOrPostCallback call, object? state)
    {
        // Waiting here would block the very thread that has to call Run, so the call is made
        // directly.
        if (Thread.CurrentThread == thread)
        {
            call(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        Post(
            _ =>
            {
                try
                {
                    call(state);
                }
                finally
                {
                    // Releases the sender even if the call throws; the exception goes on to Run,
                    // which logs it.
                    done.Set();
                }
            },
            null
        );
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    public void Run()
    {
        lock (gate)
        {
            if (queued.Count == 0)
                return;
            (queued, taken) = (taken, queued);
        }
        foreach (var (call, state) in taken)
        {
            try
            {
                call(state);
            }
            catch (Exception error)
            {
                Log.Error(error);
            }
        }
        // Must be empty before the next swap, or these calls would run again.
        taken.Clear();
    }

    public void Install()
    {
        // A second call must not overwrite the remembered context with this one, or Uninstall
        // could not restore it.
        if (Current == this)
            return;
        before = Current;
        SetSynchronizationContext(this);
    }

    public void Uninstall()
    {
        if (Current == this)
            SetSynchronizationContext(before);
    }
}
