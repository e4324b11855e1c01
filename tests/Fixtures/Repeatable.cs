using Brindlex.App;
using Brindlex.Util;

namespace Brindlex.Fixtures;

/// <summary>
/// While it lasts, chance follows a seed and the device's clock stands at noon of one Wednesday, so that a run comes out the same
/// on every day and machine. <see cref="SystemTime.Travel"/> moves the game's clock from there.
/// </summary>
public sealed class Repeatable : IDisposable
{
    public static readonly DateTime Now = new(2026, 6, 10, 12, 0, 0, DateTimeKind.Utc);
    public static readonly TimeProvider Clock = new StoppedClock();

    public Repeatable(int seed = 1) => Use(Clock, new Random(seed));

    public void Dispose() => Use(TimeProvider.System, Tollver.GetRand());

    static void Use(TimeProvider clock, Random chance)
    {
        Tollver.Rand = chance;
        SystemTime.Reset(clock);
    }

    sealed class StoppedClock : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => Now;
    }
}
