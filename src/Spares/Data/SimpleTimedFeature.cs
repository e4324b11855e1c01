/*
 * Works out a feature's state from the clock on each call; a cancelled one is neither active nor
 * scheduled.
 */
namespace Brindlex.Data;

public sealed class SimpleTimedFeature(DateTime startDate, DateTime endDate, bool cancelled) : ITimedFeature
{
    public DateTime GetStartDate() => startDate;

    public DateTime GetEndDate() => endDate;

    public bool GetActive() => !cancelled && startDate <= SystemTime.Now && SystemTime.Now <= endDate;

    /// <summary>
    /// Both bounds are inclusive, so at the exact start this and GetActive are both true.
    /// </summary>
    public bool GetScheduled() => !cancelled && SystemTime.Now <= startDate && SystemTime.Now <= endDate;
}
