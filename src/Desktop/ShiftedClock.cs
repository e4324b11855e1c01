namespace Brindlex.Desktop;

/// <summary>Runs as the machine's clock does, from another time on.</summary>
sealed class ShiftedClock(DateTime start) : TimeProvider
{
    readonly TimeSpan shift = start - DateTime.UtcNow;

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + shift;
}
