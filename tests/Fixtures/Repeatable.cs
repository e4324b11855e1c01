using Brindlex.Ui;
using Brindlex.Util;

namespace Brindlex.Fixtures;

/// <summary>
/// While it lasts, chance follows a seed and the device's clock stands still, at noon of one Wednesday unless another is
/// given, so that a run comes out the same on every day and machine.
/// </summary>
public sealed class Repeatable : IDisposable
{
    public static readonly DateTime Now = new(2026, 6, 10, 12, 0, 0, DateTimeKind.Utc);
    public static readonly TimeProvider Clock = new SettableClock(Now);

    public Repeatable(int seed = 1, TimeProvider? clock = null) => Use(clock ?? Clock, new Random(seed));

    public void Dispose() => Use(TimeProvider.System, Tollver.GetRand());

    static void Use(TimeProvider clock, Random chance)
    {
        Tollver.Rand = chance;
        LookChance.Rand = new(1);
        SystemTime.Reset(clock);
    }
}
