namespace Brindlex.Util;

/// <summary>
/// The game's generator. The same seed gives the same sequence on every device and in every version:
/// boards that players of a club share depend on it.
/// </summary>
public sealed class SeededRandom(long seed) : Random
{
    ulong state = unchecked((ulong)seed);

    public override int Next() => Next(int.MaxValue);

    public override int Next(int maxValue) => Next(0, maxValue);

    public override int Next(int minValue, int maxValue) => (int)NextInt64(minValue, maxValue);

    public override long NextInt64() => NextInt64(0, long.MaxValue);

    public override long NextInt64(long maxValue) => NextInt64(0, maxValue);

    public override long NextInt64(long minValue, long maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(minValue, maxValue);
        return unchecked(minValue + (long)Math.BigMul(Draw(), (ulong)(maxValue - minValue), out _));
    }

    public override double NextDouble() => Sample();

    public override float NextSingle() => (Draw() >> 40) * (1f / (1 << 24));

    protected override double Sample() => (Draw() >> 11) * (1.0 / (1L << 53));

    public override void NextBytes(byte[] buffer) => NextBytes(buffer.AsSpan());

    public override void NextBytes(Span<byte> buffer)
    {
        foreach (ref var b in buffer)
            b = (byte)(Draw() >> 56);
    }

    // SplitMix64.
    ulong Draw()
    {
        unchecked
        {
            var z = state += 0x9E3779B97F4A7C15;
            z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
            z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
            return z ^ (z >> 31);
        }
    }
}
