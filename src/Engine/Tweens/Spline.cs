/*
 * Finds points on a curve by distance travelled. The constructor adds up the chords between
 * samples once, so the array it keeps must not change afterwards. At looks up the wanted distance
 * in these sums and Point computes the place.
 */
namespace Brindlex.Engine;

/// <summary>A smooth curve through all its points but the first and the last, walked at an even pace.</summary>
sealed class Spline
{
    const int Samples = 64;

    readonly Vec2[] points;
    readonly float[] lengths = new float[Samples + 1];

    public Spline(Vec2[] points)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(points.Length, 4);
        this.points = points;
        for (var i = 1; i <= Samples; i++)
            lengths[i] = lengths[i - 1] + (Point(i / (float)Samples) - Point((i - 1f) / Samples)).Length;
    }

    public Vec2 At(float part)
    {
        if (part <= 0 || lengths[^1] == 0)
            return points[1];
        if (part >= 1)
            return points[^2];
        var length = part * lengths[^1];
        var i = 1;
        // Stops at the first sample that reaches the length; the one before is shorter, so the
        // divisor below is above zero.
        while (lengths[i] < length)
            i++;
        return Point((i - (lengths[i] - length) / (lengths[i] - lengths[i - 1])) / Samples);
    }

    Vec2 Point(float part)
    {
        var sections = points.Length - 3;
        // At part 1 the product equals sections, one index too many; the cap keeps the last
        // section, with t at 1.
        var i = Math.Min((int)(part * sections), sections - 1);
        var t = part * sections - i;
        var a = points[i];
        var b = points[i + 1];
        var c = points[i + 2];
        var d = points[i + 3];
        return b + ((c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (d - a + (b - c) * 3) * (t * t * t)) * .5f;
    }
}
