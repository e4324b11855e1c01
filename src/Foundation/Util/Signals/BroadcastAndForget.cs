using System.Runtime.ExceptionServices;

namespace Brindlex.Util;

/// <summary>
/// Tells listeners of something that finishes later. A one-shot listener hears the first signal raised after it was
/// added, a permanent one every such signal until it is removed. Signals raised while one is delivered wait their turn,
/// and all are delivered before the outermost <see cref="Broadcast"/> returns.
/// </summary>
public sealed class BroadcastAndForget<T>
{
    /// <summary>Signals are numbered as they are raised; a listener hears those from First to Last.</summary>
    sealed class Listener(Action<T> call, long first, long last)
    {
        public readonly Action<T> Call = call;
        public readonly long First = first;
        public long Last = last;
    }

    readonly List<Listener> once = [],
        always = [];
    readonly Queue<T> signals = new();
    long raised,
        delivered;
    bool delivering,
        killed;

    /// <summary>The one-shot listeners of the signal being delivered, or else of the next one.</summary>
    public int NumberOfListeners => once.Count(listener => listener.First == (delivering ? delivered : raised + 1));

    /// <summary>Gives a remover. It does nothing once the signal that the listener waits for has been raised.</summary>
    public Action AddListener(Action<T> listener)
    {
        var added = new Listener(listener, raised + 1, raised + 1);
        once.Add(added);
        return () =>
        {
            if (raised < added.First)
                once.Remove(added);
        };
    }

    /// <summary>Gives a remover. The listener still hears signals that were raised before it is called.</summary>
    public Action AddPermanentListener(Action<T> listener)
    {
        var added = new Listener(listener, raised + 1, long.MaxValue);
        always.Add(added);
        return () =>
        {
            added.Last = Math.Min(added.Last, raised);
            if (!delivering)
                always.Remove(added);
        };
    }

    /// <summary>A listener that throws keeps nobody else from hearing; its error comes out at the end.</summary>
    public void Broadcast(T signal)
    {
        if (killed)
            return;
        signals.Enqueue(signal);
        raised++;
        if (delivering)
            return;

        var errors = new List<Exception>();
        delivering = true;
        while (signals.TryDequeue(out var next))
            Deliver(next, errors);
        delivering = false;

        if (errors.Count == 1)
            ExceptionDispatchInfo.Throw(errors[0]);
        if (errors.Count > 1)
            throw new AggregateException(errors);
    }

    void Deliver(T signal, List<Exception> errors)
    {
        delivered++;
        bool Hears(Listener listener) => listener.First <= delivered && delivered <= listener.Last;
        foreach (var listener in Tollver.ConcatLists(once.Filter(Hears), always.Filter(Hears)))
        {
            if (killed)
                return;
            try
            {
                listener.Call(signal);
            }
            catch (Exception error)
            {
                errors.Add(error);
            }
        }
        once.RemoveAll(listener => listener.Last <= delivered);
        always.RemoveAll(listener => listener.Last <= delivered);
    }

    /// <summary>Drops every listener and signal; the broadcaster stays silent from then on.</summary>
    public void Kill()
    {
        killed = true;
        once.Clear();
        always.Clear();
        signals.Clear();
    }
}

/// <summary>The same for signals that carry nothing.</summary>
public sealed class BroadcastAndForget
{
    readonly BroadcastAndForget<object?> muted = new();

    public int NumberOfListeners => muted.NumberOfListeners;

    public Action AddListener(Action listener) => muted.AddListener(_ => listener());

    public Action AddPermanentListener(Action listener) => muted.AddPermanentListener(_ => listener());

    public void Broadcast() => muted.Broadcast(null);

    public void Kill() => muted.Kill();
}
