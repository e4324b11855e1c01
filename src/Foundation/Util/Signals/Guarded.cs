using System.Diagnostics.CodeAnalysis;

namespace Brindlex.Util;

/// <summary>For callbacks that must not cost each other. One that fails is reported, and the others still run.</summary>
public static class Guarded
{
    /// <summary>Callbacks that were joined with + are guarded one by one, too.</summary>
    public static void Run(params ReadOnlySpan<Action?> callbacks)
    {
        foreach (var joined in callbacks)
        foreach (var callback in Delegate.EnumerateInvocationList(joined))
        {
            try
            {
                callback();
            }
            catch (Exception error)
            {
                Engine.Log.Error(error);
            }
        }
    }

    /// <summary>The same for callbacks that somebody else is going to call.</summary>
    [return: NotNullIfNotNull(nameof(callbacks))]
    public static Action? Of(Action? callbacks) => callbacks == null ? null : () => Run(callbacks);
}
