using System.Collections;

namespace Brindlex.Core;

/// <summary>Starts the requests of all <see cref="ApiClient"/>s in their order, no more at once than its capacity.</summary>
public static class RequestQueue
{
    sealed class State
    {
        public Queue<IEnumerator> Requests { get; } = [];
        public int InFlightRequestCount { get; set; }
        public DateTime BlockExpiry { get; set; } = DateTime.UnixEpoch;
    }

    static State Held => Lifetime.Run.Of<State>();

    public static int InFlightCapacity { get; set; } = int.MaxValue;

    static bool Blocked => Held.BlockExpiry > DateTime.UtcNow;

    /// <summary>Holds back the queued requests until a moment of the device's clock. One in the past lifts the block.</summary>
    public static void BlockUntil(DateTime expiryUtc)
    {
        Held.BlockExpiry = expiryUtc;
        World.Run(StartAfterBlock());
    }

    internal static void Add(IEnumerator request)
    {
        Held.Requests.Enqueue(request);
        StartWaiting();
    }

    internal static void NoteEnd()
    {
        Held.InFlightRequestCount--;
        StartWaiting();
    }

    static IEnumerator StartAfterBlock()
    {
        yield return Wait.Until(() => !Blocked);
        StartWaiting();
    }

    static void StartWaiting()
    {
        while (!Blocked && Held.InFlightRequestCount < InFlightCapacity && Held.Requests.TryDequeue(out var request))
        {
            Held.InFlightRequestCount++;
            World.Run(request);
        }
    }
}
