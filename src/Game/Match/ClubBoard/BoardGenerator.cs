namespace Brindlex.Match;

/// <summary>
/// The subtractive generator that lays out club boards. It is part of their format: every member's device must draw
/// exactly this sequence, so it is written out here and must never change.
/// </summary>
public sealed class BoardGenerator
{
    const int Modulus = int.MaxValue;

    readonly int[] table = new int[56];
    int p,
        q = 21;

    public BoardGenerator(int seed)
    {
        var a = table[55] = 161803398 - (seed == int.MinValue ? Modulus : Math.Abs(seed));
        var b = 1;
        for (var i = 1; i <= 54; i++)
        {
            table[21 * i % 55] = b;
            (a, b) = (b, Subtract(a, b));
        }
        for (var pass = 0; pass < 4; pass++)
        for (var i = 1; i <= 55; i++)
            table[i] = Subtract(table[i], table[1 + (i + 30) % 55]);
    }

    public int Next(int below)
    {
        p = p % 55 + 1;
        q = q % 55 + 1;
        table[p] = unchecked(table[p] - table[q]) == Modulus ? Modulus - 1 : Subtract(table[p], table[q]);
        return (int)(table[p] * (1.0 / Modulus) * below);
    }

    static int Subtract(int a, int b)
    {
        var difference = unchecked(a - b);
        return difference < 0 ? difference + Modulus : difference;
    }
}
