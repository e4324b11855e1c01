namespace Brindlex.Util;

/// <summary>
/// A queue of callbacks as a sequence of steps, for steps that are put together while the game runs. A plain step calls
/// <see cref="Consume"/> itself when its work is done. A fixed sequence reads better as a routine.
/// </summary>
public static class QueueExtensions
{
    public static void Consume(this Queue<Action> q)
    {
        if (q.TryDequeue(out var step))
            step();
    }

    public static void EnqueueImmediateConsuming(this Queue<Action> q, Action action) => q.Enqueue(action + q.Consume);

    public static void EnqueueDelay(this Queue<Action> q, Behaviour behaviour, float delay) =>
        q.Enqueue(() => behaviour.Schedule(delay, q.Consume));

    /// <summary>The condition is asked now, not when the step's turn comes.</summary>
    public static void EnqueueDelayIfApplicable(
        this Queue<Action> q,
        Behaviour behaviour,
        float delay,
        Func<bool> condition
    )
    {
        if (condition())
            q.EnqueueDelay(behaviour, delay);
    }
}
