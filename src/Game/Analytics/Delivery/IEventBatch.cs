namespace Brindlex.Analytics;

/// <summary>The events of one upload, oldest first.</summary>
public interface IEventBatch<T>
{
    IReadOnlyList<T> GetEvents();
    int GetEventCount();

    /// <summary>The body of the request.</summary>
    byte[] Serialize();
}
