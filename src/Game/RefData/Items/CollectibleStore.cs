/*
 * Picks and checks collectible subjects.
 */
using System.Diagnostics.CodeAnalysis;

namespace Brindlex.RefData;

public abstract class CollectibleStore : ReferenceStore<Collectible>
{
    public static string RandomReference() => AllKeys().PickOne();

    /// <summary>
    /// The attribute lets callers treat the subject as non-null after a true result.
    /// </summary>
    public static bool IsValidReference([NotNullWhen(true)] string? subject) => Exists(subject);
}
