/*
 * Holds requests back until fewer than InFlightCapacity are running, then starts them first in,
 * first out. Each started request must be matched by one NoteEnd call, or its slot stays taken.
 */
using System.Collections;

namespace Brindlex.Core;

/// <summary>Starts the requests of all <see cref="ApiClient"/>s in their order, no more at once than its capacity.</summary>
public static class RequestQueue
{
    sealed class State
    {
        public Queue<IEnumerator> Requests { get; } = [];
        public int InFlightRequestCount { get; set; }
    }

    static State Held => Lifetime.Run.Of<State>();

    /// <summary>
    /// A raised limit starts nothing by itself; waiting requests move at the next Add or NoteEnd.
    /// </summary>
    public static int InFlightCapacity { get; set; } = int.MaxValue;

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

    static void StartWaiting()
    {
        while (Held.InFlightRequestCount < InFlightCapacity && Held.Requests.TryDequeue(out var request))
        {
            // Counted before it runs, so that a request ending at once finds its own slot to give
            // back.
            Held.InFlightRequestCount++;
            World.Run(request);
        }
    }
}
