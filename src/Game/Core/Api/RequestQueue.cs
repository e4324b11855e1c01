using System.Collections;

namespace Brindlex.Core;

/// <summary>Starts the requests of all <see cref="ApiClient"/>s in their order, no more at once than its capacity.</summary>
public static class RequestQueue
{
    static readonly Queue<IEnumerator> requests = [];
    static int inFlightRequestCount;

    static RequestQueue() => Vesker.ShutDown += Clear;

    public static int InFlightCapacity { get; set; } = int.MaxValue;

    internal static void Add(IEnumerator request)
    {
        requests.Enqueue(request);
        StartWaiting();
    }

    internal static void NoteEnd()
    {
        inFlightRequestCount--;
        StartWaiting();
    }

    /// <summary>The requests under way end with the world that runs them.</summary>
    static void Clear()
    {
        requests.Clear();
        inFlightRequestCount = 0;
    }

    static void StartWaiting()
    {
        while (inFlightRequestCount < InFlightCapacity && requests.TryDequeue(out var request))
        {
            inFlightRequestCount++;
            World.Run(request);
        }
    }
}
