namespace Brindlex.Server;

/// <summary>
/// Wakes those who wait for a change, by its topic. It is used during a turn only, so whoever is woken reads after the
/// change has been committed or undone.
/// </summary>
sealed class Signals
{
    readonly Dictionary<string, TaskCompletionSource> awaited = [];

    public Task Next(string topic)
    {
        if (!awaited.TryGetValue(topic, out var next))
            awaited[topic] = next = new(TaskCreationOptions.RunContinuationsAsynchronously);
        return next.Task;
    }

    public void Raise(string topic)
    {
        if (awaited.Remove(topic, out var next))
            next.SetResult();
    }
}
