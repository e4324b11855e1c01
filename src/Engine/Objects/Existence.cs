using System.Diagnostics.CodeAnalysis;

namespace Brindlex.Engine;

public static class Existence
{
    /// <summary>False for null, and for what has been destroyed: a reference to that is not null to the language.</summary>
    public static bool Exists([NotNullWhen(true)] this Behaviour? behaviour) => behaviour is { Gone: false };
}
