/*
 * Steps a static state through a linear congruence, so constructing another instance restarts the
 * sequence for those already in use.
 */
namespace Brindlex.Core;

/// <summary>A linear congruential generator. All instances share one state.</summary>
public sealed class LCGRandom
{
    const long Multiplier = 1103515245,
        Mask = 2147483647,
        Increment = 12345;
    static long state;

    public LCGRandom(long seed) => state = seed;

    public LCGRandom()
        : this(DateTime.UtcNow.Ticks) { }

    /// <summary>
    /// The product may wrap, as the mask keeps just the low 31 bits: state 0 gives 12345.
    /// </summary>
    public long Next() => state = unchecked(Increment + state * Multiplier) & Mask;

    public long Next(long low, long high) => low + (Next() + low) % high;
}
