using System.Diagnostics.CodeAnalysis;

namespace Brindlex.Engine;

public static class Existence
{
    /// <summary>False for null, and for a behaviour that has been destroyed but is still referred to.</summary>
    public static bool Exists([NotNullWhen(true)] this Behaviour? behaviour) => behaviour is { IsDestroyed: false };
}
