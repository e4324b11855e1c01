using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using System.Runtime.Intrinsics.X86;

namespace Brindlex.Engine;

/// <summary>
/// Skia's loops take three times as long while the upper halves of an x86 processor's vector registers hold anything, and
/// the runtime's quickly compiled code often leaves them so.
/// </summary>
static class WideRegisters
{
    /// <summary>To be called right before drawing. The compiler ends a method that uses a wide register by clearing them all.</summary>
    [MethodImpl(MethodImplOptions.NoInlining | MethodImplOptions.AggressiveOptimization)]
    public static int Clear(float any = 0) => Avx.IsSupported ? Avx.MoveMask(Vector256.Create(any)) : 0;
}
