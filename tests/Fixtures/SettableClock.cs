namespace Brindlex.Fixtures;

/// <summary>A clock that stands still until it is set. Game and server may read it from any thread.</summary>
public sealed class SettableClock(DateTime start) : TimeProvider
{
    long ticks = start.Ticks;

    public DateTime Now
    {
        get => new(Interlocked.Read(ref ticks), DateTimeKind.Utc);
        set => Interlocked.Exchange(ref ticks, value.Ticks);
    }

    public override DateTimeOffset GetUtcNow() => Now;
}
