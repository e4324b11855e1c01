/*
 * Compares floats with a fixed absolute tolerance: 1 and 1.0005 match, 1 and 1.002 do not.
 */
namespace Brindlex.Core;

public static class VornMath
{
    public static bool AlmostEqual(float a, float b) => Math.Abs(a - b) < .001f;
}
